import { arriving } from '@/platform/arriving'
import type { deleteToken, getMessaging, getToken, onTokenRefresh } from '@react-native-firebase/messaging'

interface Service {
  deleteToken: typeof deleteToken
  getMessaging: typeof getMessaging
  getToken: typeof getToken
  onTokenRefresh: typeof onTokenRefresh
}

/** The messaging service, in the builds for iPhones that hold it. */
async function service(): Promise<Service | undefined> {
  if (process.env.EXPO_OS !== 'ios') return undefined
  try {
    const loaded = await arriving(() => import('@react-native-firebase/messaging'))
    loaded.getMessaging()
    return loaded
  } catch {
    return undefined
  }
}
const found = service()

/**
 * The name by which the services reach an iPhone: the messaging service's token, which is another one than Apple's.
 * Undefined without that service, and until Apple has registered the phone.
 */
export async function iphoneToken(): Promise<string | undefined> {
  const messaging = await found
  return messaging?.getToken(messaging.getMessaging()).catch(() => undefined)
}

export async function dropIphoneToken() {
  const messaging = await found
  await messaging?.deleteToken(messaging.getMessaging())
}

/** Hands over each later token; resolves with whether the build holds the service. */
export async function followIphoneToken(onToken: (token: string) => void): Promise<boolean> {
  const messaging = await found
  messaging?.onTokenRefresh(messaging.getMessaging(), onToken)
  return !!messaging
}
