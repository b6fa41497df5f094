/*
 * Shows one subscription with its invoices and lets the user cancel it. The two are loaded apart,
 * each under a key with the subscription's id, and are kept up to date in two ways: both are asked
 * for again on focus or on a pull, and events from the payments hub change the held data in place.
 * Cancelling goes through a question first and closes the page when it is done.
 */
import { StyleSheet, Text, View } from 'react-native'
import {
  cancelSubscriptionByIdApi,
  getInvoicesOfSubscriptionApi,
  getSubscriptionByIdApi,
} from '@/api/payments'
import { saysOk, somethingWrong } from '@/core/services/failure'
import { useObservable } from '@/core/hubs/hub'
import { paymentsPageObservables } from '@/core/hubs/paymentsPageObservables'
import { sameId } from '@/core/common/ids'
import { useAsk } from '@/ui/ask'
import { Button } from '@/ui/Button'
import { merged } from '@/ui/data/useMerge'
import { useAction } from '@/ui/data/useAction'
import { useLoad } from '@/ui/data/useLoad'
import { useReloadOnFocus } from '@/ui/data/useReloadOnFocus'
import { colors, space, text } from '@/ui/design'
import { Loaded } from '@/ui/Loaded'
import { useMoves } from '@/ui/navigation/useMoves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Notice } from '@/ui/Notice'
import { Screen } from '@/ui/Screen'
import { InvoiceItem } from './InvoiceItem'
import { isOver } from './states'
import { SubscriptionBox } from './SubscriptionBox'

/** One fee that a card pays by itself, with its invoices. */
export function SubscriptionDetails({ route }: ScreenProps<'SubscriptionDetails'>) {
  const moves = useMoves()
  const { subscriptionId: id } = route.params
  const ask = useAsk()
  const subscription = useLoad(['cardSubscription', id], () => getSubscriptionByIdApi(id))
  // Unlike the subscription, the invoices come wrapped, so the list is taken out of the reply's
  // `body`.
  const invoices = useLoad(
    ['subscriptionInvoices', id],
    async () => (await getInvoicesOfSubscriptionApi(id)).body,
  )
  const reload = () => {
    subscription.reload()
    invoices.reload()
  }
  useReloadOnFocus(reload)
  // The hub carries events of all subscriptions, so the id is compared first. A deletion is passed
  // over here, and the page keeps the record it has.
  useObservable(paymentsPageObservables.getStripeSubscriptionObservable, (event) => {
    if (!event.delete && sameId(event.subscription.id, id)) subscription.change(() => event.subscription)
  })
  useObservable(
    paymentsPageObservables.getStripeInvoiceObservable,
    ({ subscriptionID, invoice, delete: gone }) => {
      // The event names its subscription beside the invoice; without this check another
      // subscription's invoice would be merged into this list.
      if (!sameId(subscriptionID, id)) return
      invoices.change((old) => [...merged(old, invoice, !!gone, (one) => one.id, { unknown: 'end' })])
    },
  )

  const cancelling = useAction(() => cancelSubscriptionByIdApi(id), {
    // A reply alone doesn't count as success: it has to say 'Ok' before the cancellation is
    // announced.
    good: (reply) => saysOk(reply, 'Ok'),
    said: 'Subscription Cancelled',
    failed: somethingWrong,
    done: () => moves.close(),
  })
  // The button 'Cancel' keeps the subscription here, and 'Continue' is the one that ends it.
  async function askCancel() {
    const yes = await ask({
      title: 'Cancel Subscription',
      text: 'Are you sure you want to cancel this subscription?',
      icon: 'warning-outline',
      tone: 'danger',
      yes: 'Continue',
      no: 'Cancel',
    })
    if (yes) cancelling.start()
  }

  const { data } = subscription
  // The pull indicator turns only while older invoices are on the page and newer ones are due. On
  // the first load there is no data yet, so it stays off.
  const refresh = { refreshing: !!invoices.data && !invoices.current, onRefresh: reload }
  return (
    <Screen scroll title="Subscription Details" refresh={refresh} ground={colors.ground}>
      <Loaded load={subscription}>{(record) => <SubscriptionBox subscription={record} />}</Loaded>
      <Text style={[text.heading, styles.heading]}>Invoices</Text>
      <Loaded load={invoices}>
        {(list) =>
          list.length ? (
            <View style={styles.invoices}>
              {list.map((invoice) => (
                <InvoiceItem key={invoice.id} invoice={invoice} plan={data?.plan} />
              ))}
            </View>
          ) : (
            <Notice text="No Invoices Found" />
          )
        }
      </Loaded>
      {data && !isOver(data.status) && (
        <Button
          kind="danger"
          title="Cancel Subscription"
          busy={cancelling.busy}
          onPress={() => void askCancel()}
        />
      )}
    </Screen>
  )
}

const styles = StyleSheet.create({
  heading: { marginTop: space.s },
  invoices: { gap: space.m },
})
