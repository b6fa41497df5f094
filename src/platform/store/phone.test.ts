/*
 * Checks that secretStore trusts an iPhone's keychain only while the mark in plainStore exists,
 * and Android's without one.
 */
import * as SecureStore from 'expo-secure-store'
import { plainStore, secretStore } from './index'

let mockOs = 'ios'
jest.mock('@/platform/os', () => ({
  // A getter, so that a later change of mockOs reaches code that is already imported.
  get os() {
    return mockOs
  },
}))

test('a sign-in outlives a restart of the app, but not a new installation', async () => {
  await secretStore.setItem('auth', 'token')
  expect(await secretStore.getItem('auth')).toBe('token')

  // The system removes the app's own files and leaves its keychain.
  await plainStore.removeItem('secret_auth')
  // Reading without the mark also deletes the entry, which the next line confirms.
  expect(await secretStore.getItem('auth')).toBeNull()
  expect(await SecureStore.getItemAsync('auth')).toBeNull()
})

test('on Android, where nothing is marked, a sign-in outlives a restart, too', async () => {
  mockOs = 'android'
  await secretStore.setItem('user', 'token')
  expect(await secretStore.getItem('user')).toBe('token')
})
