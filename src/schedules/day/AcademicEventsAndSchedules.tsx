/*
 * Shows the date, two tabs for events and timetable, and a footer button that leads to the leave
 * form or to a leave already announced. One load of the day feeds the lot: the events, the
 * timetable and the choice of button. The role of the user is asked for separately, and the button
 * to announce waits for that answer.
 */
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { checkUserRoleForAnnounceLeaveApi } from '@/api/leave'
import { failureText } from '@/core/services/failure'
import { signColors } from '@/schedules/calendar/colors'
import { dateText } from '@/schedules/calendar/month'
import { Button } from '@/ui/Button'
import { useLoad } from '@/ui/data/useLoad'
import { monthNames } from '@/ui/dates/useMonthYear'
import { colors, inColumn, space, text } from '@/ui/design'
import { useMoves } from '@/ui/navigation/useMoves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Problem } from '@/ui/Problem'
import { Screen } from '@/ui/Screen'
import { TabPages } from '@/ui/TabPages'
import { AcademicEvents } from './AcademicEvents'
import { leaveButton } from './leaveTexts'
import { TimetableEvents } from './TimetableEvents'
import { useDaySchedules } from './useDay'

/** One day of the calendar: the institution's events, the user's classes, and the way to announce leave. */
export function AcademicEventsAndSchedules({ route }: ScreenProps<'AcademicEventsAndSchedules'>) {
  const moves = useMoves()
  // The holiday and today flags come with the route and are not worked out again from the day's
  // record.
  const { req, isHoliday, isCurrentDay } = route.params
  const load = useDaySchedules(req)
  const { day } = load
  const isOnLeave = !!day?.iAmOnLeave
  // A leave that is already held can be opened at once; to announce one, the classes must have
  // come first, as they are what it suspends.
  const waits = load.loading && !isOnLeave
  const staff = useLoad(['leaveStaff'], checkUserRoleForAnnounceLeaveApi)
  // Undefined means no footer. Until the role is known isStaff is false, so at first nobody is
  // offered to announce, though an existing leave can be viewed.
  const action = leaveButton({ date: req, day, isHoliday, isStaff: !!staff.data?.exist })
  const isLow = useWindowDimensions().height < 500
  // A holiday that is also today takes the holiday colour.
  const ink = isHoliday ? signColors.holiday : isCurrentDay ? colors.accent : '#000'
  // The load counts as loading even after a failure if no classes are held, so waits and failed
  // can be true together; that is when the retry takes the button's place. With classes held, a
  // failure leaves the button usable.
  return (
    <Screen
      title="Events"
      footer={
        action &&
        (waits && load.failed ? (
          <View style={styles.failure}>
            <Problem>{failureText(load.failed)}</Problem>
            <Button kind="outline" title="Try again" onPress={load.refresh} />
          </View>
        ) : (
          <Button
            title={waits ? 'Please Wait...' : action}
            kind={isOnLeave ? 'outline' : 'main'}
            disabled={waits}
            onPress={() =>
              moves.goTo('TutorLeaveAnnounce', {
                isForEdit: isOnLeave,
                date: dateText(req),
                day: req.day,
              })
            }
          />
        ))
      }
    >
      <View style={styles.date}>
        <Text style={[styles.day, isLow && styles.low, { color: ink }]} allowFontScaling={false}>
          {String(req.day).padStart(2, '0')}
        </Text>
        <View>
          <Text style={text.title}>{monthNames[req.month - 1]}</Text>
          <Text style={text.body}>{req.year}</Text>
        </View>
      </View>
      <TabPages
        place="top"
        tabs={[
          {
            route: 'AcademicEvents',
            label: 'Events',
            draw: () => <AcademicEvents events={day?.academicEvents} />,
          },
          {
            route: 'TimetableEvents',
            label: 'Timetable',
            // Gets the same load as the footer, so a refresh pulled in the list also ends or
            // renews the wait of the button.
            draw: () => <TimetableEvents date={req} load={load} />,
          },
        ]}
      />
    </Screen>
  )
}

const styles = StyleSheet.create({
  date: { ...inColumn, flexDirection: 'row', alignItems: 'center', gap: space.m, paddingHorizontal: space.l },
  day: { fontSize: 64, lineHeight: 80, fontWeight: 'bold' },
  low: { fontSize: 36, lineHeight: 48 },
  failure: { gap: space.s },
})
