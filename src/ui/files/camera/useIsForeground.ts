import { useEffect, useState } from 'react'
import { listenToAppState } from '@/platform/appState'

/** Whether the app is in front. */
export function useIsForeground(): boolean {
  const [isForeground, setIsForeground] = useState(true)
  useEffect(() => listenToAppState((state) => setIsForeground(state === 'active')), [])
  return isForeground
}
