import {
  leaveFields,
  newLeave,
  setHalfDay,
  setStandIn,
  toggleAll,
  toggleSchedule,
  toggleTarget,
  withClasses,
  type LeaveForm,
} from './leaveForm'

const school = { id: 'SCHOOL', organization: false }
const lake = { id: 201, organization: true }
const targets = [school, lake]
const own = [{ id: 1 }, { id: 2, orgSchedule: true, organizationID: 201 }, { id: 3 }]
const whole = newLeave(own)
/**
 * Starts half a day with no ticks. Switching to half a day keeps all three, so toggleAll finds
 * everything selected and clears it.
 */
const none = toggleAll(setHalfDay(whole, true))

/**
 * Flattens the fields to their values in order, a file being represented by its name, so that
 * position matters in the expectations.
 */
const sent = (form: LeaveForm) =>
  leaveFields(form, '2026-03-07', targets).map((field) => ('text' in field ? field.text : field.file.name))

/**
 * Reads the ids of the classes that would be sent, which leaves out ticked ones whose place is
 * left out.
 */
const classes = (form: LeaveForm) =>
  leaveFields(form, '2026-03-07', targets).flatMap((field) =>
    field.name.endsWith('.schedule') && 'text' in field ? [field.text] : [],
  )

test('half a day concerns what is ticked, a whole day every class', () => {
  expect(none.selected).toEqual([])
  expect(toggleSchedule(none, 3).selected).toEqual([3])
  expect(setHalfDay(toggleSchedule(none, 3), false).selected).toEqual([1, 2, 3])
})

test('a place takes its classes along, and one place stays', () => {
  // Leaving out the school hides classes 1 and 3 but keeps their ticks, so only 2 is sent. The
  // next attempt would leave no place at all, and therefore gives back the very same form.
  const without = toggleTarget(whole, school, targets)
  expect(without.listed).toEqual([own[1]])
  expect(classes(without)).toEqual(['2'])
  expect(toggleTarget(without, lake, targets)).toBe(without)
  expect(classes(toggleTarget(without, school, targets))).toEqual(['1', '2', '3'])
  // A place that is left out by mistake comes back with its ticks as they were.
  const some = toggleSchedule(none, 3)
  // Classes that return are appended, hence the listed order 2, 1, 3, while the tick on 3 has
  // survived being hidden.
  const back = toggleTarget(toggleTarget(some, school, targets), school, targets)
  expect(back.listed.map(({ id }) => id)).toEqual([2, 1, 3])
  expect(classes(back)).toEqual(['3'])
})

test('a class that is put on the day meanwhile goes with a whole day, and waits to be ticked for half of one', () => {
  // The first one was deleted.
  const now = [...own.slice(1), { id: 4 }, { id: 5, orgSchedule: true, organizationID: 201 }]
  expect(classes(withClasses(whole, now, targets))).toEqual(['2', '3', '4', '5'])
  // With 201 left out, the new class 5 lies in a hidden place and isn't listed; class 4 belongs to
  // the school and is.
  expect(classes(withClasses(toggleTarget(whole, lake, targets), now, targets))).toEqual(['3', '4'])
  const half = withClasses(toggleSchedule(none, 3), now, targets)
  expect(classes(half)).toEqual(['3'])
  expect(half.listed).toHaveLength(4)
})

test('what is sent: places, the paper, and each class with who takes it', () => {
  const teacher = { userID: 106 }
  const file = { uri: 'blob:1', name: 'note.pdf', type: 'application/pdf' }
  const form = setStandIn({ ...whole, message: 'Ill', file }, 3, { teacher, subject: 'Algebra' })
  expect(sent(form)).toEqual([
    ...['2026-03-07', 'Ill', '0', 'true', '201', 'note.pdf'],
    ...['1', '', '0'],
    ...['2', '', '0'],
    ...['3', 'Algebra', '106'],
  ])
  // Nobody stands in any more, and the school hears nothing.
  expect(sent(toggleTarget(setStandIn(none, 3), school, targets))).toEqual([
    '2026-03-07',
    '',
    '1',
    'false',
    '201',
  ])
  expect(sent(setStandIn(form, 3)).slice(-3)).toEqual(['3', '', '0'])
})
