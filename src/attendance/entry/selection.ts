import { sameId } from '@/core/common/ids'
import type { Id } from '@/records/common'
import type { ClassroomSubscriberRecord } from '@/records/people'

type Student = ClassroomSubscriberRecord
type Students = readonly Student[]

/** Who was there. */
export interface Selection {
  present: readonly Id[]
  /** In the order in which they were unticked. */
  absent: Students
  isAll: boolean
}

export const allOrNone = (students: Students, isAll: boolean): Selection => ({
  present: isAll ? students.map(({ id }) => id) : [],
  absent: isAll ? [] : students,
  isAll,
})

export function toggled({ present, absent }: Selection, student: Student, count: number): Selection {
  const isOther = (id: Id) => !sameId(id, student.id)
  const wasPresent = !present.every(isOther)
  const now = wasPresent ? present.filter(isOther) : [...present, student.id]
  return {
    present: now,
    absent: wasPresent ? [...absent, student] : absent.filter(({ id }) => isOther(id)),
    isAll: now.length === count,
  }
}
