import { pricesSettled } from '@/ui/money/conversions'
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
import type { Id } from '@/records/common'
import type { CouponRecord } from '@/records/coupon'
import type { OtherRegions } from '@/records/fee'
import { Button } from '@/ui/Button'
import { useAction } from '@/ui/data/useAction'
import { useLoad } from '@/ui/data/useLoad'
import { useMaker } from '@/ui/data/useMaker'
import { DateField } from '@/ui/dates/DateField'
import { space, text } from '@/ui/design'
import { Field } from '@/ui/Field'
import { useForm } from '@/ui/form/useForm'
import { FormField } from '@/ui/FormField'
import { Loaded } from '@/ui/Loaded'
import { PriceInOtherRegion } from '@/ui/money/PriceInOtherRegion'
import { useMoves } from '@/ui/navigation/useMoves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Pair } from '@/ui/Pair'
import { RNPicker, RNPickerItem } from '@/ui/RNPicker'
import { Screen } from '@/ui/Screen'
import { Tick } from '@/ui/Tick'
import { couponBody, couponChecks, couponValues, type CouponValues } from './couponForm'

type Page = ScreenProps<'AddEditCouponCode'>

export function AddEditCouponCode(props: Page) {
  const { courseId, coupon, update } = props.route.params
  return update ? <Stored courseId={courseId} id={coupon!.id} /> : <CouponForm courseId={courseId} />
}

/** Nobody is told of coupons that others change: the form begins with the newest. */
function Stored({ courseId, id }: { courseId: Id; id: Id }) {
  const load = useLoad(
    ['coupon', courseId, id],
    async () => (await getCouponCodeApi(courseId)).body.find((one) => sameId(one.id, id)) ?? null,
    { fresh: true },
  )
  if (load.data) return <CouponForm courseId={courseId} coupon={load.data} />
  return (
    <Screen title="Edit Coupon">
      <Loaded load={load} missing="No Coupon Codes Available">
        {() => null}
      </Loaded>
    </Screen>
  )
}

function CouponForm({ courseId, coupon }: { courseId: Id; coupon?: CouponRecord }) {
  const institution = useInstitution()
  const words = useWords()
  const moves = useMoves()
  const course = useRecord('course', courseId) ?? { id: courseId }
  const [today] = useState(() => new Date())
  const form = useForm(() => couponValues(coupon), couponChecks(course))
  const [amounts, setAmounts] = useState<OtherRegions>(coupon?.discount.discountOtherRegion ?? {})
  const { type, discount, isLimited, isDated, validUpto } = form.values
  const isAmount = type === FeeDiscountTypes.AMOUNT
  const wrongDiscount = form.messages.discount

  const once = useMaker()
  const saving = useAction(
    (values: CouponValues) => {
      const body = couponBody(values, amounts)
      if (coupon) return updateCouponCodeApi(body, courseId, coupon.id)
      return once(
        () => addCouponCodeApi(body, courseId),
        async () => ({
          body: (await getCouponCodeApi(courseId)).body.map((one) => ({ ...one, time: one.lastUpdatedTime })),
        }),
        (made) => made.find(({ name }) => name === body.name),
      )
    },
    {
      after: pricesSettled,
      saved: observables.triggerShowCouponCodesObservable,
      done: () => moves.close(),
      failed: failureText,
    },
  )
  const save = () => {
    const values = form.check()
    if (values) saving.start(values)
  }
  return (
    <Screen
      scroll
      title={coupon ? 'Edit Coupon' : 'Generate Coupon'}
      footer={<Button title={coupon ? 'Update' : 'Generate'} busy={saving.busy} onPress={save} />}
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
          availableCurrencies={amounts}
          convertedCurrencies={setAmounts}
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
