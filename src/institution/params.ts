/*
 * Maps the screens of the institution area to the parameters they take. `undefined` alone means
 * that a screen takes none, and a union with it that they may be left out.
 */
import type { Id } from '@/records/common'
import type { ComplaintRecord } from '@/records/complaint'
import type { StudentRegisterRecord, TutorRegisterRecord } from '@/records/register'
import type { TeamMemberRecord } from '@/records/work'

export type InstitutionRoutes = {
  ManageTeam:
    | {
        id?: Id
        isCourse?: boolean
        fromCourseDraft?: boolean
        /** For an organisation's team; without an id it is still being created. */
        orgInfo?: {
          id?: Id
          teamMember?: TeamMemberRecord
          addedMembers?: readonly { role: string; userID: Id }[]
        }
      }
    | undefined
  Organizations: undefined
  /**
   * Opened without parameters to add an organisation, and with an id to edit that one.
   */
  CreateOrganization: { organizationId?: Id } | undefined
  OrganizationInfo: { organizationId: Id }
  OrganizationCourses: { id: Id }
  OrgManageTeam: { id: Id }
  OrganizationPayments: { organizationId: Id }
  StudentPayments: { organizationId: Id }
  /**
   * Both fields are optional, as is the whole object; an organisation's menu sends both, with
   * 'organization' as navigationFrom.
   */
  TutorRegister: { navigationFrom?: string; organizationId?: Id } | undefined
  TutorDetails: { tutor: TutorRegisterRecord }
  NoticeBoard: undefined
  CreateAnnouncement: undefined
  Complaints: undefined
  ComplaintSingleView: { complaint: ComplaintRecord; resolveComplaint: boolean }
  RegisterComplaint: undefined
  ComplaintReply: { complaintID: Id }
  ApiLoaderQuestionBank: undefined
  ManageStudents: { navigationFrom?: string; organizationId?: Id } | undefined
  StudentDetails: { student: StudentRegisterRecord }
  AddStudentForm: undefined
}
