/*
 * Seeds the classrooms and, separately, who belongs to them. A short handwritten list gives the
 * classrooms with tutors and students, and a generated timetable adds a thousand plain ones. Both
 * the table and the membership seeding derive the ids of the handwritten list from its order, so
 * they have to count alike. The other seeds refer to these ids by number.
 */
import { seedMembers, type Member } from '../kernel/members'
import { table } from '../kernel/table'
import { courses, office, studentsOf } from './courses'

/** The live class that runs in a classroom. */
export interface Broadcast {
  broadcastID: number
  broadcastingAdminID: number
  /** The starter's id in the conference. */
  jitsiBroadcasterID: string
  liveClassHosts: { userID: number }[]
}

export interface Classroom {
  id: number
  name: string
  courseID: number
  /** The section that is taught this subject. */
  collegeClassroomID?: number
  time: string
  picture?: string
  createdBy: number
  stars: number
  ratedUsers: number
  broadcast?: Broadcast
  /** When its members lose access. */
  archive?: string
  /** It meets at an address outside the app. */
  disableLiveClass?: boolean
  liveClassUrl?: string
  /** What its tutors get for a class, in rupees. */
  tutorPaymentPerClass?: number
  tutorPaymentCurrency?: string
  maxNOfClasses?: number
  /** 0 for no limit. */
  maxSubscribersAllowed?: number
  liveClass?: { duration: { value: number; type: string } }
  syllabusID?: number
  courseCode?: string
  credit?: string
  elective?: boolean
}

/**
 * Shorthand for one classroom. The table takes its properties from here, whereas `students` and
 * the full list of `tutors` reach only the membership seeding.
 */
interface Line {
  name: string
  course: number
  /**
   * Must not be empty: the first tutor becomes the creator of the classroom and the host of a
   * running class.
   */
  tutors: number[]
  picture?: string
  stars?: number
  students?: number[]
  /** A class is running there from the beginning. */
  live?: boolean
  /** It meets outside the app. */
  outside?: boolean
  pay?: number
  /** Its lesson plan. */
  plan?: number
}

/**
 * Takes students `from` up to but not including `to`, or to the end without it. Classrooms of one
 * course may overlap: `of(401, 15)` and `of(401, 0, 34)` share positions 15 to 33. A course
 * without a list in `studentsOf` throws while the module loads.
 */
const of = (course: number, from = 0, to?: number) => studentsOf[course]!.slice(from, to)

/** Their ids begin at 501, in this order. */
const lines: Line[] = [
  {
    name: '10-A Mathematics',
    course: 401,
    tutors: [104],
    picture: 'cover-1.jpg',
    stars: 4.7,
    students: of(401),
    plan: 701,
  },
  {
    name: '10-A Physics',
    course: 402,
    tutors: [105, 104],
    picture: 'cover-6.jpg',
    stars: 4.1,
    students: of(402),
    pay: 750,
  },
  { name: '10-A Chemistry', course: 402, tutors: [106], picture: 'cover-7.jpg', students: of(402) },
  { name: '10-B Mathematics', course: 401, tutors: [104], stars: 4.4, students: of(401, 15) },
  {
    name: '7-B Mathematics',
    course: 403,
    tutors: [104],
    picture: 'cover-3.jpg',
    stars: 4.9,
    students: of(403),
  },
  { name: 'Entrance Physics, evenings', course: 406, tutors: [105, 104], students: of(406) },
  { name: 'Algebra help desk', course: 401, tutors: [104], students: of(401, 0, 12) },
  { name: 'Spoken English, weekends', course: 404, tutors: [121], picture: 'cover-4.jpg', students: of(404) },
  {
    name: 'French A1, mornings',
    course: 405,
    tutors: [121],
    picture: 'cover-5.jpg',
    students: of(405),
    outside: true,
  },
  {
    name: 'Vocal music, second batch',
    course: 410,
    tutors: [122],
    picture: 'cover-10.jpg',
    students: of(410),
  },
  {
    name: 'Robotics workshop',
    course: 411,
    tutors: [106, 104],
    picture: 'cover-11.jpg',
    students: of(411),
    live: true,
  },
  { name: '10-A Homeroom', course: 401, tutors: [104], students: of(401, 0, 34) },
  { name: 'Olympiad circle', course: 401, tutors: [104], stars: 5, students: of(401, 0, 8), plan: 702 },
  { name: '7-B Science', course: 403, tutors: [104, 106], students: of(403) },
  { name: 'Parents of 10-A', course: 420, tutors: [104], students: [107] },
  { name: 'Staff room', course: 420, tutors: [104, 105, 106, 121, 122, 123], picture: 'cover-9.jpg' },
]

