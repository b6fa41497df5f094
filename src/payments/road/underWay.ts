import { useSyncExternalStore } from 'react'
import { showToast } from '@/core/common/toast'
import { subject } from '@/core/hubs/hub'
import { auth, onNewUser } from '@/core/user/session'
import { hold, isHeld } from '@/platform/lock'
import type { Id } from '@/records/common'
import { proofs } from './proofs'
import { unseen } from './unseen'

/** The courses for which somebody pays in this window. It outlives the page that began it. */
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

const isBusy = (course: Id) => courses.has(String(course))
/** Somebody pays, or has paid and waits for the services: also in another window, or in an earlier run of the app. */
export const isUnderWay = (course: Id) =>
  isBusy(course) || !!proofs.waiting(course) || !!unseen.waiting(course)
export function useIsUnderWay(course: Id): boolean {
  const isHere = useSyncExternalStore(subscribe, () => isBusy(course))
  const isTold = !proofs.useWaiting(course)
  const isSeen = !unseen.useWaiting(course)
  return isHere || !isTold || !isSeen
}

/** Runs while all buttons that pay for the course are busy; undefined when they are already. */
async function whileBusy<T>(course: Id, run: () => Promise<T>): Promise<T | undefined> {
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

/** So long the services may keep a payer on the page: the payment itself goes on until the course shows it. */
export const pagePatience = 30_000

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
