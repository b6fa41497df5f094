/*
 * Draws one row of the list of held classes and opens the full report when it is pressed. Two
 * flags are worked out here from the classroom, the report and the reader: whether payment lines
 * belong on the row at all, and whether the amounts in them may be read. They steer the row's
 * colour and texts and travel with the report to the AttendanceSingle page, which checks them
 * again.
 */
import { StyleSheet, Text, View } from 'react-native'
import { money } from '@/core/common/money'
import { getDateAndTime } from '@/core/common/times'
import { useMe } from '@/core/user/me'
import type { SessionAttendanceReportRecord } from '@/records/attendance'
import type { ClassroomRecord } from '@/records/classroom'
import { colors, space, text } from '@/ui/design'
import { Fact } from '@/ui/Fact'
import { Icon } from '@/ui/Icon'
import { useMoves } from '@/ui/navigation/useMoves'
import { Touchable } from '@/ui/Touchable'
import { seesAmounts, sessionLength, showsPayment } from './sessionTexts'

interface Props {
  item: SessionAttendanceReportRecord
  classroom: ClassroomRecord
}

/** One class that was held. */
export function AttendanceListItem({ item, classroom }: Props) {
  const me = useMe()
  const moves = useMoves()
  // Handed on as it comes, even with a trailing blank such as "2 mins "; the texts below trim it
  // when they show it.
  const duration = sessionLength(item.duration)
  const showPaymentInfo = showsPayment(classroom)
  // Kept apart from showPaymentInfo: a tutor may see that there are payment lines, yet gets dashes
  // in them for a class that someone else held.
  const canShow = seesAmounts(classroom, item, me.id)
  // A missing amount counts as 0 and is shown as money, so a dash means only that the reader may
  // not see it.
  const amount = (value?: number) => (canShow ? money(value ?? 0, item.currency) : '-')
  return (
    <Touchable
      style={[styles.row, item.noPayment && showPaymentInfo && canShow && styles.unpaid]}
      pressed="shade"
      onPress={() =>
        moves.push('AttendanceSingle', {
          attendanceReport: item,
          duration,
          classroom,
          showPaymentInfo,
          canShow,
        })
      }
    >
      <View style={styles.middle}>
        <Text style={text.strong}>{getDateAndTime(item.startTime)}</Text>
        <Fact
          icon="school-outline"
          words={`${item.broadcasterFName ?? ''} ${item.broadcasterLName ?? ''}`.trim()}
        />
        <View style={styles.facts}>
          <Fact icon="time-outline" words={duration.trim()} />
          <Fact icon="people-outline" words={String(item.participants?.length ?? 0)} label="Participants" />
          {!!item.platform && <Fact icon="desktop-outline" words={item.platform} />}
        </View>
        {showPaymentInfo && (
          <View style={styles.facts}>
            <Text style={text.note}>
              Amount : <Text style={styles.amount}>{amount(item.amountPayable)}</Text>
            </Text>
            <Text style={text.note}>
              Extra Payments : <Text style={styles.amount}>{amount(item.extraPaymentForSpecialClass)}</Text>
            </Text>
          </View>
        )}
      </View>
      <Icon name="chevron-forward" size={20} color={colors.faint} />
    </Touchable>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingHorizontal: space.l,
    paddingVertical: space.m,
  },
  unpaid: { backgroundColor: '#f0c0c0' },
  middle: { flex: 1, gap: space.xs },
  facts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space.l, rowGap: space.xs },
  amount: { fontSize: 14, fontWeight: '600', color: colors.ink },
})
