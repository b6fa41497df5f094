/*
 * Tests how mergedFees brings together a colleague's saved fees and the edits in an open form.
 * Each case writes stored courses as short texts, reads them through course and storedFees,
 * applies edits to the first, merges, and mostly compares the text that sent makes of a save. The
 * order of arguments counts: before is the record the form was last compared with, next the one
 * just read, mine what the form holds.
 */
import { setEnterprise } from '@/core/user/session'
import type { CourseRecord } from '@/records/course'
import { newRow, textOf } from '@/ui/form/useForm'
import { blankFee, feesBody, removedCategories, storedFees, type CourseFees, type FeeRow } from './courseFees'
import { mergedFees } from './mergedFees'

/**
 * The merge finds stored rows by id, so a category must have the same id in each text. Car has
 * none, as it is only ever added in the form.
 */
const ids: Record<string, number> = { Lab: 7, Bus: 8, Gym: 9 }
/** "500 INR, Lab 5, Bus 6" */
function course(text: string): CourseRecord {
  const [price = '', ...rows] = text.split(', ')
  // A third word is the discount: "700 INR 50" has one of 50, "500 INR" one of 0.
  const [fee, currency, discount = 0] = price.split(' ')
  return {
    id: 1,
    fee: Number(fee),
    currency,
    feeDiscount: { discount: Number(discount), type: 1 },
    otherFeeCategories: rows.map((row) => {
      const [category = '', amount] = row.split(' ')
      return { id: ids[category]!, category, fee: Number(amount), paymentType: 0 }
    }),
  }
}
/** What a save would do: "500 INR, 7 Lab 5, - Gym 3 without 8" */
function sent(values: CourseFees): string {
  const { fee, currency, feeDiscount, otherFeeCategories } = feesBody(values)
  // A row without an id is printed with "-": it would be stored as a new one.
  const rows = otherFeeCategories.map((row) => `, ${row.id || '-'} ${row.category} ${row.fee}`)
  const discount = Number(feeDiscount?.discount) ? ` ${feeDiscount?.discount}` : ''
  // Printed apart from the rows, because a category can be gone without this form removing it, as
  // when a colleague has deleted it.
  const removed = removedCategories(values)
  return `${fee} ${currency}${discount}${rows.join('')}${removed.length ? ` without ${removed.join()}` : ''}`
}

type Edit = (values: CourseFees) => Partial<CourseFees>
/**
 * Spreading the old row keeps its id and key, by which the merge recognises it.
 */
const row =
  (category: string, change: Partial<FeeRow>): Edit =>
  ({ categories }) => ({
    categories: categories.map((one) => (one.category === category ? { ...one, ...change } : one)),
  })
const without =
  (category: string): Edit =>
  ({ categories }) => ({
    categories: categories.filter((one) => one.category !== category),
  })
/**
 * Rows with an empty category go first, so that the blank row of an empty list isn't kept beside
 * the new one.
 */
const plus =
  (category: string, fee: string): Edit =>
  ({ categories }) => ({
    hasCategories: true,
    categories: [...categories.filter((one) => one.category), newRow({ ...blankFee(), category, fee })],
  })
const off: Edit = () => ({ hasCategories: false, categories: [blankFee()] })

/**
 * Each edit gets the result of the one before.
 */
const edited = (values: CourseFees, ...edits: Edit[]) =>
  edits.reduce((held, edit) => ({ ...held, ...edit(held) }), values)
/**
 * mergedFees returns only the fields to take over, so they are laid over mine; an empty result
 * leaves the form as it is.
 */
const merged = (before: CourseFees, next: CourseFees, mine: CourseFees, last?: readonly FeeRow[]) => ({
  ...mine,
  ...mergedFees(before, next, mine, last),
})

const start = '500 INR, Lab 5, Bus 6'
// In the first case Lab went from 5 to 4 here, so 4 stays, while Bus is still 6 here, so the
// colleague's 9 comes in. Where the currencies differ, the form is expected to stay wholly as it
// was, since amounts in INR and USD can't be mixed.
test.each<[what: string, mine: Edit, theirs: string, outcome: string]>([
  ['another category', row('Lab', { fee: '4' }), '500 INR, Lab 5, Bus 9', '500 INR, 7 Lab 4, 8 Bus 9'],
  ['the same category', row('Lab', { fee: '4' }), '500 INR, Lab 9, Bus 6', '500 INR, 7 Lab 4, 8 Bus 6'],
  ['the tuition fee', row('Lab', { fee: '4' }), '700 INR 50, Lab 5, Bus 6', '700 INR 50, 7 Lab 4, 8 Bus 6'],
  ['the discount', () => ({ fee: '400' }), '500 INR 50, Lab 5, Bus 9', '400 INR, 7 Lab 5, 8 Bus 9'],
  [
    'one more',
    plus('Car', '2'),
    '500 INR, Lab 5, Bus 6, Gym 3',
    '500 INR, 7 Lab 5, 8 Bus 6, 9 Gym 3, - Car 2',
  ],
  [
    'the same new one',
    plus('Gym', '3'),
    '500 INR, Lab 5, Bus 6, Gym 3',
    '500 INR, 7 Lab 5, 8 Bus 6, 9 Gym 3',
  ],
  ['one that was taken out here', without('Bus'), '500 INR, Lab 5, Bus 9', '500 INR, 7 Lab 5 without 8'],
  ['one less', row('Lab', { fee: '4' }), '500 INR, Lab 5', '500 INR, 7 Lab 4'],
  [
    'one less, which was changed here',
    row('Lab', { fee: '4' }),
    '500 INR, Bus 6',
    '500 INR, - Lab 4, 8 Bus 6',
  ],
  ['all less, one of them changed here', row('Bus', { fee: '4' }), '500 INR', '500 INR, - Bus 4'],
  ['all less', () => ({ fee: '400' }), '500 INR', '400 INR'],
  ['one where all were taken out here', off, '500 INR, Lab 9, Bus 6', '500 INR without 7,8'],
  [
    'one more where all were taken out here',
    off,
    '500 INR, Lab 5, Bus 6, Gym 3',
    '500 INR, 9 Gym 3 without 7,8',
  ],
  ['the currency', row('Lab', { fee: '4' }), '6 USD, Lab 1, Bus 1, Gym 1', '500 INR, 7 Lab 4, 8 Bus 6'],
  [
    'a fee in the old currency',
    () => ({ currency: 'USD' }),
    '500 INR, Lab 9, Bus 6',
    '500 USD, 7 Lab 5, 8 Bus 6',
  ],
])('when a colleague has changed %s, both changes stay', (_, mine, theirs, outcome) => {
  const before = storedFees(course(start))
  const next = storedFees(course(theirs))
  const once = merged(before, next, edited(before, mine))
  expect(sent(once)).toBe(outcome)
  // It is read again before it is saved.
  expect(sent(merged(next, storedFees(course(theirs)), once))).toBe(outcome)
})

