import { useCallback, useMemo, useState } from 'react'
import { getAllFollowersOfClassroomApi } from '@/api/classroomMembers'
import { isAccessDisabled } from '@/core/user/access'
import { getEnterprise } from '@/core/user/session'
import type { Id } from '@/records/common'
import type { ClassroomSubscriberRecord } from '@/records/people'
import { useLoad } from '@/ui/data/useLoad'
import { allOrNone, toggled, type Selection } from './selection'

const nobody: readonly ClassroomSubscriberRecord[] = []

/** Where the enterprise says so, nobody can be marked whose access has ended. */
const isLocked = (student: ClassroomSubscriberRecord) =>
  !!getEnterprise().features?.disableAddAttendanceForDisabledStudents && isAccessDisabled(student)

/** The students of a classroom, each ticked as present until the user says otherwise. */
export function useStudents(classroomID: Id) {
  // Whoever came after the last visit would be missing, and count as absent.
  const load = useLoad(
    ['attendanceStudents', classroomID],
    () => getAllFollowersOfClassroomApi(classroomID),
    {
      fresh: true,
    },
  )
  const students = load.data ?? nobody
  const [changed, setChanged] = useState<Selection>()
  // Whoever is locked is neither present nor absent.
  const open = useMemo(() => students.filter((student) => !isLocked(student)), [students])
  const selection = changed ?? allOrNone(open, true)
  const present = new Set(selection.present.map(String))
  return {
    load,
    selection,
    isChanged: !!changed,
    isLocked,
    isPresent: ({ id }: ClassroomSubscriberRecord) => present.has(String(id)),
    toggle: useCallback(
      (student: ClassroomSubscriberRecord) =>
        setChanged((held) => toggled(held ?? allOrNone(open, true), student, open.length)),
      [open],
    ),
    toggleAll: () => setChanged(allOrNone(open, !selection.isAll)),
  }
}
export type Students = ReturnType<typeof useStudents>
