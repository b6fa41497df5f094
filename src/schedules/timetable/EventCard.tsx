/*
 * Shows the details of a pressed class in a sheet. The schedule passed in is the whole state: with
 * one the sheet is visible, without one it is hidden and has no details. The details depend on the
 * leave state, which picks the tutor line or a leave notice and adds the substitute.
 */
import { StyleSheet, Text, View } from 'react-native'
import type { ScheduleRecord } from '@/records/work'
import { IconLine } from '@/schedules/IconLine'
import { leaveState } from '@/schedules/leaveState'
import { TutorLine } from '@/schedules/TutorLine'
import { radius, space, text } from '@/ui/design'
import { fullName } from '@/ui/people/PersonRow'
import { Sheet } from '@/ui/Sheet'
import { colorOf, timesOf, titleOf } from './weekTexts'

/** What there is to know of a class in the week. */
export function EventCard({ schedule, onClose }: { schedule?: ScheduleRecord; onClose(): void }) {
  return (
    <Sheet visible={!!schedule} title={schedule && titleOf(schedule)} onClose={onClose}>
      {schedule && <Details schedule={schedule} />}
    </Sheet>
  )
}

function Details({ schedule }: { schedule: ScheduleRecord }) {
  // The empty object stands in for an undefined tutor, though not for null.
  const { tutor = {}, substituteSchedule } = schedule
  // Both states other than 'held' say that the tutor is on leave; 'suspended' puts its notice
  // before that, and 'replaced' adds the substitute below.
  const state = leaveState(schedule)
  return (
    <>
      <Text style={[styles.times, { backgroundColor: colorOf(schedule) }]}>{timesOf(schedule)}</Text>
      {state === 'held' ? (
        <TutorLine tutor={tutor} />
      ) : (
        <IconLine icon="warning-outline">
          {`${state === 'suspended' ? 'Schedule Suspended. ' : ''}${fullName(tutor)} is on leave.`}
        </IconLine>
      )}
      {state === 'replaced' && (
        <View style={styles.substitute}>
          <Text style={text.strong}>Substitute Tutor Available</Text>
          <TutorLine tutor={substituteSchedule?.tutor} />
          {!!substituteSchedule?.subject && (
            <IconLine icon="book-outline">{substituteSchedule.subject}</IconLine>
          )}
        </View>
      )}
    </>
  )
}

const styles = StyleSheet.create({
  times: {
    alignSelf: 'flex-start',
    overflow: 'hidden',
    paddingHorizontal: space.m,
    paddingVertical: 6,
    borderRadius: radius.m,
    fontSize: 15,
    fontWeight: '600',
    color: '#fff',
  },
  substitute: { gap: space.s },
})
