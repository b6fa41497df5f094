import { serverTime } from './times'

export interface LetterTile {
  letter: string
  color: string
}

const firstOf = (text: string) => Array.from(text)[0]?.toUpperCase() ?? ''

/** What stands in for the picture of something that has none: its initial, on a colour of its own. */
export function letterTile(name: string | null | undefined, time: string | null | undefined): LetterTile {
  const trimmed = name?.trim() ?? ''
  const letters = trimmed.replace(/[^a-z ]/gi, '').trim()
  const milliseconds = serverTime(time)?.getMilliseconds() ?? 0
  return { letter: firstOf(letters) || firstOf(trimmed), color: `#${String(milliseconds).padStart(3, '0')}` }
}
