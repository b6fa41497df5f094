import { useNavigation } from '@react-navigation/native'
import { StyleSheet, Text, View } from 'react-native'
import { getAllSubscriptionsApi } from '@/api/payments'
import { paymentsPageObservables } from '@/core/hubs/paymentsPageObservables'
import { money } from '@/core/money'
import { auth } from '@/core/session'
import { getDateAndTime } from '@/core/times'
import type { CardSubscriptionRecord } from '@/records/payment'
import { Avatar } from '@/ui/Avatar'
import { Button } from '@/ui/Button'
import { useMerge } from '@/ui/data/useMerge'
import { usePagedList } from '@/ui/data/usePagedList'
import { useReloadOnFocus } from '@/ui/data/useReloadOnFocus'
import { radius, space, text } from '@/ui/design'
import { goTo } from '@/ui/navigation/moves'
import type { AppNavigation } from '@/ui/navigation/routes'
import { Notice } from '@/ui/Notice'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { Screen } from '@/ui/Screen'
import { StateChip } from './StateChip'

/** The fees that a card pays by itself. */
export function Subscriptions() {
  const list = usePagedList<CardSubscriptionRecord>({
    key: ['cardSubscriptions', auth.id],
    load: getAllSubscriptionsApi,
    size: 20,
  })
  useReloadOnFocus(list.refresh)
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
  const navigation = useNavigation<AppNavigation>()
  const { id, plan = {}, status, time, cancelOn } = subscription
  const { course = {}, amount, currency } = plan
  return (
    <View style={styles.row}>
      <Avatar
        uri={course.icon?.thumbnail}
        name={course.name}
        time={course.time}
        size={45}
        corner={radius.m}
      />
      <View style={styles.texts}>
        <View style={styles.head}>
          <Text style={[text.strong, styles.name]} numberOfLines={2}>
            {course.name}
          </Text>
          <StateChip status={status} />
        </View>
        <Text style={text.strong}>{money(amount, currency)}</Text>
        <Text style={text.small}>Created On : {getDateAndTime(time)}</Text>
        {!!cancelOn && <Text style={text.small}>Cancel On : {getDateAndTime(cancelOn)}</Text>}
        <Button
          small
          kind="outline"
          title="View Invoices"
          style={styles.open}
          onPress={() => goTo(navigation, 'SubscriptionDetails', { subscriptionId: id })}
        />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { padding: 0 },
  row: { flexDirection: 'row', gap: space.m, padding: space.l },
  texts: { flex: 1, gap: 3 },
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: space.s },
  name: { flex: 1 },
  open: { marginTop: space.s },
})
