import { Platform } from 'react-native'

export type Os = 'android' | 'ios'

/** The name that addresses, reports and rules use. */
export const os: Os = Platform.OS === 'ios' ? 'ios' : 'android'
export const isWeb = false
export const isIpad = Platform.OS === 'ios' && Platform.isPad
