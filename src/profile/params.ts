import type { AddressRecord } from '@/records/profile'
import type { ClassroomRecord } from '@/records/classroom'
import type { Id } from '@/records/common'

type Loose = Record<string, unknown>

export type ProfileRoutes = {
  UserProfile: { focus?: string } | undefined
  UserProfilePublicView: { user: Id; publicView?: boolean }
  AboutForMyProfile: { canEditProfile: boolean; focus?: string }
  AddPhone: undefined
  AddEmail: undefined
  AddAddress: { address?: AddressRecord } | undefined
  Education: { canEditProfile: boolean }
  AddEducation: { data?: Loose } | undefined
  CreateCollege: { data: Loose }
  Work: { canEditProfile: boolean }
  AddWork: { data?: Loose } | undefined
  AutoComplete: { page: string; ref?: number }
  ContactDetails: { userId: Id }
  EducationForPublicView: { userId: Id }
  WorkForPublicView: { userId: Id }
  Certifications: { userId: Id; isMyprofile: boolean; canEditProfile: boolean }
  ExamResults: { userId: Id; isMyprofile: boolean; formCourse: boolean }
  TermExam: { formCourse: boolean; userId?: Id; isMyprofile?: boolean; courseID?: Id }
  TermExamSingleView: { examID: Id; examName: string }
  ClassroomSingleView: { classroom: ClassroomRecord; isMyprofile: boolean; userId: Id }
  AcademicHealthCourses: { screenName: string; userId: Id }
  AcademicHealth: { screenName: string; userId: Id; courseId: Id }
  Notes: { userId: Id; isMyprofile: boolean }
  ParentDetails: { userId: Id; isMyprofile: boolean }
  TutorReviews: { userId: Id; isMyprofile: boolean }
}
