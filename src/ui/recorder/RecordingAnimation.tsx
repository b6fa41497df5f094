/*
 * Draws a row of bars that stretch and shrink one after another in an endless wave, from styles
 * built once when the module loads.
 */
import { StyleSheet, View } from 'react-native'
import { Animated } from '@/platform/motion'
import { variables } from '@/core/common/theme'

/**
 * The row shows this set twice, so 22 bars stand there and bar 12 moves exactly as bar 1.
 */
const count = 11
/**
 * In milliseconds, a third of a beat: one beat takes 1500, and the last of the 11 starts 2000
 * late.
 */
const step = 500

/**
 * It ends at the scale it began with, so the repeat has no jump.
 */
const beat = {
  '0%': { transform: [{ scaleY: 1 }] },
  '33%': { transform: [{ scaleY: 1.2 }] },
  '67%': { transform: [{ scaleY: 0.7 }] },
  '100%': { transform: [{ scaleY: 1 }] },
}
// Created once, so that all displays move together.
const beats = Array.from({ length: count }, (_, at) => ({
  animationName: beat,
  animationDuration: 3 * step,
  animationDelay: at * 200,
  animationTimingFunction: 'ease' as const,
  animationIterationCount: 'infinite' as const,
}))

/** Bars that move while a sound is recorded. */
export const RecordingAnimation = ({ barColor = variables.primaryColor }: { barColor?: string }) => (
  <View style={styles.bars} aria-hidden>
    {[...beats, ...beats].map((moving, at) => (
      <Animated.View key={at} style={[styles.bar, { backgroundColor: barColor }, moving]} />
    ))}
  </View>
)

const styles = StyleSheet.create({
  bars: { flex: 1, flexDirection: 'row', justifyContent: 'center', overflow: 'hidden' },
  bar: { width: 5, height: 25, marginHorizontal: 2.5, borderRadius: 2 },
})
