import { useNavigation, usePreventRemoveContext, useRoute } from '@react-navigation/native'
import { useEffect, useId, useInsertionEffect, useLayoutEffect, useRef } from 'react'
import { isClosing } from './moves'

/** Which pages hold something, by themselves or by a question of their own. */
export const guards = new Map<string, { key: string; isOwn: boolean }>()

/** Whether the page of this key must stay open. */
export const isGuarded = (key: string) => [...guards.values()].some((guard) => guard.key === key)
export const hasOwnGuard = (key: string) =>
  [...guards.values()].some((guard) => guard.isOwn && guard.key === key)

/** Holds a page while `held`: instead of leaving, `ask` runs. Judged at the moment of leaving. */
export function useLeaveGuard(held: boolean, ask: () => void) {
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
    if (held) guards.set(id, { key, isOwn: true })
    return () => {
      setPreventRemove(id, key, false)
      guards.delete(id)
    }
  }, [id, key, held, setPreventRemove])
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
