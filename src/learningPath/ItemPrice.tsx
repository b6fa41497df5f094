/*
 * Shows the price of a module, as a line for the staff and as a bar with a button for students.
 * Both get their amounts from pricesOf, so they agree on what counts as a discount. Where there is
 * one, the full price is struck through and the reduced price and the saving stand with it.
 */
import { StyleSheet, Text, View } from 'react-native'
import { money } from '@/core/common/money'
import { discountOf } from '@/core/common/discount'
import type { Id } from '@/records/common'
import type { LearningPathItemRecord } from '@/records/learningPath'
import { Button } from '@/ui/Button'
import { colors, space, text } from '@/ui/design'
import { useFoot } from '@/ui/navigation/foot'
import { useMoves } from '@/ui/navigation/useMoves'

/**
 * A price of 500 with a discount of 120 gives a full of 500, a reduced price of 380 and a saving
 * of 120. Only full stays a number; the others are text ready to show, so compare with full and
 * not with them.
 */
function pricesOf({ price, currency, feeDiscount }: LearningPathItemRecord) {
  // A missing price counts as 0, and one that comes as text becomes a number.
  const full = Number(price ?? 0)
  // The cap keeps the reduced price from falling below zero: a discount of 700 on 500 saves 500
  // and leaves 0.
  const saving = Math.min(discountOf(full, feeDiscount), full)
  const write = (amount: number) => money(amount, currency, 'short')
  return {
    full,
    hasDiscount: saving > 0,
    price: write(full),
    reduced: write(full - saving),
    saving: write(saving),
  }
}

/** What a module costs, for the staff. */
export function PriceLine({ item }: { item: LearningPathItemRecord }) {
  const { full, hasDiscount, price, reduced, saving } = pricesOf(item)
  // A free module gets no line. BuyBar has no such test, so whoever renders it decides for which
  // items it appears.
  if (full <= 0) return null
  return (
    <View style={styles.line}>
      <Text style={[text.small, hasDiscount && styles.former]}>{price}</Text>
      {hasDiscount && (
        <>
          <Text style={styles.price}>{reduced}</Text>
          <Text style={styles.saving}>{saving} off</Text>
        </>
      )}
    </View>
  )
}

/** Offers a module that a student hasn't bought. */
export function BuyBar({ item, courseId }: { item: LearningPathItemRecord; courseId: Id }) {
  // The button passes on only the course's id; the item serves just for the prices in the bar.
  const moves = useMoves()
  // The live classes would float over its button.
  useFoot(true)
  const { hasDiscount, price, reduced, saving } = pricesOf(item)
  return (
    <View style={styles.bar}>
      <View style={styles.prices}>
        <View style={styles.line}>
          <Text style={hasDiscount ? [text.small, styles.former] : styles.price}>{price}</Text>
          {hasDiscount && <Text style={styles.price}>{reduced}</Text>}
        </View>
        {hasDiscount && <Text style={styles.saving}>You Save {saving}</Text>}
      </View>
      <Button
        small
        kind="outline"
        title="Buy Now"
        onPress={() => moves.goTo('PurchaseModule', { courseId })}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: space.s },
  former: { textDecorationLine: 'line-through' },
  price: { fontSize: 15, lineHeight: 20, fontWeight: '700', color: colors.ink },
  saving: { ...text.note, fontWeight: '700', color: colors.success },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingHorizontal: space.s,
    paddingBottom: space.s,
  },
  prices: { flex: 1 },
})
