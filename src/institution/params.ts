import type { ClgClassroomRecord, DepartmentRecord, ProgramRecord } from '@/records/college'
import type { Id } from '@/records/common'
import type { ComplaintRecord } from '@/records/complaint'
import type { OrganizationRecord } from '@/records/enterprise'
import type { UserRecord } from '@/records/user'
import type { TeamMemberRecord } from '@/records/work'

export type InstitutionRoutes = {
  ManageTeam:
    | {
        id?: Id
        isCourse?: boolean
        fromCourseDraft?: boolean
        orgInfo?: { id?: Id; teamMember?: TeamMemberRecord; addedMembers?: TeamMemberRecord[] }
      }
    | undefined
  Organizations: undefined
  CreateOrganization: { organization?: OrganizationRecord } | undefined
  OrganizationInfo: { organizationId: Id }
  OrganizationCourses: { id: Id }
  OrgManageTeam: { id: Id }
  OrganizationPayments: { organizationId: Id }
  StudentPayments: { organizationId: Id }
  TutorRegister: { navigationFrom?: string; organizationId?: Id } | undefined
  TutorDetails: { tutor: UserRecord }
  NoticeBoard: undefined
  CreateAnnouncement: undefined
  Complaints: undefined
  ComplaintSingleView: { complaint: ComplaintRecord; resolveComplaint: boolean }
  RegisterComplaint: undefined
  ComplaintReply: { complaintID: Id }
  ApiLoaderQuestionBank: undefined
  Institution: { navigationFrom?: string } | undefined
  Departments: { navigationFrom?: string } | undefined
  DepartmentSingleView: { departmentId: Id; department?: DepartmentRecord }
  Programs: { departmentId: Id }
  ProgramSingleView: { programId: Id; program?: ProgramRecord }
  ClgClassroom: { clgClassroom: ClgClassroomRecord; batchId?: Id }
  CreateClgClassroom: {
    batchId: Id
    isEdit: boolean
    batchStudentsLength?: number
    clgClassroom?: ClgClassroomRecord
  }
  CreateClassroomSelectStudents: {
    batch: { id: Id; subscribers: number }
    selectedStudentsLength: number
    isAllStudentsSelected: boolean
  }
  AddClgCourse: { clgClassroom: ClgClassroomRecord }
  AddStudentsClgClassroom: { collegeClassroomID: Id }
  ManageStudents: { navigationFrom?: string; organizationId?: Id } | undefined
  StudentDetails: { student: UserRecord }
  AddStudentForm: undefined
}
