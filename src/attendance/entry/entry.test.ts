/*
 * Checks the rules behind the attendance form without rendering anything: who counts as present,
 * which times are proposed or kept, what the form refuses, what is sent and what each role may do.
 * The functions under test are pure, so plain objects with just the fields they read stand in for
 * full records. Days are fixed dates, since the timetable rules depend on their weekday.
 */
import { ClassroomRole } from '@/core/common/enums'
import type { ClassroomSubscriberRecord } from '@/records/people'
import { firstFailure } from '@/ui/form/useForm'
import { attendanceOf, entryChecks, type EntryForm } from './entryForm'
import { asksAboutSameTime, mayEnterEarlierDays } from './rights'
import { everybody, selectionOf, toggled } from './selection'
import { keptTimes, schedulesOn, thisHour } from './times'

describe('who was there', () => {
  // The functions read nothing of a student but the id, hence the cast.
  const [a, b, c] = [{ id: 1 }, { id: 2 }, { id: 3 }] as [
    ClassroomSubscriberRecord,
    ClassroomSubscriberRecord,
    ClassroomSubscriberRecord,
  ]
  const all = [a, b, c]

  // Ids may come as numbers or as text, so the first student is unticked as '1' and ticked again
  // as 1.
  test('whoever is unticked is absent, and present again once ticked', () => {
    const without = toggled(toggled(everybody, c), { ...a, id: '1' })
    // Absent students stand in the order of unticking, 3 before 1, and are the very records that
    // were pressed, so '1' stays text here.
    expect(selectionOf(all, without)).toEqual({ present: [2], absent: [c, { id: '1' }], isAll: false })
    // A second press removes the exception instead of adding another, which leaves the list of
    // exceptions empty again.
    const back = toggled(toggled(without, a), c)
    expect(selectionOf(all, back)).toEqual({ present: [1, 2, 3], absent: [], isAll: true })
  })

  test('nobody is there once all are unticked', () =>
    expect(selectionOf(all, { all: false, but: [] })).toEqual({ present: [], absent: all, isAll: false }))

  test.each([
    [true, { present: [2, 3], absent: [], isAll: true }],
    [false, { present: [], absent: [b, c], isAll: false }],
  ])('who joins the class goes with the rest, who leaves it is gone: %s', (isAll, selection) =>
    expect(selectionOf([b, c], { all: isAll, but: [a] })).toEqual(selection),
  )
})

describe('when the class was', () => {
  // Weekdays count from Monday as 1 to Sunday as 7, unlike getDay, which gives 0 for Sunday.
  test('the timetable of a tutor knows the weekday, also Sunday', () => {
    const schedule = (id: number, tutor: number, daysInWeek: number[]) => ({
      id,
      tutor: { id: tutor },
      daysInWeek,
    })
    // 3 March 2024 is a Sunday, so 7: the first class fits, the second has another tutor and the
    // third is on Saturday. Tutor '7' as text must match 7.
    const week = [schedule(1, 7, [1, 7]), schedule(2, 8, [7]), schedule(3, 7, [6])]
    expect(schedulesOn(week, '7', '2024-03-03').map(({ id }) => id)).toEqual([1])
    expect(schedulesOn(week, 7, '2024-03-05')).toEqual([])
  })

  // The day decides first: a class on the timetable drops the picked times, whoever picked them.
  test('only a timetable takes the place of times that were picked', () => {
    // Day 2 is Tuesday, so 5 March 2024 has a class of tutor 7 and 6 March has none.
    const week = [{ id: 1, tutor: { id: 7 }, daysInWeek: [2] }]
    const shown = { start: '14:00', end: '15:00' }
    // Shown and picked times are passed apart, because only a tutor from outside, 0, takes over
    // times that nobody picked.
    const after = (tutor: number, day: string, picked?: typeof shown) =>
      keptTimes(week, { tutor, day }, shown, picked)
    expect(after(7, '2024-03-05', shown)).toBeUndefined()
    expect(after(7, '2024-03-06', shown)).toBe(shown)
    expect(after(7, '2024-03-06')).toBeUndefined()
    expect(after(0, '2024-03-05')).toBe(shown)
  })

  test.each([
    ['09:15', '09:00', '10:00'],
    ['23:40', '23:00', '23:59'],
  ])('without one it is the hour of %s', (now, start, end) =>
    expect(thisHour(new Date(`2024-03-05T${now}`))).toEqual({ start, end }),
  )
})

/**
 * Passes each check as it stands, so every row below needs to name only what it changes.
 */
const entry = {
  day: '2024-03-05',
  tutor: 7,
  guest: '',
  notes: 'Sets',
  module: null,
  topics: [],
  start: '09:00',
  end: '10:00',
}

// In the fourth row both the guest's name and the order of times are wrong, yet only the name is
// reported: the first check to fail wins.
test.each<[Partial<EntryForm & { start: string; end: string }>, Record<string, string> | undefined]>([
  [{}, undefined],
  [{ start: '' }, { times: 'Select a valid start time' }],
  [{ end: '' }, { times: 'Select a valid end time' }],
  [{ tutor: 0, end: '09:00' }, { guest: 'Enter tutor name' }],
  [{ tutor: 0, guest: 'Asha', end: '09:00' }, { times: 'End time must be a time after the start time' }],
])('%j: %j', (change, messages) =>
  expect(firstFailure({ ...entry, ...change }, entryChecks)).toEqual(messages),
)

// Tutor 7 is not from outside, but a name that was entered goes along all the same.
test('the services get the times with seconds, and the guest whoever taught', () =>
  expect(attendanceOf({ ...entry, guest: 'Asha' }, [3, 4])).toEqual({
    end: '10:00:00',
    guestTutorName: 'Asha',
    participants: [3, 4],
    selectAllSubscribers: false,
    start: '09:00:00',
    tutorID: 7,
    note: 'Sets',
    moduleID: null,
    topics: [],
  }))

// The last result is the same for each role: without features nobody may enter earlier days, since
// a missing setting counts as switched off.
test.each([
  [ClassroomRole.ADMIN, true, true, false],
  [ClassroomRole.TUTOR, true, false, true],
  [ClassroomRole.ANALYST, false, false, false],
])('what a classroom %s may do', (role, anyDay, anyDayAsAdmin, isAsked) =>
  expect([
    mayEnterEarlierDays(role, { enableAddingAttendanceOfPreviousDays: true }),
    mayEnterEarlierDays(role, { enableAddingAttendanceOfPreviousDaysAdminOnly: true }),
    asksAboutSameTime(role, { enableTutorAttendanceAddWithSameStartTime: true }),
    mayEnterEarlierDays(role),
  ]).toEqual([anyDay, anyDayAsAdmin, isAsked, false]),
)
