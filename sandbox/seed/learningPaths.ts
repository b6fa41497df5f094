import { seedFile } from '../kernel/files'

export interface Discount {
  /** 0: a percentage, 1: an amount. */
  type: 0 | 1
  discount: number
}

/** One node of a recorded course; the root holds the others and has no name. */
export interface LearningPathItem {
  id: number
  /** 0: a module, 1: a video, 3: files, 4: a video of an outside site. */
  type: number
  name?: string
  description?: string
  /** In seconds. */
  duration?: number
  file?: { originalFile?: string; thumbnail: string }
  /** Can be watched before the course is bought. */
  free?: boolean
  resources?: { id: number; fileName: string; contentType: string; file: { originalFile: string } }[]
  unPublished?: boolean
  price?: number
  feeDiscount?: Discount
  contents?: LearningPathItem[]
  /** The ids of the contents and the assessments in the order that somebody gave them. */
  order?: number[]
}

const none: Discount = { type: 0, discount: 0 }
const paper = (id: number, fileName: string, file = 'worksheet.pdf') => ({
  id,
  fileName,
  contentType: file.endsWith('.pdf') ? 'application/pdf' : 'text/plain',
  file: { originalFile: seedFile(file) },
})

/** The files hold a film that plays again and again, so that a lesson lasts as long as a real one. */
const films = [
  { duration: 372, originalFile: seedFile('lecture.mp4') },
  { duration: 528, originalFile: seedFile('lecture-long.mp4') },
] as const

/** Films of a path; the first one is free. */
const lessons = (first: number, names: string[], more: Partial<LearningPathItem> = {}): LearningPathItem[] =>
  names.map((name, at) => ({
    id: first + at,
    type: 1,
    name,
    description: at ? '' : 'Free to watch: see whether you like how we teach.',
    duration: films[at % 2]!.duration,
    file: { originalFile: films[at % 2]!.originalFile, thumbnail: seedFile('lesson.jpg') },
    free: at === 0,
    resources: at === 1 ? [paper(first * 10, 'Exercises.pdf')] : [],
    ...more,
  }))

const root = (id: number, contents: LearningPathItem[], price?: number): LearningPathItem => ({
  id,
  type: 0,
  name: '',
  price,
  contents,
})

const chapter = (
  id: number,
  name: string,
  contents: LearningPathItem[],
  more: Partial<LearningPathItem> = {},
) => ({
  id,
  type: 0,
  name,
  price: 1200,
  feeDiscount: none,
  contents,
  ...more,
})

/** By course. */
export const learningPaths: Record<number, LearningPathItem> = {
  407: root(
    4070,
    [
      ...lessons(4071, ['Atoms and why they bond', 'Moles without tears', 'Acids, bases and lemons']),
      {
        id: 4076,
        type: 3,
        resources: [
          paper(40761, 'Periodic table.pdf'),
          paper(40762, 'What to read next.txt', 'reading-list.txt'),
        ],
      },
    ],
    4999,
  ),
  408: root(4080, [
    chapter(4081, 'First steps', lessons(4084, ['Hello, world', 'Names and numbers']), {
      feeDiscount: { type: 1, discount: 200 },
      order: [4084, 48_002, 4085],
    }),
    chapter(4082, 'Lists and loops', [
      ...lessons(4087, ['One after another', 'A small quiz game']),
      chapter(4110, 'When it goes wrong', lessons(4111, ['Read the error', 'Ask a duck']), { price: 0 }),
    ]),
    chapter(4083, 'A program of your own', [
      ...lessons(4090, ['Plan it', 'Build it', 'Show it']),
      {
        id: 4093,
        type: 4,
        name: 'A talk by somebody who did',
        description: '',
        duration: 372,
        file: {
          originalFile: 'https://videos.example.org/watch?v=pyTalk00001',
          thumbnail: seedFile('link-parabola.jpg'),
        },
        resources: [],
      },
    ]),
    chapter(4099, 'Games with pictures', lessons(4100, ['A ball that bounces']), { unPublished: true }),
  ]),
  409: root(4095, lessons(4096, ['Water first', 'Three colours'], { free: true })),
  451: root(4510, [
    chapter(4511, 'What you see without a telescope', [
      ...lessons(4512, ['The moon in one month', 'Find the north'], { unPublished: true }),
      { id: 4515, type: 1, name: '', description: '', duration: 0, resources: [], unPublished: true },
    ]),
  ]),
  452: root(4520, []),
  453: root(4530, []),
}

/** The films that students had begun: the item, the student and the seconds watched. */
export const watchedAtFirst: [item: number, user: number, seconds: number][] = [
  [4071, 108, 372],
  [4072, 108, 245],
  [4084, 109, 372],
  ...[303, 304, 306, 308].flatMap((user): [number, number, number][] => [
    [4084, user, 372],
    [4085, user, 120 + (user % 4) * 60],
  ]),
]
