/*
 * Words the name on a tile and draws it as one line over the picture. A shared screen is named
 * after its owner, so "me-v1" becomes "Your Screen" for "me".
 */
import { StyleSheet, Text } from 'react-native'
import type { ParticipantRecord } from '@/liveclass/conference/types'
import { getOriginalJitsiUserID } from '@/liveclass/state/participantState'
import { fullName } from '@/ui/people/PersonRow'

/** Whom or what a tile shows, seen by the participant `me`. */
export function nameOnTile(user: ParticipantRecord, me: string): string {
  // Compares the owner's id, because a shared screen's own id would never equal `me`.
  const isMine = getOriginalJitsiUserID(user.jitsiUserID) === me
  if (user.fakeParticipant) return isMine ? 'Your Screen' : `${user.firstName}'s Screen`
  return isMine ? 'You' : fullName(user)
}

export const TopSection = ({ name, size }: { name: string; size: number }) => (
  <Text style={[styles.name, { fontSize: size, lineHeight: size * 1.4 }]} numberOfLines={1}>
    {name}
  </Text>
)

const styles = StyleSheet.create({
  name: {
    maxWidth: '100%',
    marginTop: 2,
    paddingHorizontal: 6,
    fontWeight: 'bold',
    alignSelf: 'center',
    color: '#fff',
    borderRadius: 4,
    backgroundColor: 'rgba(33,37,41,0.5)',
  },
})
