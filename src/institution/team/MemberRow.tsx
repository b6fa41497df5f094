/*
 * Shows one member with their role, a way to their profile, and buttons to update or remove them.
 * Updating is left to the owner through `onUpdate`. Removing is run here: the viewer is asked
 * first, then `remove` is called, and `onRemoved` lets the owner take the row away.
 */
import { StyleSheet, Text, View } from 'react-native'
import { sameId } from '@/core/common/ids'
import { auth } from '@/core/user/session'
import { useInstitution } from '@/core/user/me'
import type { TeamMemberRecord } from '@/records/work'
import { useAsk } from '@/ui/ask'
import { Button } from '@/ui/Button'
import { useAction } from '@/ui/data/useAction'
import { space, text } from '@/ui/design'
import { useMoves } from '@/ui/navigation/useMoves'
import { fullName, PersonRow } from '@/ui/people/PersonRow'

interface Props {
  member: TeamMemberRecord
  /** What the member is in this team. */
  role: string
  /**
   * Even when true, the viewer's own row gets no buttons, so nobody changes or removes themselves
   * here.
   */
  canChange: boolean
  onUpdate(): void
  remove(): Promise<unknown>
  onRemoved(): void
}

/** One member of a team, with what the viewer may do about it. */
export function MemberRow({ member, role, canChange, onUpdate, remove, onRemoved }: Props) {
  const institution = useInstitution()
  const moves = useMoves()
  const ask = useAsk()
  // `onRemoved` hangs on `saved`, so the row stays in the list until the removal has gone through.
  const removal = useAction(remove, { saved: onRemoved })
  const isSelf = sameId(member.id, auth.id)
  // The viewer's own profile can be opened even where the institution sets
  // `disableProfileNavigation`; other people's can't. If `features` is missing, they all open.
  const open = () => {
    if (isSelf) moves.goTo('UserProfile')
    else moves.push('UserProfilePublicView', { user: member.id })
  }
  const askToRemove = async () => {
    const yes = await ask({
      title: 'Remove Member',
      text: `Are you sure you want to remove ${fullName(member)} from this team?`,
      icon: 'warning-outline',
      tone: 'danger',
      yes: 'Remove',
      no: 'Cancel',
    })
    // Any answer but yes leaves the member alone.
    if (yes) removal.start()
  }
  return (
    <View>
      <PersonRow
        person={{ ...member, email: undefined, phone: undefined }}
        onPress={isSelf || !institution.features?.disableProfileNavigation ? open : undefined}
        notes={!!role && <Text style={text.small}>{role}</Text>}
      />
      {canChange && !isSelf && (
        <View style={styles.actions}>
          <Button small kind="outline" title="Update" disabled={removal.busy} onPress={onUpdate} />
          <Button small kind="refuse" title="Remove" busy={removal.busy} onPress={() => void askToRemove()} />
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  /** Under the name, beside the picture. */
  actions: { flexDirection: 'row', flexWrap: 'wrap', gap: space.s, paddingLeft: 76, paddingBottom: space.m },
})
