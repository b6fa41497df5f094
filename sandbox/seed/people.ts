/*
 * Makes the accounts of the sandbox from three sources: a described cast, their colleagues and a
 * generated crowd of students. All of them pass through `person`, which derives the missing fields
 * from name and id, and `people` joins the results into one table. `accounts` is drawn from the
 * cast alone and uses the same mail and phone helpers, so what it lists agrees with the table.
 */
import { seedFile } from '../kernel/files'
import { table } from '../kernel/table'

export interface Person {
  id: number
  firstName: string
  lastName: string
  /** The login e-mail. */
  username?: string
  /** The login phone, with its calling code. */
  phone?: string
  password: string
  /** In the institution; an organisation's people have theirs among its members. */
  role:
    | 'OWNER'
    | 'ADMIN'
    | 'PRINCIPAL'
    | 'COURSE_ADMIN'
    | 'FINANCE_MANAGER'
    | 'COUNCILOR'
    | 'ANALYST'
    | 'USER'
  /**
   * Also gives its holder the tutor's home, unless the line says otherwise.
   */
  organizationID?: number
  tutorProfile?: boolean
  profileLocked?: boolean
  /**
   * Its presence makes `person` pick a student's year of birth.
   */
  regNo?: string
  /** The address of the picture. */
  picture?: string
  /** The same of the one behind it. */
  cover?: string
  birthDate?: string
  gender?: string
  /**
   * Ids of other people in this table; the children hold no link back.
   */
  children?: number[]
  /** The code of the currency in which prices are shown. */
  currency?: string
  /**
   * Keeps the person out of `addresses` in the profiles.
   */
  noAddress?: boolean
}

export const password = 'sandbox1'

/**
 * What an entry sets for itself; `person` supplies the rest.
 */
type Line = Partial<Person>

/** People whom a tester signs in as, and what they are good for. */
const cast: Record<number, [name: string, about: string, line?: Line]> = {
  101: ['Meera Krishnan', 'owner of the institution', { role: 'OWNER', gender: 'Female' }],
  102: ['Daniel Fernandes', 'administrator', { role: 'ADMIN', gender: 'Male' }],
  103: ['Farah Siddiqui', 'analyst: sees everything, changes nothing', { role: 'ANALYST', gender: 'Female' }],
  104: [
    'Arjun Menon',
    'tutor of mathematics, in 12 classrooms',
    { tutorProfile: true, gender: 'Male', cover: seedFile('board.jpg') },
  ],
  105: ['Lakshmi Iyer', 'tutor of physics, on leave this week', { tutorProfile: true, gender: 'Female' }],
  106: ['Kabir Bose', 'tutor of chemistry, stands in for Lakshmi', { tutorProfile: true, gender: 'Male' }],
  107: ['Rohan Kapoor', 'parent of Aarav and Anaya', { children: [108, 109], gender: 'Male' }],
  108: ['Aarav Kapoor', 'student of the 10th grade, child of Rohan', { regNo: 'GR-1042', gender: 'Male' }],
  109: ['Anaya Kapoor', 'student of the 7th grade, child of Rohan', { regNo: 'GR-1043', gender: 'Female' }],
  110: ['Ishaan Verma', 'student with a fee due', { regNo: 'GR-1044', gender: 'Male', noAddress: true }],
  111: ['Neha Pillai', 'student whose paid access has lapsed', { regNo: 'GR-1045', gender: 'Female' }],
  112: ['Vikram Shetty', 'runs the Lakeside campus', { organizationID: 201, gender: 'Male' }],
  113: ['Sara Thomas', 'applicant: has asked about a course, belongs to none yet', { gender: 'Female' }],
  114: ['Devika Rao', 'registrar: belongs to 1,000 classrooms', { tutorProfile: true, gender: 'Female' }],
}

/**
 * Built just like the cast, but absent from `accounts`.
 */
