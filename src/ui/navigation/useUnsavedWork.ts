import { NavigationContext, NavigationRouteContext, PreventRemoveContext } from '@react-navigation/native'
import { use, useEffect, useId, useInsertionEffect, useLayoutEffect, useRef } from 'react'
import { confirm } from '@/ui/ask'
import { closeUnasked, isClosing } from './moves'
import { addGuard, hasOwnGuard } from './useLeaveGuard'

const question = {
  title: 'Alert',
  text: 'Are you sure you want exit from this page?',
  tone: 'danger',
  yes: 'Exit',
  no: 'Cancel',
} as const

export const confirmLoss = (left?: AbortSignal) => confirm(question, left)

/** Pages that ask already: several forms on one page ask once. */
const asking = new Set<string>()

/**
 * What was typed, chosen or recorded stays: whatever would take the page away asks first, and notifications open
 * above it. With `asks` false the way back doesn't ask, for work that is there again at the next visit; a browser that
 * leaves the app always does. Forms and pieces for files call this themselves; outside a page it does nothing.
 */
export function useUnsavedWork(held: boolean, { asks = true } = {}) {
  const id = useId()
  const navigation = use(NavigationContext)
  const key = use(NavigationRouteContext)?.key
  const setPreventRemove = use(PreventRemoveContext)?.setPreventRemove
  const now = useRef(held)
  useLayoutEffect(() => {
    now.current = held
  })
  useInsertionEffect(() => {
    if (!key || !held) return
    const release = addGuard(id, { key, isOwn: false, isWork: true })
    if (asks) setPreventRemove?.(id, key, true)
    return () => {
      release()
      if (asks) setPreventRemove?.(id, key, false)
    }
  }, [id, key, held, asks, setPreventRemove])
  useEffect(() => {
    if (!navigation || !key || !asks) return
    const page = new AbortController()
    const stop = navigation.addListener(
      'beforeRemove' as never,
      ((event: { preventDefault(): void; data: { action: never } }) => {
        if (isClosing(key) || !now.current || hasOwnGuard(key)) return
        event.preventDefault()
        if (asking.has(key)) return
        asking.add(key)
        void confirmLoss(page.signal).then((yes) => {
          asking.delete(key)
          if (yes) closeUnasked([key], () => navigation.dispatch(event.data.action))
        })
      }) as never,
    )
    return () => {
      stop()
      // What is still asked would close the page beneath.
      page.abort()
    }
  }, [navigation, key, asks])
}
