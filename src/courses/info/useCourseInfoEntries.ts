import { useNavigation } from '@react-navigation/native'
import { saveCourse } from '@/core/kept/cache'
import { ClassroomPackage, CourseRole, CourseTypes } from '@/core/common/enums'
import { getEnterprise, user } from '@/core/user/session'
import type { CourseRecord } from '@/records/course'
import type { MenuEntry } from '@/ui/Menu'
import { goTo } from '@/ui/navigation/moves'
import type { AppNavigation } from '@/ui/navigation/routes'

/** What can be done with a course, as far as its reader may. */
export function useCourseInfoEntries(course: CourseRecord, archive: () => void): (MenuEntry | false)[] {
  const navigation = useNavigation<AppNavigation>()
  const { id, name = '', role = CourseRole.GUEST, courseType, paymentPlan, enableCertificate } = course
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
    isStudent &&
      !!enableCertificate && {
        text: 'Certificate',
        icon: 'ribbon-outline',
        onPress: () =>
          goTo(navigation, 'Certificate', {
            subscriber: user,
            courseId: id,
            courseName: name,
            courseRole: role,
          }),
      },
    runs && { text: 'Archive', icon: 'archive-outline', onPress: archive },
  ]
}
