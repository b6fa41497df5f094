/*
 * Shows one form for both making and editing a coupon; whether the route carries a couponId
 * decides which. Stored values are read through couponValues, checked by couponChecks against the
 * course, and turned into a request by couponBody. A new coupon goes through useMaker with a way
 * to find it in the course's list, while an edit is sent directly. After a successful save the
 * result goes to the coupon observable and the screen closes.
 */
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { addCouponCodeApi, getCouponCodeApi, updateCouponCodeApi } from '@/api/coupons'
import { useRecord } from '@/core/kept/cache'
import { ClassroomPaymentType, FeeDiscountTypes } from '@/core/common/enums'
import { failureText } from '@/core/services/failure'
import { observables } from '@/core/hubs/observables'
import { sameId } from '@/core/common/ids'
import { getCurrencySymbol } from '@/core/common/money'
import { useInstitution, useWords } from '@/core/user/me'
import { Button } from '@/ui/Button'
import { useAction } from '@/ui/data/useAction'
import { useMaker } from '@/ui/data/useMaker'
import { DateField } from '@/ui/dates/DateField'
import { space, text } from '@/ui/design'
import { Field } from '@/ui/Field'
import { useRecordForm } from '@/ui/form/useRecordForm'
import { FormField } from '@/ui/FormField'
import { PriceInOtherRegion } from '@/ui/money/PriceInOtherRegion'
import { useMoves } from '@/ui/navigation/useMoves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Pair } from '@/ui/Pair'
import { RNPicker, RNPickerItem } from '@/ui/RNPicker'
import { Screen } from '@/ui/Screen'
import { Tick } from '@/ui/Tick'
import { couponBody, couponChecks, couponParts, couponValues } from './couponForm'

/** Makes a coupon for a course, or changes what one takes off. */
export function AddEditCouponCode({ route }: ScreenProps<'AddEditCouponCode'>) {
  const { courseId, couponId } = route.params
  // Compared with undefined, so that an id of 0 would still mean an edit.
  const isEdit = couponId !== undefined
  const institution = useInstitution()
  const words = useWords()
  const moves = useMoves()
  // The currency, payment type and fee used below come from this record. Without it the course is
  // just an id, and couponChecks then finds no single fee to hold an amount against.
  const course = useRecord('course', courseId) ?? { id: courseId }
  // Kept in state so that the earliest day on offer stays the same Date through all renders.
  const [today] = useState(() => new Date())
  // A new coupon has no key and so nothing to load. For an edit the course's whole list is fetched
  // and searched by id, and a coupon that isn't in it comes out as null.
  const form = useRecordForm(
    isEdit ? ['coupon', courseId, couponId] : null,
    async () => (await getCouponCodeApi(courseId)).body.find(({ id }) => sameId(id, couponId!)) ?? null,
    { read: couponValues, checks: couponChecks(course), together: couponParts, isPriced: true },
  )
  const { type, discount, isLimited, isDated, validUpto } = form.values
  const isAmount = type === FeeDiscountTypes.AMOUNT
  // Used twice below: as the message of the whole discount row, and to hold back the prices in
  // other currencies while the amount is wrong.
  const wrongDiscount = form.messages.discount

  const once = useMaker()
  const saving = useAction(
    () =>
      form.save((values) => {
        // Both branches send this body, and the search for a new coupon uses its name. That name
        // is trimmed: "HALF " typed in the form is looked for as "HALF".
        const body = couponBody(values)
        if (isEdit) return updateCouponCodeApi(body, courseId, couponId)
        // The request is already under way when once receives it, since the call is an argument.
        // The list and the name give once a means to recognise the coupon among those of the
        // course.
        return once(addCouponCodeApi(body, courseId), {
          list: () => getCouponCodeApi(courseId),
          find: (made) => made.find(({ name }) => name === body.name),
        })
      }),
    {
      saved: observables.triggerShowCouponCodesObservable,
      // Closing belongs to a finished save; a failed one leaves the form open with what was typed.
      done: () => moves.close(),
      failed: failureText,
    },
  )
  // The two ticks treat their fields differently. Switching the limit off leaves the typed number
  // in the form, so it is back when the limit is switched on again, and couponBody sends 0
  // meanwhile. Switching the date on or off empties the day, so it has to be picked anew. Changing
  // the type also names the discount, because its upper limit depends on the type: 150 is too much
  // as a percentage but may be fine as an amount.
  return (
    <Screen
      scroll
      title={isEdit ? 'Edit Coupon' : 'Generate Coupon'}
      until={form.until}
      footer={
        <Button title={isEdit ? 'Update' : 'Generate'} busy={saving.busy} onPress={() => saving.start()} />
      }
    >
      <FormField
        label="Coupon Code"
        placeholder="Enter coupon code"
        max={60}
        autoCapitalize="sentences"
        {...form.field('name')}
      />
      {course.paymentType === ClassroomPaymentType.MODULE_WISE && (
        <Text style={text.small}>Applicable for all modules of this {words.course_small}</Text>
      )}
      <Field label="Discount" message={wrongDiscount}>
        <Pair>
          <FormField
            placeholder="Discount"
            keyboard="digits"
            value={discount}
            onChange={(typed) => form.set({ discount: typed })}
            before={isAmount && <Text style={styles.symbol}>{getCurrencySymbol(course.currency)}</Text>}
          />
          <RNPicker
            title="Discount Type"
            value={type}
            onValueChange={(chosen) => form.set({ type: chosen }, 'discount')}
          >
            <RNPickerItem label="Percentage" value={FeeDiscountTypes.PERCENTAGE} />
            <RNPickerItem label="Amount" value={FeeDiscountTypes.AMOUNT} />
          </RNPicker>
        </Pair>
      </Field>
      {isAmount && !wrongDiscount && (
        <PriceInOtherRegion
          fee={discount}
          selectedCurrency={course.currency}
          availableCurrencies={form.values.prices}
          convertedCurrencies={(prices) => form.set({ prices })}
          editable={!institution.features?.enableCollegeHierarchy}
          usePriceInTitle={false}
          pageOption="price"
        />
      )}
      <View>
        <Tick
          label="Limit Number of Claims"
          checked={isLimited}
          onPress={() => form.set({ isLimited: !isLimited }, 'maxClaims')}
        />
        {isLimited && (
          <FormField
            label="Maximum Number of Claims"
            placeholder="Enter"
            keyboard="digits"
            max={3}
            returnKeyType="done"
            {...form.field('maxClaims')}
          />
        )}
      </View>
      <View>
        <Tick
          label="Valid Up To (optional)"
          checked={isDated}
          onPress={() => form.set({ isDated: !isDated, validUpto: '' })}
        />
        {isDated && (
          <DateField
            value={validUpto}
            onChange={(day) => form.set({ validUpto: day })}
            placeholder="Select"
            pattern="dd MMMM yyyy"
            earliest={today}
            message={form.messages.validUpto}
          />
        )}
      </View>
    </Screen>
  )
}

const styles = StyleSheet.create({
  symbol: { ...text.body, paddingLeft: space.m },
})
