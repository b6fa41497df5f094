import { StyleSheet, Text, View } from 'react-native'
import { money } from '@/core/money'
import type { ModuleFeeTreeRecord } from '@/records/learningPath'
import { colors, space, text } from '@/ui/design'
import { totalDiscount, totalPrice } from './selection'

/** What the chosen modules cost together. */
export function PriceBar({ tree, currency }: { tree: ModuleFeeTreeRecord; currency?: string }) {
  const total = totalPrice(tree)
  const saving = totalDiscount(tree)
  return (
    <View>
      <View style={styles.row}>
        {saving > 0 && <Text style={styles.former}>{money(total, currency, 'plain')}</Text>}
        <Text style={styles.price}>
          {saving > 0 ? money(total - saving, currency, 'exact') : money(total, currency, 'plain')}
        </Text>
      </View>
      {saving > 0 && <Text style={styles.saving}>You Save {money(saving, currency, 'exact')}</Text>}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'baseline', gap: space.s },
  former: { ...text.small, textDecorationLine: 'line-through' },
  price: { ...text.heading, fontWeight: 'bold', color: colors.accent },
  saving: { ...text.note, fontWeight: '700', color: colors.success },
})
