/*
 * Draws one choice in a radio list of classes: its place in the list, its hours on a twelve-hour
 * clock and, where there is one, its subject. It holds no state; the parent decides through
 * isSelected which row is marked and hears of a press through onSelectSchedule. The times pass
 * through timesOf, which cuts them to "HH:mm", the only form that shown can read.
 */
import { StyleSheet, Text, View } from 'react-native'
import { format } from 'date-fns/format'
import { parse } from 'date-fns/parse'
import type { ScheduleRecord } from '@/records/work'
import { CheckBox } from '@/ui/CheckBox'
import { colors, radius, space, text } from '@/ui/design'
import { Fact } from '@/ui/Fact'
import { Touchable } from '@/ui/Touchable'
import { timesOf } from './times'

/**
 * The fixed date merely carries the time, so "14:05" becomes "02:05 PM". An empty time has to stay
 * empty, because format throws on the invalid date that parse would return for it.
 */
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
      <CheckBox checked={isSelected} radio />
      <View style={styles.middle}>
        <Text style={text.strong}>Session {index + 1}</Text>
        <View style={styles.facts}>
          <Fact icon="time-outline" words={`${shown(start)} - ${shown(end)}`} />
          {!!schedule.subject && <Fact icon="book-outline" words={schedule.subject} />}
        </View>
      </View>
    </Touchable>
  )
}

/**
 * A selected row changes only its colours, so the list doesn't shift when another class is chosen.
 */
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
  facts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space.l },
})
