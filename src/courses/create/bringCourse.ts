import { deleteDraftedCourseApi } from '@/api/courseDrafts'
import { getCourseById, modifyCourseApi } from '@/api/courses'
import { deleteFeeCategoriesApi } from '@/api/feeCollection'
import { CourseTypes } from '@/core/common/enums'
import type { CourseRecord } from '@/records/course'
import type { courseBody } from './courseForm'

/**
 * Brings a course that an earlier try has made to what its form holds now. A draft is deleted instead, and made again:
 * a published course can't be without its password.
 */
export async function bringCourse({ id, courseType }: CourseRecord, wanted: ReturnType<typeof courseBody>) {
  if (courseType !== CourseTypes.LIVE) {
    await deleteDraftedCourseApi(id)
    return undefined
  }
  if (wanted.courseType !== CourseTypes.LIVE) return undefined
  const { otherFeeCategories = [], semesters = [] } = await getCourseById(id)
  const categoryIDs = otherFeeCategories.flatMap((category) => category.id ?? [])
  if (categoryIDs.length) await deleteFeeCategoriesApi({ categoryIDs }, id)
  const semesterToAdd = wanted.semester.semesterToAdd.map((semester, at) => ({
    ...semesters[at],
    ...semester,
  }))
  return modifyCourseApi({ ...wanted, semester: { ...wanted.semester, semesterToAdd } }, id)
}
