/*
 * Gives four of the courses their questions and answers, cut from two shared lists so that the
 * same wording serves several courses.
 */
import { table } from '../kernel/table'

export interface Faq {
  id: number
  courseID: number
  question: string
  answer: string
}

const general = [
  [
    'What if I miss a class?',
    'Every class is recorded. You find it under the resources of your classroom on the same evening.',
  ],
  ['How large are the groups?', 'At most twelve students. When a group grows, we open a second one.'],
  ['Can I pay in parts?', 'Yes. Write to the office before the term begins, and we agree on the dates.'],
]
const filmed = [
  ['How long can I watch the lessons?', 'As long as you like, and as often.'],
  ['Do I need a computer?', 'A phone is enough for the lessons. For the exercises a larger screen is nicer.'],
]

/**
 * An id is the course id times 100 plus the position, so course 404 gets 40400 and 40401.
 * Reordering a list moves ids to other questions.
 */
export const courseFaqs = table<Faq>(() =>
  (
    [
      [401, general],
      [404, general.slice(0, 2)],
      [407, filmed.slice(0, 1)],
      [408, filmed],
    ] as const
  ).flatMap(([courseID, entries]) =>
    entries.map(([question = '', answer = ''], at) => ({
      id: courseID * 100 + at,
      courseID,
      question,
      answer,
    })),
  ),
)
