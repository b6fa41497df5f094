/*
 * Checks which choice is refused first and in what words, and what is sent, for a course fee of
 * 100 and another fee, with id 7, of 20.
 */
import { choicesBody, wrongChoice, type Choice } from './choices'

const fee = { feeCategories: { total: 100, otherFeeCategories: [{ id: 7, total: 20 }] } }
const part = (amount: string, due = '2026-04-01'): Choice => ({ partial: true, amount, due, writeOff: false })

// An empty list of choices passes, since a fee without one is taken whole. The whole 100 may be
// typed as a part, but 100.5 may not.
test.each([
  [{}, undefined],
  [{ main: part('12.50') }, undefined],
  [{ main: part('100') }, undefined],
  [{ main: part('12a5') }, 'Enter a valid amount'],
  [{ main: part('1.2.3') }, 'Enter a valid amount'],
  // Typed as "1,500".
  [{ main: part('1.500') }, 'Enter a valid amount'],
  [{ main: part('') }, 'Enter a valid amount'],
  [{ main: part('100.5') }, 'Fee must be less than total amount'],
  [{ main: part('50', '') }, 'Select due date'],
  [{ 7: part('21') }, 'Enter a valid fee'],
])('%j is told %j', (choices, message) => expect(wrongChoice(choices, fee)?.message).toBe(message))

// The course's own fee has no choice here, so its total goes out as a number, while the part goes
// out as the typed text.
test('what is not paid in part is taken whole', () =>
  expect(choicesBody({ 7: part('5') }, fee)).toEqual({
    collectRemainingOn: null,
    feeCollected: 100,
    partialCollection: false,
    writeOff: false,
    otherFeeCategories: [
      {
        id: 7,
        collectRemainingOn: '2026-04-01',
        feeCollected: '5',
        partialCollection: true,
        writeOff: false,
      },
    ],
  }))
