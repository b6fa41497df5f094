import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffect, useRef } from 'react'

/** Runs `reload` each time the page gets the focus again, `after` milliseconds later. */
export function useReloadOnFocus(reload: () => void, after = 0) {
  const first = useRef(true)
  const newest = useRef(reload)
  useEffect(() => {
    newest.current = reload
  })
  useFocusEffect(
    useCallback(() => {
      if (first.current) return void (first.current = false)
      const timer = setTimeout(() => newest.current(), after)
      return () => clearTimeout(timer)
    }, [after]),
  )
}
