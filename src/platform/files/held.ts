/** The folder of the files that `hold` keeps. */
export const heldFolder = 'held-files'

let count = 0
/** A new place in it. Players tell a file's kind by its ending, so that stays. */
export function heldName(name: string): string {
  const ending = /\.[a-z0-9]{1,8}$/i.exec(name)?.[0] ?? ''
  return `${heldFolder}/${Date.now().toString(36)}-${++count}-${Math.random().toString(36).slice(2, 8)}${ending}`
}
