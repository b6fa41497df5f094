/*
 * Builds the courses and the people who belong to them. Short entries are laid over shared
 * defaults and computed values, and the rows reach `table` through a callback on a world, from
 * which their times are counted. The members callback then reads those courses back, looks up
 * tutors and students by course id, and derives roles and payment plans from the course and the
 * user. Since the lookups go by number, a new course has no tutors or students until its id is
 * entered there too.
 */
import { sizeOf, type FileRef } from '../kernel/chat'
import { fromDevice, stamp } from '../kernel/clock'
import { seedFile, seedFileSize } from '../kernel/files'
import { seedMembers, type Member, type Plan } from '../kernel/members'
import { table } from '../kernel/table'
import type { World } from '../kernel/world'
import { learningPaths, type Discount, type LearningPathItem } from './learningPaths'
import { crowd } from './people'

/**
 * These numbers form three separate sets: live and recorded are for `courseType`, paid to
 * `multiPlan` for `paymentPlan`, and monthly to `everyFewMonths` for `paymentType`. Values repeat
 * between the sets, so 0 means live, paid or monthly depending on the field it stands in.
 */
export const live = 0
export const recorded = 1
export const paid = 0
export const free = 1
export const multiPlan = 2
export const monthly = 0
export const oneTime = 1
export const entireCourse = 2
export const moduleWise = 3
export const everyFewMonths = 4

export interface Course {
  id: number
  /** Its name in web addresses. */
  uName: string
  name: string
  description: string
  category: string
  language: string
  courseType: number
  paymentPlan: number
  paymentType: number
  /** In rupees. */
  fee: number
  feeDiscount: Discount
  time: string
  picture?: string
  organization?: number
  createdBy: number
  stars: number
  ratedUsers: number
  marketPlace: boolean
  draft?: boolean
  /** A batch of a college programme. */
  programID?: number
  learningPath?: LearningPathItem
  hideFeeFromMarketPlace?: boolean
  /** How it is paid, if not at the order gateway. */
  gateway?: 'STRIPE' | 'NONE'
  /** Days from 1, a Monday, to 7. */
  liveClass?: { daysInWeek: number[]; duration: { value: number; type: 'Hour' | 'Minute' } }
  brochure?: CourseFile
  syllabus?: CourseFile
  video?: CourseFile
  stopEnrolling?: boolean
  /** 0 for no limit. */
  maxSubscribersAllowed?: number
  archive?: string
  coverPhoto?: FileRef
  enableCertificate?: boolean
  highlight?: { description?: string; highlights: string[] }
  /** Months between two fees. */
  feeCollectionInterval?: number
  /**
   * The choices of a `multiPlan` course. Course 403 keeps its own fee at 0 and offers 300 or 600
   * here instead.
   */
  feePackages?: { description: string; fee: number; currency: string }[]
  /**
   * Fees beside the main one, each with its own rhythm. Course 410 takes 1800 a month, 900 once
   * for the instrument and 600 every three months for the hall.
   */
  otherFeeCategories?: {
    id: number
    fee: number
    category?: string
    paymentType?: number
    feeCollectionInterval?: number
    priceOtherRegion?: Prices
  }[]
  /** What people elsewhere pay. */
  priceOtherRegion?: Prices
  gst?: { cgst: number; sgst: number; igst: number }
  semesters?: { name: string; start: string; end: string }[]
  /**
   * The share of each kind of mark; for course 402 they add up to 100 (10 + 50 + 20 + 20).
   */
  weightage?: Record<string, number>
}

type Prices = Record<string, { amount: number }>

export interface CourseFile extends FileRef {
  fileID: string
}

const none: Discount = { type: 0, discount: 0 }

/**
 * What an entry of `lines` gets when it says nothing else. The object `none` is shared by those
 * courses, so replace a discount instead of changing it in place.
 */
const defaults = {
  language: 'English',
  courseType: live,
  paymentPlan: paid,
  paymentType: monthly,
  feeDiscount: none,
  createdBy: 101,
  stars: 0,
  ratedUsers: 0,
  marketPlace: true,
}

/**
 * Name and size both come from the one file id, so they cannot disagree. Without a still the
 * thumbnail stays undefined, as for the worksheet.
 */
const stored = (fileID: string, still?: string): CourseFile => ({
  fileID,
  originalFile: seedFile(fileID),
  originalFileSize: sizeOf(seedFileSize(fileID)),
  thumbnail: still && seedFile(still),
})
const paper = stored('worksheet.pdf')
const film = stored('lesson.mp4', 'lesson.jpg')
const weekly = (daysInWeek: number[], value: number, type: 'Hour' | 'Minute' = 'Minute') => ({
  daysInWeek,
  duration: { value, type },
})

