/*
 * Builds the menu of a course's information page from the reader's role, the kind of course and
 * the institution's features. Entries keep a fixed order, and one that doesn't apply is left as
 * false in its place. The hook only describes the actions: most move to another screen, while
 * archiving is handed back to the caller.
 */
import { useInstitution } from '@/core/user/me'
import { mayInCourse } from '@/core/user/rights'
import { ClassroomPackage, CourseRole, CourseTypes } from '@/core/common/enums'
import { certificateEntry } from '@/courses/certificateEntry'
import type { CourseRecord } from '@/records/course'
import type { MenuEntry } from '@/ui/Menu'
import { useMoves } from '@/ui/navigation/useMoves'

/** What can be done with a course, as far as its reader may. */
export function useCourseInfoEntries(course: CourseRecord, archive: () => void): (MenuEntry | false)[] {
  const moves = useMoves()
  // A missing role counts as GUEST, which rules out the attendance entry.
  const { id, role = CourseRole.GUEST, courseType, paymentPlan } = course
  // The features may be missing altogether, and then neither report counts as disabled.
  const { disableDayWiseMonthlyReport, disableDayWiseSemesterReport } = useInstitution().features ?? {}
  // Two separate rights: 'administer' covers editing, the team and coupons, while 'run' covers the
  // FAQ and archiving.
  const isAdmin = mayInCourse(role, 'administer')
  const runs = mayInCourse(role, 'run')
  const isStudent = role === CourseRole.SUBSCRIBER
  // Each condition yields either the entry or false. Attendance disappears for members only if
  // both reports are disabled; with one left it stays. Coupons need an administrator and a plan
  // other than FREE, so a course with no plan set still offers them.
  return [
    {
      text: 'View All Reviews',
      icon: 'chatbubbles-outline',
      onPress: () => moves.goTo('Reviews', { courseId: id }),
    },
    isAdmin &&
      courseType === CourseTypes.LIVE && {
        text: 'Edit Info',
        icon: 'create-outline',
        onPress: () => moves.goTo('CreateCourse', { courseId: id }),
      },
    role !== CourseRole.GUEST &&
      !(disableDayWiseMonthlyReport && disableDayWiseSemesterReport) && {
        text: 'Attendance Report',
        icon: 'clipboard-outline',
        onPress: () => moves.goTo('CourseAttendance', { courseID: id }),
      },
    isAdmin && {
      text: 'Manage Team',
      icon: 'briefcase-outline',
      onPress: () => moves.goTo('ManageTeam', { id, isCourse: true, fromCourseDraft: false }),
    },
    isAdmin &&
      paymentPlan !== ClassroomPackage.FREE && {
        text: 'Coupon Code',
        icon: 'pricetag-outline',
        onPress: () => moves.goTo('AddCouponCode', { courseId: id }),
      },
    runs && {
      text: 'FAQ',
      icon: 'help-circle-outline',
      onPress: () => moves.goTo('FAQ', { courseId: id }),
    },
    isStudent && {
      text: 'Exam Results',
      icon: 'school-outline',
      // Offered to students alone; other members don't get this entry, whatever their rights.
      onPress: () => moves.goTo('TermExam', { courseID: id, formCourse: true }),
    },
    certificateEntry(course, moves),
    runs && { text: 'Archive', icon: 'archive-outline', onPress: archive },
  ]
}
