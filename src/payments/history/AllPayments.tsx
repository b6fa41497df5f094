import { StyleSheet, Text, View } from 'react-native'
import { getPaidTransactionsHistoryApi } from '@/api/payments'
import { copyToClipboard } from '@/core/common/clipboard'
import { money } from '@/core/common/money'
import { auth } from '@/core/user/session'
import { getDateAndTime } from '@/core/common/times'
import { CourseRow } from '@/payments/CourseRow'
import type { PaymentOrderRecord } from '@/records/payment'
import { usePagedList } from '@/ui/data/usePagedList'
import { colors, radius, space, text } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Notice } from '@/ui/Notice'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { Screen } from '@/ui/Screen'
import { orderStatus } from './orderStatus'

/** What the user has paid in this institution. */
export function AllPayments() {
  const list = usePagedList<PaymentOrderRecord>({
    key: ['paidOrders', auth.id],
    load: getPaidTransactionsHistoryApi,
    size: 20,
    id: ({ order_id }) => order_id,
  })
  return (
    <Screen title="All Payments" contentStyle={styles.page}>
      <PagedFlatList
        list={list}
        row={(order) => <PaymentListItem order={order} />}
        empty={<Notice icon="receipt-outline" text="No Data Found" />}
      />
    </Screen>
  )
}

function PaymentListItem({ order }: { order: PaymentOrderRecord }) {
  const { classroom, amount, currency, writeOffAmount = 0, offline, order_id, created_at } = order
  const status = orderStatus(order)
  return (
    <CourseRow
      course={classroom}
      state={status && <Text style={[styles.badge, { backgroundColor: status.color }]}>{status.text}</Text>}
    >
      <Text style={text.strong}>{money(amount, currency, 'plain')}/-</Text>
      {writeOffAmount > 0 && (
        <Text style={text.small}>Write Off : {money(writeOffAmount, currency, 'plain')}/-</Text>
      )}
      <Text style={text.small}>{offline ? 'Offline' : 'Online'}</Text>
      <Text
        style={text.small}
        numberOfLines={2}
        accessibilityRole="button"
        onPress={() => void copyToClipboard(order_id)}
      >
        Transaction ID : <Text style={styles.id}>{order_id}</Text>
      </Text>
      <View style={styles.time}>
        <Icon name="time-outline" size={14} color={colors.soft} />
        <Text style={text.note}>{getDateAndTime(created_at)}</Text>
      </View>
    </CourseRow>
  )
}

const styles = StyleSheet.create({
  page: { padding: 0 },
  badge: {
    paddingHorizontal: space.s,
    paddingVertical: 3,
    borderRadius: radius.s,
    overflow: 'hidden',
    fontSize: 11,
    lineHeight: 14,
    fontWeight: '700',
    color: '#fff',
  },
  id: { fontWeight: 'bold', color: colors.ink },
  time: { flexDirection: 'row', alignItems: 'center', gap: 4 },
})
