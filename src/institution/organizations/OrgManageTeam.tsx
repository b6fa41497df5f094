/*
 * Shows an organisation's team and lets those with the right add, change and remove members. The
 * list is loaded whole, loaded again on focus and kept current by the organisation's team
 * observable. Removing a row and finishing the dialog both report to that observable instead of
 * touching the list, and the merge then brings the event back into it. The team part stands apart
 * from the screen so that the organisation page can draw it in a tab.
 */
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { getOrganizationTeamMembersApi } from '@/api/organizations'
import { UserRole } from '@/core/common/enums'
import { mayInOrganization } from '@/core/user/rights'
import { sameId } from '@/core/common/ids'
import { auth } from '@/core/user/session'
import { useMe } from '@/core/user/me'
import { AddUpdateTeamMember } from '@/institution/team/AddUpdateTeamMember'
import { MemberRow } from '@/institution/team/MemberRow'
import { organizationObservables } from '@/institution/team/organizationObservables'
import { getRole, outranks } from '@/institution/team/roles'
import { callsOf, withFirst, type Team } from '@/institution/team/teams'
import type { Id } from '@/records/common'
import type { TeamMemberRecord } from '@/records/work'
import { AddRow } from '@/ui/AddRow'
import { useLeaveWhenGone } from '@/ui/data/useLeaveWhenGone'
import { useMerge } from '@/ui/data/useMerge'
import { useReloadOnFocus } from '@/ui/data/useReloadOnFocus'
import { usePagedList, wholeList } from '@/ui/data/usePagedList'
import { space } from '@/ui/design'
import { useMoves } from '@/ui/navigation/useMoves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Notice } from '@/ui/Notice'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { Screen } from '@/ui/Screen'

export function OrgManageTeam({ route }: ScreenProps<'OrgManageTeam'>) {
  const { id } = route.params
  // Only the standalone screen needs this; inside a tab the surrounding page looks after itself.
  useLeaveWhenGone({ organization: id })
  return (
    <Screen title="Manage Team">
      <OrganizationTeam id={id} />
    </Screen>
  )
}

/** An organisation names its plain users, too, and doesn't mark its owner. */
const roleIn = (role?: string) =>
  role === UserRole.USER ? role : role === UserRole.OWNER ? '' : getRole(role)

/** Who works for an organisation. */
export function OrganizationTeam({ id }: { id: Id }) {
  const moves = useMoves()
  const viewer = useMe()
  // Decides on the Add row for the whole team; each member row adds the test that the member does
  // not outrank the viewer.
  const mayChange = mayInOrganization(viewer, 'changeTeam', id)
  // The member whose dialog is open; undefined means that it is closed.
  const [changing, change] = useState<TeamMemberRecord>()
  const team: Team = { kind: 'organization', id }
  const list = usePagedList<TeamMemberRecord>({
    key: ['organizationTeam', id],
    // The call takes no page or size, so the list must be declared whole. withFirst receives a
    // test for the signed-in person's own entry.
    load: async () =>
      withFirst(await getOrganizationTeamMembersApi(id), (member) => sameId(member.id, auth.id)),
    size: wholeList,
    onRefresh: 'empty',
  })
  // Nobody tells what colleagues have changed.
  useReloadOnFocus(list.reload)
  const { getOrganizationTeamMemberObservable, triggerOrganizationTeamMemberObservable: tell } =
    organizationObservables
  // The observable serves the teams of all organisations, so events with another organisation's id
  // have to be filtered out here.
  useMerge(list, getOrganizationTeamMemberObservable, {
    mine: (event) => sameId(event.id, id),
    record: (event) => event.user,
    unknown: 'end',
  })
  return (
    <>
      {mayChange && (
        <AddRow
          verb="Add"
          noun="Team Member"
          style={styles.add}
          onPress={() => moves.goTo('ManageTeam', { orgInfo: { id } })}
        />
      )}
      <PagedFlatList
        list={list}
        row={(member) => (
          <MemberRow
            member={member}
            role={roleIn(member.role)}
            canChange={mayChange && !outranks(viewer.role, member)}
            onUpdate={() => change(member)}
            remove={() => callsOf(team).remove(member.id)}
            onRemoved={() => tell({ id, user: member, delete: true })}
          />
        )}
        empty={<Notice icon="people-outline" text="No Members" />}
      />
      {changing && (
        <AddUpdateTeamMember
          key={changing.id}
          team={team}
          selectedUser={changing}
          isAddingTeamMember={false}
          onCancelPressed={() => change(undefined)}
          onTeamMemberUpdated={(_role, member) => {
            // The dialog closes first in either case. With a member in hand the event updates the
            // row; without one there is nothing to merge, so the team is loaded again.
            change(undefined)
            if (member) tell({ id, user: member, delete: false })
            else list.reload()
          }}
        />
      )}
    </>
  )
}

const styles = StyleSheet.create({ add: { paddingHorizontal: space.l, paddingBottom: space.s } })
