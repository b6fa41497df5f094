/*
 * Checks the rules behind the profile pages without rendering anything: which sections a viewer
 * gets, and how dues, grades, percentages, phone codes, periods and addresses are worked out. Most
 * cases are table rows that pair an input with the exact text or value expected. The section tests
 * turn nested entries into one string, so a changed order fails them just as a missing section
 * does.
 */
import { readReply } from '@/core/services/readReply'
import type { EnterpriseWebConfigRecord } from '@/records/enterprise'
import type { PublicProfileRecord } from '@/records/profile'
import type { UserRecord } from '@/records/user'
import { getGradeByObtainedTotalMark, gradeTableOf } from './academic/grades'
import { bandOf, barsOf, getPercentage } from './academic/metrics'
import { addressLines } from './addressLines'
import { periodMessages, periodOf } from './editors/period'
import { withNewValue } from './editors/searchedValues'
import { ownEntries, type OwnProfile } from './own/ownEntries'
import { codeOfCountry, isPhoneNumber, usualCode } from './own/phoneCodes'
import type { ProfileEntry } from './ProfileOption'
import { publicEntries } from './public/publicEntries'

// The factory replaces the whole module, so importing the entry builders does not load the real
// payment code.
jest.mock('@/payments', () => ({}))

/**
 * A group is written in brackets behind its own label, by the same function: a report holding one
 * result list reads "Academic Report (Exam Results)".
 */
const labels = (entries: readonly ProfileEntry[]): string =>
  entries.map(({ label, group }) => (group ? `${label} (${labels(group)})` : label)).join(', ')

/**
 * The base that the rows below spread over. The merge is shallow: a row that gives `enterprise`
 * replaces the whole object, not just one of its fields.
 */
const student: OwnProfile = {
  user: { id: 8 },
  enterprise: { enterpriseID: 'GREENRIDGE' },
  isTester: false,
  mayEdit: true,
}
/**
 * The end that all student rows share; what comes before it differs with institution and tester.
 */
const rest = 'Certifications, Education, Contact Details, Parent Details, Notes, Explore new Courses'

// The rows differ in few places. "Payments" needs the platform's own institution and a user who is
// no tester; a tester loses "Payment Dues" as well. Switching off academic health removes one
// entry from the group, while the group itself stays.
test.each<[string, Partial<OwnProfile>, string]>([
  [
    'a tutor',
    { user: { id: 8, tutorProfile: true } },
    'Certifications, Reviews, Education, Work, Contact Details',
  ],
  [
    'a student who pays elsewhere',
    {},
    `Courses and Classrooms, Academic Report (Academic Health, Exam Results), Notifications, Announcements, Payment Dues, Calendar, ${rest}`,
  ],
  [
    "a student of the platform's own institution, without academic health",
    { enterprise: { enterpriseID: 'TAVRIN', features: { disableAcademicHealth: true } } },
    `Courses and Classrooms, Academic Report (Exam Results), Notifications, Announcements, Payment Dues, Calendar, Payments, ${rest}`,
  ],
  [
    'a tester of the store',
    { isTester: true, enterprise: { enterpriseID: 'TAVRIN' } },
    `Courses and Classrooms, Academic Report (Academic Health, Exam Results), Notifications, Announcements, Calendar, ${rest}`,
  ],
])('the own profile of %s', (_who, profile, expected) =>
  expect(labels(ownEntries({ ...student, ...profile }))).toBe(expected),
)

// Amounts get two decimals. A currency without a known sign is written by its code, and both a
// zero and a missing amount leave the badge empty.
test.each([
  [{ amount: 12.5, currency: 'INR' }, '₹ 12.50'],
  [{ amount: 7, currency: 'XYZ' }, 'XYZ 7.00'],
  [{ amount: 0, currency: 'INR' }, ''],
  [{}, ''],
])('dues of %j read %j', (dues, badge) =>
  expect(ownEntries({ ...student, dues }).find(({ label }) => label === 'Payment Dues')?.badge).toBe(badge),
)

/**
 * On somebody else's profile the label is "Exam Result", on the own one "Exam Results"; the
 * strings must keep that difference.
 */
