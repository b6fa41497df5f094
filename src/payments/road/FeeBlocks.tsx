/*
 * Lays out a fee that breakdown has already split into blocks and worded. A block may have a
 * title, its lines, a framed balance of the last invoice and a total, and the lines, balance and
 * total share one row layout. Nothing is calculated here.
 */
import { StyleSheet, Text, View } from 'react-native'
import { colors, radius, space, text } from '@/ui/design'
import type { FeeBlock, FeeLine } from './breakdown'

/**
 * A value may be one text or a list: '100' becomes one entry, a list of two becomes two rows under
 * each other at the right. The index is the key because two entries may read the same. A former
 * value stands above them, struck through.
 */
const Line = ({ label, value, former, strong }: FeeLine & { strong?: boolean }) => (
  <View style={styles.line}>
    <Text style={[text.small, strong && styles.strong]}>{label}</Text>
    <View style={styles.values}>
      {!!former && <Text style={styles.former}>{former}</Text>}
      {[value].flat().map((one, at) => (
        <Text key={at} style={[styles.value, strong && styles.strong]}>
          {one}
        </Text>
      ))}
    </View>
  </View>
)

/**
 * Just a titled block after the first gets its own background, so the main fee stays plain and
 * later ones stand apart. Missing titles, balances and totals leave no empty row.
 */
export const FeeBlocks = ({ blocks }: { blocks: readonly FeeBlock[] }) =>
  blocks.map(({ title, lines, balance, total }, at) => (
    <View key={at} style={[styles.block, at > 0 && !!title && styles.other]}>
      {!!title && <Text style={text.strong}>{title}</Text>}
      {lines.map((line, row) => (
        <Line key={row} {...line} />
      ))}
      {balance && (
        <View style={styles.balance}>
          <Text style={styles.due}>Balance of Last Invoice</Text>
          {balance.map((line) => (
            <Line key={line.label} {...line} />
          ))}
        </View>
      )}
      {!!total && <Line label="Total" value={total} strong />}
    </View>
  ))

const styles = StyleSheet.create({
  block: { gap: space.s },
  other: { padding: space.m, borderRadius: radius.m, backgroundColor: colors.ground },
  line: { flexDirection: 'row', justifyContent: 'space-between', gap: space.l },
  values: { flexShrink: 1, alignItems: 'flex-end' },
  value: { fontSize: 15, lineHeight: 20, textAlign: 'right', color: colors.ink },
  former: { ...text.small, textDecorationLine: 'line-through' },
  strong: { fontWeight: '700', color: colors.ink },
  balance: {
    gap: space.s,
    padding: space.m,
    borderWidth: 1,
    borderColor: colors.edge,
    borderRadius: radius.m,
  },
  due: { ...text.strong, fontSize: 14, lineHeight: 20, textAlign: 'center', color: colors.danger },
})
