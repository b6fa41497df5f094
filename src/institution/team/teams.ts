/*
 * Works out whose team a screen is about and which requests serve it. teamOf turns route
 * parameters into a Team, and callsOf picks the matching entry of a table and binds the id to it.
 * Callers then list, search, add, update and remove in the same way for each kind of team, without
 * knowing which endpoint answers. withFirst stands apart and only reorders a list.
 */
import {
  addOrganizationTeamMemberApi,
  deleteOrganizationTeamMemberApi,
  getOrganizationTeamMembersApi,
  updateOrganizationTeamMemberApi,
} from '@/api/organizations'
import {
  addClassroomTeamMemberApi,
  addCourseTeamMemberApi,
  addDraftTeamMemberApi,
  addUserToTeamMemberApi,
  deleteClassroomTeamMemberApi,
  deleteCourseTeamMemberApi,
  deleteDraftTeamMemberApi,
  deleteTeamMemberApi,
  getAllDraftTeamMembersApi,
  getAllTeamMembersApi,
  getClassroomTeamMembersApi,
  getCourseTeamMembersApi,
  searchClassroomTeamMembersApi,
  searchCourseTeamMembersApi,
  searchDraftCourseTeamMembersApi,
  searchTeamMembersApi,
  updateClassroomTeamMemberApi,
  updateCourseTeamMemberApi,
  updateDraftTeamMemberApi,
  updateTeamMemberApi,
  type TeamMemberBody,
} from '@/api/team'
import { saysOk } from '@/core/services/failure'
import { array_move } from '@/core/common/lists'
import type { InstitutionRoutes } from '@/institution/params'
import type { Id } from '@/records/common'
import type { TeamMemberRecord } from '@/records/work'

/** Whose team it is. An organisation that is still being created has no id. */
export interface Team {
  kind: 'enterprise' | 'organization' | 'course' | 'draft' | 'classroom'
  id?: Id
}

export function teamOf({
  id,
  isCourse,
  fromCourseDraft,
  orgInfo,
}: NonNullable<InstitutionRoutes['ManageTeam']>): Team {
  // orgInfo wins over an id or isCourse given beside it. Its own id may be undefined, and is
  // passed on like that.
  if (orgInfo) return { kind: 'organization', id: orgInfo.id }
  // Only undefined and null stand for the whole institution; an id of 0 would still go on to the
  // next line.
  if (id === undefined || id === null) return { kind: 'enterprise' }
  // fromCourseDraft counts only together with isCourse: with id 401 and both flags true the kind
  // is 'draft', with isCourse false it is 'classroom' whatever the other flag says.
  return { kind: !isCourse ? 'classroom' : fromCourseDraft ? 'draft' : 'course', id }
}

interface Calls {
  list(): Promise<TeamMemberRecord[]>
  /**
   * The matches come wrapped in a body, unlike those of list, which are a bare array.
   */
  search(text: string): Promise<{ body: TeamMemberRecord[] }>
  add(member: TeamMemberBody): Promise<TeamMemberRecord>
  update(member: TeamMemberBody): Promise<TeamMemberRecord>
  remove(member: Id): Promise<unknown>
}

/**
 * Keyed by the kinds of Team, so a kind added there doesn't compile until it has its requests
 * here.
 */
const calls: Record<Team['kind'], (id: Id) => Calls> = {
  enterprise: () => ({
    list: getAllTeamMembersApi,
    search: searchTeamMembersApi,
    add: addUserToTeamMemberApi,
    update: updateTeamMemberApi,
    remove: deleteTeamMemberApi,
  }),
  organization: (id) => ({
    list: () => getOrganizationTeamMembersApi(id),
    // Its members are found among everybody of the institution.
    search: searchTeamMembersApi,
    add: (member) => addOrganizationTeamMemberApi(id, member),
    update: (member) => updateOrganizationTeamMemberApi(id, member),
    async remove(member) {
      const reply = await deleteOrganizationTeamMemberApi(id, member)
      // A request can resolve and still not have removed anybody. Throwing the reply makes remove
      // reject then, so the caller's failure path runs.
      if (!saysOk(reply, 'Team member deleted successfully')) throw reply
    },
  }),
  course: (id) => ({
    list: () => getCourseTeamMembersApi(id),
    search: (text) => searchCourseTeamMembersApi(id, text),
    // The member goes first and the id second here, the reverse of the organisation's requests
    // above.
    add: (member) => addCourseTeamMemberApi(member, id),
    update: (member) => updateCourseTeamMemberApi(member, id),
    remove: (member) => deleteCourseTeamMemberApi(member, id),
  }),
  draft: (id) => ({
    list: () => getAllDraftTeamMembersApi(id),
    search: (text) => searchDraftCourseTeamMembersApi(id, text),
    add: (member) => addDraftTeamMemberApi(member, id),
    update: (member) => updateDraftTeamMemberApi(member, id),
    remove: (member) => deleteDraftTeamMemberApi(member, id),
  }),
  classroom: (id) => ({
    list: () => getClassroomTeamMembersApi(id),
    search: (text) => searchClassroomTeamMembersApi(id, text),
    add: (member) => addClassroomTeamMemberApi(member, id),
    update: (member) => updateClassroomTeamMemberApi(member, id),
    remove: (member) => deleteClassroomTeamMemberApi(member, id),
  }),
}

/** The requests that serve a team. */
export const callsOf = ({ kind, id = '' }: Team): Calls => calls[kind](id)

/** The list with the first one that fits at its top. */
export function withFirst<T>(list: readonly T[], fits: (row: T) => boolean): T[] {
  const at = list.findIndex(fits)
  // An index of 0 is already at the top and -1 means no match, so neither needs a move. Both
  // branches return a copy, which keeps the caller's list as it was.
  return at > 0 ? array_move([...list], at, 0) : [...list]
}
