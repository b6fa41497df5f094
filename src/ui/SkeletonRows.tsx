/*
 * Draws grey placeholder rows that fade in and out together. The animation sits on the one view
 * around them, so the rows need none of their own, and screen readers meet a single "Loading"
 * element. `breath` is exported for other placeholders; it alternates, so fading out and back
 * takes 1.6 seconds.
 */
import { StyleSheet, View } from 'react-native'
import { Animated } from '@/platform/motion'
import { colors, inColumn, radius, space } from './design'

/** What a list looks like before its first rows are there. */
export function SkeletonRows({ count = 8, picture = true }: { count?: number; picture?: boolean }) {
  return (
    <Animated.View
      style={[breath, inColumn]}
      accessible
      accessibilityRole="progressbar"
      accessibilityLabel="Loading"
    >
      {Array.from({ length: count }, (_, at) => (
        <View key={at} style={styles.row}>
          {picture && <View style={styles.picture} />}
          <View style={styles.lines}>
            <View style={[styles.line, { width: widths[at % widths.length] }]} />
            <View style={[styles.line, styles.thin]} />
          </View>
        </View>
      ))}
    </Animated.View>
  )
}

/**
 * Uneven lengths look like real text. They repeat by remainder: the row at index 5 takes 5 % 4 =
 * 1, so 48%.
 */
const widths = ['62%', '48%', '70%', '55%'] as const

/** How everything breathes that stands in for contents. */
export const breath = {
  animationName: { from: { opacity: 1 }, to: { opacity: 0.45 } },
  animationDuration: 800,
  animationTimingFunction: 'ease-in-out',
  animationIterationCount: 'infinite',
  animationDirection: 'alternate',
} as const

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m, paddingHorizontal: space.l, height: 72 },
  picture: { width: 44, height: 44, borderRadius: radius.round, backgroundColor: colors.line },
  lines: { flex: 1, gap: 10 },
  line: { height: 13, borderRadius: radius.s, backgroundColor: colors.line },
  thin: { width: '34%', height: 10 },
})
