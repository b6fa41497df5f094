/*
 * Seeds what surrounds a person: contacts, address, education, jobs and the notes of the staff.
 * Contacts and addresses are derived from the `people` table, while the other three name a few
 * users by id. Rows refer to towns, schools and companies by number, and those numbers follow from
 * the order of the lists, so new entries belong at the end.
 */
import { table } from '../kernel/table'
import { people } from './people'
import { knownTowns } from './places'

/** What people tell of themselves, and what the staff notes about them. */

export interface Contact {
  id: number
  user: number
  /** A phone number has the id of its country, an e-mail address none. */
  country?: number
  contact: string
  /** 0 for everybody. */
  privacy: number
}
/**
 * Someone with both phone and username gets two rows: 104 has 20104 and 30104. The login phone
 * only decides whether there is a number; the number itself is made from the id. Country 1 is the
 * first of the atlas, India.
 */
export const contacts = table<Contact>((world) =>
  [...people(world).values()].flatMap(({ id, username, phone }) => [
    ...(phone
      ? [
          {
            id: 20_000 + id,
            user: id,
            country: 1,
            contact: `98450${String(id).padStart(5, '0')}`,
            privacy: 1,
          },
        ]
      : []),
    ...(username ? [{ id: 30_000 + id, user: id, contact: username, privacy: 0 }] : []),
  ]),
)

export interface Address {
  /** Whose it is. */
  id: number
  /**
   * An id from `knownTowns`.
   */
  town: number
  streetAddress: string
  postCode: string
}
const streets = ['Lake View Road', 'Temple Street', 'Hill Road', 'Museum Road', 'Garden Lane']
/**
 * The row takes the person's id, so nobody has two addresses. Person 104 gets town 1001 (104 % 4 =
 * 0), house 1 + 14 = 15 in Garden Lane (104 % 5 = 4) and a post code that ends in 14.
 */
export const addresses = table<Address>((world) =>
  people(world)
    .where(({ noAddress }) => !noAddress)
    .map(({ id }) => ({
      id,
      town: knownTowns[id % 4]!.id,
      streetAddress: `${1 + (id % 90)} ${streets[id % streets.length]}`,
      postCode: `5600${String(id % 90).padStart(2, '0')}`,
    })),
)

export const towns = table(() => knownTowns)

/** Schools, universities and companies that can be chosen. */
export const institutions = table<{ id: number; name: string; kind: 'school' | 'company' }>(() => [
  ...[
    'Greenridge Academy',
    'Lakeside Public School',
    "St. Mary's Convent School",
    'National College of Science',
    'Hillview Matriculation School',
    'City College of Education',
  ].map((name, at) => ({ id: 5001 + at, name, kind: 'school' as const })),
  ...['Greenridge Academy Trust', 'Bright Minds Tuition Centre', 'Blue Lotus Software', 'Harbour Museum'].map(
    (name, at) => ({ id: 5101 + at, name, kind: 'company' as const }),
  ),
])

/**
 * `education` picks entries 2, 3 and 4 by position for the three tutors, so reordering changes
 * their degrees.
 */
export const studies = [
  'Higher Secondary',
  'Secondary School',
  'B.Sc. Mathematics',
  'B.Sc. Physics',
  'M.Sc. Mathematics',
  'M.Sc. Chemistry',
  'B.Ed.',
  'Diploma in Music',
]
/**
 * Positions 0, 2 and 3 are used by `education`.
 */
export const boards = [
  'Central Board of Secondary Education',
  'State Board of Karnataka',
  'University of Mysore',
  'Bangalore University',
  'University of Kerala',
]
export const designations = [
  'Mathematics Teacher',
  'Physics Teacher',
  'Principal',
  'Lecturer',
  'Lab Assistant',
  'Tutor',
]

export interface Education {
  id: number
  user: number
  /**
   * An id from `institutions`, whereas `university` holds the name itself.
   */
  school: number
  course: string
  university: string
  joinDate: string
  /**
   * Null while the studies go on.
   */
  passOut: string | null
}
/**
 * Tutors have two rows each, hence the step of two: 105 has 6003 and 6004. The students start at
 * 6021, which leaves room for ten tutors.
 */
export const education = table<Education>(() => [
  ...[104, 105, 106].flatMap((user, at) => [
    {
      id: 6001 + at * 2,
      user,
      school: 5004,
      course: studies[2 + at]!,
      university: boards[2]!,
      joinDate: '1998-07-01',
      passOut: '2001-05-31',
    },
    {
      id: 6002 + at * 2,
      user,
      school: 5006,
      course: 'B.Ed.',
      university: boards[3]!,
      joinDate: '2001-08-01',
      passOut: '2003-04-30',
    },
  ]),
  ...[108, 109, 110].map((user, at) => ({
    id: 6021 + at,
    user,
    school: 5001,
    course: 'Secondary School',
    university: boards[0]!,
    joinDate: '2021-06-01',
    passOut: null,
  })),
])

export interface Work {
  id: number
  user: number
  /**
   * An id from `institutions`, where companies start at 5101.
   */
  company: number
  designation: string
  town: number
  join: string
  /**
   * Null for the present job.
   */
  left: string | null
}
/**
 * User 104 has a past job and a present one, which don't overlap; 105 has just the present one.
 */
export const work = table<Work>(() => [
  {
    id: 6101,
    user: 104,
    company: 5102,
    designation: 'Tutor',
    town: 1002,
    join: '2003-06-01',
    left: '2009-03-31',
  },
  {
    id: 6102,
    user: 104,
    company: 5101,
    designation: 'Mathematics Teacher',
    town: 1001,
    join: '2009-06-01',
    left: null,
  },
  {
    id: 6103,
    user: 105,
    company: 5101,
    designation: 'Physics Teacher',
    town: 1001,
    join: '2012-06-01',
    left: null,
  },
])

export interface Note {
  id: number
  student: number
  title: string
  message: string
  /** 0 for everybody, 1 for the staff alone. */
  privacy: number
  time: string
}
const noted: [title: string, message: string, privacy: number][] = [
  [
    'Science fair',
    'Built a working model of a canal lock with two classmates and explained it to visitors for a whole afternoon. Should think about the district fair in spring: the model travels well, and the jury there likes things that move. Needs a short written summary by the end of the month, with a drawing and a list of the materials. We will look at the draft together in the library, so that nothing is written in a hurry on the last evening.',
    0,
  ],
  ['Glasses', 'Sits in the first row until the new glasses are there.', 1],
  ['Reading group', 'Has joined the Thursday reading group and looks forward to it.', 0],
]
/**
 * Each of the three students gets the same three notes. Ids step by ten from student to student,
 * so 109 has 6211 to 6213. The times depend on the note alone: 5.6, 26.5 and 47.4 days ago for
 * everyone.
 */
export const notes = table<Note>((world) =>
  [108, 109, 110].flatMap((student, who) =>
    noted.map(([title, message, privacy], at) => ({
      id: 6201 + who * 10 + at,
      student,
      title,
      message,
      privacy,
      time: world.daysAgo(5.6 + at * 20.9, 6201 + at),
    })),
  ),
)
