import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { setOrientation, type Orientation } from '@/platform/orientation'

/** The wish of the page in front holds; a page without one turns freely. */
export function useOrientation(wish: Orientation) {
  useFocusEffect(
    useCallback(() => {
      void setOrientation(wish)
      return () => void setOrientation('free')
    }, [wish]),
  )
}
