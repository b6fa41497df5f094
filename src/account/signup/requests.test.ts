/*
 * Takes createAccount by email through a wrong code, a lost answer and a retry, against a mocked
 * API, to pin down when it signs in with the password instead.
 */
import * as api from '@/api/account'
import { networkFailed } from '@/core/services/failure'
import { emptyPhone } from '@/ui/phone/phone'
import { createAccount } from './requests'

jest.mock('@/api/account')
const { signUpUserWithEmailApi: signUp, signInWithEmailApi: signIn } = jest.mocked(api)

const reply = { auth: { id: 7, token: 'new' }, user: { id: 7 } }
const wrongCode = { status: 400, message: 'Invalid OTP' }
const lost = { message: networkFailed }
const names = { firstName: 'New', lastName: 'Person', email: 'new@mail.example' }

test('an account whose answer got lost is entered with its password; a wrong code opens nothing', async () => {
  // One object serves all three calls, because createAccount remembers earlier tries by identity;
  // a copy would count as a first try.
  const account = { ...names, phone: emptyPhone(), password: 'green tea', confirmation: 'green tea' }
  // Errors become results, so toBe can show that the very same object was thrown.
  const create = () => createAccount('email', account, '123456').catch((error: unknown) => error)
  signIn.mockRejectedValue({ status: 400 })
  signUp.mockRejectedValueOnce(wrongCode)
  expect(await create()).toBe(wrongCode)
  expect(signIn).not.toHaveBeenCalled()
  // The sign-in that follows is refused with 400, yet the caller gets the first error.
  signUp.mockRejectedValueOnce(lost)
  expect(await create()).toBe(lost)
  // The code has been used up by then.
  signUp.mockRejectedValueOnce(wrongCode)
  signIn.mockResolvedValue(reply)
  expect(await create()).toBe(reply)
  expect(signIn).toHaveBeenLastCalledWith({ username: 'new@mail.example', password: 'green tea' })
})
