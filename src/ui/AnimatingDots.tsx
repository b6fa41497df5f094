import { useState } from 'react'
import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native'
import { Animated } from '@/platform/motion'

interface Props {
  numberOfDots?: number
  /** How long one dot takes to light up. */
  animationDelay?: number
  minOpacity?: number
  style?: StyleProp<TextStyle>
}

/** Dots that light up one after another and go out in the same order, for after a word such as "Loading". */
export function AnimatingDots({ numberOfDots = 3, animationDelay = 300, minOpacity = 0, style }: Props) {
  const [dots] = useState(() =>
    Array.from({ length: Math.max(1, numberOfDots) }, (_, at, count = Math.max(1, numberOfDots)) => {
      const step = (n: number) => `${(n / (2 * count)) * 100}%`
      return {
        opacity: minOpacity,
        animationName: {
          '0%': { opacity: minOpacity },
          [step(at)]: { opacity: minOpacity },
          [step(at + 1)]: { opacity: 1 },
          [step(count + at)]: { opacity: 1 },
          [step(count + at + 1)]: { opacity: minOpacity },
          '100%': { opacity: minOpacity },
        },
        animationDuration: 2 * count * animationDelay,
        animationTimingFunction: 'linear',
        animationIterationCount: 'infinite',
      } as const
    }),
  )
  return (
    <View style={styles.row} aria-hidden>
      {dots.map((blink, at) => (
        <Animated.Text key={at} style={[styles.dot, style, blink]}>
          {' .'}
        </Animated.Text>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({ row: { flexDirection: 'row' }, dot: { color: '#aaa', fontSize: 32 } })