/** A day of India, as the services keep it. */
const dayInIndia = (day: string) => stamp(fromDevice(day, 'Asia/Kolkata').getTime())

/**
 * An entry must name these five fields and may set any other field of a course. The required ones
 * it leaves out have to come from `defaults` or be computed in `courses`, or the rows no longer
 * fit `Course`.
 */
type Line = Pick<Course, 'id' | 'name' | 'description' | 'category' | 'fee'> & Partial<Course>

const lines: Line[] = [
  {
    id: 401,
    name: '10th Grade Mathematics',
    description:
      'The whole syllabus in *small groups*: algebra, geometry and statistics, with a test every Friday.',
    category: 'School',
    fee: 2500,
    stars: 4.6,
    ratedUsers: 31,
    createdBy: 104,
    liveClass: weekly([1, 3, 5], 60),
    brochure: paper,
    syllabus: paper,
    video: film,
  },
  {
    id: 402,
    name: '10th Grade Science',
    description: 'Physics, chemistry and biology with experiments that work in a kitchen.',
    category: 'School',
    fee: 24000,
    paymentType: oneTime,
    feeDiscount: { type: 0, discount: 12.5 },
    stars: 4.2,
    ratedUsers: 18,
    createdBy: 105,
    liveClass: weekly([2, 4], 90),
    syllabus: paper,
    priceOtherRegion: { USD: { amount: 300 }, AED: { amount: 1100 } },
    gst: { cgst: 9, sgst: 9, igst: 0 },
    semesters: [
      { name: 'Semester 1', start: dayInIndia('2026-06-01'), end: dayInIndia('2026-10-31') },
      { name: 'Semester 2', start: dayInIndia('2026-11-02'), end: dayInIndia('2027-03-31') },
    ],
    weightage: { attendance: 10, publicExam: 50, assignment: 20, classTest: 20 },
  },
  {
    id: 403,
    name: '7th Grade Foundation',
    description: 'Mathematics and science for those who want to like them.',
    category: 'School',
    fee: 0,
    paymentPlan: multiPlan,
    paymentType: everyFewMonths,
    feeCollectionInterval: 3,
    feePackages: [
      { description: 'Small', fee: 300, currency: 'INR' },
      { description: 'Large', fee: 600, currency: 'INR' },
    ],
    stars: 4.8,
    ratedUsers: 12,
  },
  {
    id: 404,
    name: 'Spoken English',
    description: 'Talk for an hour, every weekend. Mistakes are welcome.',
    category: 'Languages',
    fee: 0,
    paymentPlan: free,
    stars: 4.4,
    ratedUsers: 57,
    createdBy: 121,
    liveClass: weekly([6, 7], 1, 'Hour'),
    video: film,
  },
  {
    id: 405,
    name: 'French for Beginners',
    description: 'From _bonjour_ to a first short story in six months.',
    category: 'Languages',
    fee: 3200,
    language: 'French, English',
    stars: 3.9,
    ratedUsers: 9,
    createdBy: 121,
    gateway: 'STRIPE',
  },
  {
    id: 406,
    name: 'Physics for Entrance Exams',
    description: 'Two problems a day, solved together in the evening.',
    category: 'Competitive Exams',
    fee: 18000,
    paymentType: oneTime,
    feeDiscount: { type: 1, discount: 3000 },
    stars: 4.7,
    ratedUsers: 44,
    createdBy: 105,
    liveClass: weekly([1, 2, 3, 4, 5], 45),
    brochure: paper,
  },
  {
    id: 407,
    name: 'Chemistry in 30 Evenings',
    description: 'Recorded lessons, one for each evening of the month before the exam.',
    category: 'Competitive Exams',
    courseType: recorded,
    paymentType: entireCourse,
    fee: 4999,
    stars: 4.1,
    ratedUsers: 23,
    createdBy: 106,
    feeDiscount: { type: 0, discount: 10 },
    video: film,
    learningPath: learningPaths[407],
    enableCertificate: true,
    gateway: 'STRIPE',
  },
  {
    id: 408,
    name: 'Python from Scratch',
    description: 'Write your first program tonight. Buy the modules one by one, as you need them.',
    category: 'Technology',
    courseType: recorded,
    paymentType: moduleWise,
    fee: 4800,
    stars: 4.9,
    ratedUsers: 102,
    createdBy: 106,
    // What its modules are cheaper by.
    feeDiscount: { type: 1, discount: 200 },
    coverPhoto: { ...film, originalFile: seedFile('board.jpg'), thumbnail: seedFile('board.jpg') },
    highlight: {
      highlights: [
        'Programs that you can show to your friends',
        'No mathematics beyond the 7th grade',
        'Answers to your questions within a day',
      ],
    },
    learningPath: learningPaths[408],
  },
  {
    id: 409,
    name: 'Watercolour at Home',
    description: 'Twelve short films and a box of paints.',
    category: 'Arts & Music',
    courseType: recorded,
    paymentPlan: free,
    paymentType: entireCourse,
    fee: 0,
    createdBy: 123,
    learningPath: learningPaths[409],
  },
  {
    id: 410,
    name: 'Carnatic Vocal Music',
    description: 'Ragas, rhythm and a small concert every term.',
    category: 'Arts & Music',
    language: 'Tamil, English',
    fee: 1800,
    organization: 201,
    stars: 5,
    ratedUsers: 7,
    createdBy: 122,
    gateway: 'NONE',
    priceOtherRegion: { USD: { amount: 22 } },
    otherFeeCategories: [
      { id: 4101, category: 'Instrument', fee: 900, paymentType: oneTime },
      {
        id: 4102,
        category: 'Concert hall',
        fee: 600,
        paymentType: everyFewMonths,
        feeCollectionInterval: 3,
        priceOtherRegion: { USD: { amount: 8 } },
      },
    ],
  },
  {
    id: 411,
    name: 'Robotics Club',
    description: 'Build a machine that finds its way out of a maze.',
    category: 'Technology',
    paymentPlan: free,
    fee: 0,
    organization: 201,
    stars: 4.5,
    ratedUsers: 16,
    createdBy: 112,
    liveClass: weekly([6], 2, 'Hour'),
  },
  {
    id: 412,
    name: 'Chess: Think Ahead',
    description: 'Openings are overrated. Learn to see what the other side wants.',
    category: 'Arts & Music',
    fee: 900,
    hideFeeFromMarketPlace: true,
  },
  {
    id: 420,
    name: 'Staff and Timetable',
    description: 'Rooms of the institution that belong to no course.',
    category: 'School',
    fee: 0,
    paymentPlan: free,
    marketPlace: false,
  },
  {
    id: 421,
    name: 'B.Sc. Mathematics 2026',
    description: 'The first-year batch.',
    category: 'School',
    fee: 30000,
    organization: 202,
    programID: 711,
    marketPlace: false,
  },
  ...['Astronomy Nights', 'Mental Arithmetic', 'Writing a Short Story'].map((name, at) => ({
    id: 451 + at,
    name,
    description: 'Not published yet.',
    category: 'School',
    courseType: recorded,
    paymentType: entireCourse,
    fee: 1500,
    createdBy: 104,
    draft: true,
    learningPath: learningPaths[451 + at],
  })),
]

