/*
 * Draws a card in the middle of its parent with a thin bar, moving dots and a percentage, all from
 * the one fraction it is given. Screen readers get the card as a single element called "Loading".
 */
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { AnimatingDots } from '@/ui/AnimatingDots'
import { colors, radius, shadow, space, text } from '@/ui/design'

/** How much of a document has been downloaded, from 0 to 1. */
export function PdfProgress({ part }: { part: number }) {
  // Leaves 60 of the window free at the sides: a window of 390 gives a track of 330.
  const width = useWindowDimensions().width - 60
  // At 0.456 the bar fills 45.6% and the text says 45. Cutting off instead of rounding keeps 99.9
  // from being shown as 100.
  return (
    <View style={styles.centre}>
      <View style={styles.card} accessible accessibilityLabel="Loading">
        <View style={[styles.track, { width }]}>
          <View style={[styles.bar, { width: `${part * 100}%` }]} />
        </View>
        <View style={styles.row}>
          <Text style={styles.words}>Loading</Text>
          <AnimatingDots animationDelay={150} style={styles.words} />
          <Text style={[styles.words, styles.percent]}>{Math.trunc(part * 100)} %</Text>
        </View>
      </View>
    </View>
  )
}

/**
 * The layer covers its whole parent, so it lets touches through to what lies beneath.
 */
const styles = StyleSheet.create({
  centre: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  card: { padding: space.m, gap: space.s, borderRadius: radius.s, backgroundColor: '#fff', ...shadow.card },
  track: { height: 3, borderRadius: 2, overflow: 'hidden', backgroundColor: colors.line },
  bar: { height: 3, backgroundColor: colors.primary },
  row: { flexDirection: 'row' },
  words: { ...text.small, fontStyle: 'italic' },
  percent: { marginLeft: 'auto' },
})
