/*
 * Sums up one past class in a row, with its name, start, duration and number of participants. The
 * list of participants and the duration are prepared here and travel with the record to the page
 * that a press opens, so that page needn't derive them again.
 */
import { StyleSheet, View } from 'react-native'
import { getDateAndTime } from '@/core/common/times'
import type { LiveClassReportRecord } from '@/records/liveClass'
import { colors, space } from '@/ui/design'
import { Fact } from '@/ui/Fact'
import { Icon } from '@/ui/Icon'
import { LeadingRow } from '@/ui/LeadingRow'
import { useMoves } from '@/ui/navigation/useMoves'
import { attendants } from './attendants'
import { durationText } from './durationText'

/** One class that was held. */
export function ClassroomReportItem({ item }: { item: LiveClassReportRecord }) {
  const moves = useMoves()
  // Repeats are dropped before counting: entries for 7, 8 and '7' make two participants.
  const participants = attendants(item)
  // For 150 seconds this is '2 mins ' with a space at its end, which the row trims for its own
  // use.
  const duration = durationText(item.duration)
  return (
    <LeadingRow
      picture={
        <View style={styles.board}>
          <Icon name="easel-outline" size={20} color={colors.accent} />
        </View>
      }
      title={item.channelName}
      lines={2}
      onPress={() => moves.push('ClassReportSingle', { item, participants, duration })}
    >
      <Fact icon="calendar-outline" words={getDateAndTime(item.startTime)} />
      <View style={styles.facts}>
        <Fact icon="time-outline" words={duration.trim()} />
        <Fact icon="people-outline" words={String(participants.length)} label="Participants" />
      </View>
    </LeadingRow>
  )
}

/**
 * A radius of 20 on a square of 40 gives the circle behind the icon.
 */
const styles = StyleSheet.create({
  board: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: colors.tint,
  },
  facts: { flexDirection: 'row', gap: space.l },
})
