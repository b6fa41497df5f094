/*
 * Pins down the rules and the timing of logging in, signing up, passwords, codes by SMS and the
 * update check. The tables feed values to the checks and compare the exact messages, which also
 * fixes the order in which faults are named. The later tests run hooks with replies held back, to
 * show what happens when a user presses on, leaves the page or is busy meanwhile. The toast spy is
 * shared by the whole file.
 */
import { act, renderHook } from '@testing-library/react-native'
import * as versions from '@/api/account'
import { setCallingData } from '@/core/user/session'
import * as toast from '@/core/common/toast'
import * as questions from '@/ui/ask'
import { firstFailure } from '@/ui/form/useForm'
import { addGuard } from '@/ui/navigation/useLeaveGuard'
import type { Moves } from '@/ui/navigation/useMoves'
import { emptyPhone, type Phone } from '@/ui/phone/phone'
import { accountsOf } from './accountsOf'
import * as logins from './appLogin'
import { emailLoginChecks, phoneLoginChecks, refusedLogin } from './loginRules'
import { newPasswordMessages } from './newPassword'
import { newMessage } from './settings/passwordRules'
import { signupChecks } from './signup/signupRules'
import { smsNumberMessage } from './smsRule'
import { useLogin } from './useLogin'
import { useOtpEntry } from './useOtpEntry'
import { checkAppUpdates } from './useUpdateCheck'

// Jest's Babel plugin lifts this call above the imports, so the modules under test already load
// with this version.
jest.mock('@/platform/appInfo', () => ({ appVersion: '1.0.0' }))
/**
 * Keeps toasts silent and counts them. The test of the codes expects exactly one call, and nothing
 * in this file clears the count, so a toast raised in an earlier test can upset it.
 */
const said = jest.spyOn(toast, 'showToast').mockImplementation(() => undefined)

const india = (number: string): Phone => ({ ...emptyPhone(), number })
const france: Phone = { country: { code: 'FR', name: 'France', callingCode: '33' }, number: '612345' }
const short = 'Password must be at least 6 characters long'
const wrongMail = 'Enter a valid email address'

// The tables of test.each call india while the file loads, before this hook runs; only the calls
// within a test's body come after it.
beforeAll(() => setCallingData({ callingCode: '', countryCode: '' }))

// An undefined result means that every check passed. Two empty fields are named together; after
// that only the first fault is. A '' stands for a field that is filled while the other is missing.
test.each([
  ['', '', { username: wrongMail, password: short }],
  ['a@b.example', '', { username: '', password: short }],
  ['a@b', 'secret', { username: wrongMail }],
  ['a@b.education', 'secret', { username: wrongMail }],
  ['a@b.example', '12345', { password: short }],
  ['a.b+c@d-e.co.in', '123456', undefined],
])('e-mail login %j %j', (username, password, messages) => {
  expect(firstFailure({ username, password }, emailLoginChecks)).toEqual(messages)
})

// The rows fix the order of the checks. '98765-4321' is refused for its dash before the short
// password counts; nine digits with a short password name the password, and only with a good
// password does the missing tenth digit show. The French number passes with six digits, as the
// length is checked for +91 alone.
test.each([
  [india(''), '', { phone: 'Phone number required', password: 'Password required' }],
  [india('98765-4321'), '12345', { phone: 'Enter a valid number' }],
  [india('987654321'), '12345', { password: 'Enter a valid password' }],
  [india('987654321'), '123456', { phone: 'Enter a valid number' }],
  [india('9876543210'), '123456', undefined],
  [france, '123456', undefined],
])('phone login %j %j', (phone, password, messages) => {
  expect(firstFailure({ phone, password }, phoneLoginChecks)).toEqual(messages)
})

test('what the server refuses stands under its field, or is left to a general word', () => {
  expect(refusedLogin({ message: 'Incorrect Password' }, 'phone')).toEqual({ password: 'Incorrect Password' })
  expect(refusedLogin({ message: 'User Not Found' }, 'phone')).toEqual({
    phone: 'No user found with this number',
  })
  // This refusal is recognised by its details, not by its message, and only when the field is the
  // phone.
  expect(refusedLogin({ message: 'x', details: '[Invalid number]' }, 'phone')).toEqual({
    phone: 'Invalid phone number',
  })
  // Null tells the caller that no field is to blame.
  expect(refusedLogin({ message: 'Network request failed' }, 'username')).toBeNull()
})

// '98.6543210' is ten characters long, so counting characters alone would let it pass; the dot has
// to be noticed.
test.each([
  [india('9876543210'), undefined],
  [india('98.6543210'), 'Enter a valid phone number'],
  [india('987654321'), 'Enter a valid phone number'],
  [france, 'Sending SMS to France is temporarily unavailable.'],
])('codes by SMS for %j', (phone, message) => expect(smsNumberMessage(phone)).toBe(message))

// Two empty fields are equal, so only the password is complained about. '12345' with nothing
// beside it gets both messages, and null means that the pair passes.
test.each([
  ['', '', { password: 'Password required', confirmation: '' }],
  ['12345', '', { password: short, confirmation: 'Confirm password required' }],
  ['123456', '123457', { password: '', confirmation: 'Password does not match' }],
  ['123456', '123456', null],
])('a reset to %j, confirmed as %j', (password, confirmation, messages) => {
  expect(newPasswordMessages(password, confirmation)).toEqual(messages)
})

