/*
 * Shows one further fee of the course as a card that folds. It can be excluded for the student,
 * given a day from which it is collected and, for custom payment, a number of months. The caller
 * owns the row, its messages and whether it is open; edits leave as patches through onChange. The
 * amount cannot be typed: categoryFee works it out at each render from the course, the row, the
 * currency and the months.
 */
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { ClassroomPaymentType } from '@/core/common/enums'
import { getCurrencySymbol } from '@/core/common/money'
import { FoldHead } from '@/payments/FoldHead'
import type { CourseRecord } from '@/records/course'
import { DateField } from '@/ui/dates/DateField'
import { colors, radius, space, text } from '@/ui/design'
import { Field } from '@/ui/Field'
import { FormField } from '@/ui/FormField'
import { Pair } from '@/ui/Pair'
import { Tick } from '@/ui/Tick'
import { categoryFee } from './planFee'
import type { CategoryRow } from './planForm'

/**
 * A payment type without an entry here is shown as "Monthly Payment". The cast makes such a miss
 * visible to the type checker as undefined, which the fallback in the card relies on.
 */
const modes = {
  [ClassroomPaymentType.ONE_TIME]: 'One Time Payment',
  [ClassroomPaymentType.CUSTOM_PAYMENT]: 'Custom Payment',
} as Record<number, string | undefined>

interface Props {
  category: CategoryRow
  /**
   * Counts from 0; the title adds 1, so the first card reads "1."
   */
  index: number
  course: CourseRecord
  currency: string
  student: string
  /** By field. */
  message(field: keyof CategoryRow): string | undefined
  isOpen: boolean
  onToggle(): void
  onChange(patch: Partial<CategoryRow>): void
}

/** A fee of the course beside its tuition fee, as it applies to one student. */
export function OtherFeeItem({ category, index, course, currency, student, message, ...props }: Props) {
  // The defaults cover a row that lacks these fields. months has none: when it is empty or no
  // number, the fee is worked out with 0 months.
  const { category: name = '', excludeFee = false, collectFeeFrom = '', paymentType, months } = category
  // setDate returns a timestamp, which the outer Date turns back into a date: on 17 May the
  // earliest day is 1 May, so days already past in this month stay open to choice. State keeps the
  // same object across renders.
  const [firstDay] = useState(() => new Date(new Date().setDate(1)))
  // Adds the word where the name lacks it, whatever the case: "Transport" becomes "Transport Fee",
  // while "Lab fee" stays. The letters count inside a longer word too, so "Coffee" is left alone.
  const label = /fee/i.test(name) ? name : `${name} Fee`
  const isCustom = paymentType === ClassroomPaymentType.CUSTOM_PAYMENT
  // Excluding the fee disables the date and the months but leaves their values in the row, so they
  // apply again once the tick is taken off. The dot sits in the head, outside the folding part,
  // and so does not depend on the card being open.
  return (
    <View>
      <FoldHead title={`${index + 1}. ${name}`} isOpen={props.isOpen} onToggle={props.onToggle}>
        {excludeFee && <View style={styles.dot} />}
      </FoldHead>
      {props.isOpen && (
        <View style={styles.card}>
          <Tick
            label={`Exclude ${label}`}
            checked={excludeFee}
            onPress={() => props.onChange({ excludeFee: !excludeFee })}
          />
          {excludeFee && (
            <Text style={styles.excluded}>
              {label} is not applicable for {student}
            </Text>
          )}
          <DateField
            label="Collect Fee From *"
            placeholder="Select"
            pattern="dd MMMM yyyy"
            value={collectFeeFrom}
            earliest={firstDay}
            disabled={excludeFee}
            onChange={(day) => props.onChange({ collectFeeFrom: day })}
            message={message('collectFeeFrom')}
          />
          <Pair>
            <Field label="Fee" message={message('fee')}>
              <Text style={styles.fixed}>
                {getCurrencySymbol(currency)} {categoryFee(course, category, currency, Number(months) || 0)}
              </Text>
            </Field>
            <Field label="Payment Mode">
              <Text style={styles.fixed}>{modes[paymentType ?? -1] ?? 'Monthly Payment'}</Text>
            </Field>
          </Pair>
          {isCustom && (
            <FormField
              label="Number of Months *"
              hint="Enter the fee collection intervel."
              placeholder="Number of months"
              keyboard="digits"
              disabled={excludeFee}
              value={months}
              onChange={(typed) => props.onChange({ months: typed })}
              message={message('months')}
            />
          )}
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: colors.danger },
  card: {
    gap: space.m,
    padding: space.m,
    borderWidth: 1,
    borderColor: colors.line,
    borderRadius: radius.m,
  },
  excluded: { ...text.small, color: colors.warning },
  fixed: {
    ...text.body,
    paddingHorizontal: space.m,
    paddingVertical: 14,
    borderRadius: radius.m,
    overflow: 'hidden',
    backgroundColor: colors.ground,
  },
})
