import type { ClassroomRecord } from '@/records/classroom'
import type { Id } from '@/records/common'
import type { AutoCompleteTypes } from '@/ui/form/pickValue'
import type { PendingEducation } from './editors/educationForm'

export type ProfileRoutes = {
  UserProfile: { focus?: string } | undefined
  UserProfilePublicView: { user: Id; publicView?: boolean }
  AboutForMyProfile: { canEditProfile: boolean; focus?: string }
  AddPhone: undefined
  AddEmail: undefined
  AddAddress: undefined
  Education: { canEditProfile: boolean }
  AddEducation: { educationId?: Id } | undefined
  CreateCollege: { data: PendingEducation }
  Work: { canEditProfile: boolean }
  AddWork: { workId?: Id } | undefined
  /** `ref`: the country of a state, or the state of a town. `ask`: who waits for the choice. Open it by `pickValue`. */
  AutoComplete: { page: AutoCompleteTypes; ref?: Id; ask: string }
  ContactDetails: { userId: Id }
  EducationForPublicView: { userId: Id }
  WorkForPublicView: { userId: Id }
  Certifications: { userId: Id; isMyprofile: boolean; canEditProfile: boolean }
  ExamResults: { userId: Id; isMyprofile: boolean; formCourse: boolean }
  TermExam: { formCourse: boolean; userId?: Id; isMyprofile?: boolean; courseID?: Id }
  TermExamSingleView: { examID: Id; examName: string }
  ClassroomSingleView: { classroom: ClassroomRecord; isMyprofile: boolean; userId: Id }
  /** `screenName`: "profile" for the signed-in student's own; anything else for those of `userId`. */
  AcademicHealthCourses: { screenName: string; userId: Id }
  AcademicHealth: { screenName: string; userId: Id; courseId: Id }
  Notes: { userId: Id; isMyprofile: boolean }
  ParentDetails: { userId: Id; isMyprofile: boolean }
  TutorReviews: { userId: Id; isMyprofile: boolean }
}