// Unlike a reset, a change names one fault at a time. 'current' is long enough and fails only for
// equalling the old password; 'newon', with five characters, is called too short before it is
// called a mismatch.
test.each([
  ['', '', { password: 'Type your new password' }],
  ['12345', '', { password: 'Minimum 6 characters required' }],
  ['current', '', { password: 'New password must be different from the current password' }],
  ['newone', '', { confirmation: 'Type your new password again' }],
  ['newone', 'newon', { confirmation: 'Minimum 6 characters required' }],
  ['newone', 'newone2', { confirmation: 'Password mismatch' }],
  ['newone', 'newone', null],
])('a change to %j, confirmed as %j', (password, confirmation, messages) => {
  expect(newMessage({ current: 'current', password, confirmation })).toEqual(messages)
})

test('a sign-up names every empty field at once, then one fault after the other', () => {
  // Valid for the e-mail way only: the blank in the phone number is a fault that shows when
  // signing up by phone.
  const full = {
    firstName: 'A',
    lastName: 'B',
    email: 'a@b.example',
    phone: india('98 76'),
    password: 'secret',
    confirmation: 'secret',
  }
  const say = (way: 'email' | 'phone', change: object) =>
    firstFailure({ ...full, ...change }, signupChecks(way))
  // An empty field brings an entry for the filled ones too, with '' as their message;
  // toMatchObject leaves the rest of them open.
  expect(say('email', { confirmation: '' })).toMatchObject({
    confirmation: 'Confirm password required',
    firstName: '',
  })
  // By e-mail the phone may stay empty.
  expect(say('email', { phone: india('') })).toBeUndefined()
  expect(say('phone', {})).toEqual({ phone: 'Enter a valid number' })
  // 'other1' has six characters, so its length is no fault and the mismatch is what remains.
  expect(say('email', { confirmation: 'other1' })).toEqual({ confirmation: 'Password does not match' })
})

test('a child that comes twice stands once, where it first came, with its newest record', () => {
  // The ids 2 and '2' are one child, since accountsOf keys its Map by String(id). Setting a key
  // again replaces the value but keeps its place, so 'New' stands before child 3.
  const children = [{ id: 2, firstName: 'Old' }, { id: 3 }, { id: '2', firstName: 'New' }]
  expect(accountsOf({ id: 1, children }).map(({ id, firstName }) => [String(id), firstName])).toEqual([
    ['1', undefined],
    ['2', 'New'],
    ['3', undefined],
  ])
})

test('a code is sent once at its sixth digit, and a wrong one can be mended', () => {
  const sent: string[] = []
  const { result } = renderHook(() =>
    useOtpEntry({ onSubmit: (code) => sent.push(code), onCancel: jest.fn(), onResend: jest.fn() }),
  )
  // All seven presses fall into one act, before the hook renders again, so it can't rely on the
  // digits of the last render. The sixth press sends '123450', and the 7 is dropped.
  act(() => [1, 2, 3, 4, 5, 0, 7].forEach((digit) => result.current.press(digit)))
  expect(sent).toEqual(['123450'])
  act(() => result.current.refused({ message: 'Invalid OTP.' }))
  expect(result.current.message).toBe('Invalid OTP')
  // Deleting a digit also takes the message away. Five digits remain, so the next press completes
  // a code and sends it again.
  act(() => result.current.press('onbackspace'))
  expect([result.current.message, result.current.digits.length]).toEqual(['', 5])
  act(() => result.current.press(6))
  expect(sent).toEqual(['123450', '123456'])
  // A failure that doesn't speak of the code empties the entry and is told by a toast instead of a
  // message below it.
  act(() => result.current.refused({ message: 'Network request failed' }))
  expect(result.current.digits).toEqual([])
  expect(said).toHaveBeenCalledTimes(1)
})

test('whoever has left the login page is not signed in by its late reply', async () => {
  const signedIn = jest.spyOn(logins, 'appLogin').mockResolvedValue(undefined)
  const reply = { auth: { id: 1, token: 'a' }, user: { id: 1 } }
  const press = async (leave: boolean) => {
    const page = renderHook(() => useLogin({} as Moves, undefined, 'username', jest.fn()))
    // Replaced by the promise's own resolver once the hook asks for the login, so the test decides
    // when the reply comes: here, after the page may have been unmounted.
    let answer = () => {}
    act(() => page.result.current.login(() => new Promise((resolve) => (answer = () => resolve(reply)))))
    if (leave) page.unmount()
    await act(async () => answer())
    // The count runs on over both presses, so the one that leaves has to come first: 0 after it,
    // then 1.
    return signedIn.mock.calls.length
  }
  expect([await press(true), await press(false)]).toEqual([0, 1])
})

test('a newer version takes nobody out of a test that runs', async () => {
  jest.spyOn(versions, 'getAppVersionApi').mockResolvedValue({ androidAppVersionCode: 99999 } as never)
  const asked = jest.spyOn(questions, 'confirm').mockResolvedValue(false)
  // Stands for a running test; the function returned takes the guard away again.
  const release = addGuard('test', { key: 'ParticipateAssessment', isOwn: true, isWork: true })
  const checked = checkAppUpdates()
  // Lets the version's reply and what follows from it settle. checked isn't awaited yet, because
  // it ends only after the guard is released.
  await act(async () => undefined)
  expect(asked).not.toHaveBeenCalled()
  release()
  await checked
  expect(asked).toHaveBeenCalledTimes(1)
})
