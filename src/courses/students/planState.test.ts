/*
 * Checks the texts and the paid-up test of planState around a fixed moment, so results do not
 * depend on the day of the run. The labels are tried on both sides of today, since a plan counts
 * as due or ended on the day itself, while access lasts through that day.
 */
import { CourseTypes } from '@/core/common/enums'
import type { FeePlanRecord } from '@/records/fee'
import { expiryText, isPaidUp, planLabels } from './planState'

/**
 * Months count from 0 in a JavaScript date, so 5 is June: this is noon on 15 June 2026.
 */
const now = new Date(2026, 5, 15, 12)
const live = { id: 1, courseType: CourseTypes.LIVE }
const recorded = { id: 1, courseType: CourseTypes.RECORDED }
/**
 * The day goes in unpadded, so it has to have two digits to form a valid date.
 */
const noon = (day: number) => `2026-06-${day}T12:00:00`

// The last entry of a case is its course; without one the live course is used. Only a live course
// can be due, so an expiry on the 15th gives a label there and none in a recorded one.
test.each<[string, FeePlanRecord, string[], object?]>([
  ['paid ahead', { planExpiry: noon(20) }, []],
  ['paid until today', { planExpiry: noon(15) }, ['Payment Due']],
  ['paid until today, in a recorded course', { planExpiry: noon(15) }, [], recorded],
  ['paid to an end that has not come', { planExpiry: noon(20), planEnd: noon(20) }, []],
  ['paid to an end that is today', { planExpiry: noon(15), planEnd: noon(15) }, ['Plan Ended']],
  ['unpaid before its end', { planExpiry: noon(10), planEnd: noon(20) }, ['Payment Due']],
  ['switched off at the end of today', { disableAccess: { nextDisableTime: noon(15) } }, []],
  ['switched off yesterday', { disableAccess: { nextDisableTime: noon(14) } }, ['Access Disabled']],
  ['paid by card', { planExpiry: noon(20), paymentSubscribed: true }, ['Subscription Active']],
])('a plan %s', (_, plan, labels, course = live) =>
  expect(planLabels(course as typeof live, plan, now)).toEqual(labels),
)

// An expiry equal to the start reads as never paid and gives an empty text.
test.each<[FeePlanRecord | null, string]>([
  [null, ''],
  [{ planStart: noon(10), planExpiry: noon(10) }, ''],
  [{ planStart: noon(10), planExpiry: noon(12) }, 'Expired on 12 Jun 2026'],
  [{ planExpiry: noon(16) }, 'Expiry : 16 Jun 2026'],
])('the expiry of %j reads %j', (plan, text) => expect(expiryText(plan, now)).toBe(text))

// No moment is passed in, because only the two dates of the plan are compared.
test('only a plan that is paid to its end is paid up', () => {
  expect(isPaidUp({ planEnd: noon(15), planExpiry: noon(15) })).toBe(true)
  expect(isPaidUp({ planEnd: noon(16), planExpiry: noon(15) })).toBe(false)
  expect(isPaidUp({ planExpiry: noon(15) })).toBe(false)
})
