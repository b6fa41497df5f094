import { settingsService } from '@/core/address'
import { http } from '@/core/http'
import type { Id } from '@/records/common'
import type { TeamMemberRecord } from '@/records/work'
import { enterpriseId } from './queries'

export interface TeamMemberBody {
  role: string
  userID: Id
}

export const getAllTeamMembersApi = () =>
  http.get<TeamMemberRecord[]>(settingsService`/v1/enterprise/${enterpriseId()}/team/member`)

export const searchTeamMembersApi = (text: string) =>
  http.get<{ body: TeamMemberRecord[] }>(
    settingsService`/v2/enterprise/${enterpriseId()}/team/member/search/${text}`,
  )

export const addUserToTeamMemberApi = (member: TeamMemberBody) =>
  http.post<TeamMemberRecord>(settingsService`/v1/enterprise/${enterpriseId()}/team/member`, member)

export const updateTeamMemberApi = (member: TeamMemberBody) =>
  http.put<TeamMemberRecord>(settingsService`/v1/enterprise/${enterpriseId()}/team/member`, member)

export const deleteTeamMemberApi = (memberId: Id) =>
  http.delete(settingsService`/v1/enterprise/${enterpriseId()}/team/member/${memberId}`)
