/*
 * Turns short rows into review records, with id and age taken from the position: the first is 8201
 * and 5 days old, the second 8202 and 14 days. An empty message is a rating without words.
 */
import { table } from '../kernel/table'

/** What a student thinks of a tutor. */
export interface TutorReview {
  id: number
  tutor: number
  author: number
  stars: number
  message: string
  time: string
}

const said: [tutor: number, author: number, stars: number, message: string][] = [
  [104, 301, 5, 'I finally understand fractions.'],
  [104, 303, 4, 'Explains well, but the homework!'],
  [104, 306, 5, ''],
  [105, 302, 4, 'The experiments are the best part of the week.'],
  [106, 301, 5, 'Always has time for one more question.'],
]

export const tutorReviews = table<TutorReview>((world) =>
  said.map(([tutor, author, stars, message], at) => ({
    id: 8_201 + at,
    tutor,
    author,
    stars,
    message,
    time: world.daysAgo(5 + at * 9, at),
  })),
)
