/*
 * Checks which roles a viewer may give, how roles are worded, who outranks whom and how the first
 * match moves to the top of a list. The role cases send route parameters through teamOf and then
 * rolesFor, so they cover both steps. Those cases set the enterprise and the user in the shared
 * session first, because rolesFor reads both from there.
 */
import { setEnterprise, setUser } from '@/core/user/session'
import type { UserRecord } from '@/records/user'
import { getRole, outranks, rolesFor } from './roles'
import { teamOf, withFirst } from './teams'

const inCollege = (enableCollegeHierarchy: boolean) => setEnterprise({ features: { enableCollegeHierarchy } })

const all = 'FINANCE_MANAGER COUNCILOR ANALYST'
/**
 * An orgInfo without an id makes teamOf return an organisation with an undefined id, which
 * rolesFor takes as new. That is why even a USER is offered ADMIN for it.
 */
const created = { orgInfo: {} }
const organization = { orgInfo: { id: 201 } }

test.each<[params: object, viewer: UserRecord['role'], inCollege: boolean, roles: string]>([
  [{ id: 401, isCourse: true }, 'USER', false, 'ADMIN COURSE_MANAGER ANALYST'],
  [{ id: 401, isCourse: true, fromCourseDraft: true }, 'OWNER', true, 'ADMIN COURSE_MANAGER ANALYST'],
  [{ id: 501, isCourse: false }, 'OWNER', false, 'ADMIN ANALYST'],
  [{ isCourse: false, fromCourseDraft: false }, 'OWNER', false, `ADMIN COURSE_ADMIN ${all}`],
  [organization, 'ADMIN', false, `ADMIN COURSE_ADMIN ${all}`],
  [{}, 'PRINCIPAL', false, `COURSE_ADMIN ${all}`],
  [{}, 'ADMIN', true, `ADMIN PRINCIPAL ${all}`],
  [organization, 'PRINCIPAL', true, all],
  [created, 'USER', false, `ADMIN COURSE_ADMIN ${all}`],
  [created, 'PRINCIPAL', true, `ADMIN ${all}`],
])('the team of %j offers a viewer who is %s, in a college: %s', (params, role, college, roles) => {
  inCollege(college)
  setUser({ role })
  expect(
    rolesFor(teamOf(params))
      .map((choice) => choice.role)
      .join(' '),
  ).toBe(roles)
})

test('roles are named in the words of the institution', () => {
  inCollege(false)
  expect(['COURSE_ADMIN', 'FINANCE_MANAGER', 'FOLLOWER', undefined].map(getRole)).toEqual([
    'COURSE ADMIN',
    'FINANCE MANAGER',
    '',
    '',
  ])
  // The switch takes effect at once because getRole asks for the language at each call.
  inCollege(true)
  expect(getRole('COURSE_MANAGER')).toBe('BATCH MANAGER')
})

test.each([
  ['OWNER', ''],
  ['ADMIN', 'OWNER'],
  ['PRINCIPAL', 'OWNER ADMIN'],
  // The administrator of a course, who is nobody in the institution.
  ['USER', 'OWNER'],
])('a viewer who is %s changes nobody who is %s', (viewer, above) => {
  const ranks = ['OWNER', 'ADMIN', 'ANALYST']
  // Collects the ranks that the viewer may not change, in the order of the list above.
  expect(ranks.filter((role) => outranks(viewer, { id: 1, role })).join(' ')).toBe(above)
})

test('the first that fits moves to the top, and the others keep their order', () => {
  const isOwner = (role: string) => role === 'owner'
  expect(withFirst(['a', 'b', 'c', 'owner', 'd', 'owner'], isOwner)).toEqual([
    'owner',
    'a',
    'b',
    'c',
    'd',
    'owner',
  ])
  // Without a match the list comes back in its old order.
  expect(withFirst(['a', 'b'], isOwner)).toEqual(['a', 'b'])
})