/**
 * Turns each run of other characters into a single hyphen: 'B.Sc. Mathematics 2026' becomes
 * 'b-sc-mathematics-2026'. Accented and non-Latin letters count as other characters, and a name
 * that ends in a sign would keep a hyphen at its end.
 */
const slug = (name: string) => name.toLowerCase().replace(/[^a-z0-9]+/g, '-')

/**
 * Later spreads win: an entry overrides the defaults and also the computed name, time and picture.
 * Course 401 dates from 500 - 401 = 99 days ago, and higher ids are younger. Courses 401 to 411
 * get cover-1.jpg to cover-11.jpg; 412 and those above it have no picture. The path is set after
 * the entry, since otherwise the spread would put the shared object back.
 */
export const courses = table<Course>((world) =>
  lines.map((line) => ({
    ...defaults,
    uName: slug(line.name),
    time: world.daysAgo(500 - line.id, line.id),
    picture: line.id <= 412 && line.id !== 412 ? `cover-${line.id - 400}.jpg` : undefined,
    ...line,
    // It gets edited: each institution has its own.
    learningPath: structuredClone(line.learningPath),
  })),
)

/** A plan paid until so many days from now. */
function plan(world: World, paidFor: number, accessFor?: number): Plan {
  // Counts forward where `daysAgo` counts back, hence the minus: `at(20)` lies 20 days ahead and
  // `at(-120)` 120 days in the past.
  const at = (days: number) => world.daysAgo(-days)
  return {
    planStart: at(-120),
    planExpiry: at(paidFor),
    ...(accessFor === undefined ? {} : { disableAccess: { nextDisableTime: at(accessFor) } }),
  }
}

