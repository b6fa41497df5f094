/*
 * Shows the pricing part of the course form: a single fee with discount and extra categories, or a
 * list of packages, followed by GST. All amounts live in the form, and the rows are changed
 * through its row helpers by key. Prices in other currencies depend on the amount they were worked
 * out from, so changing that amount empties them. Switching GST on or off blanks all three rates,
 * so earlier ones do not come back.
 */
import { StyleSheet, Text, View } from 'react-native'
import { ClassroomPackage, FeeDiscountTypes } from '@/core/common/enums'
import { useWords } from '@/core/user/me'
import { useAsk } from '@/ui/ask'
import { space, text } from '@/ui/design'
import { Field } from '@/ui/Field'
import { FormField } from '@/ui/FormField'
import { AmountRow } from '@/ui/money/AmountRow'
import { PriceInOtherRegion } from '@/ui/money/PriceInOtherRegion'
import { RNPicker, RNPickerItem } from '@/ui/RNPicker'
import { Tick } from '@/ui/Tick'
import type { CourseForm } from './AboutSection'
import { blankFee, blankPackage, feeMessages, hasFee, isFree, isLive, packageMessages } from './courseFees'
import { FeePackageItem } from './FeePackageItem'
import type { Locks } from './locks'
import { OtherFeeCategoryItem, removalText } from './OtherFeeCategoryItem'

interface Props {
  form: CourseForm
  /**
   * isCollege freezes the fee, its currency and the category rows, and takes away the categories
   * tick; the discount inputs do not look at it. mode separately closes the payment mode of the
   * categories.
   */
  locks: Locks
  /**
   * Whether the course is already saved, which decides if dropping its categories needs a warning.
   */
  isStored: boolean
  /**
   * The length steers the display: none hides the currency pickers, one shows the picker alone,
   * and two or more also bring up the prices for other regions.
   */
  currencies: readonly string[]
}

/** What a course costs. */
export function FeeSection(props: Props) {
  const { form, currencies } = props
  const { values, messages } = form
  const { course_small } = useWords()
  // A free course shows neither fee nor GST. The useWords hook has to stay above this return,
  // since React needs the same hooks to run in each render.
  if (isFree(values)) return null
  // Changes go by row key, so an edit reaches the right package even after others were removed.
  const packages = form.rows('packages')
  return (
    <>
      {hasFee(values) && <Fee {...props} />}
      {values.plan === ClassroomPackage.MULTIPLAN && (
        <>
          <Text style={text.strong}>Create your fee packages</Text>
          {values.packages.map((one, at) => (
            <FeePackageItem
              key={one.key}
              feePackage={one}
              index={at}
              packagesLength={values.packages.length}
              currencyList={currencies}
              messages={messages}
              onChange={(patch) => packages.set(one.key, patch)}
              onClosePressed={() => packages.remove(one.key)}
              onAddMorePressed={() => {
                // Checks the row whose button was pressed, which is the last one, as no other row
                // shows Add More. Earlier rows are not looked at here.
                const wrong = packageMessages(one, currencies)
                // A faulty row gets its messages and no new row is added, so blank packages cannot
                // pile up by repeated pressing.
                if (wrong) form.say(wrong)
                else packages.add(blankPackage())
              }}
            />
          ))}
        </>
      )}
      <View style={styles.group}>
        <Tick
          label="GST"
          checked={values.taxed}
          onPress={() => form.set({ taxed: !values.taxed, cgst: '', sgst: '', igst: '' }, 'gst')}
          note={`Add GST to this ${course_small}`}
        />
        {values.taxed && (
          <Field message={messages.gst}>
            <View style={styles.row}>
              {(['cgst', 'sgst', 'igst'] as const).map((rate) => (
                <View key={rate} style={styles.third}>
                  <FormField
                    label={`${rate.toUpperCase()}(%)`}
                    placeholder={rate.toUpperCase()}
                    keyboard="digits"
                    value={values[rate]}
                    onChange={(typed) => form.set({ [rate]: typed }, 'gst')}
                  />
                </View>
              ))}
            </View>
          </Field>
        )}
      </View>
    </>
  )
}

/**
 * Handles the single fee. A new fee drops the prices for other regions, and a new currency drops
 * those of the discount as well, since both were worked out from the old one. With a fee of 1000
 * and its other prices filled in, typing 1200 leaves prices empty. Picking the currency already
 * set changes nothing, so those prices survive it.
 */
