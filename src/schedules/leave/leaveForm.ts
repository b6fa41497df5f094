import { sameId } from '@/core/common/ids'
import type { FormField } from '@/platform/form/types'
import type { Id, PickedFileRecord } from '@/records/common'
import type { LeaveTargetRecord } from '@/records/enterprise'
import type { BroadcasterRecord } from '@/records/people'
import type { ScheduleRecord } from '@/records/work'

export interface StandIn {
  teacher: BroadcasterRecord
  subject: string
}

export interface LeaveForm {
  message: string
  file?: PickedFileRecord
  isHalfDay: boolean
  /** Where leave is not announced. */
  leftOut: readonly Id[]
  /** The tutor's classes of the day, and those of them that lie where leave is announced. */
  own: readonly ScheduleRecord[]
  listed: readonly ScheduleRecord[]
  /** The classes that the leave concerns. One that isn't listed at the moment keeps its tick. */
  selected: readonly Id[]
  /** By class. It stays with a class that is not selected at the moment. */
  standIns: Readonly<Record<string, StandIn>>
}

const idsOf = (schedules: readonly ScheduleRecord[]) => schedules.map(({ id }) => id)
const has = (ids: readonly Id[], id: Id) => ids.some((one) => sameId(one, id))

export const newLeave = (own: readonly ScheduleRecord[]): LeaveForm => ({
  message: '',
  isHalfDay: false,
  leftOut: [],
  own,
  listed: own,
  selected: idsOf(own),
  standIns: {},
})

export const isSelected = ({ selected }: LeaveForm, id: Id) => has(selected, id)
export const isAllSelected = ({ listed, selected }: LeaveForm) => listed.every(({ id }) => has(selected, id))

export function toggleAll(form: LeaveForm): LeaveForm {
  const listed = idsOf(form.listed)
  const others = form.selected.filter((id) => !has(listed, id))
  return { ...form, selected: isAllSelected(form) ? others : [...others, ...listed] }
}

export const toggleSchedule = (form: LeaveForm, id: Id): LeaveForm => ({
  ...form,
  selected: isSelected(form, id) ? form.selected.filter((one) => !sameId(one, id)) : [...form.selected, id],
})

/** A whole day concerns every class. */
export const setHalfDay = (form: LeaveForm, isHalfDay: boolean): LeaveForm =>
  isHalfDay === form.isHalfDay
    ? form
    : { ...form, isHalfDay, selected: isHalfDay ? form.selected : idsOf(form.own) }

const liesIn =
  ({ id, organization }: LeaveTargetRecord) =>
  ({ orgSchedule, organizationID }: ScheduleRecord) =>
    organization ? !!orgSchedule && sameId(organizationID, id) : !orgSchedule

/** Takes over the classes that the day has by now. Half a day concerns only what its tutor has ticked. */
export function withClasses(
  form: LeaveForm,
  now: readonly ScheduleRecord[],
  targets: readonly LeaveTargetRecord[],
): LeaveForm {
  const { own, listed, selected, isHalfDay } = form
  const stays = ({ id }: ScheduleRecord) => has(idsOf(now), id)
  const added = now.filter(({ id }) => !has(idsOf(own), id))
  const hidden = targets.filter(({ id }) => has(form.leftOut, id)).map(liesIn)
  return {
    ...form,
    own: [...own.filter(stays), ...added],
    listed: [
      ...listed.filter(stays),
      ...added.filter((schedule) => !hidden.some((isThere) => isThere(schedule))),
    ],
    selected: isHalfDay ? selected : [...selected, ...idsOf(added)],
  }
}

/** Announces leave at one more place or one less, with the classes there; one place always stays. */
export function toggleTarget(
  form: LeaveForm,
  target: LeaveTargetRecord,
  targets: readonly LeaveTargetRecord[],
): LeaveForm {
  const { leftOut, own, listed } = form
  const isThere = liesIn(target)
  if (has(leftOut, target.id)) {
    return {
      ...form,
      leftOut: leftOut.filter((id) => !sameId(id, target.id)),
      listed: [...listed, ...own.filter(isThere)],
    }
  }
  if (targets.length - leftOut.length < 2) return form
  return {
    ...form,
    leftOut: [...leftOut, target.id],
    listed: listed.filter((schedule) => !isThere(schedule)),
  }
}

/** Nobody, when no teacher is given. */
export function setStandIn(form: LeaveForm, id: Id, standIn?: StandIn): LeaveForm {
  const { [String(id)]: _, ...others } = form.standIns
  return { ...form, standIns: standIn ? { ...others, [id]: standIn } : others }
}

export function leaveFields(
  form: LeaveForm,
  date: string,
  targets: readonly LeaveTargetRecord[],
): FormField[] {
  const { message, isHalfDay, leftOut, file, standIns } = form
  const selected = form.selected.filter((id) => has(idsOf(form.listed), id))
  const places = targets.filter(({ id }) => !has(leftOut, id))
  return [
    { name: 'date', text: date },
    { name: 'message', text: message },
    { name: 'leaveType', text: isHalfDay ? '1' : '0' },
    { name: 'announceLeaveInEnterprise', text: String(places.some(({ organization }) => !organization)) },
    ...places
      .filter(({ organization }) => organization)
      .map(({ id }, at) => ({ name: `orgsToAnnounceLeave[${at}]`, text: String(id) })),
    ...(file ? [{ name: 'file', file }] : []),
    ...selected.flatMap((id, at) => [
      { name: `schedules[${at}].schedule`, text: String(id) },
      { name: `schedules[${at}].subject`, text: standIns[id]?.subject ?? '' },
      { name: `schedules[${at}].substitute`, text: String(standIns[id]?.teacher.userID ?? 0) },
    ]),
  ]
}
