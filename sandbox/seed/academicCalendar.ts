/*
 * Works out the events of one day from two fixed lists: yearly has dates that return each year,
 * soon has days counted from the world's today. Nothing is stored, so when the world's clock is
 * moved, the near events move with it.
 */
import type { World } from '../kernel/world'

export interface AcademicEvent {
  id: number
  title: string
  description?: string
  holiday: boolean
}

/** Every year on the same days, month first. */
const yearly: [day: string, title: string, description?: string, term?: true][] = [
  ['01-01', "New Year's Day"],
  ['01-26', 'Republic Day'],
  [
    '02-12',
    'Science fair',
    'Every class shows one experiment in the hall. Parents are welcome from 2 PM.',
    true,
  ],
  ['03-20', 'Final examinations begin', undefined, true],
  ['04-14', 'Spring festival'],
  ['05-01', 'Labour Day'],
  [
    '06-05',
    'First day of the new school year',
    'Timetables and books are handed out in the homerooms.',
    true,
  ],
  ['08-15', 'Independence Day'],
  ['09-05', "Teachers' Day", undefined, true],
  ['10-20', 'Festival of lights'],
  ['10-21', 'Festival of lights'],
  ['11-14', "Children's Day", 'No homework, by order of the headmistress.', true],
  ['12-25', 'Christmas'],
  ['12-31', 'The office closes at noon', undefined, true],
]

/** What is on these days of the current term, counted from today. */
const soon: [later: number, title: string, description: string][] = [
  [
    2,
    'Parent and teacher meeting',
    'Ten minutes for each family, in the homeroom of the class. The times are on the notice board; whoever cannot come writes to the homeroom teacher, who will find another evening in the same week. Please bring the report book, signed, and the list of questions that your child has written with the class on Monday. Coffee and lemonade are served in the corridor by the ninth grade, who save for their trip to the observatory.',
  ],
  [5, 'Sports day', 'Classes end at noon. Bring a hat and a bottle of water.'],
]

export function academicEvents(world: World, date: string): AcademicEvent[] {
  // With the dash in front, 2026-08-15 matches 08-15, the entry at 7, and gets the id 62008. Ids
  // follow the place in the list, so an entry put in the middle shifts those after it, and beyond
  // a hundred entries they would run into the ids of soon. A day without the term mark is a
  // holiday.
  const events = yearly.flatMap(([day, title, description, term], at) =>
    date.endsWith(`-${day}`) ? [{ id: 62_001 + at, title, description, holiday: !term }] : [],
  )
  // A negative count looks ahead: if today is 2026-03-01, daysAgo(-2) begins with 2026-03-03, and
  // those ten characters are compared with the date.
  const near = soon.flatMap(([later, title, description], at) =>
    world.daysAgo(-later).slice(0, 10) === date
      ? [{ id: 62_101 + at, title, description, holiday: false }]
      : [],
  )
  return [...events, ...near]
}
