import { useState, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Gesture, GestureDetector } from 'react-native-gesture-handler'
import Animated, { clamp, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { fitInside } from '@/platform/fitInside'

const tapZoom = 3
/** How far a swipe has to go, with a fifth of a second of its speed, to close the page. */
const closingTravel = 220

interface Props {
  /** The picture's own size; the whole view until it is known. */
  natural?: { width: number; height: number }
  /** Left out, a swipe closes nothing. */
  onClose?(): void
  /** How far it zooms. */
  max?: number
  children: ReactNode
}

/** Two fingers or a double tap zoom, one finger pans what is zoomed and swipes the rest away. */
export function Zoomable({ natural, onClose, max = 6, children }: Props) {
  const canClose = !!onClose
  const [box, setBox] = useState({ width: 1, height: 1 })
  const fit = natural ? fitInside(natural, box) : box
  const scale = useSharedValue(1)
  const x = useSharedValue(0)
  const y = useSharedValue(0)
  const start = useSharedValue({ scale: 1, x: 0, y: 0 })
  /** Where the fingers of a pinch began, from the middle. */
  const pinched = useSharedValue({ x: 0, y: 0 })
  const isVertical = useSharedValue<boolean | null>(null)

  const within = (offset: number, size: number, view: number, zoom: number) => {
    'worklet'
    const room = Math.max((size * zoom - view) / 2, 0)
    return clamp(offset, -room, room)
  }
  const settle = (zoom: number, toX: number, toY: number) => {
    'worklet'
    scale.set(withTiming(zoom))
    x.set(withTiming(within(toX, fit.width, box.width, zoom)))
    y.set(withTiming(within(toY, fit.height, box.height, zoom)))
  }
  const isTaller = () => {
    'worklet'
    return fit.height * scale.get() > box.height + 1
  }
  const remember = () => {
    'worklet'
    start.set({ scale: scale.get(), x: x.get(), y: y.get() })
  }

  const pinch = Gesture.Pinch()
    .onStart(({ focalX, focalY }) => {
      remember()
      pinched.set({ x: focalX - box.width / 2, y: focalY - box.height / 2 })
    })
    .onUpdate((event) => {
      const from = start.get()
      const zoom = clamp(from.scale * event.scale, 0.5, max)
      // What lies between the fingers stays there.
      const by = zoom / from.scale
      scale.set(zoom)
      x.set(event.focalX - box.width / 2 - (pinched.get().x - from.x) * by)
      y.set(event.focalY - box.height / 2 - (pinched.get().y - from.y) * by)
    })
    .onEnd(() => settle(Math.max(scale.get(), 1), x.get(), y.get()))
  const pan = Gesture.Pan()
    .maxPointers(1)
    .onStart(() => {
      remember()
      isVertical.set(null)
    })
    .onUpdate(({ translationX, translationY }) => {
      // The first movement tells the direction.
      if (isVertical.get() === null && (translationX || translationY))
        isVertical.set(Math.abs(translationY) > Math.abs(translationX))
      const zoom = scale.get()
      if (zoom > 1) x.set(within(start.get().x + translationX, fit.width, box.width, zoom))
      if (isTaller()) y.set(within(start.get().y + translationY, fit.height, box.height, zoom))
      else if (isVertical.get() && canClose) y.set(translationY)
    })
    .onEnd(({ translationY, velocityY }) => {
      const travel = Math.abs(translationY + velocityY * 0.2)
      if (onClose && !isTaller() && isVertical.get() && travel > closingTravel) scheduleOnRN(onClose)
      else settle(scale.get(), x.get(), y.get())
    })
  const doubleTap = Gesture.Tap()
    .numberOfTaps(2)
    .maxDelay(500)
    .onEnd((event) => {
      const away = tapZoom - 1
      if (scale.get() > 1) settle(1, 0, 0)
      else settle(tapZoom, (box.width / 2 - event.x) * away, (box.height / 2 - event.y) * away)
    })

  const moved = useAnimatedStyle(() => ({
    transform: [{ translateX: x.get() }, { translateY: y.get() }, { scale: scale.get() }],
  }))
  return (
    <GestureDetector gesture={Gesture.Race(Gesture.Simultaneous(pinch, pan), doubleTap)}>
      <View style={styles.fill} onLayout={(event) => setBox(event.nativeEvent.layout)}>
        <Animated.View style={[styles.fill, styles.centre, moved]}>
          <View style={fit}>{children}</View>
        </Animated.View>
      </View>
    </GestureDetector>
  )
}

const styles = StyleSheet.create({
  fill: StyleSheet.absoluteFill,
  centre: { alignItems: 'center', justifyContent: 'center' },
})
