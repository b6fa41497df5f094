/*
 * Checks the rules of session reports: how lengths are worded, who sees payments, who may correct
 * attendance and until when, which times a stay may have, and which of two versions of a report
 * wins. The cases call plain functions except for the last, which renders useCorrected and feeds
 * it through both observables.
 */
import { act, renderHook } from '@testing-library/react-native'
import { attendanceObservable } from '@/attendance/attendanceObservable'
import { ClassroomRole } from '@/core/common/enums'
import { observables } from '@/core/hubs/observables'
import { duringSession, endRefusal, mayCorrect, startRefusal, wholeSession } from './corrections'
import { seesAmounts, sessionFacts, sessionLength, showsPayment } from './sessionTexts'
import { useCorrected } from './useCorrected'

// The blanks are part of the expectation: one at the end of "2 mins " and two before the unit when
// minutes follow.
test.each([
  [59, '59 sec'],
  [119, '1 min'],
  [120, '2 mins '],
  [3600, '1 hr'],
  [3660, '1  hr 1 mins'],
  [7200, '2 hrs'],
  [7260, '2  hrs 1 mins'],
])('%d seconds are "%s"', (seconds, text) => expect(sessionLength(seconds)).toBe(text))

const { ADMIN, TUTOR, ANALYST, SUBSCRIBER } = ClassroomRole

test.each([
  [ADMIN, 750, true, true],
  [ANALYST, 0, false, true],
  [TUTOR, 750, true, false],
  [SUBSCRIBER, 750, false, true],
])('%s of a classroom that pays %d for a class', (role, tutorPaymentPerClass, isShown, seesOthers) => {
  const classroom = { id: 1, role, tutorPaymentPerClass }
  expect(showsPayment(classroom)).toBe(isShown)
  // Broadcaster 8 isn't reader 9, so only the tutor is refused. In the next check the broadcaster
  // is the reader, and a number must match the same id as text.
  expect(seesAmounts(classroom, { id: 5, broadcasterID: 8 }, 9)).toBe(seesOthers)
  expect(seesAmounts(classroom, { id: 5, broadcasterID: 9 }, '9')).toBe(true)
})

test('what a reader may not see stands there as a dash', () => {
  const reading = { role: TUTOR, duration: '1 hr', showPaymentInfo: true, canShow: false }
  const facts = Object.fromEntries(sessionFacts({ id: 5, amountPayable: 750, currency: 'INR' }, reading))
  expect(facts).toMatchObject({ Payment: '-', Amount: '-', 'Extra Payments': '-' })
  const student = Object.fromEntries(
    sessionFacts({ id: 5 }, { ...reading, role: SUBSCRIBER, showPaymentInfo: false }),
  )
  expect(student).not.toHaveProperty('Participants')
})

// The limit is exclusive: one second short of 24 hours is still allowed, exactly 24 hours is not.
// The fixed time is in UTC, so the results hold in every time zone only if serverTime reads texts
// without a zone as UTC.
test.each([
  [TUTOR, '2024-03-05T10:00:01', true],
  [TUTOR, '2024-03-05T10:00:00', false],
  [TUTOR, undefined, false],
  [ANALYST, '2024-03-06T09:00:00', false],
])('%s corrects what was recorded at %s: %s', (role, time, may) =>
  expect(mayCorrect({ id: 5, time }, role, new Date('2024-03-06T10:00:00Z'))).toBe(may),
)

test('a student can only have been there while the class was', () => {
  // The odd seconds must go: with them minute 60 would be 11:00:37, past an end at 11:00:12, and
  // the last case below would be refused.
  const session = wholeSession({ id: 5, startTime: '2024-03-05T10:00:37', endTime: '2024-03-05T11:00:12' })
  const at = (minutes: number) => new Date(session.start.getTime() + minutes * 60_000)
  const stay = { start: session.start, end: at(30) }
  expect([-1, 40, 30, 0, 10].map((minutes) => startRefusal(at(minutes), stay, session))).toEqual([
    'Cannot select a time before broadcast start time.',
    'Cannot select a time after broadcast end time.',
    'Cannot select same start and end time.',
    undefined,
    undefined,
  ])
  expect([-1, 61, 0, 60].map((minutes) => endRefusal(at(minutes), stay, session))).toEqual([
    'Cannot select a time before your selected start time.',
    'Cannot select a time after broadcast end time.',
    'Please select a time after selected start time.',
    undefined,
  ])
})

test('a class that runs past midnight has its last times on the next day', () => {
  const session = { start: new Date(2024, 2, 5, 23, 30), end: new Date(2024, 2, 6, 0, 30) }
  const at = (clock: string) => duringSession(session, clock)
  // 23:29 and 00:31 each lie one minute outside the class. The nearer day wins, 1 minute against
  // 22 hours 59 minutes, so such times can be refused as too early or too late.
  expect(['23:45', '00:10', '23:29', '00:31'].map((clock) => at(clock).getDate())).toEqual([5, 6, 5, 6])
  expect(endRefusal(at('23:50'), session, session)).toBeUndefined()
  expect(startRefusal(at('00:10'), session, session)).toBeUndefined()
})

test("a late reply to a correction undoes no colleague's newer one", () => {
  const edited = (lastEditedTime: string) => ({ id: 5, lastEditedTime })
  const { result } = renderHook(() => useCorrected({ id: 5 }))
  const report = edited('2024-03-05T11:00:02')
  act(() => observables.triggersessionWiseAttendanceReportObservable({ report, delete: false }))
  // One second older than what the hook already holds, so it must be dropped.
  act(() => attendanceObservable.triggerAttendanceSingleObservable(edited('2024-03-05T11:00:01')))
  // An older answer of the list may know of no correction at all.
  act(() => attendanceObservable.triggerAttendanceSingleObservable({ id: 5 }))
  expect(result.current).toBe(report)
})
