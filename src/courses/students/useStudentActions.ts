/*
 * Builds the list of actions that a student's row offers, from the reader's role, the kind of
 * course, the payment plan and the institution's features. An action that does not apply is left
 * in the list as a falsy entry and filtered out at the end, so the order written here is the order
 * on screen. Each one opens a page with the student and mostly the course as parameters.
 */
import { useInstitution } from '@/core/user/me'
import { mayInCourse } from '@/core/user/rights'
import { ClassroomPackage, CourseRole, CourseTypes } from '@/core/common/enums'
import type { CourseRecord, CourseSubscriberRecord } from '@/records/course'
import { useMoves } from '@/ui/navigation/useMoves'
import { feeToReceive } from './feeToReceive'

interface Action {
  title: string
  onPress(): void
}

/** The pages about one student of a course that its reader may open; some close the row's panel on the way. */
export function useStudentActions(course: CourseRecord, student: CourseSubscriberRecord, close: () => void) {
  const moves = useMoves()
  const { features } = useInstitution()
  // A course without a role is read as seen by a guest, and one without a payment plan counts as
  // paid, since only FREE is excluded.
  const { id: courseId, name = '', role = CourseRole.GUEST, courseType, paymentPlan } = course
  const isAdmin = mayInCourse(role, 'administer')
  const manages = mayInCourse(role, 'manage')
  const isLive = courseType === CourseTypes.LIVE
  const isPaid = paymentPlan !== ClassroomPackage.FREE
  const subscriber = { ...student }
  // Worked out only for those who manage the course; for others the entry Add Fee Received cannot
  // appear.
  const fee = manages ? feeToReceive(course, student) : undefined
  // Folds the row's panel first and then opens the page. Actions that do not go through this leave
  // the panel open.
  const leaveFor = (open: () => void) => () => {
    close()
    open()
  }
  // This is false, not undefined, when a condition fails; callers test it before they read
  // onPress.
  const addPlan = isLive &&
    isPaid &&
    isAdmin && {
      title: student.plan ? 'Change Plan' : 'Add Plan',
      onPress: () => moves.goTo('AddChangePlan', { subscriber, courseId, isForEdit: !!student.plan }),
    }
  const actions: (Action | false | undefined)[] = [
    (isAdmin || !features?.disableProfileNavigation) && {
      title: 'View Profile',
      onPress: () => moves.push('UserProfilePublicView', { user: student.id }),
    },
    !isLive && {
      title: 'View Progress',
      onPress: () => moves.push('RecordedCourseStudentProgress', { subscriber, courseId }),
    },
    addPlan,
    isPaid && {
      title: 'View All Payments',
      onPress: leaveFor(() =>
        moves.goTo('CoursePaymentDetails', { subscriber, userId: student.id, courseId }),
      ),
    },
    !!course.enableCertificate &&
      mayInCourse(role, 'look') && {
        title: 'Certificate',
        onPress: leaveFor(() =>
          moves.goTo('Certificate', { subscriber, courseId, courseName: name, courseRole: role }),
        ),
      },
    fee && {
      title: 'Add Fee Received',
      onPress: leaveFor(() =>
        moves.goTo('AddFeeReceived', {
          subscriber,
          course,
          learningPathMap: fee.modules && { ...fee.modules },
        }),
      ),
    },
  ]
  // SubscriberListItem uses the titles as React keys, so two actions must not share one.
  return { actions: actions.filter((action) => !!action), addPlan, manages }
}
