import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { os } from '@/platform/os'

// The camera and the pages after it put their controls in the same places.
export const CONTENT_SPACING = 15
export const CAPTURE_BUTTON_SIZE = 65

/** Keeps controls clear of the display's edges. */
export function useSafeAreaPadding() {
  const { left, top, right, bottom } = useSafeAreaInsets()
  return {
    paddingLeft: left + CONTENT_SPACING,
    paddingTop: top + CONTENT_SPACING,
    paddingRight: right + CONTENT_SPACING,
    paddingBottom: (os === 'ios' ? bottom : 0) + CONTENT_SPACING,
  }
}
