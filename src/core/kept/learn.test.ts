/*
 * Checks how the record cache merges three sources: rows of a list, records read by hand and
 * changes told through the hubs. The loaders passed to `learn` and `readRecord` cause changes
 * before they return, which puts those changes between the question and its answer. The clock runs
 * backwards throughout, so no result may depend on comparing times.
 */
import { assignmentObservables } from '@/core/hubs/assignmentObservables'
import { observables } from '@/core/hubs/observables'
import type { AssignmentRecord } from '@/records/assignment'
import type { ClassroomRecord } from '@/records/classroom'
import {
  changeRecord,
  getAssignment,
  getClassroom,
  keepRecordsCurrent,
  learn,
  queryClient,
  readRecord,
  saveClassroom,
} from './cache'

let now = Date.now()
let stop: () => void
beforeEach(() => {
  // The cache is shared by the whole module, so records of an earlier test would count as held
  // here.
  queryClient.clear()
  // Somebody puts the clock back all the time.
  jest.spyOn(Date, 'now').mockImplementation(() => (now -= 60_000))
  stop = keepRecordsCurrent()
})
afterEach(() => stop())

const row: ClassroomRecord = { id: 5, name: 'Algebra', unseenMessages: 3, course: { id: 1, name: 'New' } }
const icon = { originalFile: 'a.jpg' }
/**
 * The id is a string here and a number in the row; both must mean the same classroom.
 */
const read = () => observables.triggerMessageSeenObservable('5')
const renamed = () => observables.triggerClassroomObservables({ channel: { id: 5, name: 'Geometry' } })

// Each case gives the held record, what happens while the list is loading, and the record expected
// afterwards. Nested records merge too: the course takes its name from the row and keeps the fee
// of 9. `toEqual` treats a key that holds undefined like a missing one, so an emptied icon and a
// removed one both pass.
test.each<[string, ClassroomRecord | undefined, () => void, Partial<ClassroomRecord>]>([
  ['makes a record', undefined, () => {}, row],
  [
    'never shortens one',
    { id: 5, name: 'Old', description: 'Sets', course: { id: 1, name: 'Old', fee: 9 } },
    () => {},
    { ...row, description: 'Sets', course: { id: 1, name: 'New', fee: 9 } },
  ],
  ['that has no picture any more shows none', { id: 5, icon }, () => {}, { ...row, icon: undefined }],
  ['knows what was read meanwhile', { id: 5 }, read, { id: 5, unseenMessages: 0 }],
  ['also when nothing was held', undefined, read, { ...row, unseenMessages: 0 }],
  ['gives way to what was told meanwhile', undefined, renamed, { id: 5, name: 'Geometry' }],
])('a row %s', async (_, held, meanwhile, record) => {
  if (held) saveClassroom(held)
  await learn('classroom', async () => {
    // Runs after the list was asked for and before its rows arrive.
    meanwhile()
    return [row, { id: 6, icon }]
  })
  expect(getClassroom(5)).toEqual(record)
})

test('what a change leaves out is empty, but for what only lists tell a student', async () => {
  saveClassroom({ id: 5, name: 'Algebra', archive: '2026-01-01T00:00:00' })
  renamed()
  // The archive date is gone because the told record lacks it.
  expect(getClassroom(5)).toEqual({ id: 5, name: 'Geometry' })

  const own: AssignmentRecord = { id: 7, title: 'Sets', description: 'All of them', submitted: true }
  await learn('assignment', async () => [own])
  const told = { classroomID: 5, assignment: { id: 7, title: 'Groups' } }
  assignmentObservables.triggerAssignmentObservable(told)
  // The description goes in the same way, but `submitted` stays, being one of the student's own
  // fields that the channel says nothing about.
  expect(getAssignment(7)).toEqual({ id: 7, title: 'Groups', submitted: true })
})

test.each([true, false])('a record read by hand keeps what happened meanwhile (held: %s)', async (isHeld) => {
  if (isHeld) saveClassroom(row)
  const found = await readRecord('classroom', 5, async () => {
    // Changed while the read is under way: the answer below knows nothing of the pin, yet the
    // result must have it, even if no record was held before.
    changeRecord('classroom', 5, (old) => ({ ...old, pin: true }))
    return { ...row }
  })
  expect([found, getClassroom('5')]).toEqual([{ ...row, pin: true }, found])
})

test('a list that was asked later and answers first shortens no record that is read by hand', async () => {
  saveClassroom({ id: 5, name: 'Old', coursePlan: { planExpiry: 'old' } })
  const found = await readRecord('classroom', 5, async () => {
    await learn('classroom', async () => [{ id: 5, name: 'New' }])
    return { id: 5, name: 'Old', coursePlan: { planExpiry: 'new' } }
  })
  // The name comes from the list, which was asked later. The plan comes from the read by hand,
  // since the list's row has none and must not remove it.
  expect([found, getClassroom(5)]).toEqual([{ id: 5, name: 'New', coursePlan: { planExpiry: 'new' } }, found])
})
