/*
 * Checks how the time helpers read days and moments, with and without regard to the zone of the
 * device. Cases that depend on the zone are texts of code, run in a child process that starts with
 * its own TZ; their results come back as JSON. The other cases call the helpers in this process.
 */
import { execFileSync } from 'node:child_process'
import { calculateDifferenceFromToday, dayText, serverDay } from './times'

/** Evaluates texts of code in another time zone, which a running process can't change. */
const inZone = (TZ: string, cases: string[]): unknown[] =>
  JSON.parse(
    execFileSync(
      'node_modules/.bin/tsx',
      [
        '-e',
        `import * as t from './src/core/common/times.ts'; console.log(JSON.stringify([${cases.join()}]))`,
      ],
      { env: { ...process.env, TZ }, encoding: 'utf8' },
    ),
  )

/**
 * Also a text of code, so that the child works out today in its own zone; the Swedish locale
 * writes it as year-month-day.
 */
const today = `new Date().toLocaleDateString('sv')`

test('server times are UTC and show in the zone of the device', () => {
  // Kolkata is 5:30 ahead of UTC: 09:05 shows as 02:35 PM, while 20:05 on 4 March and 18:30 on 31
  // May already belong to the next day.
  expect(
    inZone('Asia/Kolkata', [
      `t.getDateAndTime(${today} + 'T09:05:00')`,
      `t.getTimeV1('2021-03-04T09:05:00Z')`,
      `t.getTimeV1('2021-03-04T09:05:00.123+00:00')`,
      `t.getDateAndTime('2021-03-04T20:05:00')`,
      `t.getDateOnly('2021-03-04T20:05:00')`,
      `t.getDateAndTime('') + t.getDayV1(null) + t.getTimeV1('soon')`,
      `t.dayText(t.dayOrMoment('2026-05-31T18:30:00'))`,
    ]),
  ).toEqual([
    'Today , 02:35 PM',
    '02:35 PM',
    '02:35 PM',
    '05 Mar 2021 , 01:35 AM',
    '05 Mar 2021',
    '',
    '2026-06-01',
  ])
})

// Months in a sent list count from 1, those of Date.UTC from 0, so both rows mean March. 30
// February has the right shape but is no date.
test.each([
  ['2001-03-05', '2001-03-05'],
  [[2001, 3, 5], '2001-03-05'],
  [Date.UTC(2001, 2, 5), '2001-03-05'],
  ['2001-02-30', undefined],
  [[2001, 13, 5], undefined],
  [NaN, undefined],
  [{ year: 2001 }, undefined],
  [null, undefined],
])('%j names the day %s', (sent, day) => {
  const found = serverDay(sent)
  expect(found && dayText(found)).toBe(day)
})

test('a day stays that day west of Greenwich, there and back', () => {
  // Los Angeles is eight hours behind UTC on this date, so midnight UTC is still 3 March there,
  // and noon there is 20:00 UTC. 07:00 and 09:00 UTC lie on either side of its midnight.
  expect(
    inZone('America/Los_Angeles', [
      `t.getDateOnly('2021-03-04')`,
      `t.dayText(t.serverDay('2021-03-04'))`,
      `t.dayText(t.serverDay('2021-03-04T00:00:00Z'))`,
      `t.dayText(t.dayOrMoment('2021-03-04T00:00:00'))`,
      `t.atNoon(t.serverDay('2021-03-04')).toISOString()`,
      `t.isDayAfter(new Date('2021-03-04T07:00Z'), new Date('2021-03-04T09:00Z'))`,
      `t.isDayAfter(new Date('2021-03-04T09:00Z'), new Date('2021-03-04T23:00Z'))`,
    ]),
  ).toEqual([
    '04 Mar 2021',
    '2021-03-04',
    '2021-03-04',
    '2021-03-04',
    '2021-03-04T20:00:00.000Z',
    true,
    false,
  ])
})

test('days from now are rounded, halves upwards', () => {
  jest.useFakeTimers({ now: new Date('2026-12-22T12:00:00Z') })
  // From noon on the 22nd these are 1.5, -1.5 and about 0.04 days; Math.round takes -1.5 up to -1.
  // An empty text counts as 0.
  const days = ['2026-12-24T00:00:00', '2026-12-21T00:00:00', '2026-12-22T13:00:00', ''].map(
    calculateDifferenceFromToday,
  )
  expect(days).toEqual([2, -1, 0, 0])
})
