import { useEffect, useState } from 'react'
import { Animated, StyleSheet } from 'react-native'

/** The blinking mark of a live class. */
export function LiveText({ live }: { live?: boolean }) {
  const [opacity] = useState(() => new Animated.Value(1))
  useEffect(() => {
    if (!live) return
    const fade = (toValue: number) =>
      Animated.timing(opacity, { toValue, duration: 500, useNativeDriver: true, isInteraction: false })
    const blinking = Animated.loop(Animated.sequence([fade(0), fade(1), Animated.delay(1200)]))
    blinking.start()
    return () => blinking.stop()
  }, [live, opacity])
  if (!live) return null
  return <Animated.Text style={[styles.live, { opacity }]}>Live</Animated.Text>
}

const styles = StyleSheet.create({
  live: {
    paddingHorizontal: 7,
    paddingVertical: 2,
    borderRadius: 4,
    overflow: 'hidden',
    fontSize: 11,
    lineHeight: 15,
    fontWeight: 'bold',
    color: '#fff',
    backgroundColor: '#E53935',
  },
})
