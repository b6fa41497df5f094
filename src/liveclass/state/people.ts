import type { ParticipantRecord } from '@/liveclass/conference/types'

export type People = readonly ParticipantRecord[]

/** Somebody who has just come in and hasn't said a name yet. */
export const stranger = (jitsiUserID: string): ParticipantRecord => ({
  jitsiUserID,
  firstName: '',
  lastName: '',
  avatar: '',
  token: '',
  joinedTime: '',
  sorvaneUser: 0,
})

export const entryOf = (people: People, id: string) => people.find(({ jitsiUserID }) => jitsiUserID === id)

export const without = (people: People, id: string) => people.filter(({ jitsiUserID }) => jitsiUserID !== id)

/** The person whom a conference id or a screen's id belongs to. */
export const getOriginalJitsiUserID = (id?: string) => id?.split('-')[0] ?? ''

/** Who comes back under a new id stands once: the server may hold the lost line for minutes. */
export function withoutReplaced(people: People, gone: readonly string[]): People {
  const newest = new Map<string, ParticipantRecord>()
  const old = new Set(gone)
  for (const one of people) {
    const other = one.token ? newest.get(one.token) : undefined
    const isOlder = !!other && new Date(one.joinedTime) < new Date(other.joinedTime)
    if (other) old.add((isOlder ? one : other).jitsiUserID)
    if (one.token && !isOlder) newest.set(one.token, one)
  }
  return old.size ? people.filter(({ jitsiUserID }) => !old.has(getOriginalJitsiUserID(jitsiUserID))) : people
}

/** Brings a speaker who is out of sight to the front, with the screen that the speaker shares. */
export function withSpeakerInSight(
  all: People,
  speaker: string,
  { visible, front }: { visible: number; front: number },
): People {
  const from = all.findIndex(({ jitsiUserID }) => jitsiUserID === speaker)
  if (from < visible) return all
  const isTheirs = ({ jitsiUserID }: ParticipantRecord) => getOriginalJitsiUserID(jitsiUserID) === speaker
  const rest = all.filter((entry) => !isTheirs(entry))
  return [...rest.slice(0, front), ...all.filter(isTheirs), ...rest.slice(front)]
}
