import type { World } from '../kernel/world'
import { courses } from '../seed/courses'
import type { Payment } from '../seed/payments'
import { viewContact } from './people'

/** A payment as the staff of its course see it. */
export function viewPayment(world: World, { user, courseID, ...payment }: Payment) {
  const course = courses(world).get(courseID)
  return {
    ...payment,
    orderID: `order_${payment.id}`,
    user: viewContact(world, user),
    course: course && { id: course.id, name: course.name },
  }
}