test('what was merged is the beginning of the next change', () => {
  const [first, second, third] = [start, '500 INR, Lab 5, Bus 9, Gym 3', '500 INR, Lab 5, Bus 10'].map(
    (text) => storedFees(course(text)),
  ) as [CourseFees, CourseFees, CourseFees]
  const typed = edited(first, row('Lab', { fee: '4' }))
  const once = merged(first, second, typed)
  // Bus 9 came with the second record, so it gives way to 10; measured against the first record it
  // would look typed here. Gym was not changed here and goes with the colleague's removal.
  expect(sent(merged(second, third, once))).toBe('500 INR, 7 Lab 4, 8 Bus 10')
  // Taking out Bus after the merge is an edit of its own, so it is sent as a removal even though
  // the colleague has changed Bus again.
  expect(sent(merged(second, third, edited(once, without('Bus'))))).toBe('500 INR, 7 Lab 4 without 8')
  // Whoever types in a row goes on in it.
  expect(once.categories.slice(0, 2).map(({ key }) => key)).toEqual(typed.categories.map(({ key }) => key))
})

test('a category that nobody has seen is not taken out after the currency was changed and changed back', () => {
  const [first, other, back] = [start, '6 USD, Lab 1, Bus 1, Gym 1', `${start}, Gym 3`].map((text) =>
    storedFees(course(text)),
  ) as [CourseFees, CourseFees, CourseFees]
  // The currencies differ, so nothing is merged and mine still carries the first record as its
  // stored one.
  const mine = merged(first, other, edited(first, row('Lab', { fee: '4' })))
  // Gym was in the USD record but never reached the form. With that record as the base it would
  // count as taken out here; the base is mine.stored, which has no Gym, so it is added.
  expect(sent(merged(other, back, mine))).toBe('500 INR, 7 Lab 4, 8 Bus 6, 9 Gym 3')
})

test('new categories that were stored though the answer was lost are not stored twice', () => {
  const before = storedFees(course(start))
  // What the lost save had sent: Gym 3, still without an id.
  const last = edited(before, plus('Gym', '3'))
  const next = storedFees(course(`${start}, Gym 3`))
  const now = edited(last, row('Gym', { fee: '4' }))
  // Gym 4 doesn't match the stored Gym 3, but the sent row with the same key does, so the form's
  // row takes id 9 and keeps its 4. Without last.categories there would be two Gyms.
  expect(sent(merged(before, next, now, last.categories))).toBe('500 INR, 7 Lab 5, 8 Bus 6, 9 Gym 4')
  // A colleague may have added the same: what was taken out since is shown again, not taken out unseen.
  const taken = edited(last, without('Gym'))
  expect(sent(merged(before, next, taken, last.categories))).toBe('500 INR, 7 Lab 5, 8 Bus 6, 9 Gym 3')
})

test('a price that was typed in another currency stays while a colleague changes another category', () => {
  const before = storedFees(course(start))
  const next = storedFees(course('500 INR, Bus 9, Lab 5'))
  const prices = { USD: { amount: 3 } }
  // Prices don't count as a typed field of a category, so the rows follow the colleague's order,
  // Bus before Lab, while the prices typed here stay.
  const { categories } = merged(before, next, edited(before, row('Lab', { prices })))
  expect(categories).toMatchObject([
    { category: 'Bus', fee: '9' },
    { category: 'Lab', prices },
  ])
  // Nothing else is unsaved.
  expect(textOf(categories)).toBe(textOf(next.categories))
})

test('a batch follows its program while its discount is changed', () => {
  // The session is shared state, so the flag is set back at the end of the test.
  setEnterprise({ features: { enableCollegeHierarchy: true } })
  const before = storedFees(course(start))
  const mine = edited(before, () => ({ discounted: true, discount: '10', discountType: 1 }))
  // Bus was not touched here, so it goes with the program and is not sent as a removal. The
  // discount of 10 is the form's own change and stays.
  expect(sent(merged(before, storedFees(course('500 INR, Lab 9')), mine))).toBe('500 INR 10, 7 Lab 9')
  expect(sent(merged(before, storedFees(course('500 INR')), mine))).toBe('500 INR 10')
  setEnterprise({})
})
