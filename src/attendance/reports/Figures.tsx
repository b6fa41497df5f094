/*
 * Draws the total, the attended number and the percentage that `figuresOf` derives from an entry,
 * side by side in equal widths, each read out together with its label.
 */
import { StyleSheet, Text, View } from 'react-native'
import type { Counted } from '@/attendance/countedBy'
import { colors, space, text } from '@/ui/design'
import { figuresOf, type Entry, type Wording } from './entryTexts'

interface Props {
  entry: Entry
  by: Counted
  /**
   * Changes the labels of session counts only; counted by days they stay the same. Left out,
   * `figuresOf` falls back to 'other'.
   */
  wording?: Wording
}

/** How often a student could have been there, and was. */
export const Figures = ({ entry, by, wording }: Props) => (
  <View style={styles.row}>
    {figuresOf(entry, by, wording).map(({ label, value }) => (
      <View key={label} style={styles.figure} accessible accessibilityLabel={`${label}: ${value}`}>
        <Text style={text.strong}>{value}</Text>
        <Text style={text.note}>{label}</Text>
      </View>
    ))}
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space.m },
  figure: { flex: 1, borderLeftWidth: 2, borderLeftColor: colors.line, paddingLeft: space.s },
})
