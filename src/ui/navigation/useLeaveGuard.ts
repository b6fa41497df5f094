import { useNavigation, usePreventRemoveContext, useRoute } from '@react-navigation/native'
import { useEffect, useId, useInsertionEffect, useLayoutEffect, useRef } from 'react'
import { askBeforeLeaving } from '@/platform/store/otherWindows'
import { isClosing } from './moves'

interface Guard {
  /** The page that it holds. */
  key: string
  /** Whether the page asks a question of its own. */
  isOwn: boolean
  /** Whether something would be lost. */
  isWork: boolean
}
const guards = new Map<string, Guard>()
const waiting: (() => void)[] = []

/** Whether any page holds work. */
export const isWorkHeld = () => [...guards.values()].some(({ isWork }) => isWork)

/** Resolves once no page holds any work. */
export async function noWorkHeld() {
  while (isWorkHeld()) await new Promise<void>((free) => waiting.push(free))
}

/** Lets a page be held, and returns what ends it. */
export function addGuard(id: string, guard: Guard) {
  guards.set(id, guard)
  askBeforeLeaving(isWorkHeld())
  return () => {
    guards.delete(id)
    askBeforeLeaving(isWorkHeld())
    waiting.splice(0).forEach((free) => free())
  }
}

/** Whether the page of this key must stay open. */
export const isGuarded = (key: string) => [...guards.values()].some((guard) => guard.key === key)
export const hasOwnGuard = (key: string) =>
  [...guards.values()].some((guard) => guard.isOwn && guard.key === key)

/**
 * Holds a page while `held`: instead of leaving, `ask` runs. Judged at the moment of leaving. `isWork` is false where
 * the way back only closes a part of the page, such as a search.
 */
export function useLeaveGuard(held: boolean, ask: () => void, { isWork = true } = {}) {
  const id = useId()
  const navigation = useNavigation()
  const { key } = useRoute()
  const { setPreventRemove } = usePreventRemoveContext()
  const now = useRef({ held, ask })
  useLayoutEffect(() => {
    now.current = { held, ask }
  })
  useInsertionEffect(() => {
    setPreventRemove(id, key, held)
    const release = held && addGuard(id, { key, isOwn: true, isWork })
    return () => {
      setPreventRemove(id, key, false)
      if (release) release()
    }
  }, [id, key, held, isWork, setPreventRemove])
  useEffect(
    () =>
      navigation.addListener('beforeRemove', (event) => {
        if (isClosing(key) || !now.current.held) return
        event.preventDefault()
        now.current.ask()
      }),
    [navigation, key],
  )
}
