import { CourseRole } from '@/core/common/enums'
import { PaymentSheets } from '@/payments/road/PaymentSheets'
import { usePaymentRoad } from '@/payments/road/usePaymentRoad'
import { useProductStore } from '@/payments/road/useProductStore'
import type { CourseRecord } from '@/records/course'
import { JoinFoot } from './JoinFoot'

/** Joining a course that is taught in classrooms. Its page leads on to the course once the user belongs to it. */
export function JoinControlls({ course }: { course: CourseRecord }) {
  const ready = useProductStore()
  const road = usePaymentRoad({ course })
  if (course.role !== CourseRole.GUEST) return null
  return (
    <>
      <JoinFoot
        course={course}
        title="Pay and Join"
        ready={ready}
        busy={road.busy}
        onPay={() => road.calculate()}
      />
      <PaymentSheets road={road} courseId={course.id} coupons />
    </>
  )
}
