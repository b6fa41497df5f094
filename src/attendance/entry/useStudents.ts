import { useCallback, useEffect, useEffectEvent, useMemo, useState } from 'react'
import { getAllFollowersOfClassroomApi } from '@/api/classroomMembers'
import { sameId } from '@/core/common/ids'
import { ClassroomPageObservables } from '@/core/hubs/classroomPageObservables'
import { useObservable } from '@/core/hubs/hub'
import { isOffline, retryDelay } from '@/core/services/failure'
import { useInstitution } from '@/core/user/me'
import { isAccessDisabled } from '@/core/user/access'
import type { Id } from '@/records/common'
import type { ClassroomSubscriberRecord } from '@/records/people'
import { useLoad } from '@/ui/data/useLoad'
import { merged } from '@/ui/data/useMerge'
import { everybody, selectionOf, toggled } from './selection'

const nobody: readonly ClassroomSubscriberRecord[] = []

/** The students of a classroom, each ticked as present until the user says otherwise. */
export function useStudents(classroomID: Id) {
  // Whoever came after the last visit would be missing, and count as absent.
  const load = useLoad(
    ['attendanceStudents', classroomID],
    () => getAllFollowersOfClassroomApi(classroomID),
    { fresh: true, keep: true },
  )
  useObservable(
    ClassroomPageObservables.getSubscriberFromRequestObservable,
    ({ channelID, user, delete: gone }) => {
      if (sameId(channelID, classroomID))
        load.change((rows) => [...merged(rows, user, !!gone, ({ id }) => id, { unknown: 'end' })])
    },
  )
  // Without the newest list nobody can be marked, and a reload that gets no answer isn't repeated by itself.
  const isLost = !!load.data && isOffline(load.failed)
  const again = useEffectEvent(load.reload)
  useEffect(() => {
    if (!isLost) return
    const timer = setTimeout(() => again(), retryDelay)
    return () => clearTimeout(timer)
  }, [isLost])
  const students = load.data ?? nobody
  const [ticks, setTicks] = useState(everybody)
  const { disableAddAttendanceForDisabledStudents: locks } = useInstitution().features ?? {}
  /** Where the enterprise says so, nobody can be marked whose access has ended. */
  const isLocked = useCallback(
    (student: ClassroomSubscriberRecord) => !!locks && isAccessDisabled(student),
    [locks],
  )
  // Whoever is locked is neither present nor absent.
  const open = useMemo(() => students.filter((student) => !isLocked(student)), [students, isLocked])
  const selection = selectionOf(open, ticks)
  const present = new Set(selection.present.map(String))
  return {
    load,
    selection,
    isChanged: ticks !== everybody,
    isLocked,
    isPresent: ({ id }: ClassroomSubscriberRecord) => present.has(String(id)),
    toggle: useCallback(
      (student: ClassroomSubscriberRecord) => setTicks((held) => toggled(held, student)),
      [],
    ),
    toggleAll: () => setTicks({ all: !selection.isAll, but: [] }),
  }
}
export type Students = ReturnType<typeof useStudents>
