/*
 * Tests the checks of the classroom form and the bodies built from its values. Each case changes a
 * few fields of a valid form, so a message can be traced to that change. firstFailure gives the
 * messages of the first check that fails, which makes the order of classroomChecks part of what is
 * tested.
 */
import { firstFailure } from '@/ui/form/useForm'
import { changedClassroomBody, classroomChecks, classroomValues, newClassroomBody } from './classroomForm'

/**
 * A single space is enough for a name, as the check asks just for text that isn't empty.
 */
const good = { ...classroomValues(undefined, { id: 401 }), name: ' ' }
const report = { reported: true, duration: '1', classes: '12', payment: '500' }

test.each([
  [{}, undefined],
  [
    { name: '', course: undefined },
    { name: 'Enter your classroom name', most: '', course: 'Select your course' },
  ],
  [{ limited: true, most: '05' }, { most: 'Enter a valid number' }],
  [{ limited: true, most: '25' }, undefined],
  [{ most: 'x' }, undefined],
  [
    { ...report, payment: '' },
    { duration: '', classes: '', payment: 'Enter tutor payment' },
  ],
  [{ ...report, duration: '0', payment: '1.5' }, { duration: 'Enter a valid number' }],
  [report, undefined],
])('a classroom with %j is told %j', (change, messages) =>
  expect(firstFailure({ ...good, ...change }, classroomChecks(true))).toEqual(messages),
)

test('tutors are paid in a currency that was chosen', () => {
  // Called without a currency, it overwrites the default with undefined, which must fail like a
  // currency that isn't offered.
  const told = (currency?: string) =>
    firstFailure({ ...good, ...report, currency }, classroomChecks(true, ['USD']))
  expect([told('USD'), told('INR'), told()]).toEqual([
    undefined,
    { payment: 'Currency required' },
    { payment: 'Currency required' },
  ])
})

test('what was unticked is not sent, but for a payment that is stored without a report', () => {
  expect(newClassroomBody({ ...good, ...report, reported: false, most: '9' })).toMatchObject({
    maxSubscribers: 0,
    duration: { type: '', value: '0' },
    maxNOfClasses: 0,
    tutorPaymentPerClass: 0,
  })
  // No duration is stored, so `reported` is false, and yet 750 has to come back as '750'.
  const paid = classroomValues({ id: 5, tutorPaymentPerClass: 750 })
  expect([paid, { ...paid, payment: '' }].map(changedClassroomBody)).toMatchObject([
    { tutorPaymentPerClass: '750' },
    { tutorPaymentPerClass: 0 },
  ])
})
