import { mayInCourse } from '@/core/user/rights'
import { useNavigation } from '@react-navigation/native'
import { saveCourse } from '@/core/kept/cache'
import { ClassroomPackage, CourseRole } from '@/core/common/enums'
import { currencyCode } from '@/core/user/session'
import { getLanguage } from '@/core/common/words'
import type { CourseRecord } from '@/records/course'
import type { MenuEntry } from '@/ui/Menu'
import { goTo } from '@/ui/navigation/moves'
import type { AppNavigation } from '@/ui/navigation/routes'
import { isModuleWise, moduleFeeTree } from '@/learningPath/modules'

/** What can be done with a recorded course, as far as its reader may. */
export function useRecordedCourseEntries(course: CourseRecord, archive: () => void): (MenuEntry | false)[] {
  const navigation = useNavigation<AppNavigation>()
  const { id, name = '', role, paymentPlan, learningPath } = course
  const runs = mayInCourse(role, 'run')
  const reviews: MenuEntry = {
    text: 'View All Reviews',
    icon: 'chatbubbles-outline',
    onPress: () => goTo(navigation, 'Reviews', { courseId: id }),
  }
  if (!runs) return [reviews]
  return [
    reviews,
    {
      text: `Edit ${getLanguage().course} Info`,
      icon: 'create-outline',
      onPress() {
        saveCourse(course)
        goTo(navigation, 'CreateCourse', { courseId: id, editCourseInfoOnly: true })
      },
    },
    role === CourseRole.ADMIN &&
      isModuleWise(course) &&
      !!learningPath && {
        text: 'Update Fees',
        icon: 'cash-outline',
        onPress: () =>
          goTo(navigation, 'AddModuleWisePaymentPlan', {
            learningPathMap: { ...moduleFeeTree(learningPath, currencyCode) },
            courseName: name,
            courseId: id,
            isFromContentsPage: true,
            learningPath,
            showCurrencyPicker: true,
            isUpdatingOnlyFees: true,
          }),
      },
    {
      text: 'Frequently Asked Questions',
      icon: 'help-circle-outline',
      onPress: () => goTo(navigation, 'FAQ', { courseId: id }),
    },
    {
      text: 'Manage Team',
      icon: 'briefcase-outline',
      onPress: () => goTo(navigation, 'ManageTeam', { id, isCourse: true, fromCourseDraft: false }),
    },
    paymentPlan !== ClassroomPackage.FREE && {
      text: 'Coupon Code',
      icon: 'pricetag-outline',
      onPress: () => goTo(navigation, 'AddCouponCode', { courseId: id }),
    },
    { text: 'Archive', icon: 'archive-outline', onPress: archive },
  ]
}