const theirs = 'Courses and Classrooms, Academic Report (Academic Health, Exam Result), Certifications'
const open = 'Education, Contact Details'
const family = 'Parent Details, Notes'

// The boolean is `hasReviews`. For a tutor it does not decide: the owner gets "Reviews" with
// false, the colleague gets none with true. For a student it is needed but not enough, since the
// administrator sees "Reviews" and the principal, also with true, does not. "Notes" is narrower
// than "Parent Details": the analyst and the student see only the latter.
test.each<[string, UserRecord, Partial<PublicProfileRecord>, boolean, string]>([
  [
    'an owner at a tutor',
    { role: 'OWNER' },
    { tutor: true },
    false,
    'Certifications, Reviews, Education, Work, Contact Details',
  ],
  [
    'a colleague at a tutor',
    { tutorProfile: true },
    { tutor: true },
    true,
    'Certifications, Education, Work, Contact Details',
  ],
  [
    'an administrator at a student who has taught',
    { role: 'ADMIN' },
    {},
    true,
    `${theirs}, Reviews, ${open}, ${family}`,
  ],
  ['a principal at a student', { role: 'PRINCIPAL' }, {}, true, `${theirs}, ${open}, ${family}`],
  ['a tutor at a student', { role: 'USER', tutorProfile: true }, {}, true, `${theirs}, ${open}, ${family}`],
  ['an analyst at a student', { role: 'ANALYST' }, {}, true, `${theirs}, ${open}, Parent Details`],
  ['a student at the own profile', { id: 7, role: 'USER' }, {}, true, `${theirs}, ${open}, Parent Details`],
  ['a classmate', { role: 'USER' }, {}, true, `${theirs}, ${open}`],
])('what %s can open', (_who, viewer, profile, hasReviews, expected) =>
  expect(
    labels(publicEntries({ profile: { userId: 7, ...profile }, viewer, enterprise: {}, hasReviews })),
  ).toBe(expected),
)

// The viewer's id is the string '7' and the profile's the number 7, so the first row also proves
// that ids are compared across types.
test.each([
  ['7', 'profile', true],
  [8, 'profile-public', false],
])('the results of student 7 as %s asks for them', (id, screenName, isMyprofile) => {
  const entries = publicEntries({ profile: { userId: 7 }, viewer: { id }, enterprise: {}, hasReviews: false })
  // Takes the first entry with a group and relies on its order: academic health first, exam
  // results second.
  const [health, results] = entries.find(({ group }) => group)!.group!
  expect(health?.page?.params).toMatchObject({ screenName })
  expect(results?.page?.params).toMatchObject({ isMyprofile })
})

/**
 * Listed from the lowest grade up and with a gap between 79 and 82, to show that neither the order
 * of the keys nor touching ranges may be assumed.
 */
const lowestFirst: EnterpriseWebConfigRecord = {
  gradeSystem: { F: { from: 0, to: 49 }, E: { from: 50, to: 79 }, A: { from: 82, to: 100 } },
}
// Without a grade system, or with an empty one, the default table applies: 90 is an A, 89 a B. In
// the custom table 80 still counts as E, one above its `to` of 79, while 81 belongs to no grade
// and gives an empty string.
test.each<[EnterpriseWebConfigRecord, number, string]>([
  [{}, 90, 'A'],
  [{}, 89, 'B'],
  [{ gradeSystem: {} }, 0, 'F'],
  [lowestFirst, 50, 'E'],
  [lowestFirst, 80, 'E'],
  [lowestFirst, 81, ''],
])('by %j a total of %d is %j', (enterprise, mark, grade) =>
  expect(getGradeByObtainedTotalMark(mark, gradeTableOf(enterprise))).toBe(grade),
)

// Whole numbers are written without decimals, others with two, and null reads as 0. The bands
// change just above 39 and 79: 39 is low and 39.5 middle, 79 is middle and 79.5 high.
test.each([
  [null, '0', 'low'],
  [39, '39', 'low'],
  [39.5, '39.50', 'middle'],
  [79, '79', 'middle'],
  [79.5, '79.50', 'high'],
  [45.678, '45.68', 'middle'],
  [99.9, '99.90', 'high'],
  [99.95, '100', 'high'],
])('%d per cent reads %j and is %s', (percentage, words, band) => {
  expect(getPercentage(percentage)).toBe(words)
  const tracks = { low: '#F5C2C1', middle: '#FFFFCC', high: '#cefad0' }
  expect(bandOf(percentage).track).toBe(tracks[band as 'low'])
})

