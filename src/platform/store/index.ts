import AsyncStorage from '@react-native-async-storage/async-storage'
import * as SecureStore from 'expo-secure-store'
import { os } from '@/platform/os'
import type { TextStore } from './types'

export const plainStore: TextStore = AsyncStorage

const markOf = (key: string) => `secret_${key}`

/** A finished download starts the app also while the phone is locked: whoever is signed in must be found then, too. */
const options = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK }

/**
 * The platform's keychain, for what would let somebody else sign in. Apple's outlives the app: what an earlier
 * installation left there belongs to nobody any more, and bears no mark of this one.
 */
export const secretStore: TextStore = {
  async getItem(key) {
    if (os !== 'ios' || (await plainStore.getItem(markOf(key)))) return SecureStore.getItemAsync(key)
    await SecureStore.deleteItemAsync(key)
    return null
  },
  async setItem(key, text) {
    if (os === 'ios') await plainStore.setItem(markOf(key), 'held')
    await SecureStore.setItemAsync(key, text, options)
  },
  removeItem: (key) => SecureStore.deleteItemAsync(key),
}
