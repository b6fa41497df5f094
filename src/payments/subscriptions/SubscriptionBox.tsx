/*
 * Lays out one subscription as a column of labelled rows. The values are gathered in one list
 * first, then drawn in its order: strings as text, everything else inside a plain view, because
 * the status is an element of its own.
 */
import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { money } from '@/core/common/money'
import { getDateAndTime } from '@/core/common/times'
import { useWords } from '@/core/user/me'
import { PaymentMethodTypes } from '@/payments/hub/methodTypes'
import type { CardSubscriptionRecord, PaymentMethodRecord } from '@/records/payment'
import { colors, radius, space, text } from '@/ui/design'
import { StateChip } from './StateChip'
import { periodText } from './states'

/**
 * A missing method reads '-', while a type other than these two gives an empty string. A card
 * ending in 1234 of the brand visa reads 'xxxx xxxx xxxx 1234 (visa)'.
 */
function methodText(method: PaymentMethodRecord | undefined): string {
  if (!method) return '-'
  const { type, card = {}, usBankAccount = {} } = method
  if (type === PaymentMethodTypes.CARD) return `xxxx xxxx xxxx ${card.last4} (${card.brand})`
  if (type === PaymentMethodTypes.US_BANK_ACCOUNT)
    return `${usBankAccount.bankName} (xxxx ${usBankAccount.last4})`
  return ''
}

export function SubscriptionBox({ subscription }: { subscription: CardSubscriptionRecord }) {
  // The empty plan lets the rows below read its fields when the subscription comes without one.
  const {
    plan = {},
    status,
    time,
    cancelOn,
    currentPeriodStart,
    currentPeriodEnd,
    paymentMethod,
  } = subscription
  // The labels serve as React keys as well, so they have to differ from each other. `useWords` is
  // a hook and has to run on every render, so no early return may come before this list. An
  // interval count of 3 with 'month' reads '3 month'.
  const rows: [label: string, value: ReactNode][] = [
    [useWords().course, plan.course?.name],
    ['Amount', money(plan.amount, plan.currency)],
    ['Status', <StateChip key="status" status={status} />],
    ['Billing Interval', `${plan.intervalCount ?? ''} ${plan.interval ?? ''}`],
    ['Created On', getDateAndTime(time)],
    ['Cancel On', getDateAndTime(cancelOn)],
    ['Current Period', periodText(currentPeriodStart, currentPeriodEnd)],
    ['Payment Method', methodText(paymentMethod)],
  ]
  return (
    <View style={styles.box}>
      {rows.map(([label, value]) => (
        <View key={label} style={styles.row}>
          <Text style={styles.label}>{label}</Text>
          {typeof value === 'string' ? (
            <Text style={styles.value} numberOfLines={2}>
              {value}
            </Text>
          ) : (
            <View style={styles.value}>{value}</View>
          )}
        </View>
      ))}
    </View>
  )
}

/**
 * The fixed label width makes all values start at the same edge; they share out what is left of
 * the row.
 */
const styles = StyleSheet.create({
  box: { gap: space.m, padding: space.l, borderRadius: radius.l, backgroundColor: colors.surface },
  row: { flexDirection: 'row', gap: space.m },
  label: { ...text.small, width: 120 },
  value: { flex: 1, fontSize: 15, lineHeight: 20, fontWeight: '600', color: colors.ink },
})
