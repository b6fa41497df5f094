/*
 * Assembles the menu of a recorded course from the reader's role and the way the course is paid
 * for. Readers who may not run it get the reviews alone; the others can also edit it, manage its
 * team and questions, and archive it, with fees and coupons under further conditions. Fees load
 * the course before their screen opens, and archiving is left to the caller's callback.
 */
import { useWords } from '@/core/user/me'
import { mayInCourse } from '@/core/user/rights'
import { getCourseById } from '@/api/courses'
import { ClassroomPackage } from '@/core/common/enums'
import { currencyCode } from '@/core/user/session'
import type { CourseRecord } from '@/records/course'
import { useAction } from '@/ui/data/useAction'
import type { MenuEntry } from '@/ui/Menu'
import { useMoves } from '@/ui/navigation/useMoves'
import { isModuleWise, moduleFeeTree } from '@/learningPath/modules'

/** What can be done with a recorded course, as far as its reader may. */
export function useRecordedCourseEntries(course: CourseRecord, archive: () => void): (MenuEntry | false)[] {
  const moves = useMoves()
  const words = useWords()
  const { id, name = '', role, paymentPlan, learningPath } = course
  const runs = mayInCourse(role, 'run')
  // What the page shows at first may be from the last visit: nobody saves former prices over newer ones.
  const pricing = useAction(() => getCourseById(id), {
    cover: true,
    // Works on `now`, the course just loaded, so the fee tree and the path come from the same
    // answer. The `!` relies on that answer having a learning path, as the page's record had when
    // the entry was offered.
    opens: (now) =>
      moves.goTo('AddModuleWisePaymentPlan', {
        learningPathMap: moduleFeeTree(now.learningPath!, currencyCode),
        courseName: name,
        courseId: id,
        isFromContentsPage: true,
        learningPath: now.learningPath!,
        showCurrencyPicker: true,
        isUpdatingOnlyFees: true,
      }),
  })
  const reviews: MenuEntry = {
    text: 'View All Reviews',
    icon: 'chatbubbles-outline',
    onPress: () => moves.goTo('Reviews', { courseId: id }),
  }
  // Stands after the hooks on purpose: React needs the same hooks in each render, even when the
  // role changes.
  if (!runs) return [reviews]
  // Conditions that fail leave `false` in the list. Fees need the right to administer, module-wise
  // payment and a learning path together; coupons are left out only for the free plan, so a
  // missing plan still shows them.
  return [
    reviews,
    {
      text: `Edit ${words.course} Info`,
      icon: 'create-outline',
      onPress: () => moves.goTo('CreateCourse', { courseId: id, editCourseInfoOnly: true }),
    },
    mayInCourse(role, 'administer') &&
      isModuleWise(course) &&
      !!learningPath && {
        text: 'Update Fees',
        icon: 'cash-outline',
        onPress: () => pricing.start(),
      },
    {
      text: 'Frequently Asked Questions',
      icon: 'help-circle-outline',
      onPress: () => moves.goTo('FAQ', { courseId: id }),
    },
    {
      text: 'Manage Team',
      icon: 'briefcase-outline',
      onPress: () => moves.goTo('ManageTeam', { id, isCourse: true, fromCourseDraft: false }),
    },
    paymentPlan !== ClassroomPackage.FREE && {
      text: 'Coupon Code',
      icon: 'pricetag-outline',
      onPress: () => moves.goTo('AddCouponCode', { courseId: id }),
    },
    { text: 'Archive', icon: 'archive-outline', onPress: archive },
  ]
}
