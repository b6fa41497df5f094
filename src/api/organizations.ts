import { classroomService, settingsService } from '@/core/services/address'
import { http } from '@/core/services/http'
import { formDataHeader } from '@/core/services/send'
import type { FileRefRecord, Id, MessageReply } from '@/records/common'
import type { OrganizationRecord } from '@/records/enterprise'
import type { BankAccountRecord } from '@/records/user'
import type { TeamMemberRecord } from '@/records/work'
import { enterpriseId, orPublic } from './queries'
import type { TeamMemberBody } from './team'

export const getEnterpriseOrganizationsApi = (index: number, size: number) =>
  http.page<OrganizationRecord>(
    settingsService`/v1/enterprise/${enterpriseId()}/organization/${index}/${size}`,
  )

export const getOrganizationByIdApi = (organizationId: Id) =>
  http.get<OrganizationRecord | null>(
    orPublic(settingsService)`/v1/enterprise/organization/${organizationId}`,
  )

export const createEnterpriseOrganizationApi = (organization: {
  name: string
  description: string
  teamMembers: TeamMemberBody[]
}) =>
  http.make<OrganizationRecord>(settingsService`/v1/enterprise/${enterpriseId()}/organization`, organization)

export const updateEnterpriseOrganizationApi = (
  organizationId: Id,
  organization: { name: string; description: string },
) =>
  http.put<OrganizationRecord>(settingsService`/v1/enterprise/organization/${organizationId}`, organization)

export const deleteEnterpriseOrganizationsApi = (organizationId: Id, password: string) =>
  http.delete(settingsService`/v2/enterprise/${enterpriseId()}/organization/${organizationId}`, {
    SecretKey: password,
  })

// Its picture

export const updateOrganizationPicApi = (organizationId: Id, form: FormData) =>
  http.post<FileRefRecord>(
    settingsService`/v1/enterprise/organization/${organizationId}/profile-pic`,
    form,
    formDataHeader,
  )

export const deleteOrganizationPicApi = (organizationId: Id) =>
  http.delete<MessageReply>(settingsService`/v1/enterprise/organization/${organizationId}/profile-pic`)

// Its team

export const getOrganizationTeamMembersApi = (organizationId: Id) =>
  http.list<TeamMemberRecord>(settingsService`/v1/enterprise/organization/${organizationId}/team/member`)

export const addOrganizationTeamMemberApi = (organizationId: Id, member: TeamMemberBody) =>
  http.post<TeamMemberRecord>(
    settingsService`/v1/enterprise/organization/${organizationId}/team/member`,
    member,
  )

export const updateOrganizationTeamMemberApi = (organizationId: Id, member: TeamMemberBody) =>
  http.put<TeamMemberRecord>(
    settingsService`/v1/enterprise/organization/${organizationId}/team/member`,
    member,
  )

export const deleteOrganizationTeamMemberApi = (organizationId: Id, memberId: Id) =>
  http.delete<MessageReply>(
    settingsService`/v1/enterprise/organization/${organizationId}/team/member/${memberId}`,
  )

// The account that receives its payments

export const getOrganizationBankDetailsApi = (organizationId: Id) =>
  http.get<BankAccountRecord | null>(classroomService`/v1/org/${organizationId}/payments/bank-details`)

export const updateOrganizationBankDetailsApi = (organizationId: Id, account: BankAccountRecord) =>
  http.post<BankAccountRecord>(classroomService`/v1/org/${organizationId}/payments/bank-details`, account)
