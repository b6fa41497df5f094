import type { PushMessage } from '@/records/push'
import type { PushTokenRecord } from '@/records/user'

export interface LocalNotification {
  id: number
  title?: string
  message?: string
  /** Groups and replaces: the type of the push. */
  group: string
  data: NonNullable<PushMessage['data']>
}

export interface Push {
  /** Asks for permission, registers the device and tells each token that it gets. */
  register(onToken: (token: PushTokenRecord) => void): Promise<void>
  /** Asks Android's user for permission when notifications are off; iOS has asked with the registration. */
  askPermission(): Promise<void>
  /** Each notification that the user taps, the one that opened the app included. */
  onTap(heard: (message: PushMessage) => void): () => void
  /** Each message that arrives while the app is open. */
  onMessage(heard: (message: PushMessage) => void): () => void
  show(notification: LocalNotification): void
  clearDelivered(): void
}
