/*
 * Lists the user's card subscriptions page by page, each with its state, amount and a way to its
 * invoices. The list is loaded in steps, reloaded on focus, and changed in between by the same hub
 * events that the details page listens to. Each row passes on only the subscription's id, and the
 * details page loads the record by itself.
 */
import { StyleSheet, Text } from 'react-native'
import { getAllSubscriptionsApi } from '@/api/payments'
import { paymentsPageObservables } from '@/core/hubs/paymentsPageObservables'
import { money } from '@/core/common/money'
import { auth } from '@/core/user/session'
import { getDateAndTime } from '@/core/common/times'
import { CourseRow } from '@/payments/CourseRow'
import type { CardSubscriptionRecord } from '@/records/payment'
import { Button } from '@/ui/Button'
import { useMerge } from '@/ui/data/useMerge'
import { usePagedList } from '@/ui/data/usePagedList'
import { useReloadOnFocus } from '@/ui/data/useReloadOnFocus'
import { space, text } from '@/ui/design'
import { useMoves } from '@/ui/navigation/useMoves'
import { Notice } from '@/ui/Notice'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { Screen } from '@/ui/Screen'
import { StateChip } from './StateChip'

/** The fees that a card pays by itself. */
export function Subscriptions() {
  // The user's id is part of the key, so that lists of different users on one device are kept
  // apart.
  const list = usePagedList<CardSubscriptionRecord>({
    key: ['cardSubscriptions', auth.id],
    load: getAllSubscriptionsApi,
    size: 20,
  })
  useReloadOnFocus(list.reload)
  // The event wraps the subscription, so the merge is told where to find the record in it.
  useMerge(list, paymentsPageObservables.getStripeSubscriptionObservable, {
    record: ({ subscription }) => subscription,
  })
  return (
    <Screen title="Subscriptions" contentStyle={styles.page}>
      <PagedFlatList
        list={list}
        row={(subscription) => <SubscriptionItem subscription={subscription} />}
        empty={<Notice icon="repeat-outline" text="No Subscriptions Found" />}
      />
    </Screen>
  )
}

function SubscriptionItem({ subscription }: { subscription: CardSubscriptionRecord }) {
  const moves = useMoves()
  // Without a plan, course, amount and currency are all undefined, and the row is still drawn.
  const { id, plan = {}, status, time, cancelOn } = subscription
  const { course, amount, currency } = plan
  // The `!!` before `cancelOn` matters: React Native would try to draw a bare 0 or empty string
  // outside a Text, which fails.
  return (
    <CourseRow course={course} state={<StateChip status={status} />}>
      <Text style={text.strong}>{money(amount, currency)}</Text>
      <Text style={text.small}>Created On : {getDateAndTime(time)}</Text>
      {!!cancelOn && <Text style={text.small}>Cancel On : {getDateAndTime(cancelOn)}</Text>}
      <Button
        small
        kind="outline"
        title="View Invoices"
        style={styles.open}
        onPress={() => moves.goTo('SubscriptionDetails', { subscriptionId: id })}
      />
    </CourseRow>
  )
}

const styles = StyleSheet.create({
  page: { padding: 0 },
  open: { marginTop: space.s },
})
