import * as Notifications from 'expo-notifications'
import { os } from '@/platform/os'
import type { PushData, PushPayloadRecord } from '@/records/push'
import { dropIphoneToken, followIphoneToken, iphoneToken } from './iphoneToken'
import type { Push } from './types'

const channelId = 'in-app-notification-channel-id'

/** What came with a message. An iPhone finds it in the content only when the package's own service has sent it. */
const dataOf = ({ content, trigger }: Notifications.NotificationRequest) =>
  (content.data ?? (trigger && 'payload' in trigger ? trigger.payload : undefined)) as PushData | undefined

const asMessage = ({ request }: Notifications.Notification, userInteraction: boolean): PushPayloadRecord => ({
  notification: { title: request.content.title ?? undefined, body: request.content.body ?? undefined },
  data: dataOf(request),
  userInteraction,
})

const asToken = ({ data }: Notifications.DevicePushToken) => ({ os, token: String(data) })

const isRemote = ({ request: { trigger } }: Notifications.Notification) =>
  trigger !== null && 'type' in trigger && trigger.type === 'push'

// A message from outside is shown by the app, which knows whether the user is already looking at what it tells.
Notifications.setNotificationHandler({
  handleNotification: async (notification) => {
    const shown = !isRemote(notification)
    return { shouldShowBanner: shown, shouldShowList: shown, shouldPlaySound: shown, shouldSetBadge: false }
  },
})

export const push: Push = {
  async register(onToken) {
    await Notifications.setNotificationChannelAsync(channelId, {
      name: 'In App Notification Channel',
      description: 'A channel to categorise your notifications',
      sound: 'default',
      importance: Notifications.AndroidImportance.HIGH,
      enableVibrate: true,
    })
    const isFollowed = await followIphoneToken((token) => onToken({ os, token }))
    if (!isFollowed) Notifications.addPushTokenListener((token) => onToken(asToken(token)))
  },
  async askToken() {
    const { granted } = await Notifications.requestPermissionsAsync()
    // Android has a token in either case, and its user may allow notifications later.
    if (!granted && os !== 'android') return undefined
    const own = asToken(await Notifications.getDevicePushTokenAsync())
    return { ...own, token: (await iphoneToken()) ?? own.token }
  },
  async dropToken() {
    await dropIphoneToken()
    await Notifications.unregisterForNotificationsAsync()
  },
  async askPermission() {
    if (os !== 'android') return
    const { granted } = await Notifications.getPermissionsAsync()
    if (!granted) await Notifications.requestPermissionsAsync()
  },
  onTap(heard) {
    const tell = ({ notification }: Notifications.NotificationResponse) => {
      // The device would hand it out again when the app is opened anew in the same process.
      Notifications.clearLastNotificationResponse()
      heard(asMessage(notification, true))
    }
    const first = Notifications.getLastNotificationResponse()
    if (first) tell(first)
    const subscription = Notifications.addNotificationResponseReceivedListener(tell)
    return () => subscription.remove()
  },
  onMessage(heard) {
    const subscription = Notifications.addNotificationReceivedListener((notification) => {
      if (isRemote(notification)) heard(asMessage(notification, false))
    })
    return () => subscription.remove()
  },
  show({ id, title, message, group, data }) {
    void Notifications.scheduleNotificationAsync({
      identifier: `${group}-${id}`,
      content: {
        title,
        body: message,
        data: { ...data },
        priority: Notifications.AndroidNotificationPriority.HIGH,
        autoDismiss: true,
      },
      trigger: { channelId },
    })
  },
  clearDelivered: () => void Notifications.dismissAllNotificationsAsync(),
}
