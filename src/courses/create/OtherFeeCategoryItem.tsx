/*
 * Draws one extra fee of a course as a card with its name, amount, payment type and, for custom
 * payment, its number of months. The row is held by the parent: edits go up as patches, and adding
 * or removing a row is asked of the parent through callbacks. Some patches carry a second value
 * along, so that nothing worked out for the old fee or payment type stays behind. Removal may
 * first ask for a confirmation.
 */
import { StyleSheet, View } from 'react-native'
import { ClassroomPaymentType } from '@/core/common/enums'
import { useWords } from '@/core/user/me'
import { useAsk } from '@/ui/ask'
import { Button } from '@/ui/Button'
import { colors, radius, space } from '@/ui/design'
import type { Messages } from '@/ui/form/useForm'
import { FormField } from '@/ui/FormField'
import { AmountRow } from '@/ui/money/AmountRow'
import { PriceInOtherRegion } from '@/ui/money/PriceInOtherRegion'
import { RNPicker, RNPickerItem } from '@/ui/RNPicker'
import type { FeeRow } from './courseFees'
import { RowHead } from './RowHead'

interface Props {
  category: FeeRow
  index: number
  /**
   * Tells which card is the last, as Add More is shown only there: with 3 categories that is the
   * card at index 2. A locked card does not show it even then.
   */
  categoriesLength: number
  selectedCurrency: string
  /**
   * While this is false, a row is removed without a question.
   */
  isForEditing: boolean
  /** A program decides its batches' fees. */
  locked: boolean
  /**
   * Kept apart from locked: it alone decides whether the payment type can be changed, so the name
   * and amount may be locked while the picker is not, or the other way round.
   */
  editPaymentMode: boolean
  showPriceInOtherRegion: boolean
  messages: Messages
  /**
   * Takes just the changed values, to be merged into the row. A new fee comes with empty prices,
   * since the converted ones belonged to the old amount, and a new payment type comes with months
   * set back to '1'.
   */
  onChange(patch: Partial<FeeRow>): void
  onAddMorePressed(): void
  onClosePressed(): void
}

/**
 * The caller words what is deleted, article included, because it is put straight after "Deleting".
 */
export const removalText = (what: string) =>
  `Deleting ${what} will affect the existing students. This action cannot be undone. So please make sure that you are deleting the right content.\nAre you sure you want to delete this item?`

/** A fee that a course collects beside its tuition fee. */
export function OtherFeeCategoryItem({ category: row, index, locked, messages, ...props }: Props) {
  const words = useWords()
  const { key, id, category, fee, paymentType, months, prices } = row
  const ask = useAsk()
  // Messages are looked up by the key of the row and not by its position, so they stay with their
  // row when one above it is removed. For a row with key k1 the fee message is under
  // categories.k1.fee.
  const message = (field: string) => messages[`categories.${key}.${field}`]
  async function remove() {
    // The conditions run from left to right and stop at the first that holds, so the question is
    // asked only while editing and only for a row with an id. The first card never gets this far,
    // as its head has no remove button, and neither does a locked one.
    const yes =
      !props.isForEditing ||
      id === '' ||
      (await ask({
        title: 'Warning',
        text: removalText(`an item from the ${words.course_small} fee categories`),
        icon: 'warning-outline',
        tone: 'danger',
        yes: 'Continue',
        no: 'Cancel',
      }))
    if (yes) props.onClosePressed()
  }
  return (
    <View style={styles.card}>
      <RowHead
        index={index}
        title="Category Name"
        onRemove={index > 0 && !locked ? () => void remove() : undefined}
      />
      <FormField
        placeholder="Enter category name"
        autoCapitalize="words"
        disabled={locked}
        value={category}
        onChange={(typed) => props.onChange({ category: typed })}
        message={message('category')}
      />
      <AmountRow
        label="Fee"
        placeholder="Enter fee amount"
        disabled={locked}
        value={fee}
        onChange={(typed) => props.onChange({ fee: typed, prices: {} })}
        message={message('fee')}
      >
        <RNPicker
          title="Fee Category"
          value={paymentType}
          enabled={props.editPaymentMode}
          onValueChange={(next) => props.onChange({ paymentType: next, months: '1' })}
        >
          <RNPickerItem label="Monthly" value={ClassroomPaymentType.MONTHLY as number} />
          <RNPickerItem label="One Time" value={ClassroomPaymentType.ONE_TIME as number} />
          <RNPickerItem label="Custom Payment" value={ClassroomPaymentType.CUSTOM_PAYMENT as number} />
        </RNPicker>
      </AmountRow>
      {!!fee && props.showPriceInOtherRegion && (
        <PriceInOtherRegion
          fee={fee}
          selectedCurrency={props.selectedCurrency}
          availableCurrencies={prices}
          convertedCurrencies={(converted) => props.onChange({ prices: converted })}
        />
      )}
      {paymentType === ClassroomPaymentType.CUSTOM_PAYMENT && (
        <FormField
          label="Number of Months"
          hint="Enter the fee collection intervel."
          placeholder="Number of months"
          keyboard="digits"
          disabled={locked}
          value={months}
          onChange={(typed) => props.onChange({ months: typed })}
          message={message('months')}
        />
      )}
      {index === props.categoriesLength - 1 && !locked && (
        <Button small kind="outline" icon="add" title="Add More" onPress={props.onAddMorePressed} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    gap: space.m,
    padding: space.m,
    borderWidth: 1,
    borderColor: colors.line,
    borderRadius: radius.m,
  },
})
