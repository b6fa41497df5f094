import type { PushPayloadRecord } from '@/records/push'
import type { PushTokenRecord } from '@/records/user'

export interface LocalNotification {
  id: number
  title?: string
  message?: string
  /** Groups and replaces: the type of the push. */
  group: string
  data: NonNullable<PushPayloadRecord['data']>
}

export interface Push {
  /** Prepares the app's notifications, and tells each token that the device gets later. */
  register(onToken: (token: PushTokenRecord) => void): Promise<void>
  /** Asks for the permission to notify, then for the device's token, which iOS gives only with it. */
  askToken(): Promise<PushTokenRecord | undefined>
  /** Gives the device's token up: nothing that is sent to it arrives any more. `askToken` gets a new one. */
  dropToken(): Promise<void>
  /** Asks Android's user for permission when notifications are off; iOS has asked with the registration. */
  askPermission(): Promise<void>
  /** Each notification that the user taps, the one that opened the app included. */
  onTap(heard: (message: PushPayloadRecord) => void): () => void
  /** Each message that arrives while the app is open. */
  onMessage(heard: (message: PushPayloadRecord) => void): () => void
  show(notification: LocalNotification): void
  clearDelivered(): void
}
