import { StyleSheet, Text, View } from 'react-native'
import { getCourseById } from '@/api/courses'
import { saveCourse, useRecord } from '@/core/kept/cache'
import { money } from '@/core/common/money'
import { getDateOnly, serverTime } from '@/core/common/times'
import { showToast } from '@/core/common/toast'
import { useRenewal } from '@/payments/renewal/useRenewal'
import { PaymentSheets } from '@/payments/road/PaymentSheets'
import type { CourseRecord, DueCourseRecord } from '@/records/course'
import { Avatar } from '@/ui/Avatar'
import { Button } from '@/ui/Button'
import { useAction } from '@/ui/data/useAction'
import { colors, radius, space, text } from '@/ui/design'
import { useMoves } from '@/ui/navigation/useMoves'
import { Touchable } from '@/ui/Touchable'

interface Props {
  course: DueCourseRecord
  onPaymentSuccess(): void
  /** Something was paid since the list was read. */
  onStale(): void
}

const dueText = (day: string) =>
  `${serverTime(day)! < new Date() ? 'Expired on' : 'Expiry'} : ${getDateOnly(day)}`

/** A course whose fee is due, paid where it stands. */
export function PaymentDueItem({ course: due, onPaymentSuccess, onStale }: Props) {
  const moves = useMoves()
  const { id, name, icon, time, dueDate, dueDetails = {} } = due
  const { currency, fee, total, courseType, paymentType } = dueDetails
  // The whole course tells how far it was paid before.
  const look = useAction(() => getCourseById(id), {
    opens(loaded: CourseRecord) {
      saveCourse(loaded)
      const [paid, shown] = [loaded.plan?.planExpiry, dueDate].map(serverTime)
      if (!paid || !shown || paid <= shown) return road.show(dueDetails)
      // A parent, or another device: what stands here would be paid twice.
      showToast('This fee has been paid already')
      onStale()
    },
  })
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
