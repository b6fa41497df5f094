/*
 * Draws one fee package with its amount, currency and description, and reports edits upwards
 * without keeping state. The parent owns the list and decides what a patch, a removal or a request
 * for another row does.
 */
import { StyleSheet, View } from 'react-native'
import { Button } from '@/ui/Button'
import { colors, radius, space } from '@/ui/design'
import type { Messages } from '@/ui/form/useForm'
import { FormField } from '@/ui/FormField'
import { AmountRow } from '@/ui/money/AmountRow'
import { RNPicker, RNPickerItem } from '@/ui/RNPicker'
import type { PackageRow } from './courseFees'
import { RowHead } from './RowHead'

interface Props {
  feePackage: PackageRow
  index: number
  /**
   * Compared with index to put the Add More button under the last row alone.
   */
  packagesLength: number
  /**
   * When empty, the currency picker is left out and just the amount is shown.
   */
  currencyList: readonly string[]
  messages: Messages
  /**
   * Carries the changed field alone, so the parent has to merge it into the row.
   */
  onChange(patch: Partial<PackageRow>): void
  onAddMorePressed(): void
  /**
   * Offered from the second row on. The first row has no remove button, so the list cannot be
   * emptied from here.
   */
  onClosePressed(): void
}

/**
 * Both the limit of the description and the start of its countdown: 12 characters typed show 28
 * left.
 */
const longest = 40

/** One of the prices between which a course's students are divided. */
export function FeePackageItem({
  feePackage,
  index,
  packagesLength,
  currencyList,
  messages,
  ...props
}: Props) {
  // Messages are looked up by key, not index, so they stay with their row when an earlier one is
  // removed.
  const { key, fee, description, currency } = feePackage
  return (
    <View style={styles.card}>
      <RowHead index={index} title="Fee" onRemove={index > 0 ? props.onClosePressed : undefined} />
      <AmountRow
        placeholder="Enter fee amount"
        value={fee}
        onChange={(typed) => props.onChange({ fee: typed })}
        message={messages[`packages.${key}.fee`]}
      >
        {currencyList.length > 0 && (
          <RNPicker
            title="Currency"
            value={currency}
            onValueChange={(code) => props.onChange({ currency: code })}
          >
            {currencyList.map((code) => (
              <RNPickerItem key={code} label={code} value={code} />
            ))}
          </RNPicker>
        )}
      </AmountRow>
      <FormField
        label={`Description (${longest - description.length})`}
        placeholder="Description"
        max={longest}
        value={description}
        onChange={(typed) => props.onChange({ description: typed })}
        message={messages[`packages.${key}.description`]}
      />
      {index === packagesLength - 1 && (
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
