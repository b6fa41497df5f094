import { accountRoutes, signedOutRoutes as visitorRoutes } from '@/account/routes'
import { assessmentsRoutes } from '@/assessments/routes'
import { assignmentsRoutes } from '@/assignments/routes'
import { attendanceRoutes } from '@/attendance/routes'
import { classroomRoutes } from '@/classroom/routes'
import { collegeRoutes } from '@/college/routes'
import { coursesRoutes } from '@/courses/routes'
import { institutionRoutes } from '@/institution/routes'
import { liveclassRoutes } from '@/liveclass/routes'
import { messagingRoutes } from '@/messaging/routes'
import { navigationRoutes } from '@/navigation/routes'
import { paymentsRoutes } from '@/payments/routes'
import { profileRoutes } from '@/profile/routes'
import { resourcesRoutes } from '@/resources/routes'
import { schedulesRoutes } from '@/schedules/routes'
import type { RouteDefs } from '@/ui/navigation/routes'
import { uiRoutes } from '@/ui/routes'
import type { SignedInParams } from './params'

/** Every page of a signed-in user; the first one is the home. */
export const signedInRoutes: RouteDefs<SignedInParams> = {
  ...navigationRoutes,
  ...uiRoutes,
  ...accountRoutes,
  ...messagingRoutes,
  ...classroomRoutes,
  ...attendanceRoutes,
  ...liveclassRoutes,
  ...resourcesRoutes,
  ...assessmentsRoutes,
  ...assignmentsRoutes,
  ...coursesRoutes,
  ...paymentsRoutes,
  ...schedulesRoutes,
  ...institutionRoutes,
  ...collegeRoutes,
  ...profileRoutes,
}

const { ClassroomInfo, CourseInfo, DemoRequest, Reviews } = { ...classroomRoutes, ...coursesRoutes }

/** What a visitor can open; the last three show a course's brochure and its films. */
export const signedOutRoutes = {
  ...visitorRoutes,
  ClassroomInfo,
  CourseInfo,
  DemoRequest,
  UserProfilePublicView: profileRoutes.UserProfilePublicView,
  OrganizationInfo: institutionRoutes.OrganizationInfo,
  Reviews,
  PrivacyPolicy: accountRoutes.PrivacyPolicy,
  PdfFileViewer: uiRoutes.PdfFileViewer,
  VideoPlayerPage: uiRoutes.VideoPlayerPage,
  PlayYoutubeVideo: resourcesRoutes.PlayYoutubeVideo,
}
