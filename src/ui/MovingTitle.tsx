import { useEffect, useState } from 'react'
import { StyleSheet, Text, View, type LayoutChangeEvent } from 'react-native'
import { Animated, useReducedMotion } from '@/platform/motion'
import { loadTitleFont, titleFont } from '@/platform/titleFont'
import { Touchable } from './Touchable'

loadTitleFont()

/** Points a millisecond. */
const speed = 0.2

const widthOf = (set: (width: number) => void) => (event: LayoutChangeEvent) =>
  set(event.nativeEvent.layout.width)

/** Out on the one side, and in again from the other. */
function passing(length: number, room: number, duration: number, delay: number) {
  const out = (100 * length) / (length + room)
  return {
    animationName: {
      '0%': { transform: [{ translateX: 0 }] },
      [`${out}%`]: { transform: [{ translateX: -length }] },
      [`${out + 0.01}%`]: { transform: [{ translateX: room }] },
      '100%': { transform: [{ translateX: 0 }] },
    },
    animationDuration: duration,
    animationDelay: delay,
    animationTimingFunction: 'linear',
  } as const
}

/** A title that passes by once when it is too long, so that it can be read whole; a press lets it pass again. */
export function MovingTitle({ text }: { text: string }) {
  const still = useReducedMotion()
  const [moving, setMoving] = useState(!still)
  const [delay, setDelay] = useState(1500)
  const [room, setRoom] = useState(0)
  const [length, setLength] = useState(0)
  const fits = length > 0 && length <= room
  const isPassing = moving && !fits && room > 0 && length > 0
  const duration = (length + room) / speed
  useEffect(() => {
    if (!isPassing) return
    const timer = setTimeout(() => {
      setMoving(false)
      setDelay(100)
    }, delay + duration)
    return () => clearTimeout(timer)
  }, [isPassing, delay, duration])
  return (
    <Touchable
      style={styles.room}
      pressed="none"
      onLayout={widthOf(setRoom)}
      onPress={() => setMoving(true)}
      disabled={moving || still}
      accessibilityRole="header"
      accessibilityLabel={text}
    >
      {moving && !fits ? (
        <View style={styles.track}>
          <Animated.View
            style={isPassing && passing(length, room, duration, delay)}
            onLayout={widthOf(setLength)}
          >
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
    </Touchable>
  )
}

const styles = StyleSheet.create({
  room: { flex: 1, overflow: 'hidden' },
  // Wide enough for any name, so that none is cut while it moves.
  track: { flexDirection: 'row', width: 2000 },
  title: { fontFamily: titleFont, fontSize: 20, lineHeight: 26, color: '#fff' },
})
