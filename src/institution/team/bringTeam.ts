/*
 * Reconciles an organisation's stored team with a chosen list. It reads the team once, removes the
 * members who were not chosen, then adds or updates the chosen ones, one request after another.
 */
import {
  addOrganizationTeamMemberApi,
  deleteOrganizationTeamMemberApi,
  getOrganizationTeamMembersApi,
  updateOrganizationTeamMemberApi,
} from '@/api/organizations'
import { sameId } from '@/core/common/ids'
import { auth } from '@/core/user/session'
import type { Id } from '@/records/common'

/** Gives an organisation the team that was chosen for it, which may have changed since it was made. */
export async function bringTeam(organization: Id, chosen: readonly { role: string; userID: Id }[]) {
  const team = await getOrganizationTeamMembersApi(organization)
  for (const { id } of team) {
    // The signed-in user stays in the team even when the chosen list leaves them out.
    const isChosen = sameId(id, auth.id) || chosen.some(({ userID }) => sameId(userID, id))
    if (!isChosen) await deleteOrganizationTeamMemberApi(organization, id)
  }
  for (const member of chosen) {
    // Members are compared with the team as it was read at the start; one whose role already
    // matches costs no request.
    const there = team.find(({ id }) => sameId(id, member.userID))
    if (!there) await addOrganizationTeamMemberApi(organization, member)
    else if (there.role !== member.role) await updateOrganizationTeamMemberApi(organization, member)
  }
}
