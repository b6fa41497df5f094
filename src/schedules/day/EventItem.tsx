/*
 * Shows a class as a card with its classroom, tutor, time and subject, and looks up the classroom
 * when pressed. The leave state of the class decides the rest: a replaced class gains a box with
 * its substitute, a suspended one is faded, cannot be pressed and says why. Navigation waits until
 * the classroom has been read, with a spinner over the facts meanwhile.
 */
import { StyleSheet, Text, View } from 'react-native'
import { getClassroomByIDApi } from '@/api/classrooms'
import { pageOf } from '@/core/user/access'
import { readRecord } from '@/core/kept/cache'
import type { Id } from '@/records/common'
import type { ScheduleRecord } from '@/records/work'
import { IconLine } from '@/schedules/IconLine'
import { leaveState } from '@/schedules/leaveState'
import { SubstituteBox } from '@/schedules/SubstituteBox'
import { Suspended } from '@/schedules/Suspended'
import { formatTime } from '@/schedules/times'
import { TutorLine } from '@/schedules/TutorLine'
import { CircularLoader } from '@/ui/CircularLoader'
import { useAction } from '@/ui/data/useAction'
import { colors, radius, shadow, space, text } from '@/ui/design'
import { useMoves } from '@/ui/navigation/useMoves'
import { fullName } from '@/ui/people/PersonRow'
import { Touchable } from '@/ui/Touchable'

interface Props {
  schedule: ScheduleRecord
  /** "will be on leave." */
  away: string
}

/** A class of the day; it opens its classroom, unless nobody holds it. */
export function EventItem({ schedule, away }: Props) {
  const moves = useMoves()
  const { classroom, tutor = {}, start, end, subject, substituteSchedule } = schedule
  const state = leaveState(schedule)
  // The id goes through readRecord, with the request as its source, because the page to open
  // depends on the classroom record found and not on the short one inside the schedule.
  const opening = useAction((id: Id) => readRecord('classroom', id, getClassroomByIDApi), {
    opens(found) {
      const page = pageOf(found)
      // The page named Classroom is reached with goTo, any other is pushed on top of the current
      // one.
      const open = page === 'Classroom' ? moves.goTo : moves.push
      open(page, { classroom: found.id })
    },
  })
  // The assertion on classroom holds because the button is disabled without one. The boxes for
  // substitute and suspension stand outside the button, so they are neither faded nor covered by
  // the spinner. The words in away go to the tutor's line for a replaced class, and into the
  // notice for a suspended one.
  return (
    <View style={styles.card}>
      <Touchable
        style={[styles.facts, state === 'suspended' && styles.off]}
        pressed="shade"
        disabled={state === 'suspended' || !classroom}
        onPress={() => opening.start(classroom!.id)}
      >
        <Text style={text.strong} numberOfLines={2}>
          {classroom?.name}
        </Text>
        <TutorLine tutor={tutor} away={state === 'replaced' ? away : undefined} />
        <IconLine icon="time-outline">{`${formatTime(start)} - ${formatTime(end)}`}</IconLine>
        {!!subject && <IconLine icon="book-outline">{subject}</IconLine>}
        {opening.busy && (
          <View style={styles.cover}>
            <CircularLoader />
          </View>
        )}
      </Touchable>
      {state === 'replaced' && <SubstituteBox substitute={substituteSchedule} />}
      {state === 'suspended' && <Suspended title="Schedule Suspended!" text={`${fullName(tutor)} ${away}`} />}
    </View>
  )
}

/**
 * The cover fills the pressable part alone, and the card's hidden overflow keeps it inside the
 * rounded corners.
 */
const styles = StyleSheet.create({
  card: { overflow: 'hidden', borderRadius: radius.m, backgroundColor: colors.surface, ...shadow.card },
  facts: { gap: 6, padding: space.m },
  off: { opacity: 0.5 },
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255,255,255,0.7)',
  },
})
