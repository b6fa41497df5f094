/*
 * Lets somebody choose the package, currency and payment mode of the tuition fee and shows the
 * resulting amount, which cannot be typed. The caller passes in feeOf, so a first plan and a
 * changed plan can be priced differently with the same controls. A new package or currency goes
 * into the form in one patch with its fee, so the two do not drift apart. The course's payment
 * plan and payment type decide which controls are enabled.
 */
import { useState } from 'react'
import { StyleSheet, Text } from 'react-native'
import { ClassroomPackage, ClassroomPaymentType, FeeDiscountTypes } from '@/core/common/enums'
import { getCurrencySymbol, twoDecimals } from '@/core/common/money'
import type { CourseRecord } from '@/records/course'
import type { FeePlanRecord } from '@/records/fee'
import { Button } from '@/ui/Button'
import { colors, radius, space, text } from '@/ui/design'
import { Field } from '@/ui/Field'
import { patterns } from '@/ui/form/patterns'
import { FormField } from '@/ui/FormField'
import { Pair } from '@/ui/Pair'
import { RNPicker, RNPickerItem } from '@/ui/RNPicker'
import { forMonths, type FeeOf } from './planFee'
import type { PlanForm } from './planForm'

interface Props {
  form: PlanForm
  course: CourseRecord
  /**
   * Called with the course and a currency, and where they matter the number of months and the
   * index of the package.
   */
  feeOf: FeeOf
  /** The student's present one. */
  plan?: FeePlanRecord | null
  /** The fee bears its currency. */
  withSymbol?: boolean
  /** The package is chosen already, and only changed on demand. */
  isForEdit?: boolean
}

/** What a student pays for the tuition, in which currency, and how. */
export function PlanFee({ form, course, feeOf, plan, withSymbol, isForEdit }: Props) {
  const { values } = form
  // Starts closed when a plan is being edited. The button opens the picker and nothing closes it
  // again.
  const [choosesPackage, setChoosesPackage] = useState(!isForEdit)
  const isCustom = values.paymentType === ClassroomPaymentType.CUSTOM_PAYMENT
  const isPaid = course.paymentPlan === ClassroomPackage.PAID
  // isCustom is the student's mode, this one the course's. They can differ: with a course that is
  // neither PAID nor priced by months, custom payment can be picked for the student, and typing
  // months then leaves the fee as it is.
  const isByMonths = course.paymentType === ClassroomPaymentType.CUSTOM_PAYMENT
  // The set keeps a currency once when it is both the course's own and among the other regions:
  // USD and EUR beside an own USD give USD and EUR.
  const currencies = [...new Set([...Object.keys(course.priceOtherRegion ?? {}), course.currency ?? ''])]

  /** An amount of the former currency is none in the new one. */
  const inCurrency = (currency: string) => ({
    currency,
    ...(currency !== values.currency && {
      extraFee: '',
      ...(values.discountType === FeeDiscountTypes.AMOUNT && { discount: '' }),
    }),
  })
  function changeCurrency(currency: string) {
    // A months text that is not a valid count is priced as one month. Outside custom payment feeOf
    // gets no number of months.
    const months = patterns.count.test(values.months) ? Number(values.months) : 1
    form.set({ ...inCurrency(currency), fee: feeOf(course, currency, isCustom ? months : undefined) })
  }
  function changePackage(packageAt: number) {
    // An index without a package gives an empty fee and keeps the present currency.
    const { fee = '', currency = values.currency } = course.feePackages?.[packageAt] ?? {}
    // The number of months enters the price only if the course itself is priced by months;
    // otherwise the package's fee is taken over as text, 500 as "500".
    const isScaled = isByMonths && patterns.count.test(values.months)
    form.set({
      packageAt,
      ...inCurrency(currency),
      fee: isScaled ? feeOf(course, currency, Number(values.months), packageAt) : String(fee),
    })
  }
  function changeMonths(months: string) {
    const isValid = patterns.count.test(months)
    // The student may pay for any of the packages: until one is chosen, the plan's own fee tells.
    const ownFee = course.paymentPlan === ClassroomPackage.MULTIPLAN && values.packageAt < 0 && plan?.fee
    // ownFee is filled only while no package is chosen, that is, while packageAt is below 0. The
    // plan's fee is then converted from the interval it was set for to the new months. In the
    // remaining cases the course's prices apply.
    const fee = ownFee
      ? twoDecimals(forMonths(Number(ownFee), plan?.feeCollectionInterval, Number(months)))
      : feeOf(course, values.currency, Number(months), values.packageAt)
    // The typed text is stored even when it is no valid count, so the field shows what was
    // entered. The fee worked out above is then dropped and the last one stays.
    form.set({ months, ...(isByMonths && isValid && { fee }) })
    if (!isValid) form.say({ months: 'Enter a valid number' })
  }
  // The currency can be changed for a PAID course alone; elsewhere it comes from the plan values
  // or the chosen package. Picking a payment mode puts months back to "1" and leaves the fee
  // untouched. In the months field, onChange has to come after the spread of form.field: the later
  // prop wins, and the other way round typing would no longer reach changeMonths and its new fee.
  return (
    <>
      {course.paymentPlan === ClassroomPackage.MULTIPLAN &&
        (choosesPackage ? (
          <Field label="Fee Packages">
            <RNPicker title="Select" value={values.packageAt} onValueChange={changePackage}>
              {(course.feePackages ?? []).map(({ description = '' }, at) => (
                <RNPickerItem key={at} label={description} value={at} />
              ))}
            </RNPicker>
          </Field>
        ) : (
          <Button small kind="outline" title="Change Fee Package" onPress={() => setChoosesPackage(true)} />
        ))}
      <Field label="Student Currency">
        <RNPicker
          title="Currency"
          value={values.currency}
          // That of a package may be none of the course's own.
          selectedItemLabel={values.currency}
          enabled={isPaid}
          onValueChange={changeCurrency}
        >
          {[...currencies].sort().map((code) => (
            <RNPickerItem key={code} label={code} value={code} />
          ))}
        </RNPicker>
      </Field>
      <Pair>
        <Field label="Tuition Fee" message={form.messages.fee}>
          <Text style={styles.fee}>
            {withSymbol && `${getCurrencySymbol(values.currency)} `}
            {values.fee}
          </Text>
        </Field>
        <Field label="Payment Mode">
          <RNPicker
            title="Payment Mode"
            value={values.paymentType}
            enabled={!isByMonths && !isPaid}
            onValueChange={(paymentType) => form.set({ paymentType, months: '1' })}
          >
            <RNPickerItem label="Monthly" value={ClassroomPaymentType.MONTHLY as number} />
            <RNPickerItem label="One Time" value={ClassroomPaymentType.ONE_TIME as number} />
            <RNPickerItem label="Custom Payment" value={ClassroomPaymentType.CUSTOM_PAYMENT as number} />
          </RNPicker>
        </Field>
      </Pair>
      {isCustom && (
        <FormField
          label={withSymbol ? 'Number of Months *' : 'Number of Months'}
          hint="Enter the fee collection intervel."
          placeholder="Enter"
          keyboard="digits"
          {...form.field('months')}
          onChange={changeMonths}
        />
      )}
    </>
  )
}

const styles = StyleSheet.create({
  fee: {
    ...text.strong,
    paddingHorizontal: space.m,
    paddingVertical: 14,
    borderRadius: radius.m,
    overflow: 'hidden',
    backgroundColor: colors.ground,
  },
})
