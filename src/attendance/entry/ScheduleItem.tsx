import { StyleSheet, Text, View } from 'react-native'
import { format } from 'date-fns/format'
import { parse } from 'date-fns/parse'
import type { ScheduleRecord } from '@/records/work'
import { CheckBox } from '@/ui/CheckBox'
import { colors, radius, space, text } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'
import { timesOf } from './times'

const shown = (clock: string) => (clock ? format(parse(clock, 'HH:mm', new Date(0)), 'hh:mm a') : '')

interface Props {
  schedule: ScheduleRecord
  index: number
  isSelected: boolean
  onSelectSchedule(): void
}

/** One class of the tutor's timetable. */
export function ScheduleItem({ schedule, index, isSelected, onSelectSchedule }: Props) {
  const { start, end } = timesOf(schedule)
  return (
    <Touchable
      style={[styles.row, isSelected && styles.selected]}
      pressed="shade"
      onPress={onSelectSchedule}
      accessibilityRole="radio"
      accessibilityState={{ checked: isSelected }}
    >
      <CheckBox checked={isSelected} />
      <View style={styles.middle}>
        <Text style={text.strong}>Session {index + 1}</Text>
        {!!schedule.subject && (
          <View style={styles.line}>
            <Icon name="book-outline" size={14} color={colors.faint} />
            <Text style={text.small} numberOfLines={1}>
              {schedule.subject}
            </Text>
          </View>
        )}
      </View>
      <View style={styles.line}>
        <Icon name="time-outline" size={14} color={colors.faint} />
        <Text style={text.small}>
          {shown(start)} - {shown(end)}
        </Text>
      </View>
    </Touchable>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: 50,
    paddingHorizontal: space.m,
    paddingVertical: space.s,
    borderWidth: 1,
    borderColor: colors.edge,
    borderRadius: radius.m,
  },
  selected: { borderColor: colors.accent, backgroundColor: colors.tint },
  middle: { flex: 1 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
})