// A bar depends on the weight, not on the result: attendance is null and the assignment empty, yet
// both have a weight and are shown. The class test has a performance of 70 but weighs 0, so it is
// dropped. The total never becomes a bar here, despite its 9.
test('only what counts gets a bar', () =>
  expect(
    barsOf(readReply('{"total":80,"attendance":null,"classTest":{"performance":70},"assignment":{}}'), {
      attendance: 5,
      classTest: 0,
      total: 9,
      assignment: 1,
    }).map(({ title }) => title),
  ).toEqual(['Attendance', 'Assignment']))

// Under +91 ten digits pass and nine do not, while +49 accepts five. With no code at all the same
// five digits are refused, as are letters and an empty string.
test.each([
  ['9876543210', '+91', true],
  ['987654321', '+91', false],
  ['12345', '+49', true],
  ['12345', undefined, false],
  ['12a45', '+49', false],
  ['', '+49', false],
])('%j under %s is a number: %s', (number, code, valid) => expect(isPhoneNumber(number, code)).toBe(valid))

// The calling code comes without a plus sign, so '49' has to find '+49'. An unknown device falls
// to +91 although it stands second; a code that is not in the list, such as 7, falls to the first
// entry.
test.each([
  ['49', '+49'],
  [undefined, '+91'],
  ['7', '+61'],
])('a device under %s begins with %s', (callingCode, code) =>
  expect(
    usualCode(
      [
        { id: 1, code: '+61' },
        { id: 2, code: '+91' },
        { id: 3, code: '+49' },
      ],
      callingCode,
    )?.code,
  ).toBe(code),
)

// "Niger" must not stop at "Nigeria", which stands first and begins with the same letters. "United
// States" must still find the longer official name, and a country that is not listed gives
// undefined.
test.each([
  ['Niger', 2],
  ['United States', 3],
  ['Peru', undefined],
])('%s has the code of entry %j', (name, id) =>
  expect(
    codeOfCountry(
      [
        { id: 1, code: '+234', country: 'Nigeria' },
        { id: 2, code: '+227', country: 'Niger' },
        { id: 3, code: '+1', country: 'United States of America' },
      ],
      name,
    )?.id,
  ).toBe(id),
)

// A full match in other letter case offers no new value, a partial one does. The last row has
// characters with a meaning in regular expressions; they must neither throw nor hide the match.
test.each([
  ['kochi', ['Kochi']],
  ['Koch', ['Kochi', "Add 'Koch'"]],
  ['K(och+i', ['Kochi', "Add 'K(och+i'"]],
])('a search for %j offers %j', (name, names) =>
  expect(withNewValue([{ id: 4, name: 'Kochi' }], name).map((value) => value.name)).toEqual(names),
)

test('an entry without an end goes on, a new one does not by itself', () => {
  // The first argument tells whether the entry is new. For an old one a null end means it still
  // goes on, and the time is cut from the start date.
  expect(periodOf(false, '2020-06-01T00:00:00', null)).toEqual({
    fromDate: '2020-06-01',
    toDate: '',
    now: true,
  })
  expect(periodOf(true).now).toBe(false)
  // An end on the same day as the start is refused.
  expect(periodMessages({ fromDate: '2020-06-02', toDate: '2020-06-02', now: false })).not.toBeNull()
  // With `now` set, the empty end date is no mistake.
  expect(periodMessages({ fromDate: '2020-06-02', toDate: '', now: true })).toBeNull()
})

test('an address leaves out what is not known', () => {
  expect(
    addressLines({
      streetAddress: '4 Hill Road',
      town: 'Kochi',
      state: 'Kerala',
      postCode: '682001',
      country: 'India',
    }),
  ).toBe('4 Hill Road, Kochi, Kerala, 682001\nIndia')
  // The country keeps its own line even when only the town is known.
  expect(addressLines({ town: 'Kochi', country: 'India' })).toBe('Kochi, \nIndia')
})
