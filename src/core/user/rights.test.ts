/*
 * Pins down which roles hold which rights, by asking the functions about whole lists of roles and
 * comparing those that pass. Single refusals and the limit to one organisation are checked apart.
 */
import { mayInClassroom, mayInCourse, mayInInstitution, mayInOrganization } from './rights'

const table = (ask: (role: string) => boolean, roles: string[]) => roles.filter(ask)
/**
 * These are the strings that the roles carry: the one that the rights call TUTOR is BROADCASTER
 * here.
 */
const inCourses = ['ADMIN', 'OWNER', 'COURSE_MANAGER', 'ANALYST', 'BROADCASTER', 'FOLLOWER', 'GUEST']
const inInstitution = [
  'ADMIN',
  'OWNER',
  'PRINCIPAL',
  'ANALYST',
  'COURSE_ADMIN',
  'COUNCILOR',
  'FINANCE_MANAGER',
  'USER',
]

test('what each role allows', () => {
  expect({
    run: table((role) => mayInClassroom(role, 'run'), inCourses),
    teach: table((role) => mayInClassroom(role, 'teach'), inCourses),
    look: table((role) => mayInClassroom(role, 'look'), inCourses),
    runCourse: table((role) => mayInCourse(role, 'run'), inCourses),
    manageCourse: table((role) => mayInCourse(role, 'manage'), inCourses),
  }).toEqual({
    run: ['ADMIN'],
    teach: ['ADMIN', 'BROADCASTER'],
    look: ['ADMIN', 'ANALYST', 'BROADCASTER'],
    runCourse: ['ADMIN', 'OWNER'],
    manageCourse: ['ADMIN', 'COURSE_MANAGER'],
  })
  const inTeam = (what: Parameters<typeof mayInInstitution>[1]) =>
    table((role) => mayInInstitution({ role: role as 'ADMIN' }, what), inInstitution)
  expect(inTeam('run')).toEqual(['ADMIN', 'OWNER'])
  expect(inTeam('changeTeam')).toEqual(['ADMIN', 'OWNER', 'PRINCIPAL'])
  expect(inTeam('seeTeam')).toEqual(['ADMIN', 'OWNER', 'PRINCIPAL', 'ANALYST'])
  // Everybody but USER works there, which is why USER must stay last in the list.
  expect(inTeam('work')).toEqual(inInstitution.slice(0, -1))
  expect(inTeam('changeRegisters')).toEqual(inTeam('work').filter((role) => role !== 'ANALYST'))
})

// The rights are asked while the table is built; the test itself only compares the answers.
test.each([
  ['course manager administers a course', mayInCourse('COURSE_MANAGER', 'administer')],
  ['finance manager sees the parents', mayInInstitution({ role: 'FINANCE_MANAGER' }, 'seeParents')],
  ['principal answers complaints', mayInInstitution({ role: 'PRINCIPAL' }, 'answerComplaints')],
  ['student changes a locked profile', mayInInstitution({ role: 'USER' }, 'changeLockedProfile')],
])('no %s', (_, may) => expect(may).toBe(false))

// Without an organisation the role counts everywhere. With organisation 7 it counts for 7, also
// when the id comes as the text "7", but not for 8.
test('who works for one organisation is a visitor in the others', () => {
  const admin = { role: 'ADMIN' } as const
  expect([
    mayInOrganization(admin, 'run', 7),
    mayInOrganization({ ...admin, organizationID: 7 }, 'run', '7'),
    mayInOrganization({ ...admin, organizationID: 7 }, 'run', 8),
  ]).toEqual([true, true, false])
})
