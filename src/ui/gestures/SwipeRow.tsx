import type { ReactElement, ReactNode } from 'react'
import Swipeable from 'react-native-gesture-handler/ReanimatedSwipeable'
import { dropRelease } from '@/platform/dropRelease'

interface Props {
  /** What a swipe to the left uncovers. */
  beneath(): ReactElement
  children: ReactNode
}

/** A row of a list that can be pushed aside. */
export const SwipeRow = ({ beneath, children }: Props) => (
  <Swipeable
    rightThreshold={40}
    overshootRight={false}
    onSwipeableOpenStartDrag={dropRelease}
    onSwipeableCloseStartDrag={dropRelease}
    renderRightActions={beneath}
  >
    {children}
  </Swipeable>
)
