import type { CourseAssessment } from '../seed/assessments'

/** An assessment as an item of a learning path. */
export function viewCourseAssessment(assessment: CourseAssessment) {
  const { courseID: _, moduleID: __, ...item } = assessment
  const total = item.questions.reduce((sum, { score }) => sum + score, 0)
  return { ...item, type: 2, numberOfQuestions: item.questions.length, total }
}
