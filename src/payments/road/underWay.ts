import { useSyncExternalStore } from 'react'
import { subject } from '@/core/hubs/hub'
import { onNewUser } from '@/core/user/session'
import type { Id } from '@/records/common'

/** The courses for which a payment is under way. It outlives the page that began it. */
const courses = new Set<string>()
const changes = subject<void>(false)
onNewUser(() => {
  courses.clear()
  changes.publish()
})

const subscribe = (changed: () => void) => {
  const subscription = changes.source.subscribe(changed)
  return () => subscription.unsubscribe()
}

export const isUnderWay = (course: Id) => courses.has(String(course))
export const useIsUnderWay = (course: Id) => useSyncExternalStore(subscribe, () => isUnderWay(course))

/** One payment for a course at a time, whatever page shows a button; undefined when there is one already. */
export async function payOnce<T>(course: Id, pay: () => Promise<T>): Promise<T | undefined> {
  if (isUnderWay(course)) return undefined
  courses.add(String(course))
  changes.publish()
  try {
    return await pay()
  } finally {
    courses.delete(String(course))
    changes.publish()
  }
}