/** What the registrar keeps an eye on: enough classrooms to see whether long lists hold up. */
const subjects = ['Mathematics', 'Physics', 'Chemistry', 'Biology', 'English', 'History', 'Geography', 'Art']
/**
 * The year drops by one after every 250 classrooms, the grade changes after every 25, and section
 * and subject change with each entry. Position 37 becomes "2026 · 2-C History", position 250 "2025
 * · 1-A Chemistry".
 */
const timetable = Array.from({ length: 1000 }, (_, at) => ({
  id: 10_001 + at,
  name: `${2026 - Math.floor(at / 250)} · ${1 + (Math.floor(at / 25) % 10)}-${'ABCDE'[at % 5]} ${subjects[at % 8]}`,
}))

/**
 * The broadcast id is the classroom id plus 100_000, so classroom 511 runs broadcast 100511. The
 * same user is both its starter and its only host.
 */
const running = (id: number, host: number): Broadcast => ({
  broadcastID: id + 100_000,
  broadcastingAdminID: host,
  jitsiBroadcasterID: `tutor-${host}`,
  liveClassHosts: [{ userID: host }],
})

export const classrooms = table<Classroom>((world) => {
  // The number of ratings is made up from the stars: 4.7 gives 19, and a classroom without stars
  // gets 0. The first id is 501 here and in the membership seeding, and both must change together.
  return [
    ...lines.map(({ name, course, picture, tutors, stars = 0, live, outside, pay, plan }, at) => ({
      id: 501 + at,
      name,
      courseID: course,
      time: world.daysAgo(90 - at, 501 + at),
      picture,
      createdBy: tutors[0]!,
      stars,
      ratedUsers: Math.round(stars * 4),
      broadcast: live ? running(501 + at, tutors[0]!) : undefined,
      disableLiveClass: outside,
      tutorPaymentPerClass: pay,
      syllabusID: plan,
    })),
    ...timetable.map(({ id, name }, at) => ({
      id,
      name,
      courseID: 420,
      time: world.daysAgo(100 + at, id),
      createdBy: 114,
      stars: 0,
      ratedUsers: 0,
    })),
  ]
})

/**
 * Pinned classrooms by user. An id listed here has an effect only if the user is also made a
 * member of that classroom below.
 */
const pins: Record<number, number[]> = {
  104: [501, 504, 505, 506, 513, 516],
  108: [501, 508],
  114: [10_001, 10_002],
}

// Every handwritten classroom gets the office staff, then its tutors and its students. User 112
// joins as an admin only where the course belongs to organization 201.
seedMembers((world) => {
  const all: Member[] = []
  lines.forEach(({ course, tutors, students = [] }, at) => {
    const id = 501 + at
    const add = (user: number, role: string) =>
      all.push({ scope: 'classroom', of: id, user, role, pinned: pins[user]?.includes(id) })
    for (const { user, role } of office) add(user, role)
    if (courses(world).get(course)?.organization === 201) add(112, 'ADMIN')
    for (const user of tutors) add(user, 'BROADCASTER')
    for (const user of students) add(user, 'FOLLOWER')
  })
  // The generated classrooms have a single member, the analyst 114, and neither tutors nor
  // students. The `!` relies on `pins` having an entry for 114.
  for (const { id } of timetable) {
    all.push({ scope: 'classroom', of: id, user: 114, role: 'ANALYST', pinned: pins[114]!.includes(id) })
  }
  return all
})
