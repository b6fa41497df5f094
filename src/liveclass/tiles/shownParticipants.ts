import type { Broadcast } from '@/liveclass/conference/Broadcast'
import type { ParticipantRecord } from '@/liveclass/conference/types'
import { getOriginalJitsiUserID } from '@/liveclass/state/participantState'

type Participants = readonly ParticipantRecord[]

/** Whom tiles are drawn for: all who have said their names, and those who joined a class see themselves first. */
export function shownParticipants(all: Participants, { uID, amIAdmin }: Pick<Broadcast, 'uID' | 'amIAdmin'>) {
  const named = all.filter(({ firstName }) => firstName)
  if (amIAdmin) return named
  const isMe = ({ jitsiUserID }: ParticipantRecord) => jitsiUserID === uID
  return [...named.filter(isMe), ...named.filter((entry) => !isMe(entry))]
}

/** Brings a speaker who is out of sight to the front, with the screen that the speaker shares. */
export function withSpeakerInSight(
  all: Participants,
  speaker: string,
  { visible, front }: { visible: number; front: number },
): Participants {
  const from = all.findIndex(({ jitsiUserID }) => jitsiUserID === speaker)
  if (from < visible) return all
  const isTheirs = ({ jitsiUserID }: ParticipantRecord) => getOriginalJitsiUserID(jitsiUserID) === speaker
  const rest = all.filter((entry) => !isTheirs(entry))
  return [...rest.slice(0, front), ...all.filter(isTheirs), ...rest.slice(front)]
}