function Fee({ form, locks, isStored, currencies }: Props) {
  const words = useWords()
  const { values, messages } = form
  const ask = useAsk()
  // Categories belong to live courses, and so do the Tuition Fee label and the note that the
  // discount leaves other categories alone.
  const live = isLive(values)
  const hasOthers = currencies.length > 1
  const rows = form.rows('categories')
  // A discount given as an amount needs its own price per currency; a percentage holds in each of
  // them.
  const isAmount = values.discountType === FeeDiscountTypes.AMOUNT

  // Switches the extra categories on or off, and asks first when that would drop saved ones.
  // Answering no leaves the form as it was.
  async function toggleCategories() {
    // Three things must hold together: categories are on, the course is stored, and at least one
    // row has an id. With ids '' and '15' on a stored course the question is asked; with '' alone
    // the switch happens at once.
    const loses = values.hasCategories && isStored && values.categories.some(({ id }) => id !== '')
    const yes =
      !loses ||
      (await ask({
        title: 'Warning',
        text: removalText(`items from the ${words.course_small} fee categories`),
        icon: 'warning-outline',
        tone: 'danger',
        yes: 'Continue',
        no: 'Cancel',
      }))
    // After a confirmed loss the list starts over with one blank row, so the section has something
    // to show when switched on again. Without a loss the spread of false adds nothing, and the
    // typed rows stay in the form while hidden.
    if (yes) form.set({ hasCategories: !values.hasCategories, ...(loses && { categories: [blankFee()] }) })
  }

  // Under the college lock there is no tick to switch categories on, so their presence decides:
  // two rows are shown even if hasCategories is false, and an empty list shows no heading.
  // Otherwise the tick decides.
  const showsCategories = live && (locks.isCollege ? values.categories.length > 0 : values.hasCategories)
  return (
    <>
      <AmountRow
        label={live && values.hasCategories ? 'Tuition Fee' : 'Fee'}
        placeholder="Enter fee amount"
        value={values.fee}
        disabled={locks.isCollege}
        onChange={(fee) => form.set({ fee, prices: {} })}
        message={messages.fee}
      >
        {currencies.length > 0 && (
          <RNPicker
            title="Currency"
            value={values.currency}
            enabled={!locks.isCollege}
            onValueChange={(currency) =>
              currency === values.currency || form.set({ currency, prices: {}, discountPrices: {} }, 'fee')
            }
          >
            {currencies.map((code) => (
              <RNPickerItem key={code} label={code} value={code} />
            ))}
          </RNPicker>
        )}
      </AmountRow>
      {!messages.fee && !!values.fee && hasOthers && (
        <PriceInOtherRegion
          fee={values.fee}
          selectedCurrency={values.currency}
          availableCurrencies={values.prices}
          editable={!locks.isCollege}
          convertedCurrencies={(prices) => form.set({ prices })}
        />
      )}
      <View style={styles.group}>
        <Tick
          label="Add Discount"
          checked={values.discounted}
          onPress={() =>
            form.set({
              discounted: !values.discounted,
              discount: '',
              discountType: FeeDiscountTypes.PERCENTAGE,
            })
          }
        />
        {values.discounted && (
          <>
            {live && (
              <Text style={text.note}>
                Note : *Discount is applicable to the tuition fees only and not to other fee categories.
              </Text>
            )}
            <AmountRow
              placeholder="Enter discount"
              value={values.discount}
              onChange={(discount) => form.set({ discount, discountPrices: {} })}
              message={messages.discount || messages.discountPrices}
            >
              <RNPicker
                title="Discount Type"
                value={values.discountType}
                onValueChange={(discountType) => form.set({ discountType }, 'discount')}
              >
                <RNPickerItem label="Percentage" value={FeeDiscountTypes.PERCENTAGE as number} />
                <RNPickerItem label="Amount" value={FeeDiscountTypes.AMOUNT as number} />
              </RNPicker>
            </AmountRow>
            {isAmount && hasOthers && (
              // Only hidden: another fee may make the discount good again.
              <View style={!!messages.discount && styles.hidden}>
                <PriceInOtherRegion
                  fee={values.discount}
                  selectedCurrency={values.currency}
                  availableCurrencies={values.discountPrices}
                  usePriceInTitle={false}
                  pageOption="discount"
                  convertedCurrencies={(discountPrices) => form.set({ discountPrices })}
                />
              </View>
            )}
          </>
        )}
      </View>
      {live && !locks.isCollege && (
        <Tick
          label="Add More Categories"
          checked={values.hasCategories}
          onPress={() => void toggleCategories()}
        />
      )}
      {showsCategories && locks.isCollege && <Text style={text.strong}>Other Fee Categories</Text>}
      {showsCategories &&
        values.categories.map((one, at) => (
          <OtherFeeCategoryItem
            key={one.key}
            category={one}
            index={at}
            categoriesLength={values.categories.length}
            selectedCurrency={values.currency}
            isForEditing={isStored}
            locked={locks.isCollege}
            editPaymentMode={!locks.mode}
            showPriceInOtherRegion={hasOthers}
            messages={messages}
            onChange={(patch) => rows.set(one.key, patch)}
            onClosePressed={() => rows.remove(one.key)}
            onAddMorePressed={() => {
              // The same gate as for packages: the row must pass its own checks before a blank one
              // joins it, and if not, its messages are shown.
              const wrong = feeMessages(one)
              if (wrong) form.say(wrong)
              else rows.add(blankFee())
            }}
          />
        ))}
    </>
  )
}

/**
 * The hidden style uses display none, which keeps the discount's regional prices mounted while its
 * message stands, so the component's own state is not lost.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space.s },
  third: { flex: 1 },
  group: { gap: space.s },
  hidden: { display: 'none' },
})