const colleagues: Record<number, [name: string, line: Line]> = {
  121: ['Grace Lobo', { tutorProfile: true, gender: 'Female' }],
  122: ['Imran Sheikh', { tutorProfile: true, organizationID: 201, gender: 'Male' }],
  123: ['Olivia Pinto', { tutorProfile: true, gender: 'Female' }],
  124: ['Nadia Rahman', { role: 'FINANCE_MANAGER', gender: 'Female' }],
  125: ['Thomas Varghese', { role: 'COUNCILOR', gender: 'Male' }],
  126: ['Priya Nair', { role: 'COURSE_ADMIN', gender: 'Female' }],
}

/**
 * A string pattern replaces one match, so just the first space becomes a dot. Two people of the
 * same name would get the same login.
 */
const mailOf = (name: string) => `${name.toLowerCase().replace(' ', '.')}@greenridge.example`
/**
 * Padding to four digits keeps the length equal: 101 ends in 0101.
 */
const phoneOf = (id: number) => `+91555000${String(id).padStart(4, '0')}`

/** What `npm start` prints. */
export const accounts = Object.entries(cast).map(([id, [name, about]]) => ({
  id: Number(id),
  name,
  about,
  email: mailOf(name),
  phone: phoneOf(Number(id)),
  password,
}))

const girls = 'Aditi Amara Ananya Bhavna Diya Esha Gauri Isha Kavya Lata Mira Nisha Pooja Riya Tanvi'.split(
  ' ',
)
const boys = 'Advait Akash Aryan Chetan Dev Farhan Harsh Jai Kiran Manav Nikhil Omar Rahul Samir Varun'.split(
  ' ',
)
/**
 * Thirteen surnames against first names that repeat after 30 students: a full name would come back
 * only after 390, so the 90 here all differ, and with them their e-mails.
 */
const surnames = 'Agarwal Banerjee Chopra Das Ghosh Gupta Jain Kulkarni Mehta Mishra Naidu Patel Reddy'.split(
  ' ',
)

/** Students enough for long lists and searches; every seventh has no picture. */
export const crowd = Array.from({ length: 90 }, (_, at) => {
  // Even positions are girls, odd ones boys, and the halved position walks through both lists.
  // Position 2 gives Amara and surname 10, Naidu.
  const names = at % 2 ? boys : girls
  return {
    id: 301 + at,
    name: `${names[(at >> 1) % names.length]} ${surnames[(at * 5) % surnames.length]}`,
    gender: at % 2 ? 'Male' : 'Female',
  }
})

/**
 * `line` is spread last, so it replaces any default, even with undefined. Months run from 1 to 9
 * and days from 10 to 28, so the date is valid in every month: student 108 gets 2011-01-23.
 */
function person(id: number, name: string, line: Line = {}): Person {
  // A third word in a name would be dropped.
  const [firstName = '', lastName = ''] = name.split(' ')
  return {
    id,
    firstName,
    lastName,
    username: mailOf(name),
    phone: phoneOf(id),
    password,
    role: 'USER',
    // Whoever runs something has the tutor's home.
    tutorProfile: !!(line.role ?? line.organizationID),
    picture: seedFile(`${name.toLowerCase().replace(' ', '-')}.jpg`),
    // Whoever has a register number is a student.
    birthDate: `${line.regNo ? 2011 : 1975 + (id % 15)}-0${1 + (id % 9)}-${10 + (id % 19)}`,
    ...line,
  }
}

export const people = table<Person>(() => [
  ...Object.entries(cast).map(([id, [name, , line]]) => person(Number(id), name, line)),
  ...Object.entries(colleagues).map(([id, [name, line]]) => person(Number(id), name, line)),
  ...crowd.map(({ id, name, gender }, at) => {
    // Twelve faces for each gender, used in turn. Where the id divides by 7, as 301 does, the
    // explicit undefined overrides the picture that `person` would derive.
    const face = seedFile(`${gender === 'Male' ? 'boy' : 'girl'}-${((at >> 1) % 12) + 1}.jpg`)
    return person(id, name, { gender, regNo: `GR-${800 + id}`, picture: id % 7 ? face : undefined })
  }),
])
