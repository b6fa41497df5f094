/*
 * Shows a team and lets those with the right add, change and remove its members. It has two faces:
 * the list of members, or TeamSearch while somebody is being added. Both put a person in
 * `selected`, which opens AddUpdateTeamMember over them, and `updated` takes the result. With
 * `orgInfo` the page serves an organisation's page instead: it never loads the list, announces the
 * result through `organizationObservables` and closes.
 */
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { UserRole } from '@/core/common/enums'
import { mayInInstitution } from '@/core/user/rights'
import { user, useSession } from '@/core/user/session'
import type { TeamMemberRecord } from '@/records/work'
import { AddRow } from '@/ui/AddRow'
import { useLeaveWhenGone } from '@/ui/data/useLeaveWhenGone'
import { merged } from '@/ui/data/useMerge'
import { useReloadOnFocus } from '@/ui/data/useReloadOnFocus'
import { usePagedList, wholeList } from '@/ui/data/usePagedList'
import { space } from '@/ui/design'
import { useMoves } from '@/ui/navigation/useMoves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { useLeaveGuard } from '@/ui/navigation/useLeaveGuard'
import { Notice } from '@/ui/Notice'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { Screen } from '@/ui/Screen'
import { AddUpdateTeamMember } from './AddUpdateTeamMember'
import { MemberRow } from './MemberRow'
import { organizationObservables } from './organizationObservables'
import { getRole, outranks } from './roles'
import { callsOf, teamOf, withFirst } from './teams'
import { TeamSearch } from './TeamSearch'

/** Who works in the institution, or on one of its courses or classrooms. */
export function ManageTeam({ route }: ScreenProps<'ManageTeam'>) {
  const moves = useMoves()
  const { params = {} } = route
  const { orgInfo } = params
  // Fixed on the first render, so the team stays the same for as long as the page is mounted.
  const [team] = useState(() => teamOf(params))
  useLeaveWhenGone({ [team.kind]: team.id })
  const viewerRole = useSession(() => user.role)
  // Courses and classrooms have teams of their own, which other roles run.
  const mayChange = team.kind !== 'enterprise' || mayInInstitution({ role: viewerRole }, 'changeTeam')
  const { list: load, remove } = callsOf(team)
  const list = usePagedList<TeamMemberRecord>({
    key: ['team', team.kind, team.id],
    load: async () => withFirst(await load(), ({ role }) => role === UserRole.OWNER),
    size: wholeList,
    // An organisation's page lists its team itself, and comes here only to add somebody.
    when: !orgInfo,
  })
  // Nobody tells what colleagues have changed.
  useReloadOnFocus(list.reload)
  // With `orgInfo` but no `teamMember` the page starts in the search. With a `teamMember` it
  // starts outside it, and the sheet opens at once for that member. Without `orgInfo` it starts
  // with the list.
  const [isAdding, setIsSearching] = useState(!!orgInfo && !orgInfo.teamMember)
  // Checked here as well as at the button, since `orgInfo` can ask for the search without any
  // press.
  const isSearching = isAdding && mayChange
  const [selected, select] = useState(orgInfo?.teamMember)
  // The guard stands only where the search covers the team's own list. For an organisation there
  // is no list to go back to, so leaving the search means leaving the page.
  useLeaveGuard(isSearching && !orgInfo, () => setIsSearching(false), { isWork: false })

  // Called by the sheet. `member` is missing if the role was unchanged, the organisation has no id
  // yet, or the member had already gone.
  function updated(role: string, member?: TeamMemberRecord) {
    select(undefined)
    if (orgInfo) {
      if (member) {
        organizationObservables.triggerOrganizationTeamMemberObservable({
          id: orgInfo.id!,
          user: member,
          delete: false,
        })
      } else if (selected && orgInfo.id === undefined) {
        // Nothing is stored for an organisation without an id, so the person and the role travel
        // together to whoever listens. If there is an id but no member, nothing is announced and
        // the page just closes.
        organizationObservables.triggerOrgTeamSelectedMemberObservable({
          selectedRole: role,
          member: selected,
        })
      }
      return moves.close()
    }
    setIsSearching(false)
    // A changed member is merged into their row and a new one goes to the end, without another
    // request. With no member to merge, the list is loaded again, which also drops somebody a
    // colleague has removed.
    if (member) list.change((rows) => merged(rows, member, false, list.idOf, { unknown: 'end' }))
    else list.reload()
  }
  // Members who come from a programme's or classroom's team can't be changed here; their other
  // roles follow their own in brackets, and `trim` drops the space when there are none. The sheet
  // is keyed by the person, so a role ticked for one is not carried over to the next.
  return (
    <Screen title="Manage Team">
      {mayChange && (
        <AddRow
          verb="Add"
          noun="Team Member"
          onPress={isSearching ? undefined : () => setIsSearching(true)}
          style={styles.add}
        />
      )}
      {isSearching ? (
        <TeamSearch team={team} chosen={orgInfo?.addedMembers ?? []} onAdd={select} />
      ) : (
        <PagedFlatList
          list={list}
          row={(member) => (
            <MemberRow
              member={member}
              role={`${getRole(member.role)} ${otherRoles(member)}`.trim()}
              canChange={
                mayChange &&
                !outranks(viewerRole, member) &&
                !member.programTeamMember &&
                !member.classroomTeamMember
              }
              onUpdate={() => select(member)}
              remove={() => remove(member.id)}
              onRemoved={() => list.change((rows) => rows.filter(({ id }) => id !== member.id))}
            />
          )}
          empty={<Notice icon="people-outline" text="No Members Available" />}
        />
      )}
      {selected && mayChange && (
        <AddUpdateTeamMember
          key={selected.id}
          team={team}
          selectedUser={selected}
          isAddingTeamMember={isSearching}
          onCancelPressed={() => select(undefined)}
          onTeamMemberUpdated={updated}
        />
      )}
    </Screen>
  )
}

/** What a member also is, in the college's other teams. */
const otherRoles = (member: TeamMemberRecord) =>
  [
    member.programTeamMember && member.programTeamRole && `(${member.programTeamRole})`,
    member.classroomTeamMember && member.classroomTeamRole && `(${member.classroomTeamRole})`,
  ]
    .filter(Boolean)
    .join('')

const styles = StyleSheet.create({ add: { paddingHorizontal: space.l, paddingBottom: space.s } })
