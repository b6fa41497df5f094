/*
 * Drives the password reset through its real page, with requests, toasts, navigation and the back
 * button replaced by mocks. The tests are mainly about timing: answers that arrive after the user
 * has left, repeated presses, and a reset whose answer got lost. Most of them start from
 * askForCode, which brings the page to the code step, and use later to hold a reply until the test
 * releases it.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import * as api from '@/api/account'
import * as toast from '@/core/common/toast'
import * as back from '@/ui/navigation/back'
import * as moves from '@/ui/navigation/useMoves'
import { ForgotPassword } from './ForgotPassword'

const said = jest.spyOn(toast, 'showToast').mockReturnValue(undefined)
const opened = jest.fn()
const ways = { goTo: opened, push: opened, close: jest.fn() } as unknown as moves.Moves
jest.spyOn(moves, 'useMoves').mockReturnValue(ways)
/**
 * The mock runs on each render, so this holds the handler of the latest one and acts on the
 * current step.
 */
let pressBack: () => unknown
jest.spyOn(back, 'useBack').mockImplementation((handle) => void (pressBack = handle))
const sendCode = jest.spyOn(api, 'getEmailPasswordResetOtp')
const save = jest.spyOn(api, 'resetEmailPasswordApi')
jest.spyOn(api, 'checkEmailAddressApi').mockResolvedValue({ userNameExist: true })
jest.spyOn(api, 'verifyEmailPasswordResetOtp').mockResolvedValue({ message: 'OTP Verified' })

const press = (name: string) => act(async () => fireEvent.press(screen.getByRole('button', { name })))
const type = (field: string, text: string) => fireEvent.changeText(screen.getByPlaceholderText(field), text)
const code = () => screen.queryByText(/^Enter the OTP/)

/** A request that answers when the test says so. */
function later<T>(answer: T) {
  // A promise runs its executor at once, so settle is already the real one when later returns.
  let settle = () => {}
  const reply = new Promise<T>((resolve) => (settle = () => resolve(answer)))
  return { reply, arrives: () => act(async () => settle()) }
}

async function askForCode() {
  render(<ForgotPassword />)
  await press('Reset password using email')
  // The outer spaces are deliberate input: the password test expects the username without them.
  type('Email', ' a@b.example ')
  await press('Get OTP')
}

beforeEach(() => {
  // Clears the recorded calls but keeps the implementations, so the mocks set above last. The
  // answer of sendCode is set again because some tests replace it with a held one.
  jest.clearAllMocks()
  sendCode.mockResolvedValue({ message: 'OTP sent successfully' })
})

test('a code that was sent late does not move a user who has gone back', async () => {
  const late = later({ message: 'OTP sent successfully' })
  sendCode.mockReturnValue(late.reply)
  await askForCode()
  // The page is still on the address step while the code is being sent, so back leads to the
  // choice of a way. The late answer must then not open the code step.
  act(() => void pressBack())
  await late.arrives()
  expect(code()).toBeNull()
  screen.getByRole('button', { name: 'Reset password using phone' })
})

test('another code counts as sent only when it was', async () => {
  await askForCode()
  // Holds for the next call only: the first resend fails, and the second gets the answer set in
  // beforeEach. The initial sending shows no toast, so the two texts expected below belong to the
  // resends.
  sendCode.mockRejectedValueOnce({ status: 500 })
  const resend = () => act(async () => fireEvent.press(screen.getByRole('link', { name: 'Resend OTP' })))
  await resend()
  await resend()
  expect(said.mock.calls.map(([text]) => text)).toEqual([
    'Something went wrong, Try again later',
    'OTP sent successfully',
  ])
})

test('an impatient user gets one more code, not three', async () => {
  await askForCode()
  const late = later({ message: 'OTP sent successfully' })
  sendCode.mockReturnValue(late.reply)
  const link = screen.getByRole('link', { name: 'Resend OTP' })
  // The reply is still pending during these presses. One call from askForCode and one for the
  // three presses make the two expected.
  for (let presses = 0; presses < 3; presses++) act(() => void fireEvent.press(link))
  expect(sendCode).toHaveBeenCalledTimes(2)
  await late.arrives()
})

test('the new password goes out as the logins read it, and only who has stayed is taken to them', async () => {
  await askForCode()
  // Nothing is pressed after the sixth digit, so completing the code is what submits it and opens
  // the password step.
  for (const digit of '123456') await press(digit)
  // The two entries differ in their outer spaces only. They must count as equal and go out as
  // 'green tea 7', with the inner spaces kept.
  type('Password', ' green tea 7')
  type('Confirm password', 'green tea 7 ')
  const late = later({ message: '' })
  save.mockReturnValue(late.reply)
  await press('Reset Password')
  expect(save).toHaveBeenCalledWith({ otp: '123456', password: 'green tea 7', username: 'a@b.example' })
  // The page is gone before the answer arrives, so the successful reset must not navigate.
  screen.unmount()
  await late.arrives()
  expect(opened).not.toHaveBeenCalled()
})

test('a password that was replaced without an answer leads to the login', async () => {
  await askForCode()
  for (const digit of '123456') await press(digit)
  type('Password', 'green tea 7')
  type('Confirm password', 'green tea 7')
  // The browser has sent it twice, and the code was used up.
  save.mockRejectedValue({ status: 400, message: 'Invalid OTP' })
  // The new password already signs in, which proves that the first sending took effect in spite of
  // the refusal.
  jest.spyOn(api, 'signInWithEmailApi').mockResolvedValue({ auth: {}, user: {} })
  await press('Reset Password')
  expect(opened).toHaveBeenCalledWith('LoginPage')
})
