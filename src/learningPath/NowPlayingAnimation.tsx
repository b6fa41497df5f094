import { StyleSheet, View } from 'react-native'
import { Animated } from '@/platform/motion'

const beat = (at: number) =>
  ({
    animationName: {
      '0%': { transform: [{ scaleY: 1 }] },
      '33%': { transform: [{ scaleY: 1.2 }] },
      '66%': { transform: [{ scaleY: 0.7 }] },
      '100%': { transform: [{ scaleY: 1 }] },
    },
    animationDuration: 1500,
    animationDelay: at * 200,
    animationTimingFunction: 'ease-in-out',
    animationIterationCount: 'infinite',
  }) as const
const beats = [0, 1, 2].map(beat)

/** Three dancing bars beside what plays. */
export const NowPlayingAnimation = ({ barColor = 'red' }: { barColor?: string }) => (
  <View style={styles.bars} accessible accessibilityRole="image" accessibilityLabel="Playing">
    {beats.map((dance, at) => (
      <Animated.View key={at} style={[styles.bar, { backgroundColor: barColor }, dance]} />
    ))}
  </View>
)

const styles = StyleSheet.create({
  bars: { flexDirection: 'row', alignItems: 'center', gap: 1, height: 14 },
  bar: { width: 3, height: 10, borderRadius: 2 },
})
