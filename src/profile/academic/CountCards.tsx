/*
 * Shows pairs of coloured cards with the counts for each kind of work in a course. The table
 * `rows` fixes which cards exist, their order, words and colours; the weightage decides which rows
 * appear, and the performance supplies the numbers. A new kind of work needs only another line in
 * the table, as long as the records know its metric and counts.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet, Text, View } from 'react-native'
import type {
  MetricPerformanceRecord,
  PerformanceMetric,
  PerformanceSummaryRecord,
} from '@/records/performance'
import { radius, space } from '@/ui/design'
import type { Weightage } from './metrics'

type Colors = readonly [string, string]
/**
 * Ties the table to the record: a count that the record doesn't have fails the type check.
 */
type Count = keyof MetricPerformanceRecord

/**
 * Each line is a metric, the name at the foot of its cards, then any number of cards. The metric
 * is the key of its row and the heading the key within it, so neither may repeat there.
 */
const rows: [PerformanceMetric, sectionName: string, ...cards: [heading: string, count: Count, Colors][]][] =
  [
    [
      'attendance',
      'Attendance',
      ['Total Sessions', 'totalSessions', ['#3f88c5', '#2b5d8a']],
      ['No of Sessions Present', 'noOfSessionsPresent', ['#2a9d8f', '#1d6d64']],
    ],
    [
      'classTest',
      'Class Test',
      ['Total Published', 'total', ['#7d6b91', '#57496a']],
      ['Total Attended', 'totalAttended', ['#c8553d', '#8f3a29']],
    ],
    [
      'internalExam',
      'Internal Exam',
      ['Total Published', 'total', ['#5a6acf', '#3b4795']],
      ['Total Attended', 'totalAttended', ['#b5628a', '#7f4060']],
    ],
    [
      'assignment',
      'Assignments',
      ['Total Assigned', 'total', ['#b3702c', '#7d4d1c']],
      ['Total Submitted', 'totalAttended', ['#588157', '#3a5a40']],
    ],
  ]

/** The numbers behind a course's percentages. */
export const CountCards = ({
  performance,
  weightage,
}: {
  performance: PerformanceSummaryRecord
  /**
   * A metric that is missing or weighs 0 has no row: with attendance at 20 and assignment at 0,
   * only the attendance cards are drawn. If nothing has weight, nothing is drawn.
   */
  weightage: Weightage
}) =>
  rows
    .filter(([metric]) => (weightage[metric] ?? 0) > 0)
    .map(([metric, sectionName, ...cards]) => (
      <View key={metric} style={styles.row}>
        {cards.map(([heading, count, colors]) => (
          <CardView
            key={heading}
            colors={colors}
            heading={heading}
            count={performance[metric]?.[count]}
            sectionName={sectionName}
          />
        ))}
      </View>
    ))

interface Props {
  colors: Colors
  heading: string
  /**
   * Null or undefined leaves the number blank, while 0 is shown as 0; `??` keeps the two apart
   * where `||` would blank both.
   */
  count?: number | null
  sectionName: string
}

/**
 * The two pale circles come first so that the texts lie over them.
 */
const CardView = ({ colors, heading, count, sectionName }: Props) => (
  <LinearGradient colors={colors} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.card}>
    <View style={[styles.circle, styles.high]} />
    <View style={[styles.circle, styles.low]} />
    <Text style={styles.heading}>{heading}</Text>
    <Text style={styles.count}>{count ?? ''}</Text>
    <Text style={styles.section}>{sectionName}</Text>
  </LinearGradient>
)

/**
 * Cards share a row's width equally through `flex`. They clip the circles, which reach past the
 * edges through their negative offsets. `count` grows to fill the height, which holds the
 * section's name at the bottom.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space.m },
  card: { flex: 1, minHeight: 132, padding: space.l, borderRadius: radius.l, overflow: 'hidden' },
  circle: {
    position: 'absolute',
    width: 110,
    height: 110,
    borderRadius: 55,
    backgroundColor: 'rgba(255,255,255,0.10)',
  },
  high: { top: -36, right: -30 },
  low: { bottom: -50, right: 24 },
  heading: { fontSize: 14, lineHeight: 19, color: '#fff' },
  count: { flexGrow: 1, fontSize: 34, lineHeight: 44, fontWeight: '700', color: '#fff' },
  section: { fontSize: 13, lineHeight: 18, fontWeight: '600', color: '#fff' },
})
