import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { ClassroomPaymentType } from '@/core/common/enums'
import { getCurrencySymbol } from '@/core/common/money'
import type { CourseRecord } from '@/records/course'
import { DateField } from '@/ui/dates/DateField'
import { colors, radius, space, text, touch } from '@/ui/design'
import { Field } from '@/ui/Field'
import { FormField } from '@/ui/FormField'
import { Icon } from '@/ui/Icon'
import { Tick } from '@/ui/Tick'
import { Touchable } from '@/ui/Touchable'
import { categoryFee } from './planFee'
import type { CategoryRow } from './planForm'

const modes = {
  [ClassroomPaymentType.ONE_TIME]: 'One Time Payment',
  [ClassroomPaymentType.CUSTOM_PAYMENT]: 'Custom Payment',
} as Record<number, string | undefined>

interface Props {
  category: CategoryRow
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
  const { category: name = '', excludeFee = false, collectFeeFrom = '', paymentType, months, fee } = category
  const [firstDay] = useState(() => new Date(new Date().setDate(1)))
  const label = /fee/i.test(name) ? name : `${name} Fee`
  const isCustom = paymentType === ClassroomPaymentType.CUSTOM_PAYMENT
  // What is stored stands until the currency or the months are others.
  const isAsStored = currency === course.currency && months === String(category.feeCollectionInterval || 1)
  const amount = isAsStored ? fee : categoryFee(course, category, currency, Number(months) || 0)
  return (
    <View>
      <Touchable
        style={styles.head}
        pressed="shade"
        onPress={props.onToggle}
        accessibilityState={{ expanded: props.isOpen }}
      >
        <Text style={[text.strong, styles.wide]}>
          {index + 1}. {name}
        </Text>
        {excludeFee && <View style={styles.dot} />}
        <Icon name={props.isOpen ? 'chevron-up' : 'chevron-down'} size={20} color={colors.accent} />
      </Touchable>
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
          <View style={styles.row}>
            <View style={styles.wide}>
              <Field label="Fee" message={message('fee')}>
                <Text style={styles.fixed}>
                  {getCurrencySymbol(currency)} {amount}
                </Text>
              </Field>
            </View>
            <View style={styles.wide}>
              <Field label="Payment Mode">
                <Text style={styles.fixed}>{modes[paymentType ?? -1] ?? 'Monthly Payment'}</Text>
              </Field>
            </View>
          </View>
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
  head: { flexDirection: 'row', alignItems: 'center', gap: space.s, minHeight: touch + 4 },
  wide: { flex: 1 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: colors.danger },
  card: {
    gap: space.m,
    padding: space.m,
    borderWidth: 1,
    borderColor: colors.line,
    borderRadius: radius.m,
  },
  excluded: { ...text.small, color: colors.warning },
  row: { flexDirection: 'row', gap: space.m },
  fixed: {
    ...text.body,
    paddingHorizontal: space.m,
    paddingVertical: 14,
    borderRadius: radius.m,
    overflow: 'hidden',
    backgroundColor: colors.ground,
  },
})
