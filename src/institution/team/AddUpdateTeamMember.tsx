/*
 * A sheet in which the user picks a role for one person, either to add them to a team or to change
 * the role they have. `save` decides whether a request is needed at all. If so, `sending` makes it
 * through the calls for this kind of team, and its `saved` reports to the owner; otherwise the
 * owner is told straight away. The sheet never closes itself: that is up to the owner's callbacks.
 */
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { sameId } from '@/core/common/ids'
import { showFailure } from '@/core/common/toast'
import type { TeamMemberRecord } from '@/records/work'
import { Button } from '@/ui/Button'
import { useAction } from '@/ui/data/useAction'
import { colors, radius, space, text } from '@/ui/design'
import { fullName, PersonRow } from '@/ui/people/PersonRow'
import { Sheet } from '@/ui/Sheet'
import { Tick } from '@/ui/Tick'
import { getRole, rolesFor } from './roles'
import { callsOf, type Team } from './teams'

interface Props {
  team: Team
  /** Who joins the team, or gets another role in it. */
  selectedUser: TeamMemberRecord
  /**
   * True to join the person to the team, false to change the role of somebody in it.
   */
  isAddingTeamMember: boolean
  onCancelPressed(): void
  /** Without a member when there was nothing to change. */
  onTeamMemberUpdated(role: string, member?: TeamMemberRecord): void
}

/** Gives somebody a role in a team. Its owner takes it away once it has an answer. */
export function AddUpdateTeamMember(props: Props) {
  const { team, selectedUser, isAddingTeamMember, onCancelPressed, onTeamMemberUpdated } = props
  const { id, role: current } = selectedUser
  // When somebody is added nothing is ticked, even if their record carries a role, so the button
  // stays disabled until a role is picked.
  const [role, setRole] = useState(isAddingTeamMember ? undefined : current)
  // Worked out once, when the sheet appears; a later change of `team` would not alter the choices.
  const [choices] = useState(() => rolesFor(team))
  const sending = useAction(
    async (chosen: string) => {
      const { list, add, update } = callsOf(team)
      const member = { role: chosen, userID: id }
      if (isAddingTeamMember) return add(member)
      // Whoever was removed by a colleague would be back.
      const isThere = (await list()).some((one) => sameId(one.id, id))
      // Undefined is an answer and not a failure, so it still reaches `saved`, which tells the two
      // apart by the missing member.
      return isThere ? update(member) : undefined
    },
    {
      // `chosen` is the role that was sent.
      saved(member, chosen) {
        if (!member) showFailure(`${fullName(selectedUser)} is no longer in this team`)
        onTeamMemberUpdated(chosen, member)
      },
    },
  )
  const save = () => {
    if (!role) return
    // An organisation without an id doesn't exist yet, so there is no team to send anything to.
    // The role goes back to the owner, and ManageTeam hands it on with the person.
    const isNewOrganization = team.kind === 'organization' && team.id === undefined
    // From ANALYST to ANALYST nothing is sent and the owner gets the role alone; from ANALYST to
    // ADMIN the action starts. In an organisation still without an id, both take the first way.
    if (role === current || isNewOrganization) onTeamMemberUpdated(role)
    else sending.start(role)
  }
  const verb = isAddingTeamMember ? 'Add' : 'Update'
  return (
    <Sheet visible title={`${verb} Team Member`} onClose={onCancelPressed} busy={sending.busy}>
      <View style={styles.person}>
        <PersonRow
          person={isAddingTeamMember ? selectedUser : { ...selectedUser, email: undefined, phone: undefined }}
          notes={
            !isAddingTeamMember && (
              <Text style={text.small}>
                Role: <Text style={styles.role}>{getRole(current)}</Text>
              </Text>
            )
          }
        />
      </View>
      <View style={styles.choices}>
        <Text style={text.strong}>Select Role</Text>
        {choices.map((choice) => (
          <Tick
            key={choice.role}
            radio
            label={getRole(choice.role)}
            note={choice.allows.join('\n')}
            checked={choice.role === role}
            disabled={sending.busy}
            onPress={() => setRole(choice.role)}
          />
        ))}
      </View>
      <View style={styles.buttons}>
        <Button
          title="Cancel"
          kind="outline"
          style={styles.button}
          disabled={sending.busy}
          onPress={onCancelPressed}
        />
        <Button
          title={isAddingTeamMember ? 'Add to Team' : 'Update'}
          style={styles.button}
          disabled={!role}
          busy={sending.busy}
          onPress={save}
        />
      </View>
    </Sheet>
  )
}

const styles = StyleSheet.create({
  person: { borderRadius: radius.m, backgroundColor: colors.ground },
  role: { fontWeight: '600', color: colors.accent },
  choices: { gap: space.m },
  buttons: { flexDirection: 'row', gap: space.m },
  button: { flex: 1, paddingHorizontal: space.s },
})
