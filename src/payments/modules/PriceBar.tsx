/*
 * Sums up the ticked modules of a tree and shows the total, with the former price and the saving
 * if there is a discount. It keeps no state, so it follows the tree it is given.
 */
import { StyleSheet, Text, View } from 'react-native'
import { money, type MoneyForm } from '@/core/common/money'
import type { ModuleFeeTreeRecord } from '@/records/learningPath'
import { colors, space, text } from '@/ui/design'
import { totalDiscount, totalPrice } from './selection'

interface Props {
  tree: ModuleFeeTreeRecord
  currency?: string
  /** Names the currency by its code. */
  byCode?: boolean
}

/** What the chosen modules cost together. */
export function PriceBar({ tree, currency = '', byCode }: Props) {
  // With byCode the code is written in front here, and money isn't given the currency.
  const amount = (value: number, form: MoneyForm) =>
    byCode ? `${currency} ${money(value, '', form)}` : money(value, currency, form)
  // This is the sum before discounts. With 249 and a saving of 24.9, the bar strikes through 249
  // and shows 224.1.
  const total = totalPrice(tree)
  const saving = totalDiscount(tree)
  return (
    <View style={styles.box}>
      <View style={styles.row}>
        {saving > 0 && <Text style={styles.former}>{amount(total, 'plain')}</Text>}
        <Text style={styles.price}>
          {saving > 0 ? amount(total - saving, 'exact') : amount(total, 'plain')}
        </Text>
      </View>
      {saving > 0 && <Text style={styles.saving}>You Save {amount(saving, 'exact')}</Text>}
    </View>
  )
}

const styles = StyleSheet.create({
  box: { flexShrink: 1 },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: space.s },
  former: { ...text.small, textDecorationLine: 'line-through' },
  price: { ...text.heading, fontWeight: 'bold', color: colors.accent },
  saving: { ...text.note, fontWeight: '700', color: colors.success },
})
