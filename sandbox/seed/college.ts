/*
 * Seeds the college: departments, the programs they offer, the sections of batch 421 and the
 * subjects of each semester. The tables come first, and the membership seeding at the end reads
 * them back to give staff and students their roles. Departments, programs and sections belong to a
 * world, while `semesters` is built once when the module loads and is shared by all worlds.
 */
import { seedMembers, type Member } from '../kernel/members'
import { table } from '../kernel/table'
import { office, studentsOf } from './courses'

/** The college's side: departments with their programs, and the sections into which a batch is divided. */
export interface Department {
  id: number
  name: string
  time: string
  picture?: string
  vision: string[]
  mission: string[]
  /** The head of the department. */
  hod: number
  /**
   * These users become broadcasters of the department, while its head becomes an admin.
   */
  staff: number[]
}

export interface Program {
  id: number
  name: string
  departmentID: number
  time: string
  pso: { id: number; title: string; description: string }[]
  semBased: boolean
  timePeriod: { value: number }
  paymentPlan: number
  paymentType: number
  fee: number
  feeCollectionInterval: number
  currency: string
}

export interface Section {
  id: number
  name: string
  batchID: number
  classTeacher: number
  time: string
  /** When its members lose access. */
  archive?: string
}

export const departments = table<Department>((world) => [
  {
    id: 701,
    name: 'Science and Mathematics',
    time: world.daysAgo(900, 701),
    picture: 'cover-6.jpg',
    vision: ['A department where a good question counts as much as its answer.'],
    mission: [
      'Teach in laboratories first and in lecture halls second.',
      'Publish what our students find out, with their names on it.',
    ],
    hod: 106,
    staff: [104, 105, 102],
  },
  {
    id: 702,
    name: 'Languages and Literature',
    time: world.daysAgo(880, 702),
    vision: [],
    mission: ['Read widely, write every day, and speak without fear.'],
    hod: 121,
    staff: [122, 102],
  },
  {
    id: 703,
    name: 'Commerce',
    time: world.daysAgo(30, 703),
    vision: [],
    mission: [],
    hod: 123,
    staff: [102],
  },
])

/**
 * Pairs of title and description, given to the first two programs only.
 */
const outcomes = [
  ['Models', 'Describe a problem of science or business in the language of mathematics, and solve it.'],
  ['Proof', 'Tell a proof from a plausible argument, and write the former.'],
  ['Tools', 'Use a computer to calculate, to draw and to check.'],
]

/**
 * The first two programs belong to department 701 and the third to 702. Outcome ids leave ten
 * places for each program: the second one has 7120 to 7122.
 */
export const programs = table<Program>((world) =>
  ['B.Sc. Mathematics', 'B.Sc. Computer Science', 'B.A. English'].map((name, at) => ({
    id: 711 + at,
    name,
    departmentID: at < 2 ? 701 : 702,
    time: world.daysAgo(600 + at, 711 + at),
    pso: (at < 2 ? outcomes : []).map(([title = '', description = ''], place) => ({
      id: 7110 + 10 * at + place,
      title,
      description,
    })),
    semBased: true,
    timePeriod: { value: 3 },
    paymentPlan: 0,
    paymentType: 1,
    fee: 30_000,
    feeCollectionInterval: 0,
    currency: 'INR',
  })),
)

/**
 * Twelve sections with the ids 731 to 742, taught in turn by 104 and 106. The letters come from a
 * string of exactly twelve, so a longer list needs more of them.
 */
export const sections = table<Section>((world) =>
  Array.from({ length: 12 }, (_, at) => ({
    id: 731 + at,
    name: `Section ${'ABCDEFGHIJKL'[at]}`,
    batchID: 421,
    classTeacher: at % 2 ? 106 : 104,
    time: world.daysAgo(200 + at, 731 + at),
  })),
)

export interface Subject {
  id: number
  name: string
  elective: boolean
}

/**
 * One row for each semester, in order. The last row is empty on purpose of the data shape: it
 * still yields a semester, with no subjects.
 */
const taught = [
  ['Calculus I', 'Linear Algebra', 'Programming in C', 'Communicative English'],
  ['Calculus II', 'Discrete Mathematics', 'Statistics', 'Music and Mathematics *'],
  ['Real Analysis', 'Abstract Algebra', 'Numerical Methods', 'History of Science *', 'Astronomy *'],
  ['Complex Analysis', 'Graph Theory', 'Optimisation', 'Cryptography *'],
  ['Topology', 'Mathematical Modelling'],
  [],
]

/** What every batch is taught, by semester; a star marks what students choose. */
export const semesters = taught.map((names, at) => ({
  id: 761 + at,
  name: `Semester ${at + 1}`,
  subjects: names.map((name, place): Subject => ({
    id: 7600 + 10 * at + place,
    name: name.replace(' *', ''),
    elective: name.endsWith('*'),
  })),
}))

/**
 * The first three sections take ten students each, the second one positions 10 to 19. The other
 * nine sections have none.
 */
const studentsIn = (at: number) => (at < 3 ? studentsOf[421]!.slice(10 * at, 10 * at + 10) : [])

seedMembers((world) => {
  const all: Member[] = []
  // Adds one membership for each user given, all with the same role in the same place.
  const add = (scope: Member['scope'], of: number, role: string, ...users: number[]) =>
    users.forEach((user) => all.push({ scope, of, user, role }))
  // Gives the whole office its usual roles in a program or section. Departments don't use it: they
  // get their head and user 101 as admins instead.
  const run = (scope: Member['scope'], of: number) =>
    office.forEach(({ user, role }) => add(scope, of, role, user))
  for (const { id, hod, staff } of departments(world).values()) {
    add('department', id, 'ADMIN', hod, 101)
    add('department', id, 'BROADCASTER', ...staff)
  }
  for (const id of programs(world).keys()) {
    run('program', id)
    add('program', id, 'BROADCASTER', 106)
  }
  add('program', 711, 'FOLLOWER', 110)
  ;[...sections(world).values()].forEach(({ id, classTeacher }, at) => {
    run('section', id)
    add('section', id, 'BROADCASTER', classTeacher)
    // Students follow the section's position in the table, not its id, so reordering the sections
    // would move them.
    add('section', id, 'FOLLOWER', ...studentsIn(at))
  })
  return all
})
