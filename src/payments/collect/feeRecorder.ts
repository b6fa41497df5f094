import { addDirectFeeCollectionCourseApi, getCourseUserFeePaidDetailsApi } from '@/api/feeCollection'
import type { Id } from '@/records/common'
import type { CourseRecord, CourseSubscriberRecord } from '@/records/course'

/**
 * Records the fees that one student has paid outside the app. When an answer is lost the books tell whether the fee is
 * in them: nobody may be led to record it again. Resolves with the student, or with undefined where only the books told.
 */
export function feeRecorder({ id, courseType }: Pick<CourseRecord, 'id' | 'courseType'>, student: Id) {
  /** How many payments there were before a try of which nobody knows what became of it. */
  let before: number | undefined
  const count = async () => (await getCourseUserFeePaidDetailsApi(student, id, 0, 1)).length
  return async (fee: object): Promise<CourseSubscriberRecord | undefined> => {
    const now = await count()
    if (before !== undefined && now > before) return undefined
    before = now
    try {
      return await addDirectFeeCollectionCourseApi(id, fee, courseType)
    } catch (error) {
      const isRecorded = (await count()) > now
      before = undefined
      if (isRecorded) return undefined
      throw error
    }
  }
}
