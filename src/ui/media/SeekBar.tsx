import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Gesture, GestureDetector } from 'react-native-gesture-handler'
import { touch } from '@/ui/design'
import { getVideoTimeString } from './times'
import type { Media } from './useMedia'

interface Props {
  media: Media
  /** The played part, the rest, and the thumb. */
  colors: readonly [played: string, rest: string, thumb: string]
}

const size = 15

/** Shows where a file plays; a drag or a tap moves it there. */
export function SeekBar({ media, colors: [played, rest, thumb] }: Props) {
  const [width, setWidth] = useState(0)
  const { duration, position, slide, release } = media
  const at = (x: number) => (Math.min(Math.max(x - size / 2, 0), width - size) / (width - size)) * duration
  const shown = duration ? (media.thumb ?? position) / duration : 0

  // In a list, a finger that goes up or down scrolls.
  const drag = Gesture.Pan()
    .runOnJS(true)
    .enabled(duration > 0)
    .activeOffsetX([-4, 4])
    .failOffsetY([-12, 12])
    .onStart(({ x }) => slide(at(x)))
    .onUpdate(({ x }) => slide(at(x)))
    .onEnd(({ x }) => release(at(x)))
  const tap = Gesture.Tap()
    .runOnJS(true)
    .enabled(duration > 0)
    .onEnd(({ x }) => release(at(x)))

  return (
    <GestureDetector gesture={Gesture.Race(drag, tap)} touchAction="pan-y">
      <View
        style={styles.bar}
        onLayout={(event) => setWidth(event.nativeEvent.layout.width)}
        accessible
        accessibilityRole="adjustable"
        accessibilityLabel="Position"
        accessibilityValue={{
          min: 0,
          max: Math.round(duration),
          now: Math.round(position),
          text: getVideoTimeString(position),
        }}
        accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
        onAccessibilityAction={({ nativeEvent }) =>
          release(position + (nativeEvent.actionName === 'increment' ? 10 : -10))
        }
      >
        <View style={[styles.track, { backgroundColor: rest }]}>
          <View style={[styles.played, { width: `${shown * 100}%`, backgroundColor: played }]} />
        </View>
        <View style={[styles.thumb, { backgroundColor: thumb, left: shown * Math.max(width - size, 0) }]} />
      </View>
    </GestureDetector>
  )
}

const styles = StyleSheet.create({
  bar: { flexGrow: 1, flexShrink: 1, minWidth: 40, height: touch, justifyContent: 'center' },
  track: { height: 3, marginHorizontal: size / 2, borderRadius: 2, overflow: 'hidden' },
  played: { height: 3 },
  thumb: { position: 'absolute', width: size, height: size, borderRadius: size / 2 },
})
