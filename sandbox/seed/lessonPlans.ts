/*
 * Seeds the plans of courses and the topics that one classroom has already covered. The plans are
 * written as short tuples, and planOf turns them into modules, topics and resources, working out
 * every id from the plan's id and the positions in the lists. The covered topics are given by
 * those worked out ids, so the order of the tuples matters beyond how a plan looks.
 */
import { seedFile, seedFileSize } from '../kernel/files'
import { table } from '../kernel/table'

/** What belongs to a topic, as resources look. */
interface Material {
  id: number
  type: number
  title: string
  description?: string
  file?: { originalFile: string; thumbnail?: string; fileSizeInKB?: number }
  info?: { contentType?: string; duration?: number }
  webInfo?: { url: string }
}

export interface Topic {
  id: number
  topic: string
  description: string
  timeToDeliver?: { duration: number; type: number }
  resources: Material[]
}

/** A course's plan. Its classrooms follow it, each at its own pace. */
export interface LessonPlan {
  id: number
  courseID: number
  name: string
  modules: { id: number; name: string; topics: Topic[] }[]
}

/** A topic that a classroom has covered. */
export interface Covered {
  id: number
  classroomID: number
  topic: number
  time: string
}

/**
 * The part of a material that a stored file fills in. The size is rounded up, so even one byte
 * counts as 1 KB, and a file without a thumbnail or duration leaves those undefined.
 */
const stored = (name: string, contentType: string, thumbnail?: string, duration?: number) => ({
  type: 0,
  file: {
    originalFile: seedFile(name),
    thumbnail: thumbnail && seedFile(thumbnail),
    fileSizeInKB: Math.ceil(seedFileSize(name) / 1024),
  },
  info: { contentType, duration },
})

/**
 * Topics refer to these by position, 0 being the worksheet, and the position is also the last
 * digit of a resource's id. Add at the end, and keep to ten at most.
 */
const materials: Omit<Material, 'id'>[] = [
  { title: 'Worksheet', ...stored('worksheet.pdf', 'application/pdf') },
  {
    title: 'How a pendulum keeps time',
    description: 'Watch it before the lesson.',
    ...stored('lesson.mp4', 'video/mp4', 'lesson.jpg', 12),
  },
  { title: 'Notes on the board', ...stored('board.jpg', 'image/jpeg', 'board.jpg') },
  {
    title: 'Play with a parabola',
    type: 3,
    file: { originalFile: seedFile('link-parabola.jpg') },
    webInfo: { url: 'https://maths.example.org/parabola' },
  },
  { title: 'Reading list', ...stored('reading-list.txt', 'text/plain') },
]

/**
 * The numbers at the end are positions in materials. Leaving out hours means that no time is
 * planned.
 */
type Line = [topic: string, description: string, hours?: number, materials?: number[]]

/**
 * A module or topic put in between shifts the ids of those after it. 'Project weeks' shows a
 * module without topics.
 */
const algebra: [module: string, topics: Line[]][] = [
  [
    'Polynomials',
    [
      ['Degree and zeroes', 'Reading the degree off the terms, and the zeroes off the graph.', 2, [0, 2]],
      ['Division', 'Long division, and the remainder theorem that saves most of it.', 3, [0]],
      ['Factors', 'Splitting the middle term; when it works and when it does not.', 2],
    ],
  ],
  [
    'Quadratic equations',
    [
      [
        'Completing the square',
        'Every quadratic is a square that somebody has moved. We move it back: first with squares of paper on the desk, then with letters, and at the end the formula is something that the class has found by itself. Whoever misses the first of the two lessons should look at the film before the second one, because the paper squares will not come out again. Homework: the six equations on page 84, each with a drawing.',
        3,
        [0, 1, 2, 3, 4],
      ],
      ['The formula', 'What stands under the root, and what it says before anything is solved.', 1],
      ['Word problems', 'Ages, trains and gardens.', undefined],
      ['Revision', '', 1],
    ],
  ],
  [
    'Progressions',
    [
      ['Arithmetic progressions', 'The sum of the first n odd numbers, and why it is a square.', 2, [2]],
      ['Sums', 'Adding a hundred numbers in ten seconds.', 1],
    ],
  ],
  ['Project weeks', []],
]

const geometry: typeof algebra = [
  [
    'Triangles',
    [
      ['Similar triangles', 'Measuring the flagpole with a ruler and the sun.', 2],
      ['Pythagoras', 'Four proofs. Pick one.', 2],
    ],
  ],
]

/**
 * A module's id is the plan's with its position added as a digit: the second module of 701 is
 * 7011.
 */
function planOf(id: number, courseID: number, name: string, lines: typeof algebra): LessonPlan {
  return {
    id,
    courseID,
    name,
    modules: lines.map(([module, topics], at) => ({
      id: id * 10 + at,
      name: module,
      topics: topics.map(([topic, description, hours, used = []], place) => {
        // Plan, module and place as digits: 701, 1 and 0 give 70110, and its fifth material gets
        // 701104. An eleventh module or topic would run into the ids of its neighbours.
        const own = id * 100 + at * 10 + place
        return {
          id: own,
          topic,
          description,
          timeToDeliver: hours === undefined ? undefined : { duration: hours, type: 1 },
          resources: used.map((which) => ({ id: own * 10 + which, ...materials[which]! })),
        }
      }),
    })),
  }
}

export const lessonPlans = table<LessonPlan>(() => [
  planOf(701, 401, 'Algebra first', algebra),
  planOf(702, 401, 'Geometry first', geometry),
  planOf(703, 402, 'Science, first term', [
    ['Motion', [['Speed and velocity', 'The corridor, a stopwatch and a toy car.', 2]]],
  ]),
])

/**
 * All of 'Polynomials' and the first topic of 'Quadratic equations' in plan 701, covered 30, 24,
 * 18 and 12 days ago.
 */
export const covered = table<Covered>((world) =>
  [70_100, 70_101, 70_102, 70_110].map((topic, at) => ({
    id: 70_901 + at,
    classroomID: 501,
    topic,
    time: world.daysAgo(30 - at * 6, 270_000),
  })),
)
