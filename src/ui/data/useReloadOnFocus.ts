import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffect, useRef } from 'react'
import { observables } from '@/core/hubs/observables'

/** Runs `reload` each time the user comes back to the page, from another one or from outside the app, `after` milliseconds later. */
export function useReloadOnFocus(reload: () => void, after = 0) {
  const first = useRef(true)
  const newest = useRef(reload)
  useEffect(() => {
    newest.current = reload
  })
  useFocusEffect(
    useCallback(() => {
      let timer: ReturnType<typeof setTimeout> | undefined
      const start = () => {
        clearTimeout(timer)
        timer = setTimeout(() => newest.current(), after)
      }
      if (first.current) first.current = false
      else start()
      const returns = observables.getAppStateObservable().subscribe((state) => {
        if (state === 'active') start()
      })
      return () => {
        clearTimeout(timer)
        returns.unsubscribe()
      }
    }, [after]),
  )
}
