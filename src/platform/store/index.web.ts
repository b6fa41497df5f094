import AsyncStorage from '@react-native-async-storage/async-storage'
import type { TextStore } from './types'

export const plainStore: TextStore = AsyncStorage
/** A browser has no keychain. */
export const secretStore: TextStore = AsyncStorage
