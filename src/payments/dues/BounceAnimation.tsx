import { useEffect, useState, type ReactNode } from 'react'
import { Animated } from 'react-native'

/** Lets something small grow and shrink, for as long as it is shown. */
export function BounceAnimation({ children }: { children: ReactNode }) {
  const [scale] = useState(() => new Animated.Value(1))
  useEffect(() => {
    const grow = (toValue: number) =>
      Animated.timing(scale, { toValue, duration: 1000, useNativeDriver: true, isInteraction: false })
    const bouncing = Animated.loop(Animated.sequence([grow(1.5), grow(1)]))
    bouncing.start()
    return () => bouncing.stop()
  }, [scale])
  return <Animated.View style={{ transform: [{ scale }] }}>{children}</Animated.View>
}
