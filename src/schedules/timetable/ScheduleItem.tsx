/*
 * Shows one weekly class as a card with its times, tutor, subject and weekdays, and lets an admin
 * delete it. The leave state shapes the card: a replaced class gets a box for the substitute, a
 * suspended one is dimmed and gets a notice. Deletion runs from the button through a question to
 * the API call, and then an event tells the rest of the app.
 */
import { StyleSheet, Text, View } from 'react-native'
import { deleteClassroomScheduleApi } from '@/api/schedules'
import { saysOk } from '@/core/services/failure'
import { observables } from '@/core/hubs/observables'
import { getDayV1, getTimeV1 } from '@/core/common/times'
import type { Id } from '@/records/common'
import type { ScheduleRecord } from '@/records/work'
import { IconLine } from '@/schedules/IconLine'
import { leaveState } from '@/schedules/leaveState'
import { SubstituteBox } from '@/schedules/SubstituteBox'
import { Suspended } from '@/schedules/Suspended'
import { clockOf } from '@/schedules/times'
import { TutorLine } from '@/schedules/TutorLine'
import { useAsk, toDelete } from '@/ui/ask'
import { CircularLoader } from '@/ui/CircularLoader'
import { useAction } from '@/ui/data/useAction'
import { colors, radius, shadow, space, text, touch } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { fullName } from '@/ui/people/PersonRow'
import { Touchable } from '@/ui/Touchable'
import { labelOf, sunday } from './weekdays'

/** "Today 02:35 PM"; the day alone when the text names no time. */
const moment = (time?: string | null) =>
  time ? [getDayV1(time), time.includes('T') && getTimeV1(time)].filter(Boolean).join(' ') : '-'

interface Props {
  schedule: ScheduleRecord
  classroomID: Id
  /** May delete it. */
  isAdmin: boolean
}

/** A weekly class of a classroom, as it stands today. */
export function ScheduleItem({ schedule, classroomID, isAdmin }: Props) {
  // The defaults cover undefined fields: without days the row of weekdays is empty, and without a
  // tutor the lines below still get an object to read.
  const {
    id,
    start,
    end,
    subject,
    daysInWeek = [],
    autoDeleteTime,
    tutor = {},
    substituteSchedule,
  } = schedule
  // Decides where the delete button goes: beside the times for 'held', inside the notice for
  // 'suspended'.
  const state = leaveState(schedule)
  const ask = useAsk()
  // The server's reply is checked for its text, not just for having arrived, before the deletion
  // counts as good.
  const deletion = useAction(() => deleteClassroomScheduleApi(classroomID, id), {
    good: (reply) => saysOk(reply, 'Deleted successfully'),
    said: 'Schedule deleted',
    // The week view listens for this event: it closes the card of the deleted class and loads its
    // week again. It finds the class by the id in the schedule, and scrollToItem is false because
    // there is nothing left to scroll to.
    saved: () =>
      observables.triggerClassroomScheduleObservable({
        classroomID,
        schedule,
        delete: true,
        scrollToItem: false,
      }),
  })
  async function remove() {
    const yes = await ask(toDelete('Delete Schedule', 'Are you surev you want to delete this schedule?'))
    // Nothing is sent to the server until the question has been answered with yes.
    if (yes) deletion.start()
  }
  // For a user who isn't an admin this is false, which React draws as nothing, so the places that
  // use it need no check of their own. While the deletion runs, the button is disabled and shows a
  // loader, which keeps a second press from starting another one.
  const deleteButton = isAdmin && (
    <Touchable
      style={styles.delete}
      onPress={() => void remove()}
      disabled={deletion.busy}
      accessibilityLabel="Delete Schedule"
    >
      {deletion.busy ? (
        <CircularLoader size={20} />
      ) : (
        <Icon name="trash-outline" size={22} color={colors.danger} />
      )}
    </Touchable>
  )
  // The notice stands outside the facts, so the half opacity of a suspended class doesn't reach
  // the delete button in it. A creation time that is missing shows as "-", while a missing
  // deletion time leaves out its whole line. The days serve as keys, so a day may occur once in
  // the list.
  return (
    <View style={styles.card}>
      <View style={[styles.facts, state === 'suspended' && styles.off]}>
        <View style={styles.top}>
          <View style={styles.when}>
            <View style={styles.times}>
              <Icon name="time-outline" size={18} color={colors.accent} />
              <Text style={text.strong}>{`${clockOf(start)} - ${clockOf(end)}`}</Text>
            </View>
            <Text style={text.note} numberOfLines={1}>
              Created on : <Text style={styles.bold}>{moment(schedule.time)}</Text>
            </Text>
          </View>
          {state === 'held' && deleteButton}
        </View>
        <TutorLine tutor={tutor} away={state === 'replaced' ? 'is on leave today.' : undefined} />
        {!!subject && <IconLine icon="book-outline">{subject}</IconLine>}
        <View style={styles.days}>
          {daysInWeek.map((day) => (
            <Text key={day} style={[styles.day, day === sunday && styles.sunday]} maxFontSizeMultiplier={1.2}>
              {labelOf(day)}
            </Text>
          ))}
        </View>
        {!!autoDeleteTime && (
          <View style={styles.times}>
            <Icon name="warning-outline" size={16} color={colors.danger} />
            <Text style={styles.ends}>Scheduled to be deleted on {moment(autoDeleteTime)}</Text>
          </View>
        )}
      </View>
      {state === 'replaced' && <SubstituteBox substitute={substituteSchedule} />}
      {state === 'suspended' && (
        <Suspended title="Schedule Suspended." text={`${fullName(tutor)} is on leave.`}>
          {deleteButton}
        </Suspended>
      )}
    </View>
  )
}

/**
 * The negative margin of the delete button lets its full touch size reach into the card's padding
 * without making the top row that much taller.
 */
const styles = StyleSheet.create({
  card: { overflow: 'hidden', borderRadius: radius.m, backgroundColor: colors.surface, ...shadow.card },
  facts: { gap: space.s, padding: space.m },
  off: { opacity: 0.5 },
  top: { flexDirection: 'row', alignItems: 'flex-start', gap: space.s },
  when: { flex: 1, gap: 2 },
  times: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  bold: { fontWeight: 'bold' },
  delete: { width: touch, height: touch, alignItems: 'center', justifyContent: 'center', margin: -space.s },
  days: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  day: {
    overflow: 'hidden',
    paddingHorizontal: space.s,
    borderRadius: radius.s,
    fontSize: 11,
    lineHeight: 20,
    fontWeight: 'bold',
    color: '#fff',
    backgroundColor: colors.accent,
  },
  sunday: { backgroundColor: colors.danger },
  ends: { ...text.note, flex: 1, fontWeight: 'bold', fontStyle: 'italic', color: colors.danger },
})
