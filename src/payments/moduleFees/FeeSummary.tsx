/*
 * Draws a price, the discount and what is left of the price for one module. The amounts come from
 * priceOf and savingOf, so a fee or discount that they count as wrong enters as 0 here, too.
 */
import { StyleSheet, Text, View } from 'react-native'
import { money } from '@/core/common/money'
import type { ModuleFeeNodeRecord } from '@/records/learningPath'
import { colors, space, text } from '@/ui/design'
import { priceOf, savingOf } from './fees'

/** What a module costs once its discount is taken off. */
export function FeeSummary({ module }: { module: ModuleFeeNodeRecord }) {
  const price = priceOf(module)
  const saving = savingOf(module)
  const write = (amount: number) => money(amount, module.currency, 'short')
  // Without a saving the three lines would only repeat the fee. That covers a missing discount, an
  // empty fee and a discount above its limit. A fee of 333 with 10 percent saves 33.3 and leaves
  // 299.7.
  if (!saving) return null
  return (
    <View style={styles.lines}>
      <Line label="Module Price" value={write(price)} />
      <Line label="Discount" value={write(saving)} style={styles.saving} />
      <Line label="Total Amount" value={write(price - saving)} style={styles.total} />
    </View>
  )
}

const Line = ({ label, value, style }: { label: string; value: string; style?: object }) => (
  <View style={styles.line}>
    <Text style={text.small}>{label}</Text>
    <Text style={[text.body, style]}>{value}</Text>
  </View>
)

const styles = StyleSheet.create({
  lines: {
    gap: space.xs,
    paddingTop: space.m,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.edge,
  },
  line: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between' },
  saving: { color: colors.success },
  total: { ...text.heading, fontWeight: 'bold', color: colors.accent },
})
