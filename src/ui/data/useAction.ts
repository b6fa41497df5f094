import { NavigationContext, NavigationRouteContext } from '@react-navigation/native'
import { use, useCallback, useEffect, useLayoutEffect, useRef, useState, useSyncExternalStore } from 'react'
import { asFailure, somethingWrong, unsent } from '@/core/services/failure'
import { covered } from '@/core/services/covered'
import { sessionNumber } from '@/core/user/session'
import { failuresSoFar, forgetFailures, showFailure, showToast } from '@/core/common/toast'
import type { ApiErrorRecord } from '@/records/common'
import { isGuarded } from '@/ui/navigation/useLeaveGuard'
import { touchesSoFar } from '@/ui/touches'

export interface ActionOptions<A extends unknown[], R> {
  /**
   * What must have arrived before it is sent, such as what a mark is given for: whoever finds another thing there than
   * the page shows says so and throws `unsent`.
   */
  after?(): Promise<unknown>
  /** Whether a reply means success; some services answer 200 to a refusal. */
  good?(reply: R): boolean
  /** Runs also when the page has gone, unless the session has ended: publish, keep, tell. */
  saved?(reply: R, ...args: A): void
  /** Runs only while the page is open. */
  done?(reply: R, ...args: A): void
  /** Opens what was asked for: only while the page that asked is in front, never over one that the user has gone to. */
  opens?(reply: R, ...args: A): void
  /** A toast on success. */
  said?: string
  /** The toast on failure; null says nothing. */
  failed?: string | null | ((error: ApiErrorRecord) => string | null | undefined)
  /** Puts back what was typed or taken away. */
  undo?(error: ApiErrorRecord, ...args: A): void
  /** Covers the app with its spinner meanwhile. */
  cover?: boolean
  /** What it is about: it runs once, and all its buttons are busy, whichever pages show them. */
  key?: string
}

const sentBefore = 'What you sent before has been saved'

const running = new Set<string>()
const listeners = new Set<() => void>()
const subscribe = (changed: () => void) => {
  listeners.add(changed)
  return () => void listeners.delete(changed)
}
/** A page that is opened anew shows what another one has begun. */
function setRunning(key: string, isOn: boolean) {
  if (isOn) running.add(key)
  else running.delete(key)
  listeners.forEach((changed) => changed())
}

let acting = 0
/** Whether something is under way that the user has started. */
export const isActing = () => acting > 0

/** One request that the user starts with a press. It is sent once and never repeated by itself. */
export function useAction<A extends unknown[], R>(
  run: (...args: A) => Promise<R>,
  options: ActionOptions<A, R> = {},
): { busy: boolean; start(...args: A): void } {
  const [busy, setBusy] = useState(false)
  const page = use(NavigationContext)
  const pageKey = use(NavigationRouteContext)?.key
  const state = useRef({ busy: false, open: true, run, options })
  useLayoutEffect(() => {
    Object.assign(state.current, { run, options })
  })
  useEffect(() => {
    const held = state.current
    held.open = true
    return () => void (held.open = false)
  }, [])

  const start = useCallback(
    async (...args: A) => {
      const held = state.current
      const { key, cover } = held.options
      if (held.busy || (key && running.has(key))) return
      held.busy = true
      if (key) setRunning(key, true)
      setBusy(true)
      const session = sessionNumber
      const failures = failuresSoFar()
      const touches = touchesSoFar()
      const end = () => {
        held.busy = false
        if (key) setRunning(key, false)
        setBusy(false)
      }
      let reply: R
      try {
        if (held.options.after) await held.options.after()
        if (session !== sessionNumber) throw unsent
        const { good, saved } = held.options
        // It may still succeed after the user has been let go on.
        const late = (value: R) => {
          if (session !== sessionNumber || good?.(value) === false) return
          saved?.(value, ...args)
          if (!held.open || held.busy) return
          // What has been written since would go with the page. Otherwise its form would be sent once more.
          if (touches !== touchesSoFar() && pageKey && isGuarded(pageKey)) showToast(sentBefore)
          else held.options.done?.(value, ...args)
        }
        reply = await (cover ? covered(held.run(...args), late) : held.run(...args))
        if (held.options.good?.(reply) === false) throw asFailure(reply)
      } catch (error) {
        end()
        if (error === unsent || session !== sessionNumber) return
        const { failed = somethingWrong, undo } = held.options
        const failure = asFailure(error)
        const text = failure.isOwn ? failure.message : typeof failed === 'function' ? failed(failure) : failed
        if (text) showFailure(text)
        undo?.(failure, ...args)
        return
      }
      end()
      if (session !== sessionNumber) return
      const { said, saved, done, opens } = held.options
      forgetFailures(failures)
      if (said) showToast(said)
      saved?.(reply, ...args)
      if (!held.open) return
      done?.(reply, ...args)
      if (page?.isFocused() !== false) opens?.(reply, ...args)
    },
    [page, pageKey],
  )
  const isElsewhere = useSyncExternalStore(subscribe, () => !!options.key && running.has(options.key))
  const begin = useCallback(
    (...args: A) => {
      acting++
      void start(...args).finally(() => acting--)
    },
    [start],
  )
  return { busy: busy || isElsewhere, start: begin }
}
