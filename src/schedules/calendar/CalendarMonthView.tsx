/*
 * Loads one month at a time and draws it as rows of seven days under the weekday names, with a
 * legend below. The month in `shown` decides both the title and the record that is loaded; the
 * period bar moves it. The record is loaded again when the page regains focus, and announced leave
 * is written straight into the kept record. Pressing a day opens its events and schedules.
 */
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { getCalendarMonthDataApi } from '@/api/calendar'
import { changeRecord } from '@/core/kept/cache'
import { useObservable } from '@/core/hubs/hub'
import { calendarPageObservables } from '@/core/hubs/calendarPageObservables'
import { variables } from '@/core/common/theme'
import type { CalendarDayRecord } from '@/records/calendar'
import { useLoad } from '@/ui/data/useLoad'
import { useReloadOnFocus } from '@/ui/data/useReloadOnFocus'
import { monthNames, type MonthYear } from '@/ui/dates/useMonthYear'
import { colors } from '@/ui/design'
import { Loaded } from '@/ui/Loaded'
import { Screen } from '@/ui/Screen'
import { useMoves } from '@/ui/navigation/useMoves'
import { signColors } from './colors'
import { DayView } from './DayView'
import { LeaveIcon } from './LeaveIcon'
import { Legend, type Sign } from './Legend'
import { LoaderScreen } from './LoaderScreen'
import { isHoliday, isToday, monthAfter, monthId, weeksOf, withLeave } from './month'
import { PeriodBar } from './PeriodBar'

/**
 * These names head the columns by position alone, so the order must agree with the weeks that
 * `weeksOf` lays out below them.
 */
const weekdays = ['Sun', 'Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat']

/**
 * Each entry pairs a sentence with a sample of the look it explains. The samples are written out
 * here, so a sign that changes in the day cells must be changed here too.
 */
const signs: Sign[] = [
  { means: 'Indicates today', box: { borderColor: colors.primary } },
  { means: 'Indicates Holiday', number: { color: signColors.holiday } },
  { means: "Indicates that you've live classes on that day", stripe: signColors.classes },
  { means: "Indicates that you've events on that day", box: { backgroundColor: signColors.events } },
  { means: "Indicates that you've announced leave on that day", icon: <LeaveIcon size={14} /> },
]

/**
 * A reply without `events` counts as a failed load, because the grid can't be laid out without
 * them. An empty list passes, since an array is truthy even when it has no entries.
 */
async function loadMonth({ month, year }: MonthYear) {
  const reply = await getCalendarMonthDataApi(month, year)
  return reply.events ? reply : Promise.reject({})
}

/** The user's own month: classes, holidays, events and leave. A day opens what is on. */
export function CalendarMonthView({ start }: { start: MonthYear }) {
  const moves = useMoves()
  // `start` gives only the first month. Stepping changes `shown` alone, so the parent doesn't
  // learn of it, and a later change of `start` has no effect while this view stays mounted.
  const [shown, show] = useState(start)
  // The month is part of the key, so each month has a record of its own and stepping asks for
  // another one.
  const load = useLoad(['calendarMonth', monthId(shown)], () => loadMonth(shown))
  useReloadOnFocus(load.reload)
  // The date is split as year, then month: '2024-03-09' gives 2024 and 3, and the day is dropped.
  // The record to change is found by the date of the leave and not by `shown`, so leave in a month
  // that isn't on screen doesn't end up in the visible one. The key must be built as in the load
  // above, or the change would miss the record.
  useObservable(calendarPageObservables.getLeaveAnnouncementObservable, ({ date, leave }) => {
    const [year, month] = date.split('-').map(Number) as [number, number]
    changeRecord('calendarMonth', monthId({ year, month }), (old) => withLeave(old, date, leave))
  })

  // The request takes month and year from the day itself and not from `shown`. The same object
  // decides whether the day is today, so the cell and the page it opens agree on that.
  const draw = (day: CalendarDayRecord) => {
    const req = { day: day.dayOfMonth, month: day.month, year: day.year }
    const isCurrentDay = isToday(req)
    const open = () =>
      moves.goTo('AcademicEventsAndSchedules', {
        req,
        isHoliday: isHoliday(day.academicEvents),
        isCurrentDay,
      })
    return <DayView day={day} isToday={isCurrentDay} onPress={open} />
  }
  return (
    <Screen scroll contentStyle={styles.page}>
      <PeriodBar
        title={`${monthNames[shown.month - 1]} ${shown.year}`}
        unit="month"
        onStep={(steps) => show(monthAfter(shown, steps))}
      />
      <Loaded load={load} skeleton={<LoaderScreen />}>
        {({ events, startDayInWeek }) => (
          <>
            <View style={styles.weekdays}>
              {weekdays.map((name) => (
                <Text key={name} style={styles.weekday} maxFontSizeMultiplier={1.2}>
                  {name}
                </Text>
              ))}
            </View>
            {weeksOf(events, startDayInWeek).map((week, at) => (
              <View key={at} style={styles.week}>
                {week.map((day, place) => (
                  <View key={place} style={styles.place}>
                    {day ? draw(day) : <View style={styles.blank} />}
                  </View>
                ))}
              </View>
            ))}
            <Legend title="Select a date to view the events and timetable" signs={signs} />
          </>
        )}
      </Loaded>
    </Screen>
  )
}

/**
 * Empty places keep a border and a height of their own, so the grid stays whole before the first
 * day and after the last.
 */
const styles = StyleSheet.create({
  page: { gap: 0, padding: 0, maxWidth: '100%' },
  weekdays: { flexDirection: 'row', backgroundColor: variables.primaryColorOpacity },
  weekday: {
    flex: 1,
    paddingVertical: 6,
    fontSize: 14,
    fontWeight: '600',
    textAlign: 'center',
    color: colors.ink,
  },
  week: { flexDirection: 'row' },
  place: { flex: 1 },
  blank: { height: 80, borderWidth: 1.5, borderColor: signColors.border, borderRadius: 5 },
})
