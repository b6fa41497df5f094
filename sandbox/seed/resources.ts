/*
 * Seeds the material of two classrooms and one course. It is written as nested lines, in which a
 * folder carries its contents, and `places` says where each tree belongs and whose it is.
 * `resources` walks the trees and flattens them into rows that point to their folder by id. One
 * counter, the length of the result, gives both ids and times across all trees, so their order
 * matters.
 */
import { seedFile, seedFileSize } from '../kernel/files'
import { table } from '../kernel/table'

/** Files, videos, websites and the folders that hold them, of a classroom or of a course. */
export interface Resource {
  id: number
  scope: 'classroom' | 'course'
  /**
   * The id of a classroom or of a course; it means nothing without `scope`.
   */
  of: number
  /**
   * One of the four constants below.
   */
  type: number
  title: string
  description: string
  time: string
  /** The folder that holds it. */
  groupID: number | null
  user: number
  downloadAndShare: boolean
  /**
   * For a video on the web, `originalFile` is its address instead of a seeded file.
   */
  file?: { originalFile?: string; thumbnail?: string; fileSizeInKB?: number }
  /**
   * The duration is in seconds: 481.2 is the video of eight minutes.
   */
  info?: { contentType?: string; duration?: number }
  webInfo?: { url: string }
  /** The course's resource that a classroom has taken it from. */
  from?: number
}

/**
 * Also the default type of a row, so lines made with `stored` don't name it. Even lesson.mp4 is a
 * `file`, and its content type tells that it is a film.
 */
export const file = 0
export const video = 1
export const folder = 2
export const website = 3

/**
 * `contents` exists only in the written tree; `add` removes it before a row is made.
 */
type Line = Partial<Resource> & { title: string; contents?: Line[] }

/**
 * Meant to be spread into a line, where anything written after the spread wins. Without a
 * thumbnail the field stays undefined, and sizes are rounded up: 1,025 bytes count as 2 KB.
 */
const stored = (
  name: string,
  contentType: string,
  thumbnail?: string,
  duration?: number,
): Partial<Resource> => ({
  file: {
    originalFile: seedFile(name),
    thumbnail: thumbnail && seedFile(thumbnail),
    fileSizeInKB: Math.ceil(seedFileSize(name) / 1024),
  },
  info: { contentType, duration },
})
/**
 * The spread is shallow, so the lines that use it share one `file` and one `info` object.
 */
const worksheet = stored('worksheet.pdf', 'application/pdf')

/**
 * The order of the lines decides their ids. The past papers come in pairs for each year, from
 * Midterm 2009 at position 0 to Final 2025 at position 33.
 */
const mathematics: Line[] = [
  {
    title: 'Algebra',
    type: folder,
    contents: [
      {
        title: 'Quadratic equations',
        type: folder,
        contents: [
          { title: 'Completing the square, step by step', ...worksheet },
          { title: 'The board on Tuesday', ...stored('board.jpg', 'image/jpeg', 'board.jpg') },
        ],
      },
      { title: 'Polynomials, worksheet 1', ...worksheet, downloadAndShare: true },
      { title: 'Polynomials, worksheet 2', ...worksheet, downloadAndShare: true },
    ],
  },
  {
    title: 'Past papers',
    type: folder,
    contents: Array.from({ length: 34 }, (_, at) => ({
      title: `${at % 2 ? 'Final' : 'Midterm'} paper ${2009 + Math.floor(at / 2)}`,
      ...worksheet,
      downloadAndShare: true,
    })),
  },
  {
    title: 'How a pendulum keeps time',
    description:
      'Watch it before Thursday, and count the swings in the last twenty seconds. We need your numbers.',
    ...stored('lesson.mp4', 'video/mp4', 'lesson.jpg', 12),
    downloadAndShare: true,
  },
  {
    title: 'Why does a spinning top not fall?',
    type: video,
    description: 'Eight minutes, one top, no formulas.',
    file: {
      originalFile: 'https://videos.example.org/watch?v=topSpin0001',
      thumbnail: seedFile('cover-6.jpg'),
    },
    info: { duration: 481.2 },
  },
  {
    title: 'Play with a parabola',
    type: website,
    description: 'Drag a, b and c and watch what the curve does.',
    file: { originalFile: seedFile('link-parabola.jpg') },
    webInfo: { url: 'https://maths.example.org/parabola' },
  },
  {
    title: 'Notes of the last lesson',
    description:
      'Three pages: the sum of the first n odd numbers, why it is always a square, and the drawing with which Tara convinced everybody. The proof on page two has a gap. Whoever finds it first chooses the next puzzle, and explains it to the class on Monday.',
    ...stored('notebook.jpg', 'image/jpeg', 'notebook.jpg'),
    downloadAndShare: true,
  },
  {
    title: 'Reading list for the summer',
    ...stored('reading-list.txt', 'text/plain'),
    downloadAndShare: true,
  },
  { title: 'Dictation: numbers in words', ...stored('voice-test.mp3', 'audio/mpeg', undefined, 7.6) },
]

const papers: Line[] = [
  { title: 'Problems, round one', ...worksheet, downloadAndShare: true },
  { title: 'Rules of the olympiad', type: website, webInfo: { url: 'https://example.org/olympiad' } },
]

const ofCourse: Line[] = [
  {
    title: 'Syllabus and plan of the year',
    ...worksheet,
    description: 'What we do in which month. The dates of the tests are fixed, the rest may move by a week.',
  },
  {
    title: 'Formulas to know by heart',
    type: folder,
    contents: [
      { title: 'Geometry', ...worksheet },
      { title: 'Statistics', ...worksheet },
    ],
  },
  {
    title: 'Welcome to the course',
    type: video,
    file: {
      originalFile: 'https://videos.example.org/watch?v=welcome-401',
      thumbnail: seedFile('cover-1.jpg'),
    },
    info: { duration: 95 },
  },
]

/**
 * The trees make 54 rows, with ids from 20001 to 20054. Adding to an early tree shifts the ids of
 * the later ones.
 */
const places: [scope: Resource['scope'], of: number, user: number, lines: Line[]][] = [
  ['classroom', 501, 104, mathematics],
  ['classroom', 513, 104, papers],
  ['course', 401, 104, ofCourse],
]

export const resources = table<Resource>((world) => {
  const all: Resource[] = []
  for (const [scope, of, user, lines] of places) {
    // Calls itself for the contents of a folder. Algebra becomes 20001 with no folder, Quadratic
    // equations 20002 inside 20001, and its two files 20003 and 20004 inside 20002.
    const add = (line: Line, groupID: number | null) => {
      const { contents = [], ...fields } = line
      // Has to be read before the push, which changes the length.
      const id = 20_001 + all.length
      // The day argument falls by one with each row, from 61 for the first to 8 for the last.
      const time = world.daysAgo(61 - all.length, 240_000 + all.length * 3_571)
      // The defaults stand before `...fields`, so a line can replace any of them.
      all.push({
        id,
        scope,
        of,
        type: file,
        description: '',
        time,
        groupID,
        user,
        downloadAndShare: false,
        ...fields,
      })
      // Runs after the push, so a folder stands before its contents and their ids follow its own.
      for (const each of contents) add(each, id)
    }
    for (const line of lines) add(line, null)
  }
  return all
})
