/*
 * Draws a gradient panel with the total percentage in a circle and a bar for each metric that
 * barsOf lets through. The summary and the weights go through barsOf, then bandOf picks the
 * colours of each bar and getPercentage its text. Nothing is kept here, so the panel follows its
 * props and the shape of the window.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import type { PerformanceSummaryRecord } from '@/records/performance'
import { radius, space } from '@/ui/design'
import { AcademicHealthCircleProgress } from './CircleProgress'
import { bandOf, barsOf, getPercentage, type Weightage } from './metrics'

/**
 * Without a weightage barsOf takes each weight as 0 and gives no bars; without a performance the
 * circle also shows 0.
 */
interface Props {
  performance?: PerformanceSummaryRecord
  weightage?: Weightage
}

/** How well a student does, as a whole and in each thing that counts. */
export function PerformanceChart({ performance, weightage }: Props) {
  const { width, height } = useWindowDimensions()
  // A window wider than it is tall puts the circle beside the bars, which then take the remaining
  // width.
  return (
    <LinearGradient
      colors={['#20796f', '#264653']}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 0 }}
      style={[styles.panel, width > height && styles.beside]}
    >
      <AcademicHealthCircleProgress totalPercentage={performance?.total ?? 0} />
      <View style={[styles.bars, width > height && styles.rest]}>
        <Text style={styles.title}>Performance Chart</Text>
        {barsOf(performance, weightage).map(({ key, title, performance: percentage }) => {
          // 85 gives the green band, "85 %" and a fill of 85%. A metric without a result gives the
          // red band and "0 %", yet its fill is 1% wide so that a sliver stays visible. The width
          // stops at 100%, the text doesn't.
          const { track, fill } = bandOf(percentage)
          return (
            <View key={key} accessible accessibilityLabel={`${title} ${getPercentage(percentage)} %`}>
              <View style={styles.line}>
                <Text style={styles.text}>{title}</Text>
                <Text style={styles.text}>{getPercentage(percentage)} %</Text>
              </View>
              <View style={[styles.track, { backgroundColor: track }]}>
                <LinearGradient
                  colors={fill}
                  start={{ x: 0, y: 0 }}
                  end={{ x: 1, y: 0 }}
                  style={[styles.fill, { width: `${Math.min(100, percentage || 1)}%` }]}
                />
              </View>
            </View>
          )
        })}
      </View>
    </LinearGradient>
  )
}

const styles = StyleSheet.create({
  panel: { alignItems: 'center', gap: space.xl, padding: space.xl, borderRadius: radius.l },
  beside: { flexDirection: 'row' },
  bars: { alignSelf: 'stretch', gap: space.m },
  rest: { flex: 1 },
  title: { fontSize: 18, lineHeight: 24, fontWeight: '600', color: '#fff' },
  line: { flexDirection: 'row', justifyContent: 'space-between', marginBottom: space.xs },
  text: { fontSize: 14, lineHeight: 20, color: '#fff' },
  track: { height: 12, borderRadius: 6, overflow: 'hidden' },
  fill: { height: 12, borderRadius: 6 },
})
