import type { ReactElement } from 'react'
import { Gesture, GestureDetector } from 'react-native-gesture-handler'

interface Props {
  enabled: boolean
  onBegin(x: number, y: number): void
  onMove(x: number, y: number): void
  onEnd(): void
  /** The view that is drawn on. */
  children: ReactElement
}

/** Follows one finger from its first touch. */
export function DrawArea({ enabled, onBegin, onMove, onEnd, children }: Props) {
  const draw = Gesture.Pan()
    .runOnJS(true)
    .enabled(enabled)
    .minDistance(0)
    .maxPointers(1)
    .onBegin(({ x, y }) => onBegin(x, y))
    .onUpdate(({ x, y }) => onMove(x, y))
    .onFinalize(onEnd)
  return <GestureDetector gesture={draw}>{children}</GestureDetector>
}
