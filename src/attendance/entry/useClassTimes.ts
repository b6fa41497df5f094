import { useState } from 'react'
import { getLiveClassScheduleApi } from '@/api/schedules'
import { sameId } from '@/core/common/ids'
import type { Id } from '@/records/common'
import { useLoad } from '@/ui/data/useLoad'
import type { EntryForm } from './entryForm'
import { keptTimes, others, schedulesOn, thisHour, timesOf, type ClassTimes } from './times'

const unknown: ClassTimes = { start: '', end: '' }

/** When the class was: as the user picked it, else as the timetable says, else in this hour. */
export function useClassTimes(classroomID: Id, { tutor, day, schedule, picked }: EntryForm) {
  // Asked for once: another timetable would change times that are shown already, out of sight.
  const load = useLoad(['classSchedules', classroomID], () => getLiveClassScheduleApi(classroomID), {
    fresh: true,
  })
  const [now] = useState(() => new Date())
  const all = load.data?.schedules
  const schedules = schedulesOn(all ?? [], tutor, day)
  const held = schedules.find(({ id }) => sameId(id, schedule)) ?? schedules[0]
  const usual = held ? timesOf(held) : all && Number(tutor) !== others ? thisHour(now) : unknown
  const times = { ...usual, ...picked }
  return {
    loading: load.loading,
    schedules,
    selected: picked ? undefined : held?.id,
    times,
    /** The form after another tutor or day was chosen. */
    moved: (to: Pick<EntryForm, 'tutor' | 'day'>): Partial<EntryForm> => ({
      ...to,
      schedule: undefined,
      picked: keptTimes(all ?? [], to, times, picked),
    }),
  }
}
