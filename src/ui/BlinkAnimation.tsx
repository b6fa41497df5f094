import { useEffect, useState, type ReactNode } from 'react'
import { Animated, type StyleProp, type ViewStyle } from 'react-native'

interface Props {
  /** How long each half of a blink takes. */
  duration: number
  /** None blinks for ever. */
  repeat_count?: number
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

export function BlinkAnimation({ duration, repeat_count: iterations = -1, style, children }: Props) {
  const [opacity] = useState(() => new Animated.Value(0))
  useEffect(() => {
    const fade = (toValue: number) =>
      Animated.timing(opacity, { toValue, duration, useNativeDriver: true, isInteraction: false })
    const blinking = Animated.loop(Animated.sequence([fade(0), fade(1), Animated.delay(1200)]), {
      iterations,
    })
    blinking.start()
    return () => blinking.stop()
  }, [opacity, duration, iterations])
  return <Animated.View style={[style, { opacity }]}>{children}</Animated.View>
}
