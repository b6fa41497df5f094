/*
 * Shows one due course and takes its payment without leaving the list. A press on "Pay Now"
 * doesn't trust the row: it fetches the due list again, hands it to the parent, and opens the
 * payment only if the course is still in it. The payment then works with the newest details, not
 * those the row was drawn with. The button stays busy through both the check and the payment.
 */
import { StyleSheet, Text, View } from 'react-native'
import { getAllDueCoursesApi } from '@/api/coursePurchase'
import { getCourseById } from '@/api/courses'
import { sameId } from '@/core/common/ids'
import { readRecord, useRecord } from '@/core/kept/cache'
import { money } from '@/core/common/money'
import { getDateOnly, serverTime } from '@/core/common/times'
import { useRenewal } from '@/payments/renewal/useRenewal'
import { PaymentSheets } from '@/payments/road/PaymentSheets'
import { sayPaidAlready } from '@/payments/road/settle'
import type { DueCourseRecord } from '@/records/course'
import { Avatar } from '@/ui/Avatar'
import { Button } from '@/ui/Button'
import { useAction } from '@/ui/data/useAction'
import { colors, radius, space, text } from '@/ui/design'
import { useMoves } from '@/ui/navigation/useMoves'
import { Touchable } from '@/ui/Touchable'

interface Props {
  course: DueCourseRecord
  onPaymentSuccess(): void
  /** The list as it is now. */
  onNewest(due: Awaited<ReturnType<typeof getAllDueCoursesApi>>): void
}

/**
 * The day is compared with the present moment, and must be one that can be read as a time. The row
 * calls this only when there is a due date.
 */
const dueText = (day: string) =>
  `${serverTime(day)! < new Date() ? 'Expired on' : 'Expiry'} : ${getDateOnly(day)}`

/** A course whose fee is due, paid where it stands. */
export function PaymentDueItem({ course: due, onPaymentSuccess, onNewest }: Props) {
  const moves = useMoves()
  // Without details the row still draws, as each value taken from them is then undefined.
  const { id, name, icon, time, dueDate, dueDetails = {} } = due
  const { currency, fee, total, courseType, paymentType } = dueDetails
  // A parent, or another device, may have paid what stands here.
  const look = useAction(
    () => Promise.all([readRecord('course', id, getCourseById), getAllDueCoursesApi()]),
    {
      // The course record isn't needed here, but it is read under the same key that the renewal's
      // course comes from below.
      opens([, newest]) {
        // The parent gets the newest list even when this course is gone from it, which also takes
        // this row away.
        onNewest(newest)
        const now = newest.find((one) => sameId(one.id, id))
        // The renewal is declared further down, which works because this runs only after a press,
        // when the render is long over.
        if (now) road.show(now.dueDetails)
        else sayPaidAlready()
      },
    },
  )
  // Until the course record is there, the due record stands in for it, so the hook has a course
  // from the first render.
  const road = useRenewal({
    course: useRecord('course', id) ?? due,
    kind: { courseType, paymentType },
    order: { currency, amount: fee },
    paid: onPaymentSuccess,
  })
  return (
    <View style={styles.card}>
      <Touchable style={styles.row} pressed="shade" onPress={() => moves.push('Course', { course: id })}>
        <Avatar
          uri={icon?.originalFile && icon.thumbnail}
          name={name}
          time={time}
          size={60}
          corner={radius.m}
        />
        <View style={styles.texts}>
          <Text style={text.strong} numberOfLines={1}>
            {name}
          </Text>
          {!!dueDate && <Text style={text.small}>{dueText(dueDate)}</Text>}
        </View>
      </Touchable>
      <View style={styles.row}>
        <Text style={[text.strong, styles.texts]}>Amount : {money(total, currency, 'exact')}</Text>
        <Button
          small
          kind="outline"
          title="Pay Now"
          busy={look.busy || road.busy}
          onPress={() => look.start()}
        />
      </View>
      <PaymentSheets road={road} courseId={id} />
    </View>
  )
}

/**
 * The texts style fills the free width in both rows, which keeps the button at the far end.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  card: {
    gap: space.m,
    padding: space.m,
    borderRadius: radius.l,
    backgroundColor: colors.surface,
  },
  texts: { flex: 1, gap: 2 },
})
