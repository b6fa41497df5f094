/*
 * Draws a module as a card and the modules within it as cards inside that one. Only a module
 * without inner ones has a price and a checkbox and can be pressed. The tick isn't held here: a
 * press reports the wanted value, and the new state arrives with the next module prop.
 */
import { StyleSheet, Text, View } from 'react-native'
import { money } from '@/core/common/money'
import type { Id } from '@/records/common'
import type { ModuleFeeTreeRecord } from '@/records/learningPath'
import { colors, radius, space, text } from '@/ui/design'
import { CheckBox } from '@/ui/CheckBox'
import { Touchable } from '@/ui/Touchable'
import { ModuleHead } from './ModuleHead'
import { discountOf } from '@/core/common/discount'
import { priceOf } from './selection'

interface Props {
  module: ModuleFeeTreeRecord
  /** A row within another row. */
  invertColor?: boolean
  showSaveAmountText?: boolean
  /**
   * Value is the state wanted for this id. Other modules may change along with it, so the owner
   * has to work out the whole tree.
   */
  onPriceUpdated(change: { id: Id; value: boolean }): void
}

/** A module of a course with its price. Those that hold others are chosen through them. */
export function ModuleItem({ module, invertColor, showSaveAmountText, onPriceUpdated }: Props) {
  const { id, lPids, currency, feeDiscount, checked } = module
  const price = priceOf(module)
  // At a price of 100 with 10 percent off this is 10, so 100 is struck through and 90 stands
  // beside it. Without a saving the price appears once.
  const saving = discountOf(price, feeDiscount)
  // A module that holds others shows no price, because the total is summed from the inner ones and
  // its own would mislead. Its row is disabled and has no checkbox role, so that screen readers
  // don't announce a choice there.
  const isLeaf = !lPids.length
  return (
    <View style={[styles.card, invertColor && styles.inner]}>
      <Touchable
        style={styles.row}
        pressed="shade"
        disabled={!isLeaf}
        accessibilityRole={isLeaf ? 'checkbox' : 'none'}
        accessibilityState={isLeaf ? { checked: !!checked } : undefined}
        onPress={() => onPriceUpdated({ id, value: !checked })}
      >
        <ModuleHead module={module}>
          {isLeaf && (
            <View style={styles.prices}>
              {saving > 0 && <Text style={styles.former}>{money(price, currency, 'short')}</Text>}
              <Text style={styles.price}>{money(price - saving, currency, 'short')}</Text>
              {saving > 0 && showSaveAmountText && (
                <Text style={styles.saving}>You Save {money(saving, currency, 'short')}</Text>
              )}
            </View>
          )}
        </ModuleHead>
        {isLeaf && <CheckBox checked={!!checked} />}
      </Touchable>
      {lPids.map((inner) => (
        <ModuleItem
          key={inner.id}
          module={inner}
          invertColor
          showSaveAmountText={showSaveAmountText}
          onPriceUpdated={onPriceUpdated}
        />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  card: { gap: space.s, padding: space.m, borderRadius: radius.l, backgroundColor: colors.surface },
  inner: { borderRadius: radius.m, backgroundColor: colors.ground },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  prices: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.s },
  former: { ...text.small, textDecorationLine: 'line-through' },
  price: { ...text.strong, color: colors.accent },
  saving: { ...text.note, fontWeight: '700', color: colors.success },
})
