/*
 * Checks that access ends at the plan's end or after 60 days, whichever is sooner.
 */
import { lastDays } from './ArchiveDetails'

const now = new Date(2026, 0, 10, 15)
/**
 * Months count from 0, so end(2, 11) is the end of 11 March: 21 + 28 + 11 days after 10 January.
 */
const end = (...day: [number, number]) => new Date(2026, ...day, 23, 59, 59, 999)

test.each([
  ['no plan', undefined, end(2, 11)],
  ['a plan that is not known', 'not-available', end(2, 11)],
  ['a plan that ends later', new Date(2026, 5, 1).toISOString(), end(2, 11)],
  ['a plan that ends earlier', new Date(2026, 0, 20, 12).toISOString(), new Date(2026, 0, 20, 12)],
  ['a plan that ends tomorrow morning', new Date(2026, 0, 11, 10).toISOString(), new Date(2026, 0, 11, 10)],
])('access after archiving lasts at most 60 days: %s', (_, planEnd, latest) => {
  expect(lastDays(planEnd, now)).toEqual({ earliest: new Date(2026, 0, 11), latest })
})
