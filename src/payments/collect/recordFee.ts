import { addDirectFeeCollectionCourseApi, getCourseUserFeePaidDetailsApi } from '@/api/feeCollection'
import type { Id } from '@/records/common'
import type { CourseRecord, CourseSubscriberRecord } from '@/records/course'

/** How many payments of a student the books hold. */
export const countPayments = async (course: Id, student: Id) =>
  (await getCourseUserFeePaidDetailsApi(student, course, 0, 1)).length

/**
 * Records a fee that a student has paid outside the app, while the books hold so many payments. When the answer is lost
 * they tell whether it is in them: resolves with the student, or with undefined where only the books told.
 */
export async function recordFee(
  { id, courseType }: Pick<CourseRecord, 'id' | 'courseType'>,
  student: Id,
  fee: object,
  payments: number,
): Promise<CourseSubscriberRecord | undefined> {
  try {
    return await addDirectFeeCollectionCourseApi(id, fee, courseType)
  } catch (error) {
    if ((await countPayments(id, student)) > payments) return undefined
    throw error
  }
}
