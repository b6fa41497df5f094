/*
 * Checks where openWanted leads after signing in: to the page itself or its info page by role and
 * access, or nowhere when the record can't be read or the user has moved on. The calls to the
 * server and the moves are replaced by spies, and opened collects each move as one list. Changes
 * of session or page are made inside the replaced calls, so that they happen while openWanted
 * waits.
 */
import * as classrooms from '@/api/classrooms'
import * as courses from '@/api/courses'
import { setAuth } from '@/core/user/session'
import * as toast from '@/core/common/toast'
import type { ClassroomRecord } from '@/records/classroom'
import type { CourseRecord } from '@/records/course'
import * as moves from '@/ui/navigation/moves'
import { openWanted, type Wanted } from './openWanted'

const classroom = jest.spyOn(classrooms, 'getClassroomByIDApi')
const course = jest.spyOn(courses, 'getCourseById')
const said = jest.spyOn(toast, 'showFailure').mockReturnValue(undefined)
const opened: unknown[] = []
// Records the kind of move, the page and its params, and leaves out the navigation handle. A wrong
// choice between goTo and push thus fails a test.
for (const how of ['goTo', 'push'] as const) {
  jest.spyOn(moves, how).mockImplementation((_navigation, ...page) => void opened.push([how, ...page]))
}
// clearAllMocks forgets the calls but keeps the replaced behaviour. The list is emptied in place,
// because the spies hold on to this very array.
beforeEach(() => {
  jest.clearAllMocks()
  opened.length = 0
})

/**
 * A follower whose access ended in the past: the role alone would open the classroom, but the date
 * sends him to its info page.
 */
const lapsed = { role: 'FOLLOWER', coursePlan: { disableAccess: { nextDisableTime: '2020-01-01T00:00:00' } } }
const targetPage = 'DemoRequest'

// A guest gets the targetPage handed on to the course's info page; an owner goes to the course
// without it. A missing kind counts as a course.
test.each<[what: string, wanted: Wanted, record: object, page: unknown[]]>([
  ['a guest', { kind: 'classroom' }, { role: 'GUEST' }, ['push', 'ClassroomInfo', { classroom: 5 }]],
  ['a member', { kind: 'classroom' }, { role: 'FOLLOWER' }, ['push', 'Classroom', { classroom: 5 }]],
  ['lapsed access', { kind: 'classroom' }, lapsed, ['push', 'ClassroomInfo', { classroom: 5 }]],
  [
    'a guest',
    { kind: 'course', targetPage },
    { role: 'GUEST' },
    ['push', 'CourseInfo', { course: 5, targetPage }],
  ],
  ['a member', { targetPage }, { role: 'OWNER' }, ['goTo', 'Course', { course: 5 }]],
])('after a login, %s of %j', async (_, wanted, record, page) => {
  // Both calls answer with the same record, so it is the wanted kind that decides which is read.
  classroom.mockResolvedValue({ id: 5, ...record } as ClassroomRecord)
  course.mockResolvedValue({ id: 5, ...record } as CourseRecord)
  await openWanted({ id: 5, ...wanted })
  expect(opened).toEqual([page])
})

// Only a classroom that fails outside a sign-up is worth a toast; a new account and a course stay
// silent. No page opens in any of the three.
test.each<[Wanted, toasts: number]>([
  [{ kind: 'classroom' }, 1],
  [{ kind: 'classroom', isNew: true }, 0],
  [{ kind: 'course' }, 0],
])('what can not be read leaves the user at home: %j', async (wanted, toasts) => {
  classroom.mockRejectedValue({ status: 404 })
  course.mockRejectedValue({ status: 404 })
  await openWanted({ id: 5, ...wanted })
  expect([opened, said.mock.calls.length]).toEqual([[], toasts])
})

test('nothing opens for whoever has signed in meanwhile', async () => {
  setAuth({ id: 1, token: 'a' })
  // The second user signs in during the read, after openWanted has noted its session, so the reply
  // belongs to a session that is over.
  classroom.mockImplementation(async () => {
    setAuth({ id: 2, token: 'b' })
    return { id: 5, role: 'FOLLOWER' } as ClassroomRecord
  })
  await openWanted({ id: 5, kind: 'classroom' })
  expect(opened).toEqual([])
})

test('nothing opens over a page that the user has gone to meanwhile', async () => {
  // Sets the key of the topmost route. openWanted notes 'Drawer' at its start and finds 'Settings'
  // after the read, and so gives up.
  const front = (key: string) =>
    jest.spyOn(moves.navigationRef, 'getRootState').mockReturnValue({ routes: [{ key, name: key }] } as never)
  jest.spyOn(moves.navigationRef, 'isReady').mockReturnValue(true)
  front('Drawer')
  course.mockImplementation(async () => {
    front('Settings')
    return { id: 5, role: 'FOLLOWER' } as CourseRecord
  })
  await openWanted({ id: 5 })
  expect(opened).toEqual([])
})
