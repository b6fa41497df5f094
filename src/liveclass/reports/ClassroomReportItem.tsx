import { StyleSheet, Text, View } from 'react-native'
import { getDateAndTime } from '@/core/common/times'
import type { LiveClassReportRecord } from '@/records/liveClass'
import { colors, space, text } from '@/ui/design'
import { Fact } from '@/ui/Fact'
import { Icon } from '@/ui/Icon'
import { useMoves } from '@/ui/navigation/useMoves'
import { Touchable } from '@/ui/Touchable'
import { attendants } from './attendants'
import { durationText } from './durationText'

/** One class that was held. */
export function ClassroomReportItem({ item }: { item: LiveClassReportRecord }) {
  const moves = useMoves()
  const participants = attendants(item)
  const duration = durationText(item.duration)
  return (
    <Touchable
      style={styles.row}
      pressed="shade"
      onPress={() => moves.push('ClassReportSingle', { item, participants, duration })}
    >
      <View style={styles.board}>
        <Icon name="easel-outline" size={20} color={colors.accent} />
      </View>
      <View style={styles.middle}>
        <Text style={text.strong} numberOfLines={2}>
          {item.channelName}
        </Text>
        <Fact icon="calendar-outline" words={getDateAndTime(item.startTime)} />
        <View style={styles.facts}>
          <Fact icon="time-outline" words={duration.trim()} />
          <Fact icon="people-outline" words={String(participants.length)} label="Participants" />
        </View>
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
  board: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: colors.tint,
  },
  middle: { flex: 1, gap: 2 },
  facts: { flexDirection: 'row', gap: space.l },
})
