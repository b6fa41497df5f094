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

/** Everybody or nobody, but for those who were pressed since. Who joins the class meanwhile goes with the rest. */
export interface Ticks {
  all: boolean
  but: Students
}
export const everybody: Ticks = { all: true, but: [] }

export const toggled = ({ all, but }: Ticks, student: Student): Ticks => {
  const others = but.filter(({ id }) => !sameId(id, student.id))
  return { all, but: others.length < but.length ? others : [...but, student] }
}

export function selectionOf(students: Students, { all, but }: Ticks): Selection {
  const here = new Set(students.map(({ id }) => String(id)))
  const pressed = new Set(but.map(({ id }) => String(id)))
  const one = but.filter(({ id }) => here.has(String(id)))
  const rest = students.filter(({ id }) => !pressed.has(String(id)))
  const [present, absent] = all ? [rest, one] : [one, rest]
  return { present: present.map(({ id }) => id), absent, isAll: !absent.length }
}
