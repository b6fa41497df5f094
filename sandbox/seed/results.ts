import { table } from '../kernel/table'

/** The published result of one student in a term exam. */
export interface ExamResult {
  id: number
  student: number
  courseID: number
  examName: string
  standard?: string
  grade?: string
  publishedTime?: string
  marks: Record<string, number>
}

const terms = ['First Term', 'Half-Yearly', 'Second Term', 'Annual']
const grades = ['B', 'A', 'A', 'B']

export const examResults = table<ExamResult>((world) =>
  [108, 109, 110].flatMap((student, who) =>
    terms.map((term, at) => ({
      id: 9001 + who * 10 + at,
      student,
      courseID: at % 2 ? 402 : 401,
      examName: `${term} Examination`,
      standard: student === 109 ? '7' : '10',
      grade: grades[(at + who) % 4],
      publishedTime: world.daysAgo(11.6 + 90 * at, at),
      marks: { Mathematics: 78 + at * 4, Physics: 71 + at * 5, English: 84 - at * 2 },
    })),
  ),
)

/** How much each thing counts for the grade of a course. */
export const weightage = {
  attendance: 10,
  assignment: 20,
  classParticipation: 10,
  internalExam: 20,
  classTest: 40,
  publicExam: 0,
}
