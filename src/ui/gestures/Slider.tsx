import { useState } from 'react'
import { StyleSheet, View, type AccessibilityValue } from 'react-native'
import { Gesture, GestureDetector } from 'react-native-gesture-handler'
import { stepKeys } from '@/platform/keys'
import { touch } from '@/ui/design'

interface Props {
  /** Where the thumb stands, from 0 to 1. */
  at: number
  /** The part before the thumb, the rest, and the thumb. */
  colors: readonly [before: string, rest: string, thumb: string]
  disabled?: boolean
  label: string
  value: AccessibilityValue
  onSlide(at: number): void
  onRelease(at: number): void
  /** For those who move it without a finger. */
  onStep(by: 1 | -1): void
}

const size = 15

/** A thumb on a line; a drag or a tap moves it. */
export function Slider({ at, colors: [before, rest, thumb], disabled, label, value, ...on }: Props) {
  const [width, setWidth] = useState(0)
  const share = (x: number) => Math.min(Math.max(x - size / 2, 0), width - size) / (width - size)

  // In a list, a finger that goes up or down scrolls.
  const drag = Gesture.Pan()
    .runOnJS(true)
    .enabled(!disabled)
    .activeOffsetX([-4, 4])
    .failOffsetY([-12, 12])
    .onStart(({ x }) => on.onSlide(share(x)))
    .onUpdate(({ x }) => on.onSlide(share(x)))
    .onEnd(({ x }) => on.onRelease(share(x)))
  const tap = Gesture.Tap()
    .runOnJS(true)
    .enabled(!disabled)
    .onEnd(({ x }) => on.onRelease(share(x)))

  return (
    <GestureDetector gesture={Gesture.Race(drag, tap)} touchAction="pan-y">
      <View
        style={styles.bar}
        onLayout={(event) => setWidth(event.nativeEvent.layout.width)}
        accessible
        accessibilityRole="adjustable"
        accessibilityLabel={label}
        // Browsers know the value only by these names.
        aria-valuemin={value.min}
        aria-valuemax={value.max}
        aria-valuenow={value.now}
        aria-valuetext={value.text}
        {...(!disabled && stepKeys(on.onStep))}
        accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
        onAccessibilityAction={({ nativeEvent }) =>
          on.onStep(nativeEvent.actionName === 'increment' ? 1 : -1)
        }
      >
        <View style={[styles.track, { backgroundColor: rest }]}>
          <View style={[styles.before, { width: `${at * 100}%`, backgroundColor: before }]} />
        </View>
        <View style={[styles.thumb, { backgroundColor: thumb, left: at * Math.max(width - size, 0) }]} />
      </View>
    </GestureDetector>
  )
}

const styles = StyleSheet.create({
  bar: { flexGrow: 1, flexShrink: 1, minWidth: 40, height: touch, justifyContent: 'center' },
  track: { height: 3, marginHorizontal: size / 2, borderRadius: 2, overflow: 'hidden' },
  before: { height: 3 },
  thumb: { position: 'absolute', width: size, height: size, borderRadius: size / 2 },
})
