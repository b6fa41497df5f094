import { useEffect, useState } from 'react'
import { Pressable, StyleSheet, Text, View, type LayoutChangeEvent } from 'react-native'
import Animated, {
  Easing,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withDelay,
  withSequence,
  withTiming,
} from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { loadTitleFont, titleFont } from '@/platform/titleFont'

loadTitleFont()

/** Points a millisecond. */
const speed = 0.2

const widthOf = (set: (width: number) => void) => (event: LayoutChangeEvent) =>
  set(event.nativeEvent.layout.width)

/** A title that passes by once when it is too long, so that it can be read whole; a press lets it pass again. */
export function MovingTitle({ text }: { text: string }) {
  const still = useReducedMotion()
  const [moving, setMoving] = useState(!still)
  const [delay, setDelay] = useState(1500)
  const [room, setRoom] = useState(0)
  const [length, setLength] = useState(0)
  const x = useSharedValue(0)
  const fits = length > 0 && length <= room
  const place = useAnimatedStyle(() => ({ transform: [{ translateX: x.get() }] }))
  useEffect(() => {
    if (!moving || fits || !room || !length) return
    const stop = () => {
      setMoving(false)
      setDelay(100)
    }
    const over = (distance: number) => ({ duration: distance / speed, easing: Easing.linear })
    x.set(
      withDelay(
        delay,
        withSequence(
          withTiming(-length, over(length)),
          withTiming(room, { duration: 0 }),
          withTiming(0, over(room), (finished) => {
            if (finished) scheduleOnRN(stop)
          }),
        ),
      ),
    )
    return () => x.set(0)
  }, [moving, fits, room, length, delay, x])
  return (
    <Pressable
      style={styles.room}
      onLayout={widthOf(setRoom)}
      onPress={() => setMoving(true)}
      disabled={moving || still}
      accessibilityRole="header"
      accessibilityLabel={text}
    >
      {moving && !fits ? (
        <View style={styles.track}>
          <Animated.View style={place} onLayout={widthOf(setLength)}>
            <Text style={styles.title} numberOfLines={1}>
              {text}
            </Text>
          </Animated.View>
        </View>
      ) : (
        <Text style={styles.title} numberOfLines={1}>
          {text}
        </Text>
      )}
    </Pressable>
  )
}

const styles = StyleSheet.create({
  room: { flex: 1, overflow: 'hidden' },
  // Wide enough for any name, so that none is cut while it moves.
  track: { flexDirection: 'row', width: 2000 },
  title: { fontFamily: titleFont, fontSize: 20, lineHeight: 26, color: '#fff' },
})
