/*
 * Deals out one shared list of opinions as reviews of four courses. A course takes the first so
 * many entries, and the position in the list decides the review's id, its author and its age.
 */
import { table } from '../kernel/table'

/** What a student thinks of a course. Its stars go on counting when the words are taken back. */
export interface Review {
  id: number
  courseID: number
  author: number
  stars: number
  message: string
  time: string
  removed?: boolean
}

const said: [stars: number, message: string][] = [
  [
    5,
    'The Friday tests are short, and you always know where you stand. My marks went from 62 to 88 in one term.',
  ],
  [4, 'Good course. Sometimes the homework comes late.'],
  [
    5,
    'I was afraid of geometry. Arjun sir draws everything twice: once the way the book does, and once the way you would explain it to your little brother. After three weeks I stopped learning proofs by heart. After six I began to like them. The evening group is small enough that nobody can hide, and large enough that somebody always asks the question that you were too shy for.',
  ],
  [5, ''],
  [3, 'Too fast for me in algebra, but the recordings helped.'],
  [5, 'Best part: you can ask in the chat until nine in the evening, and somebody answers.'],
  [4, 'Statistics with cricket scores!'],
  [5, 'My parents can see what we did. That is good and bad.'],
  [4, ''],
  [5, 'The worksheets are just the right length.'],
  [2, 'The sound was bad in the first month. It is better now.'],
  [5, 'I finally understand why minus times minus is plus.'],
  [4, 'Clear, friendly, on time.'],
  [5, 'Would take it again.'],
  [4, 'Please more exercises from old board exams.'],
  [5, 'Worth every rupee.'],
  [5, 'Thank you, sir!'],
  [4, 'Good for revision, too.'],
]

/**
 * A count beyond the 18 entries of `said` adds nothing, because `slice` stops at the end; course
 * 401 already uses them up.
 */
const counts: [course: number, reviews: number][] = [
  [401, 18],
  [402, 5],
  [404, 9],
  [408, 16],
]

export const courseReviews = table<Review>((world) =>
  counts.flatMap(([courseID, count]) =>
    said.slice(0, count).map(([stars, message], at) => {
      // The last review of course 401 gets 40117, author 318 and an age of 2 + 17 * 11 = 189 days.
      // From 100 reviews on, ids would run into those of the next course.
      const id = courseID * 100 + at
      return { id, courseID, author: 301 + at, stars, message, time: world.daysAgo(2 + at * 11, id) }
    }),
  ),
)
