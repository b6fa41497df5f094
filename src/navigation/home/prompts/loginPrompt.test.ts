import type { UserRecord } from '@/records/user'
import { canShowPhoneEmailAddAlert, isDue } from './loginPrompt'

const tutor: UserRecord = { id: 7, role: 'USER', tutorProfile: true, username: 'a@b.c' }
const student = { ...tutor, tutorProfile: false }
const home = { id: 1 }

test.each<[string, UserRecord, { zone?: string; signedIn?: number; permanentAddress?: object }, boolean]>([
  ['a tutor without a phone', tutor, {}, true],
  ['a tutor without an e-mail address', { ...tutor, username: '', phone: '+915550000001' }, {}, true],
  ['a tutor with both', { ...tutor, phone: '+915550000001' }, {}, false],
  ['another name of the same time zone', tutor, { zone: 'Asia/Calcutta' }, false],
  ['a student without an address', student, {}, false],
  ['a student with one', student, { permanentAddress: home }, true],
  ['a locked profile', { ...tutor, profileLocked: true }, {}, false],
  ['the locked profile of a principal', { ...tutor, profileLocked: true, role: 'PRINCIPAL' }, {}, true],
  ['a record that is not one’s own', tutor, { signedIn: 8 }, false],
])('%s', (_, user, { zone = 'Asia/Kolkata', signedIn = 7, permanentAddress }, asked) => {
  const address = { permanentAddress } as Parameters<typeof canShowPhoneEmailAddAlert>[0]['address']
  expect(canShowPhoneEmailAddAlert({ user, auth: { id: signedIn }, timeZone: zone, address })).toBe(asked)
})

test.each([
  [undefined, true],
  [new Date(2026, 4, 10, 23, 50), true],
  [new Date(2026, 4, 11, 0, 0), false],
])('closed at %s, it is asked again just after midnight: %s', (closed, due) => {
  expect(isDue(closed?.toISOString(), new Date(2026, 4, 11, 0, 1))).toBe(due)
})
