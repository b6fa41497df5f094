import { useSyncExternalStore } from 'react'
import { showToast } from '@/core/common/toast'
import { subject } from '@/core/hubs/hub'
import { auth, onNewUser } from '@/core/user/session'
import { hold, isHeld } from '@/platform/lock'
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

/** Runs while all buttons that pay for the course are busy; undefined when they are already. */
export async function whileBusy<T>(course: Id, run: () => Promise<T>): Promise<T | undefined> {
  if (isUnderWay(course)) return undefined
  courses.add(String(course))
  changes.publish()
  try {
    return await run()
  } finally {
    courses.delete(String(course))
    changes.publish()
  }
}

export const sayUnfinished = () => showToast('Please complete your payment')

const lockOf = (course: Id) => `payment ${auth.id} ${course}`
/** In any window of a browser. */
export const isBeingPaid = (course: Id) => isHeld(lockOf(course))

/** One payment for a course at a time, whatever page or window shows a button; undefined when there is one already. */
export const payOnce = <T>(course: Id, pay: () => Promise<T>): Promise<T | undefined> =>
  whileBusy(course, async () => {
    if (await isBeingPaid(course)) {
      sayUnfinished()
      return undefined
    }
    const release = hold(lockOf(course))
    try {
      return await pay()
    } finally {
      void release()
    }
  })
