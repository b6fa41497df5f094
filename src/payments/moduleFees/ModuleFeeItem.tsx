/*
 * Draws a tree of modules and lets the fees and discounts of its leaves be edited. A module with
 * inner modules renders itself again for them, and one without gets the fields. Nothing typed is
 * kept here: an edit leaves through onChange as a module id and a function, and comes back as a
 * new module prop. The functions from fees make the new module and judge the amounts for the
 * messages.
 */
import { StyleSheet, View } from 'react-native'
import { FeeDiscountTypes } from '@/core/common/enums'
import { sameId } from '@/core/common/ids'
import { ModuleHead } from '@/payments/modules/ModuleHead'
import type { Id } from '@/records/common'
import type { ModuleFeeNodeRecord } from '@/records/learningPath'
import { colors, radius, space } from '@/ui/design'
import { FormField } from '@/ui/FormField'
import { AmountRow } from '@/ui/money/AmountRow'
import { PriceInOtherRegion } from '@/ui/money/PriceInOtherRegion'
import { RNPicker, RNPickerItem } from '@/ui/RNPicker'
import { Tick } from '@/ui/Tick'
import {
  amountText,
  discountMessage,
  discountToggled,
  excessMessage,
  feeMessage,
  noAmount,
  priceOf,
  withDiscount,
  withPrice,
} from './fees'
import { FeeSummary } from './FeeSummary'

type Node = ModuleFeeNodeRecord

interface Props {
  module: Node
  /** A row within another row. */
  invertColor?: boolean
  /** The module that keeps the fees from being saved. */
  lacking?: Id
  /** The institution takes more than one currency. */
  showPriceInOtherRegion: boolean
  /**
   * Takes a function rather than a finished module, so that an edit can be applied to the module
   * as it is held then. Converted prices may come in separately from typing, and a ready-made copy
   * would undo what was typed in between.
   */
  onChange(id: Id, change: (module: Node) => Node): void
}

/** A module with its fee to be typed; one that holds others is sold through them. */
export function ModuleFeeItem(props: Props) {
  // What remains in shared goes down unchanged to inner modules of any depth. The module and the
  // colour are set anew for them.
  const { module, invertColor, ...shared } = props
  return (
    <View style={[styles.card, invertColor && styles.inner]}>
      <View style={styles.head}>
        <ModuleHead module={module} />
      </View>
      {module.lPids.length ? (
        module.lPids.map((inner) => <ModuleFeeItem key={inner.id} {...shared} module={inner} invertColor />)
      ) : (
        <Fee {...props} />
      )}
    </View>
  )
}

function Fee({ module, lacking, showPriceInOtherRegion, onChange }: Props) {
  const { id, currency, price, priceOtherRegion, showFeeDiscount = false, feeDiscount } = module
  // A module without a stored discount is read as a percentage with an empty field, the same type
  // that fees falls back to.
  const { type = FeeDiscountTypes.PERCENTAGE, discount, discountOtherRegion } = feeDiscount ?? {}
  // The edits below must build on held, not on the module of this render, which may be older.
  const change = (edit: (held: Node) => Node) => onChange(id, edit)
  // Speaks only of typed text: '05' is wrong, while a stored 14.4 stands and an empty field is no
  // error yet. The empty field gets its message once saving has failed on this module.
  const wrongFee = feeMessage(module)
  const isLacking = lacking !== undefined && sameId(lacking, id)
  // Takes precedence over the limits in other currencies. An amount of 334 on a fee of 333 is
  // refused, but with no fee there is nothing to compare an amount with.
  const wrongDiscount = discountMessage(module)
  // A new discount type empties the amount, since 50 percent must not turn into an amount of 50.
  // Through withDiscount this also drops the discounts in other currencies, just as withPrice
  // drops the prices reckoned from the former fee.
  return (
    <>
      <FormField
        label="Enter Module Fee"
        placeholder="0"
        keyboard="digits"
        value={amountText(price)}
        onChange={(typed) => change((held) => withPrice(held, typed))}
        message={wrongFee ?? (isLacking && !priceOf(module) ? noAmount : undefined)}
      />
      {showPriceInOtherRegion && (
        <PriceInOtherRegion
          fee={amountText(price)}
          selectedCurrency={currency}
          availableCurrencies={priceOtherRegion}
          convertedCurrencies={(prices) => change((held) => ({ ...held, priceOtherRegion: prices }))}
        />
      )}
      <Tick
        label="Add Discount"
        checked={showFeeDiscount}
        disabled={!priceOf(module)}
        onPress={() => change(discountToggled)}
      />
      {showFeeDiscount && (
        <AmountRow
          placeholder="Enter discount"
          value={amountText(discount)}
          onChange={(typed) => change((held) => withDiscount(held, typed, type))}
          message={
            wrongDiscount ?? excessMessage(module) ?? (isLacking && !Number(discount) ? noAmount : undefined)
          }
        >
          <RNPicker
            title="Discount Type"
            value={type}
            onValueChange={(chosen) => change((held) => withDiscount(held, '', chosen))}
          >
            <RNPickerItem label="Percentage" value={FeeDiscountTypes.PERCENTAGE as number} />
            <RNPickerItem label="Amount" value={FeeDiscountTypes.AMOUNT as number} />
          </RNPicker>
        </AmountRow>
      )}
      {showFeeDiscount && showPriceInOtherRegion && type === FeeDiscountTypes.AMOUNT && (
        // Only hidden: a fee that is being typed is too low for the discount until its last digit.
        <View style={(!discount || !!wrongDiscount) && styles.hidden}>
          <PriceInOtherRegion
            fee={amountText(discount)}
            selectedCurrency={currency}
            availableCurrencies={discountOtherRegion}
            usePriceInTitle={false}
            pageOption="discount"
            convertedCurrencies={(amounts) =>
              change((held) => ({
                ...held,
                feeDiscount: held.feeDiscount && { ...held.feeDiscount, discountOtherRegion: amounts },
              }))
            }
          />
        </View>
      )}
      <FeeSummary module={module} />
    </>
  )
}

const styles = StyleSheet.create({
  card: { gap: space.m, padding: space.l, borderRadius: radius.l, backgroundColor: colors.surface },
  inner: { padding: space.m, borderRadius: radius.m, backgroundColor: colors.ground },
  hidden: { display: 'none' },
  head: { flexDirection: 'row', alignItems: 'center', gap: space.m },
})