/**
 * The three fixed ids stand in front on purpose of the slices below: the first 20 taken for course
 * 402 still contain 108, 110 and 111, along with 17 of the crowd.
 */
export const classOf10A = [108, 110, 111, ...crowd.slice(0, 32).map(({ id }) => id)]
const classOf7B = [109, ...crowd.slice(40, 58).map(({ id }) => id)]
const evening = crowd.slice(10, 40).map(({ id }) => id)
const weekend = [108, 109, ...crowd.slice(55, 80).map(({ id }) => id)]

/**
 * Keyed by course id. A course that is missing here, such as 409 or 412, simply has no students.
 * The groups overlap, so one person can follow several courses and gets a separate membership in
 * each.
 */
export const studentsOf: Record<number, number[]> = {
  401: classOf10A,
  402: classOf10A.slice(0, 20),
  403: classOf7B,
  404: weekend,
  405: [110, ...crowd.slice(70, 78).map(({ id }) => id)],
  406: [110, ...evening],
  407: [108],
  408: [109, ...crowd.slice(3, 12).map(({ id }) => id)],
  410: crowd.slice(80, 90).map(({ id }) => id),
  411: [109, ...crowd.slice(60, 75).map(({ id }) => id)],
  421: [110, ...crowd.slice(30, 60).map(({ id }) => id)],
}

const tutorsOf: Record<number, number[]> = {
  401: [104],
  402: [105, 106],
  403: [104],
  404: [121],
  405: [121],
  406: [105, 104],
  407: [106],
  408: [106],
  409: [123],
  410: [122],
  411: [106, 104],
  421: [106],
}

/** The staff who belong to everything. */
export const office = [
  { user: 101, role: 'ADMIN' },
  { user: 102, role: 'ADMIN' },
  { user: 103, role: 'ANALYST' },
]

// Reads the courses of the same world, so flags such as `draft` and `paymentPlan` decide who joins
// and how. The list has to be complete before the modules and pins are set, because both steps
// look up members that were pushed earlier.
seedMembers((world) => {
  const all: Member[] = []
  for (const { id: of, draft, organization, paymentPlan, createdBy } of courses(world).values()) {
    const add = (user: number, role: string, more?: Partial<Member>) =>
      all.push({ scope: 'course', of, user, role, ...more })
    for (const { user, role } of office) add(user, role)
    if (organization === 201) add(112, 'ADMIN')
    if (draft) add(createdBy, 'ADMIN')
    for (const user of tutorsOf[of] ?? []) add(user, 'BROADCASTER')
    // The order of the cases matters. A free course is settled first, so nobody there has a plan.
    // User 110 is three days overdue but keeps access for five more; 111 is 40 days overdue and
    // lost access ten days ago. For the others the remainder of the id by 11 decides: 3 has no
    // plan, 5 a plan that ended, and the rest are paid for 20 more days, with 7 marked as
    // subscribed. User 108 leaves 9 and so has a plain running plan.
    for (const user of studentsOf[of] ?? []) {
      if (paymentPlan === free) add(user, 'FOLLOWER')
      else if (user === 110) add(user, 'FOLLOWER', { plan: plan(world, -3, 5) })
      else if (user === 111) add(user, 'FOLLOWER', { plan: plan(world, -40, -10) })
      else if (user % 11 === 3) add(user, 'FOLLOWER')
      else if (user % 11 === 5) {
        // The end is copied from the expiry, so both fall on the same moment twelve days ago.
        const ended = plan(world, -12)
        add(user, 'FOLLOWER', { plan: { ...ended, planEnd: ended.planExpiry } })
      } else add(user, 'FOLLOWER', { plan: { ...plan(world, 20), paymentSubscribed: user % 11 === 7 } })
    }
  }
  // Course 408 is sold by modules, so its students own a leading part of this list. The remainder
  // of the user id by 3 picks the length: 0 gives three modules, 1 gives one and 2 gives all four.
  // User 109 leaves 1 and owns just 4081.
  for (const member of all.filter(({ of, role }) => of === 408 && role === 'FOLLOWER'))
    member.modules = [4081, 4082, 4110, 4083].slice(0, [3, 1, 4][member.user % 3])
  const pins = [
    [104, 401],
    [104, 403],
    [101, 401],
    [108, 401],
  ] as const
  // A pair without a membership is passed over, so removing somebody from a course does not break
  // the seed; the pin just disappears.
  for (const [user, of] of pins) {
    const member = all.find((one) => one.user === user && one.of === of)
    if (member) member.pinned = true
  }
  return all
})
