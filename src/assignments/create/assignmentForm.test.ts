/*
 * Tests the checks, the sent fields and the recognition of an assignment, all starting from one
 * valid form. Each case overrides a few values of it, so a result can be traced to those values.
 */
import { firstFailure } from '@/ui/form/useForm'
import { assignmentChecks, assignmentTexts, isSet, newAssignment, studentFields } from './assignmentForm'

/**
 * Months count from 0, so this is 1 May 2026, 09:05. A week is added by default, hence the
 * 2026-05-08T09:05 expected below.
 */
const now = new Date(2026, 4, 1, 9, 5)
const whole = {
  ...newAssignment(now),
  title: ' Fractions ',
  totalScore: '20',
  grace: '2',
  students: [{ id: 5 }],
}

// '0' and '010' both fail because a number has to begin with 1 to 9.
test.each([
  ['title', { title: ' ' }, 'Please enter the title'],
  ['totalScore', { totalScore: '0' }, 'Enter a valid score'],
  ['totalScore', { totalScore: '010' }, 'Enter a valid score'],
  ['grace', { grace: '' }, 'Enter a valid number'],
  ['students', { students: [] }, 'Please select atleast one student'],
])('an assignment with a wrong %s', (field, patch, message) =>
  expect(firstFailure({ ...whole, ...patch }, assignmentChecks)).toEqual({ [field]: message }),
)

test('what is sent of an assignment without score and grace period', () => {
  const form = { ...whole, scoreExist: false, hasGrace: false, online: false }
  expect(firstFailure(form, assignmentChecks)).toBeUndefined()
  const sent = [...assignmentTexts(form), ...studentFields(form)]
  expect(Object.fromEntries(sent.map((field) => [field.name, 'text' in field && field.text]))).toEqual({
    title: 'Fractions',
    description: '',
    'gracePeriod.type': '0',
    'gracePeriod.value': '0',
    online: 'false',
    scoreExist: 'false',
    tScore: '0',
    sDate: '2026-05-08T09:05',
    'sendTo[0].userID': '5',
    'sendTo[0].absent': 'false',
    'sendTo[0].description': '',
    'sendTo[0].score': '0',
  })
})

test('an assignment of the classroom is known as the one that was set', () => {
  // Cutting at 19 characters drops the milliseconds and the Z, which leaves a UTC time without a
  // zone mark.
  const submissionDate = new Date(2026, 4, 8, 9, 5).toISOString().slice(0, 19)
  const there = { id: 1, title: 'Fractions', online: true, submissionDate }
  expect([
    isSet(whole, there),
    isSet({ ...whole, time: '10:05' }, there),
    isSet({ ...whole, online: false }, there),
  ]).toEqual([true, false, false])
})
