/*
 * Fades its children out and in again, with a rest between blinks, or leaves them still where the
 * user prefers reduced motion.
 */
import { useMemo, type ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { Animated, useReducedMotion } from '@/platform/motion'

interface Props {
  /** How long each half of a blink takes. */
  duration: number
  /** None blinks for ever. */
  repeat_count?: number
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/**
 * Milliseconds of rest at full opacity after each blink.
 */
const pause = 1200

export function BlinkAnimation({ duration, repeat_count, style, children }: Props) {
  // Keyframes are set in percent, so the times are turned into shares of the whole. With a
  // `duration` of 400 the whole is 2000: gone at 20%, back at 40%, then at rest for the last 1200.
  const blink = useMemo(() => {
    const whole = 2 * duration + pause
    return {
      animationName: {
        '0%': { opacity: 1 },
        [`${(100 * duration) / whole}%`]: { opacity: 0 },
        [`${(200 * duration) / whole}%`]: { opacity: 1 },
        '100%': { opacity: 1 },
      },
      animationDuration: whole,
      animationTimingFunction: 'ease-in-out',
      animationIterationCount: repeat_count ?? 'infinite',
    } as const
  }, [duration, repeat_count])
  const still = useReducedMotion()
  return <Animated.View style={[style, !still && blink]}>{children}</Animated.View>
}
