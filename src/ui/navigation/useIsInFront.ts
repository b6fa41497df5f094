import { useIsFocused } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { listenToAppState } from '@/platform/appState'

/** Whether the user can see the page: it has the focus, and the app is in front. */
export function useIsInFront(): boolean {
  const isFocused = useIsFocused()
  const [isForeground, setIsForeground] = useState(true)
  useEffect(() => listenToAppState((state) => setIsForeground(state === 'active')), [])
  return isFocused && isForeground
}
