/*
 * Checks the wording of a plan and whether it can be paid, against a clock that stands still.
 * Plans are built from hour offsets to that clock, so a case reads as time before or after now.
 * The table covers one state per row; the two tests after it cover a block that is coming and one
 * that has begun.
 */
import { planWords, renewal } from './planWords'

const now = new Date('2026-03-10T12:00:00Z')
beforeEach(() => jest.useFakeTimers({ now }))
/**
 * Cuts the final Z off the ISO text: hours(-1) is '2026-03-10T11:00:00.000', a time without a
 * zone.
 */
const hours = (count: number) => new Date(now.getTime() + count * 3_600_000).toISOString().slice(0, -1)
/**
 * Leaves out the time of a line, so the expectations don't depend on how dates are formatted.
 */
const told = (plan: object) =>
  planWords(plan).map(({ title, text }) => [title, text].filter(Boolean).join(' '))

const running = { planStart: hours(-2000) }
// The two cases ahead lie on both sides of the five-day limit: noon plus 130 hours is 22:00 on 15
// March in UTC, plus 140 hours is 08:00 on 16 March.
test.each([
  ['an hour over', { ...running, planExpiry: hours(-1) }, ['Your plan has expired at'], true],
  ['13 hours over', { ...running, planExpiry: hours(-37) }, ['Your plan has expired at'], true],
  ['five days ahead', { ...running, planExpiry: hours(130) }, ['Your plan will expire on'], true],
  ['six days ahead', { ...running, planExpiry: hours(140) }, ['Your plan will expire on'], false],
  ['nothing paid yet', { planStart: hours(0), planExpiry: hours(-1) }, ['Fee Payment Required!'], true],
  [
    'paid to its end',
    { ...running, planExpiry: hours(2), planEnd: hours(2) },
    ['No Upcoming Payments! Your plan will end on'],
    false,
  ],
  [
    'paid by a card',
    { ...running, planExpiry: hours(2), paymentSubscribed: true },
    ['Subscription Enabled. Your next invoice will be charged on'],
    false,
  ],
])('a plan that is %s', (_, plan, lines, canPay) => {
  expect(told(plan)).toEqual(lines)
  expect(!!renewal(plan)).toBe(canPay)
})

test('who is blocked soon is told when, also once the paid time is over', () => {
  // 60 hours from now is midnight between 12 and 13 March in UTC, which is why the pattern below
  // takes either day.
  const disableAccess = { nextDisableTime: hours(60) }
  for (const paid of [20, -1, -99])
    expect(renewal({ ...running, planExpiry: hours(paid), disableAccess })).toEqual([
      expect.stringMatching(/^You will be blocked from this classroom on 1[23] Mar/),
      'Pay now to access this classroom without any interruptions',
    ])
})

test('who is blocked is told so, whatever is paid', () => {
  const disableAccess = { nextDisableTime: hours(-60) }
  expect(renewal({ ...running, planExpiry: hours(50), disableAccess })).toEqual([
    'Pay now to get access in this classroom again',
  ])
  // 600 hours are 25 days, too far ahead to pay, so the block has to be told by planWords; at 50
  // hours renewal tells it instead.
  expect(told({ ...running, planExpiry: hours(600), disableAccess })).toEqual([
    'Your plan will expire on',
    'Access Disabled',
  ])
})
