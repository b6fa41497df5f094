/*
 * Loads a classroom's timetable for one week and lets the user move between weeks. The chosen
 * start date drives the request, the heading and the grid; a pressed class is kept in state and
 * opens the card. Schedule events and a return to the page load the week again. Week turns the
 * loaded days into pieces and picks the time to scroll to.
 */
import { addDays } from 'date-fns/addDays'
import { format } from 'date-fns/format'
import { useMemo, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { getClassroomTimeTableApi } from '@/api/schedules'
import { useObservable } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import { sameId } from '@/core/common/ids'
import { dayText } from '@/core/common/times'
import type { TimetableDayRecord } from '@/records/calendar'
import type { Id } from '@/records/common'
import type { ScheduleRecord } from '@/records/work'
import { useLoad } from '@/ui/data/useLoad'
import { useReloadOnFocus } from '@/ui/data/useReloadOnFocus'
import { colors, radius, space, text, touch } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Loaded } from '@/ui/Loaded'
import { Touchable } from '@/ui/Touchable'
import { EventCard } from './EventCard'
import { TimeTableView } from './TimeTableView'
import { beginOf, piecesOf, thisWeek, weekAfter } from './week'

/** A classroom's classes, week by week. */
export function WeekSchedules({ classroomID }: { classroomID: Id }) {
  const [start, setStart] = useState(thisWeek)
  const startDate = dayText(start)
  // The key holds the start date, so weeks are loaded apart from each other. Both ends are named:
  // start plus 6 days makes seven, such as 2026-03-01 to 2026-03-07.
  const load = useLoad(['timetable', classroomID, startDate], () =>
    getClassroomTimeTableApi(classroomID, { startDate, endDate: dayText(addDays(start, 6)) }),
  )
  // A page that stayed open shows the week that it is now, unless another one was chosen.
  const [current, setCurrent] = useState(start)
  // Current is the week that was the present one at the last visit. If the page opened on the week
  // of 1 March and gets focus on 9 March, it moves to 8 March; had the user gone on to 15 March,
  // it would stay there. The dates are compared as text, since equal Date objects are still
  // different objects.
  useReloadOnFocus(() => {
    const now = thisWeek()
    if (startDate === dayText(current)) setStart(now)
    setCurrent(now)
    load.reload()
  })
  const [open, setOpen] = useState<ScheduleRecord>()
  const [created, setCreated] = useState<Id>()

  useObservable(observables.getClassroomScheduleObservable, (event) => {
    if (!sameId(event.classroomID, classroomID)) return
    const { id } = event.schedule
    if (event.scrollToItem) setCreated(id)
    // With a loaded week, an event matters if it deletes a class that is shown or brings one that
    // isn't. The double negations turn undefined into false, so that the two sides can be
    // compared.
    const isShown = load.data?.some(({ events }) => events?.some((one) => sameId(one.id, id)))
    // A week that is still on its way may lack the change.
    if (load.current && !!event.delete !== !!isShown) return
    if (event.delete && sameId(open?.id, id)) setOpen(undefined)
    load.reload()
  })
  // Choosing a week also forgets the new class, so that coming back later doesn't scroll to it
  // again.
  const show = (week: Date) => {
    setStart(week)
    setCreated(undefined)
  }
  // The target is a function, so "This week" is worked out at the press and not when the button
  // was drawn.
  const button = (label: string, to: () => Date, face: 'chevron-back' | 'chevron-forward' | 'today') => (
    <Touchable style={styles.button} onPress={() => show(to())} accessibilityLabel={label}>
      {face === 'today' ? (
        <Text style={styles.today}>{format(new Date(), 'dd')}</Text>
      ) : (
        <Icon name={face} color={colors.accent} />
      )}
    </Touchable>
  )
  // The start date as key makes a new Week for another week, which then finds its own first hour.
  return (
    <View style={styles.page}>
      <View style={styles.bar}>
        <Text style={[text.heading, styles.title]}>{format(start, 'MMMM yyyy')}</Text>
        {button('Previous week', () => weekAfter(start, -1), 'chevron-back')}
        {button('This week', thisWeek, 'today')}
        {button('Next week', () => weekAfter(start, 1), 'chevron-forward')}
      </View>
      <Loaded load={load}>
        {(days) => <Week key={startDate} start={start} days={days} created={created} onPress={setOpen} />}
      </Loaded>
      <EventCard schedule={open} onClose={() => setOpen(undefined)} />
    </View>
  )
}

interface WeekProps {
  start: Date
  days: readonly TimetableDayRecord[]
  /** The class that was planned just now. */
  created?: Id
  onPress(schedule: ScheduleRecord): void
}

/** Opens at the first hour of the week that has a class, and goes to one that has just been planned. */
function Week({ start, days, created, onPress }: WeekProps) {
  const pieces = useMemo(() => piecesOf(days, start), [days, start])
  // Fixed when the week is first drawn, so a reload with an earlier class doesn't move the view.
  // It takes the class's own start: the part after midnight of a class at 23:30 counts as 1410,
  // not 0.
  const [first] = useState(() => (pieces.length ? Math.min(...pieces.map(beginOf)) : undefined))
  const at = pieces.find(({ schedule }) => sameId(schedule.id, created))?.from ?? first
  // A reload that leaves the time unchanged keeps the same object, and the view doesn't scroll.
  const reveal = useMemo(() => (at === undefined ? undefined : { at }), [at])
  return <TimeTableView start={start} pieces={pieces} reveal={reveal} onPress={onPress} />
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.surface },
  bar: { flexDirection: 'row', alignItems: 'center', gap: space.s, padding: space.s, paddingLeft: space.l },
  title: { flex: 1 },
  button: {
    width: touch,
    height: touch,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.m,
    backgroundColor: colors.ground,
  },
  today: { fontSize: 15, fontWeight: 'bold', color: colors.accent },
})
