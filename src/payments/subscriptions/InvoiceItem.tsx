/*
 * Shows one invoice of a subscription and, while it is open, a button that leads to the page where
 * it is paid. Nothing is paid here: the press only hands over the product, price, currency and
 * invoice id.
 */
import { StyleSheet, Text, View } from 'react-native'
import { money } from '@/core/common/money'
import { getDateAndTime } from '@/core/common/times'
import { SubscriptionType } from '@/payments/subscriptionType'
import type { CardSubscriptionRecord, InvoiceRecord } from '@/records/payment'
import { Button } from '@/ui/Button'
import { colors, radius, space, text } from '@/ui/design'
import { useMoves } from '@/ui/navigation/useMoves'
import { invoiceState, periodText } from './states'

interface Props {
  invoice: InvoiceRecord
  /**
   * Undefined as long as the subscription itself isn't loaded; the invoice is then shown without
   * its button.
   */
  plan: CardSubscriptionRecord['plan']
}

export function InvoiceItem({ invoice, plan }: Props) {
  const moves = useMoves()
  const { id, amountDue, amountPaid, currency, status, time, periodStart, periodEnd } = invoice
  // With `||` a due amount of 0 gives way to what was paid: 0 due and 50 paid shows 50.
  const amount = amountDue || amountPaid
  // Runs from the button alone, which is drawn only when the plan has a `productID`; the `!` marks
  // rest on that condition.
  const pay = () =>
    moves.push('AddPaymentMethod', {
      type: SubscriptionType.PAY_INVOICE,
      productDetails: {
        id: plan!.productID!,
        name: plan?.course?.name ?? '',
        // What is owed, which may differ from the plan's own price.
        price: amount ?? plan?.amount ?? 0,
        currency: currency ?? plan?.currency ?? '',
        invoiceID: id,
      },
    })
  return (
    <View style={styles.card}>
      <View style={styles.texts}>
        <Text style={text.strong}>{money(amount, currency)}</Text>
        <Text style={text.small}>
          Status : <Text style={styles.strong}>{invoiceState(status)}</Text>
        </Text>
        <Text style={text.small}>Created On : {getDateAndTime(time)}</Text>
        <Text style={text.small}>Time Period : {periodText(periodStart, periodEnd)}</Text>
      </View>
      {status === 'open' && plan?.productID !== undefined && (
        <Button small kind="outline" title="Pay Now" onPress={pay} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    padding: space.l,
    borderRadius: radius.l,
    backgroundColor: colors.surface,
  },
  texts: { flex: 1, gap: 2 },
  strong: { fontWeight: 'bold', color: colors.ink },
})
