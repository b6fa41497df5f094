/*
 * Offers one button that joins a free course, or a disabled one when the course takes nobody. The
 * reply to a successful join is sent through observables, which is how other listeners learn of
 * the changed course.
 */
import { joinCourseApi } from '@/api/coursePurchase'
import { ClassroomPackage } from '@/core/enums'
import { observables } from '@/core/hubs/observables'
import { isSignedIn } from '@/core/session'
import { showToast } from '@/core/toast'
import { getLanguage } from '@/core/words'
import type { CourseRecord } from '@/records/course'
import { Button } from '@/ui/Button'
import { useAction } from '@/ui/data/useAction'

/** The way into a course that costs nothing. Paid courses can't be joined here yet. */
export function JoinControlls({ course }: { course: CourseRecord }) {
  const { id, paymentPlan, stopEnrolling, maxSubscribersAllowed = 0, followers = 0 } = course
  const { course: word, course_small } = getLanguage()
  const joining = useAction(() => joinCourseApi(id), {
    saved: (reply) => observables.triggerCourseObservable({ delete: false, course: reply.course }),
  })
  // A limit of 0, or none at all, means there is no limit. With a limit of 30, the 30th follower
  // makes the course full.
  const isFull = maxSubscribersAllowed > 0 && followers >= maxSubscribersAllowed
  if (stopEnrolling || isFull) {
    return <Button title={`This ${course_small} takes no new students`} disabled onPress={() => undefined} />
  }
  // Signing in is checked before the price, so a signed-out reader is asked to log in first. The
  // request starts only when both checks pass.
  const join = () => {
    if (!isSignedIn()) return showToast('Please login and try again')
    if (paymentPlan !== ClassroomPackage.FREE) return showToast('Paying in the app is not built yet')
    joining.start()
  }
  return <Button title={`Join ${word}`} busy={joining.busy} onPress={join} />
}
