/*
 * Checks both prompt rules with tables of cases: what is stored, what comes in, what is expected.
 * The time is passed in, so no clock has to be faked.
 */
import { isNewSession, nextVisits } from './rules'

/**
 * Months count from zero, so 4 is May.
 */
const at = (day: number, hour = 9) => new Date(2026, 4, day, hour)
const texts = (...days: number[]) => days.map((day) => at(day).toString())

// In the last row four dates are full, so it asks even though day 4 is already among them.
test.each([
  ['the first visit', [], at(1), { dates: texts(1), ask: false }],
  ['again on the same day', texts(1), at(1, 18), { dates: texts(1), ask: false }],
  ['the next day', texts(1), at(2), { dates: texts(1, 2), ask: false }],
  ['after four days', texts(1, 2, 3, 4), at(4, 9), { dates: texts(4), ask: true }],
])('a student who rates nobody: %s', (_, dates, now, next) => expect(nextVisits(dates, now)).toEqual(next))

/**
 * A stored 7 matches '7', as ids are compared as text.
 */
const asked = { attendanceID: 7, endTime: '2026-05-01T10:00:00' }
test.each([
  ['never asked', undefined, { id: 7, endTime: asked.endTime }, true],
  ['the same class', asked, { id: '7', endTime: asked.endTime }, false],
  ['an earlier one', asked, { id: 6, endTime: '2026-04-30T10:00:00' }, false],
  ['a later one', asked, { id: 8, endTime: '2026-05-02T10:00:00Z' }, true],
])('feedback on a live class: %s', (_, before, session, isNew) =>
  expect(isNewSession(before, session)).toBe(isNew),
)
