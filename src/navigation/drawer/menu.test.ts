/*
 * Runs menuOf over a table of viewers and compares the labels, in order, with a comma-separated
 * string. Each case changes role, organisation, institution or tester flag, so a changed rule in
 * the menu shows up as a missing or extra label.
 */
import type { EnterpriseWebConfigRecord } from '@/records/enterprise'
import type { UserRecord } from '@/records/user'
import { menuOf } from './menu'

/**
 * The first element is used only as the test's title, through '%s'.
 */
type Case = [
  who: string,
  user: UserRecord,
  enterprise: EnterpriseWebConfigRecord,
  isTester: boolean,
  menu: string,
]
/**
 * An empty university object is still truthy, which is enough for the rules that ask for one.
 */
const school = { enterpriseID: 'GREENRIDGE', university: {} }
const college = { ...school, features: { enableCollegeHierarchy: true } }
/**
 * This enterpriseID is the one that isPlatform in the menu compares with.
 */
const platform = { enterpriseID: 'TAVRIN', university: {} }

test.each<Case>([
  [
    'a student pays the institution',
    { role: 'USER', tutorProfile: true },
    { ...school, individualStripeGateway: true },
    false,
    'Profile, Calendar, Payments, Payment Dues',
  ],
  [
    'the office does not',
    { role: 'ADMIN', tutorProfile: true },
    { ...school, individualStripeGateway: true },
    false,
    'Profile, Organizations, Calendar, Manage Students, Tutor Register, Manage Team',
  ],
  [
    'a tester of purchases pays nothing',
    { role: 'USER', tutorProfile: true },
    platform,
    true,
    'Profile, Add Your Organization, Calendar',
  ],
  ['a student without a tutor home', { role: 'USER' }, school, false, ''],
  [
    'the office of a college',
    { role: 'ADMIN' },
    college,
    false,
    'My Institution, Departments, Organizations, Manage Students, Tutor Register, Manage Team',
  ],
  [
    'the office of one of its organisations',
    { role: 'ADMIN', organizationID: 7 },
    college,
    false,
    'My Organization, Manage Students, Tutor Register',
  ],
  [
    'a member of an organisation on the platform',
    { role: 'USER', organizationID: 7 },
    platform,
    false,
    'My Organization',
  ],
])('%s', (_who, user, enterprise, isTester, menu) => {
  const labels = menuOf({ user, enterprise, isTester }).map(({ label }) => label)
  // The last two entries are checked apart, so a viewer who gets nothing else is written as an
  // empty string.
  expect(labels.slice(0, -2).join(', ')).toBe(menu)
  expect(labels.slice(-2)).toEqual(['Downloads', 'Settings'])
})
