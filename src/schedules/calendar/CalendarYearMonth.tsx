/*
 * Draws a month as a small grid of day numbers under a row of weekday names, the whole of it one
 * button. The days of the record are cut into Sunday-first weeks, and the colour of a number comes
 * from that day's own events and count. It keeps no state: a press goes straight to the parent
 * through onPress.
 */
import { StyleSheet, Text, View } from 'react-native'
import { variables } from '@/core/common/theme'
import type { CalendarYearDayRecord, CalendarYearMonthRecord } from '@/records/calendar'
import { monthNames } from '@/ui/dates/useMonthYear'
import { colors, space } from '@/ui/design'
import { Touchable } from '@/ui/Touchable'
import { signColors } from './colors'
import { isHoliday, isToday, weeksOf } from './month'

const weekdays = ['SU', 'MO', 'TU', 'WE', 'TH', 'FR', 'SA']

/**
 * A holiday wins over classes: a day with a holiday and a totalEvents of 3 takes the holiday
 * colour. A missing totalEvents counts as 0 and leaves the number black.
 */
const inkOf = ({ events, totalEvents = 0 }: CalendarYearDayRecord) =>
  isHoliday(events) ? signColors.holiday : totalEvents > 0 ? signColors.eventNumber : '#000'

interface Props {
  /** From 0 for January. */
  index: number
  /**
   * Its startDayInWeek sets the blanks before the first day: 3 gives three, 7 gives none.
   */
  month: CalendarYearMonthRecord
  onPress(): void
}

/** A month of the academic year, small. */
export function CalendarYearMonth({ index, month, onPress }: Props) {
  // Blank places are still drawn, as empty cells, because the cells share the row's width equally
  // and a missing one would shift its week out of line with the weekday names.
  return (
    <Touchable style={styles.month} onPress={onPress} accessibilityLabel={monthNames[index]}>
      <Text style={styles.title} maxFontSizeMultiplier={1.2}>
        {monthNames[index]}
      </Text>
      <View style={styles.week}>
        {weekdays.map((name) => (
          <Text key={name} style={[styles.cell, styles.weekday]} allowFontScaling={false}>
            {name}
          </Text>
        ))}
      </View>
      {weeksOf(month.days, month.startDayInWeek).map((week, at) => (
        <View key={at} style={styles.week}>
          {week.map((day, place) => (
            <Text
              key={place}
              style={[
                styles.cell,
                day && { color: inkOf(day) },
                day && isToday({ ...day, day: day.dayOfMonth }) && styles.today,
              ]}
              allowFontScaling={false}
            >
              {day?.dayOfMonth}
            </Text>
          ))}
        </View>
      ))}
    </Touchable>
  )
}

const styles = StyleSheet.create({
  month: { minHeight: 160, paddingHorizontal: space.s, paddingBottom: space.l },
  title: { paddingBottom: space.xs, fontSize: 15, fontWeight: '600', color: colors.accent },
  week: { flexDirection: 'row' },
  cell: { flex: 1, fontSize: 11, lineHeight: 18, textAlign: 'center' },
  weekday: { fontSize: 9, color: colors.soft },
  today: { fontWeight: 'bold', borderRadius: 4, backgroundColor: variables.primaryColorOpacity },
})
