/*
 * Draws a day of the month grid as a button, with its signs laid over a box of fixed height.
 * Everything shown is worked out from the day's record and isToday, which the parent decides; the
 * same facts are put into words for screen readers.
 */
import { StyleSheet, Text, View } from 'react-native'
import type { CalendarDayRecord } from '@/records/calendar'
import { colors, radius } from '@/ui/design'
import { Touchable } from '@/ui/Touchable'
import { signColors } from './colors'
import { LeaveIcon } from './LeaveIcon'
import { isHoliday } from './month'

interface Props {
  day: CalendarDayRecord
  isToday: boolean
  onPress(): void
}

/** One day of the month: its number, and signs for what is on. */
export function DayView({ day, isToday, onPress }: Props) {
  const { dayOfMonth, academicEvents = [], totalEvents = 0, iAmOnLeave } = day
  const isFree = isHoliday(academicEvents)
  // Facts that do not hold leave false or undefined here and are filtered out before joining: a
  // holiday with classes that falls on today reads "7, today, holiday, live classes".
  const said = [
    dayOfMonth,
    isToday && 'today',
    isFree ? 'holiday' : academicEvents.length > 0 && 'events',
    totalEvents > 0 && 'live classes',
    iAmOnLeave && 'on leave',
  ]
  // Later styles win, so a holiday that is also today has its number in the holiday colour but
  // keeps today's border. Classes on a day of leave get the stripe for missed ones.
  return (
    <Touchable
      style={[styles.day, isToday && styles.today, academicEvents.length > 0 && styles.events]}
      onPress={onPress}
      accessibilityLabel={said.filter(Boolean).join(', ')}
    >
      <Text
        style={[styles.number, isToday && styles.now, isFree && styles.holiday]}
        maxFontSizeMultiplier={1.3}
      >
        {dayOfMonth}
      </Text>
      {iAmOnLeave && (
        <View style={styles.leave}>
          <LeaveIcon size={12} />
        </View>
      )}
      {totalEvents > 0 && (
        <View
          style={[
            styles.classes,
            { backgroundColor: iAmOnLeave ? signColors.missedClasses : signColors.classes },
          ]}
        />
      )}
    </Touchable>
  )
}

/**
 * The leave icon and the stripe are placed absolutely, which keeps the number centred whether or
 * not they are there; the hidden overflow cuts the stripe to the rounded corners.
 */
const styles = StyleSheet.create({
  day: {
    height: 80,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderWidth: 1.5,
    borderColor: signColors.border,
    borderRadius: radius.s - 1,
    backgroundColor: colors.surface,
  },
  today: { borderColor: colors.primary },
  events: { backgroundColor: signColors.events },
  number: { fontSize: 18, fontWeight: 'bold', color: '#000' },
  now: { color: colors.accent },
  holiday: { color: signColors.holiday },
  leave: { position: 'absolute', top: 5, left: 5 },
  classes: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 3 },
})
