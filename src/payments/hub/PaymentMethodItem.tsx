import { StyleSheet, Text, View } from 'react-native'
import { deletePaymentMethodApi } from '@/api/payments'
import { saysOk, somethingWrong } from '@/core/services/failure'
import { paymentsPageObservables } from '@/core/hubs/paymentsPageObservables'
import { openLink } from '@/platform/links'
import type { PaymentMethodRecord } from '@/records/payment'
import { useAsk, toDelete } from '@/ui/ask'
import { Button } from '@/ui/Button'
import { CircularLoader } from '@/ui/CircularLoader'
import { useAction } from '@/ui/data/useAction'
import { colors, radius, space, text, touch } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'
import { PaymentMethodTypes, SetupIntentStatus } from './methodTypes'

interface Props {
  paymentMethod: PaymentMethodRecord
  showActionButtons?: boolean
  showSelectButton?: boolean
  invertColor?: boolean
  onSelectPaymentMethod?(): void
}

/** A card or a bank account that payments can be made with. */
export function PaymentMethodItem({
  paymentMethod: method,
  showActionButtons,
  showSelectButton,
  ...props
}: Props) {
  const { type, card = {}, usBankAccount: bank = {}, setupIntentStatus, nextAction } = method
  const ask = useAsk()
  const deletion = useAction(() => deletePaymentMethodApi(method.id!), {
    good: (reply) => saysOk(reply, 'Ok'),
    said: 'Payment method deleted',
    failed: somethingWrong,
    saved: () =>
      paymentsPageObservables.triggerStripePaymentMethodObservable({ delete: true, paymentMethod: method }),
  })
  async function askDelete() {
    const yes = await ask(
      toDelete('Delete Payment Method', 'Are you sure you want to delete this payment method?'),
    )
    if (yes) deletion.start()
  }
  const address = nextAction?.verifyWithMicrodeposits?.hostedVerificationUrl
  return (
    <View style={[styles.card, props.invertColor && styles.inverted]}>
      {type === PaymentMethodTypes.CARD && (
        <View style={styles.row}>
          <Icon name="card-outline" size={26} color={colors.accent} />
          <View style={styles.texts}>
            <Text style={text.strong}>xxxx xxxx xxxx {card.last4}</Text>
            <Text style={text.small}>
              {String(card.expMonth ?? '').padStart(2, '0')} / {card.expYear} {'\u00b7'} {card.brand}
            </Text>
          </View>
        </View>
      )}
      {type === PaymentMethodTypes.US_BANK_ACCOUNT && (
        <View style={styles.row}>
          <Icon name="business-outline" size={26} color={colors.accent} />
          <View style={styles.texts}>
            <Text style={text.strong}>{bank.bankName}</Text>
            <Text style={text.small}>xxxx {bank.last4}</Text>
            <Text style={text.small}>Routing Number : {bank.routingNumber}</Text>
          </View>
        </View>
      )}
      {showActionButtons && (
        <View style={styles.actions}>
          {setupIntentStatus === SetupIntentStatus.REQUIRES_ACTION && (
            <Button
              small
              kind="outline"
              title="Verify"
              disabled={deletion.busy}
              onPress={() => address && void openLink(address)}
            />
          )}
          {deletion.busy ? (
            <CircularLoader color={colors.danger} />
          ) : (
            <Touchable
              style={styles.delete}
              accessibilityLabel="Delete Payment Method"
              onPress={() => void askDelete()}
            >
              <Icon name="trash-outline" size={22} color={colors.danger} />
            </Touchable>
          )}
        </View>
      )}
      {showSelectButton && <Button small title="Select" onPress={() => props.onSelectPaymentMethod?.()} />}
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: space.s,
    padding: space.m,
    borderRadius: radius.m,
    backgroundColor: colors.ground,
  },
  inverted: { backgroundColor: colors.surface },
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: space.m, minWidth: 200 },
  texts: { flex: 1, gap: 2 },
  actions: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  delete: { width: touch, height: touch, alignItems: 'center', justifyContent: 'center' },
})
