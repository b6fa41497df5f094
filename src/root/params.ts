import type { AccountRoutes, SignedOutRoutes } from '@/account/params'
import type { AssessmentsRoutes } from '@/assessments/params'
import type { AssignmentsRoutes } from '@/assignments/params'
import type { AttendanceRoutes } from '@/attendance/params'
import type { ClassroomRoutes } from '@/classroom/params'
import type { CollegeRoutes } from '@/college/params'
import type { CoursesRoutes } from '@/courses/params'
import type { InstitutionRoutes } from '@/institution/params'
import type { LiveClassRoutes } from '@/liveclass/params'
import type { MessagingRoutes } from '@/messaging/params'
import type { NavigationRoutes } from '@/navigation/params'
import type { PaymentsRoutes } from '@/payments/params'
import type { ProfileRoutes } from '@/profile/params'
import type { ResourcesRoutes } from '@/resources/params'
import type { SchedulesRoutes } from '@/schedules/params'
import type { ViewerRoutes } from '@/ui/params'

/** Joins two tables; a name that both claim makes every use of the result an error. */
type Join<A, B> = keyof A & keyof B extends never
  ? A & B
  : { error: 'registered twice'; names: keyof A & keyof B }

type Teaching = Join<
  Join<ClassroomRoutes, AttendanceRoutes>,
  Join<LiveClassRoutes, Join<ResourcesRoutes, Join<AssessmentsRoutes, AssignmentsRoutes>>>
>
type Office = Join<
  CoursesRoutes,
  Join<PaymentsRoutes, Join<SchedulesRoutes, Join<InstitutionRoutes, Join<CollegeRoutes, ProfileRoutes>>>>
>
type Ground = Join<ViewerRoutes, Join<AccountRoutes, Join<NavigationRoutes, MessagingRoutes>>>

export type SignedInParams = Join<Ground, Join<Teaching, Office>>
export type AllParams = Join<SignedInParams, SignedOutRoutes>

declare global {
  namespace ReactNavigation {
    interface RootParamList extends AllParams {}
  }
}
