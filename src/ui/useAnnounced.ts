import { useEffect } from 'react'
import { announce } from '@/platform/announce'
import { os } from '@/platform/os'

/**
 * Says what has just appeared on the screen, and once more when `occasion` is another one. Android and browsers read
 * live regions by themselves.
 */
export function useAnnounced(words: string | undefined, occasion?: unknown) {
  useEffect(() => {
    if (words && os === 'ios') announce(words)
  }, [words, occasion])
}
