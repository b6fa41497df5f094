/*
 * Turns session reports into the texts that lists and pages show, and decides who reads payment
 * details. sessionLength and moment word lengths and times; showsPayment and seesAmounts give the
 * two flags that sessionFacts takes through its reading, so rights are settled before any text is
 * made.
 */
import { mayInClassroom } from '@/core/user/rights'
import { format } from 'date-fns/format'
import { ClassroomRole } from '@/core/common/enums'
import { sameId } from '@/core/common/ids'
import { money } from '@/core/common/money'
import { serverTime } from '@/core/common/times'
import type { SessionAttendanceReportRecord } from '@/records/attendance'
import type { ClassroomRecord } from '@/records/classroom'
import type { Id } from '@/records/common'

/** How long a session took; seconds that don't fill a minute are left out. */
export function sessionLength(seconds = 0): string {
  const hours = Math.floor(seconds / 3600)
  const minutes = Math.floor((seconds % 3600) / 60)
  // Less than an hour: 119 gives "1 min", 120 gives "2 mins " with a blank at its end, 59 gives
  // "59 sec". Callers trim what they show.
  if (!hours) return minutes ? (minutes === 1 ? '1 min' : `${minutes} mins `) : `${seconds} sec`
  const unit = hours === 1 ? 'hr' : 'hrs'
  return minutes ? `${hours}  ${unit} ${minutes} mins` : `${hours} ${unit}`
}

/** Where tutors are paid by the class, the staff reads what a class costs. */
export const showsPayment = ({ role, tutorPaymentPerClass }: ClassroomRecord): boolean =>
  mayInClassroom(role, 'look') && Number(tutorPaymentPerClass) > 0

/** Tutors don't see what others earn. */
export const seesAmounts = (
  { role }: ClassroomRecord,
  { broadcasterID }: SessionAttendanceReportRecord,
  reader: Id | undefined,
): boolean => role !== ClassroomRole.TUTOR || sameId(broadcasterID, reader)

/**
 * The hard blank before am or pm keeps it on the same line as the time. A missing time gives an
 * empty text instead of reaching format.
 */
export const moment = (text: string | undefined, pattern = 'dd MMM yyyy, hh:mm\u00a0a'): string => {
  const time = serverTime(text)
  return time ? format(time, pattern) : ''
}

interface Reading {
  role: ClassroomRecord['role']
  /**
   * Already worded by sessionLength; it isn't worked out again from the report.
   */
  duration: string
  showPaymentInfo: boolean
  canShow: boolean
}

/** What the report of a session tells besides its students. */
export function sessionFacts(
  report: SessionAttendanceReportRecord,
  { role, duration, showPaymentInfo, canShow }: Reading,
): [label: string, value: string][] {
  const { currency, lastEditPerson } = report
  const amount = (value?: number) => (canShow ? money(value ?? 0, currency) : '-')
  const name = (first = '', last = '') => `${first} ${last}`.trim()
  // Lines that don't concern a reader are left out whole, while a hidden amount keeps its line and
  // shows a dash. Spreading the optional groups widens the pairs to string[][], hence the cast at
  // the end.
  return [
    ['Broadcaster', name(report.broadcasterFName, report.broadcasterLName)],
    ['Platform', report.platform ?? ''],
    ['Start', moment(report.startTime)],
    ['End', moment(report.endTime)],
    ['Duration', duration.trim()],
    ...(role === ClassroomRole.SUBSCRIBER
      ? []
      : [['Participants', String(report.participants?.length ?? 0)]]),
    ...(showPaymentInfo
      ? [
          ['Payment', canShow ? (report.noPayment ? 'No' : 'Yes') : '-'],
          ['Amount', amount(report.amountPayable)],
          ['Extra Payments', amount(report.extraPaymentForSpecialClass)],
        ]
      : []),
    ['Added On', moment(report.time ?? report.startTime)],
    ...(lastEditPerson
      ? [
          [
            'Edited By',
            `${name(lastEditPerson.firstName, lastEditPerson.lastName)}\n${moment(report.lastEditedTime)}`,
          ],
        ]
      : []),
  ] as [string, string][]
}
