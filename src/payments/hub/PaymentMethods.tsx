import { StyleSheet, Text, View } from 'react-native'
import { getAllPaymentMethodsOfCustomerApi } from '@/api/payments'
import { useObservable } from '@/core/hubs/hub'
import { paymentsPageObservables } from '@/core/hubs/paymentsPageObservables'
import { auth } from '@/core/user/session'
import { SubscriptionType } from '@/payments/subscriptionType'
import type { PaymentMethodRecord } from '@/records/payment'
import { merged } from '@/ui/data/useMerge'
import { useLoad } from '@/ui/data/useLoad'
import { colors, radius, space, text, touch } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Loaded } from '@/ui/Loaded'
import { useMoves } from '@/ui/navigation/useMoves'
import { Notice } from '@/ui/Notice'
import { Touchable } from '@/ui/Touchable'
import { PaymentMethodItem } from './PaymentMethodItem'

const idOf = ({ id }: PaymentMethodRecord) => id ?? ''

/** The user's cards and bank accounts, kept at the card provider. */
export function PaymentMethods() {
  const moves = useMoves()
  const load = useLoad(['paymentMethods', auth.id], getAllPaymentMethodsOfCustomerApi)
  useObservable(paymentsPageObservables.getReloadPaymentMethodsObservable, load.reload)
  useObservable(paymentsPageObservables.getStripePaymentMethodObservable, (event) =>
    load.change((old) => [...merged(old, event.paymentMethod, !!event.delete, idOf, { unknown: 'end' })]),
  )
  return (
    <View style={styles.panel}>
      <View style={styles.head}>
        <View style={styles.texts}>
          <Text style={text.heading}>Payment Methods</Text>
          <Text style={text.small}>Add your payment details to use it for the future payments.</Text>
        </View>
        <Touchable
          style={styles.add}
          accessibilityLabel="Add Payment Method"
          onPress={() => moves.push('AddPaymentMethod', { type: SubscriptionType.ADD_PAYMENT_METHOD })}
        >
          <Icon name="add" size={24} color="#fff" />
        </Touchable>
      </View>
      <Loaded load={load}>
        {(methods) =>
          methods.length ? (
            methods.map((method) => (
              <PaymentMethodItem key={method.id} paymentMethod={method} showActionButtons />
            ))
          ) : (
            <Notice icon="card-outline" text="No Payment Methods Found" />
          )
        }
      </Loaded>
    </View>
  )
}

const styles = StyleSheet.create({
  panel: { gap: space.m, padding: space.l, borderRadius: radius.l, backgroundColor: colors.surface },
  head: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  texts: { flex: 1 },
  add: {
    width: touch,
    height: touch,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: touch / 2,
    backgroundColor: colors.primary,
  },
})
