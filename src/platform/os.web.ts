type Os = 'android' | 'ios'

/** A browser counts as Android; a build for tests can make it iOS. */
export const os: Os = process.env.EXPO_PUBLIC_OS === 'ios' ? 'ios' : 'android'
export const isWeb = true
export const isIpad = false
