import { useNavigation, usePreventRemoveContext, useRoute } from '@react-navigation/native'
import { useEffect, useId, useInsertionEffect, useLayoutEffect, useRef } from 'react'
import { isClosing } from './moves'

const guards = new Map<string, string>()
/** Whether the page of this key asks before it is left. */
export const isGuarded = (key: string) => [...guards.values()].includes(key)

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
    if (held) guards.set(id, key)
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
