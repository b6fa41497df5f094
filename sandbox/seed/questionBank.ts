/*
 * Holds a catalogue of past papers as plain lists, with no table and no world behind it.
 * `subjectsOf` computes the semesters, subjects and papers of a year on each call, and the year is
 * its only input: neither university nor course changes the result.
 */
import { seedFile } from '../kernel/files'

interface Named {
  id: number
  name: string
}

/**
 * Ids count up from `first`. The courses start their groups at 101, 121 and 141, so the first two
 * can grow to twenty rows before they collide with the next.
 */
const named = (first: number, names: string[]): Named[] => names.map((name, at) => ({ id: first + at, name }))

/** Past papers, the same for every institution: whoever sets them, their courses, and the subjects of each year. */
export const universities = named(
  1,
  `Central Board of Secondary Education
Council for School Certificates
Karnataka State Board
Kerala State Board
Maharashtra State Board
Tamil Nadu State Board
Andhra Open Board
Delhi Board of School Education
Goa Board
Gujarat State Board
Haryana State Board
Himachal State Board
Punjab State Board
Rajasthan State Board
University of the Western Ghats
University of the Coast
Lakeside University
Deccan Institute of Technology
Northern Institute of Science
Southern Institute of Arts
National Open College
Riverside Polytechnic`.split('\n'),
)

export const categories = named(1, ['Science', 'Commerce', 'Arts'])

/**
 * `category` is the id from the list above: 1 for Science, 2 for Commerce, 3 for Arts.
 */
export const courses = [
  ...named(101, ['Class 10', 'Class 12, Science', 'B.Sc. Mathematics', 'B.Sc. Physics']).map((row) => ({
    ...row,
    category: 1,
  })),
  ...named(121, ['Class 12, Commerce', 'B.Com.']).map((row) => ({ ...row, category: 2 })),
  ...named(141, ['Class 12, Humanities', 'B.A. History']).map((row) => ({ ...row, category: 3 })),
]

/**
 * Keep the order ascending: `subjectsOf` takes the last entry for the newest and leaves out its
 * answers.
 */
export const years = [2022, 2023, 2024, 2025]

/**
 * The same worksheet stands behind each paper; only the name differs.
 */
const paper = (name: string) => ({ name, file: { originalFile: seedFile('worksheet.pdf') } })

/** The newest papers have no answers yet. */
export const subjectsOf = (year: number) =>
  [
    { semester: 'Semester 1', names: ['Algebra', 'Mechanics'] },
    { semester: 'Semester 2', names: ['Calculus', 'Statistics', 'Programming laboratory'] },
  ].map(({ semester, names }, group) => ({
    semester,
    subjects: names.map((name, at) => ({
      id: group * 10 + at + 1,
      code: name.includes('laboratory') ? undefined : `M${group + 1}0${at + 1}`,
      name,
      questions: (at ? ['Regular'] : ['Regular', 'Supplementary']).map((kind, place) => ({
        id: group * 100 + at * 10 + place + 1,
        question: paper(`${name}, ${kind.toLowerCase()} paper ${year}`),
        answerKey: year === years.at(-1) ? undefined : paper(`${name}, answers ${year}`),
      })),
    })),
  }))
