import { useNavigation } from '@react-navigation/native'
import { saveCourse } from '@/core/kept/cache'
import { ClassroomPackage, CourseRole, CourseTypes } from '@/core/common/enums'
import { getEnterprise } from '@/core/user/session'
import { certificateEntry } from '@/courses/certificateEntry'
import type { CourseRecord } from '@/records/course'
import type { MenuEntry } from '@/ui/Menu'
import { goTo } from '@/ui/navigation/moves'
import type { AppNavigation } from '@/ui/navigation/routes'

/** What can be done with a course, as far as its reader may. */
export function useCourseInfoEntries(course: CourseRecord, archive: () => void): (MenuEntry | false)[] {
  const navigation = useNavigation<AppNavigation>()
  const { id, role = CourseRole.GUEST, courseType, paymentPlan } = course
  const { disableDayWiseMonthlyReport, disableDayWiseSemesterReport } = getEnterprise().features ?? {}
  const isAdmin = role === CourseRole.ADMIN
  const runs = isAdmin || role === CourseRole.OWNER
  const isStudent = role === CourseRole.SUBSCRIBER
  return [
    {
      text: 'View All Reviews',
      icon: 'chatbubbles-outline',
      onPress: () => goTo(navigation, 'Reviews', { courseId: id }),
    },
    isAdmin &&
      courseType === CourseTypes.LIVE && {
        text: 'Edit Info',
        icon: 'create-outline',
        onPress() {
          saveCourse(course)
          goTo(navigation, 'CreateCourse', { courseId: id })
        },
      },
    role !== CourseRole.GUEST &&
      !(disableDayWiseMonthlyReport && disableDayWiseSemesterReport) && {
        text: 'Attendance Report',
        icon: 'clipboard-outline',
        onPress: () => goTo(navigation, 'CourseAttendance', { courseID: id }),
      },
    isAdmin && {
      text: 'Manage Team',
      icon: 'briefcase-outline',
      onPress: () => goTo(navigation, 'ManageTeam', { id, isCourse: true, fromCourseDraft: false }),
    },
    isAdmin &&
      paymentPlan !== ClassroomPackage.FREE && {
        text: 'Coupon Code',
        icon: 'pricetag-outline',
        onPress: () => goTo(navigation, 'AddCouponCode', { courseId: id }),
      },
    runs && {
      text: 'FAQ',
      icon: 'help-circle-outline',
      onPress: () => goTo(navigation, 'FAQ', { courseId: id }),
    },
    isStudent && {
      text: 'Exam Results',
      icon: 'school-outline',
      onPress: () => goTo(navigation, 'TermExam', { courseID: id, formCourse: true }),
    },
    certificateEntry(course, navigation),
    runs && { text: 'Archive', icon: 'archive-outline', onPress: archive },
  ]
}
