import type { Broadcast } from '@/liveclass/conference/Broadcast'
import type { ParticipantRecord } from '@/liveclass/conference/types'

type Participants = readonly ParticipantRecord[]

/** Whom tiles are drawn for: all who have said their names, and those who joined a class see themselves first. */
export function shownParticipants(all: Participants, { uID, amIAdmin }: Pick<Broadcast, 'uID' | 'amIAdmin'>) {
  const named = all.filter(({ firstName }) => firstName)
  if (amIAdmin) return named
  const isMe = ({ jitsiUserID }: ParticipantRecord) => jitsiUserID === uID
  return [...named.filter(isMe), ...named.filter((entry) => !isMe(entry))]
}
