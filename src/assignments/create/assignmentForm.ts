/*
 * Holds the values of the assignment form, the checks they must pass, and their translation into
 * the fields that are sent. `newAssignment` supplies the starting values, `assignmentChecks`
 * judges them, and `assignmentTexts` and `studentFields` turn them into named texts. `isSet` goes
 * the other way and compares a record from the service with the form.
 */
import { addDays } from 'date-fns/addDays'
import { clockText, dayText, serverTime } from '@/core/common/times'
import type { FormField } from '@/platform/form/types'
import type { AssignmentRecord } from '@/records/assignment'
import type { PickedFileRecord } from '@/records/common'
import type { ClassroomSubscriberRecord } from '@/records/people'
import type { Check } from '@/ui/form/useForm'

export const GracePeriodType = { HOUR: 0, DAY: 1 } as const

/**
 * Both numbers are kept as typed text, so an empty field stays distinct from 0. `day` and `time`
 * are local and are joined as `day`T`time`.
 */
export interface AssignmentForm {
  title: string
  description: string
  online: boolean
  scoreExist: boolean
  totalScore: string
  hasGrace: boolean
  grace: string
  graceType: number
  day: string
  time: string
  files: readonly PickedFileRecord[]
  students: readonly ClassroomSubscriberRecord[]
}

export const newAssignment = (now = new Date()): AssignmentForm => ({
  title: '',
  description: '',
  online: true,
  scoreExist: true,
  totalScore: '',
  hasGrace: true,
  grace: '',
  graceType: GracePeriodType.HOUR,
  day: dayText(addDays(now, 7)),
  time: clockText(now),
  files: [],
  students: [],
})

/**
 * Blanks around the number are allowed, while zero, signs, fractions and leading zeros are not: '
 * 20 ' passes, '0', '010' and '1.5' fail.
 */
const isWholeNumber = (typed: string) => /^[1-9]\d*$/.test(typed.trim())

export const assignmentChecks: readonly Check<AssignmentForm>[] = [
  { test: ({ title }) => (title.trim() ? null : { title: 'Please enter the title' }) },
  {
    // An unticked score needs no number, so its check doesn't apply then; the grace period follows
    // the same rule.
    when: ({ scoreExist }) => scoreExist,
    test: ({ totalScore }) => (isWholeNumber(totalScore) ? null : { totalScore: 'Enter a valid score' }),
  },
  {
    when: ({ hasGrace }) => hasGrace,
    test: ({ grace }) => (isWholeNumber(grace) ? null : { grace: 'Enter a valid number' }),
  },
  {
    test: ({ students }) => (students.length ? null : { students: 'Please select atleast one student' }),
  },
]

/** Whether an assignment of the classroom is the one that was to be set. */
export const isSet = (form: AssignmentForm, there: AssignmentRecord): boolean =>
  there.title === form.title.trim() &&
  (there.description ?? '').trim() === form.description.trim() &&
  (there.files?.length ?? 0) === form.files.length &&
  !!there.online === form.online &&
  serverTime(there.submissionDate)?.getTime() === new Date(`${form.day}T${form.time}`).getTime()

/** The texts of the form that the service takes; its files come after them, and then the students. */
export function assignmentTexts(form: AssignmentForm): FormField[] {
  const { title, description, online, scoreExist, totalScore, hasGrace, grace, graceType, day, time } = form
  // What is unticked still goes out, as 0, and a grace period that is off is sent with the type
  // for hours. `String` at the end makes false into 'false' and 0 into '0'.
  return Object.entries({
    title: title.trim(),
    description: description.trim(),
    'gracePeriod.type': hasGrace ? graceType : GracePeriodType.HOUR,
    'gracePeriod.value': hasGrace ? grace.trim() : 0,
    online,
    scoreExist,
    tScore: scoreExist ? totalScore.trim() : 0,
    sDate: `${day}T${time}`,
  }).map(([name, value]) => ({ name, text: String(value) }))
}

/**
 * The place in the list ties the fields of one student together. A first student with id 5 gives
 * `sendTo[0].userID` = '5', and offline three more fields under `sendTo[0]`.
 */
export const studentFields = ({ students, online }: AssignmentForm): FormField[] =>
  students.flatMap(({ id }, at) => [
    { name: `sendTo[${at}].userID`, text: String(id) },
    // Whoever is assigned something offline starts without a result.
    ...(online
      ? []
      : [
          { name: `sendTo[${at}].absent`, text: 'false' },
          { name: `sendTo[${at}].description`, text: '' },
          { name: `sendTo[${at}].score`, text: '0' },
        ]),
  ])
