import { useCallback, useState } from 'react'
import { getAllFollowersOfClassroomApi } from '@/api/classroomMembers'
import { isAccessDisabled } from '@/core/user/access'
import { getEnterprise } from '@/core/user/session'
import type { Id } from '@/records/common'
import type { ClassroomSubscriberRecord } from '@/records/people'
import { useLoad } from '@/ui/data/useLoad'
import { allOrNone, everyone, toggled, type Selection } from './selection'

const nobody: readonly ClassroomSubscriberRecord[] = []

/** Where the enterprise says so, nobody can be marked whose access has ended. */
const isLocked = (student: ClassroomSubscriberRecord) =>
  !!getEnterprise().features?.disableAddAttendanceForDisabledStudents && isAccessDisabled(student)

/** The students of a classroom, each ticked as present until the user says otherwise. */
export function useStudents(classroomID: Id) {
  const load = useLoad(['attendanceStudents', classroomID], () => getAllFollowersOfClassroomApi(classroomID))
  const students = load.data ?? nobody
  const [changed, setChanged] = useState<Selection>()
  const selection = changed ?? everyone(students, isLocked)
  const present = new Set(selection.present.map(String))
  return {
    load,
    selection,
    isChanged: !!changed,
    isLocked,
    isPresent: ({ id }: ClassroomSubscriberRecord) => present.has(String(id)),
    toggle: useCallback(
      (student: ClassroomSubscriberRecord) =>
        setChanged((held) => toggled(held ?? everyone(students, isLocked), student, students.length)),
      [students],
    ),
    toggleAll: () => setChanged(allOrNone(students, !selection.isAll)),
  }
}
export type Students = ReturnType<typeof useStudents>
