import type { PushPayloadRecord } from '@/records/push'
import type { Push } from './types'

const listen = (name: string, heard: (message: PushPayloadRecord) => void) => {
  const onEvent = (event: Event) => heard((event as CustomEvent<PushPayloadRecord>).detail)
  window.addEventListener(name, onEvent)
  return () => window.removeEventListener(name, onEvent)
}

/** A browser gets no pushes here; a developer hands them in as events of the window. */
export const push: Push = {
  register: async () => undefined,
  askToken: async () => undefined,
  dropToken: async () => undefined,
  askPermission: async () => undefined,
  onTap: (heard) => listen('push-tapped', heard),
  onMessage: (heard) => listen('push-received', heard),
  show: (notification) => window.dispatchEvent(new CustomEvent('push-shown', { detail: notification })),
  clearDelivered: () => undefined,
}
