/*
 * Checks the fee rules on small trees built by hand, without rendering anything. Edits are made
 * with the same functions that the fields use, so typed fees are strings while stored ones are
 * numbers. The last test merges three states of one tree: the one before, the one stored since and
 * the one edited here.
 */
import type { ModuleFeeNodeRecord } from '@/records/learningPath'
import {
  discountMessage,
  discountToggled,
  feeMessage,
  followed,
  inCurrency,
  lackOf,
  savingOf,
  totalsOf,
  withDiscount,
  withModule,
  withPrice,
} from './fees'

type Node = ModuleFeeNodeRecord
/**
 * Bare numbers, so the expectations hold only while FeeDiscountTypes has the same values.
 */
const [PERCENTAGE, AMOUNT] = [0, 1]
const module = (id: number, more: Partial<Node> = {}): Node => ({
  id,
  price: 1000,
  lPids: [],
  feeDiscount: { type: PERCENTAGE, discount: 0 },
  ...more,
})
/**
 * The order matters: ticking resets the discount, so it has to be typed last.
 */
const ticked = (price: string, discount: string, type = PERCENTAGE) =>
  withDiscount(discountToggled(withPrice(module(1), price)), discount, type)

// A refused discount saves nothing at all instead of being cut to the limit. The last row has no
// fee, so its amount of 10 exceeds nothing and gives no message, yet there is nothing to save on
// either.
test.each([
  ['333', '10', PERCENTAGE, 33.3, undefined],
  ['333', '100', PERCENTAGE, 333, undefined],
  ['333', '333', AMOUNT, 333, undefined],
  ['333', '101', PERCENTAGE, 0, 'You cannot add a discount of more than 100%'],
  ['333', '334', AMOUNT, 0, 'You cannot add a discount of more than 333'],
  ['333', '05', PERCENTAGE, 0, 'Enter a valid amount'],
  ['', '10', AMOUNT, 0, undefined],
])('a fee of %j with a discount of %j, type %i', (price, discount, type, saving, message) => {
  const one = ticked(price, discount, type)
  expect(savingOf(one)).toBeCloseTo(saving)
  expect(discountMessage(one)).toBe(message)
})

test('a fee that falls below its discount is refused, not sold for less than nothing', () => {
  // The 500 was fine for 1000 and stays when the fee becomes 300, because only a wrong fee clears
  // it.
  const tree = { id: 9, lPids: [withPrice(ticked('1000', '500', AMOUNT), '300')] }
  expect(totalsOf(tree)).toEqual({ price: 300, saving: 0 })
  expect(lackOf(tree)?.text).toContain('valid discount')
  // Here 100 fits the fee of 1000, but 900 is more than the 40 in the other currency. Without
  // showFeeDiscount, lackOf would pass over it.
  const abroad = {
    ...module(1, { showFeeDiscount: true, priceOtherRegion: { AED: { amount: 40 } } }),
    feeDiscount: { type: AMOUNT, discount: 100, discountOtherRegion: { AED: { amount: 900 } } },
  }
  expect(lackOf({ id: 9, lPids: [abroad] })?.text).toContain('valid discount')
})

test.each(['0', '05', '1.5', 'x'])('a typed fee of %j is wrong and takes the discount away', (typed) => {
  const one = withPrice(ticked('1000', '10'), typed)
  expect(feeMessage(one)).toBe('Enter a valid amount')
  expect(one).toMatchObject({ showFeeDiscount: false, feeDiscount: { discount: 0 } })
})

/**
 * The 700 must never be counted, as module 2 holds others: 14.4 + 1000 + 1000 is 2014.4.
 */
const tree: Node = {
  id: 9,
  currency: 'INR',
  lPids: [
    module(1, { price: 14.4, priceOtherRegion: { USD: { amount: 1 } } }),
    module(2, { price: 700, lPids: [module(3), module(4)] }),
  ],
}

test('a module that holds others costs what they cost, and all of them need a fee', () => {
  expect(totalsOf(tree).price).toBe(2014.4)
  expect(lackOf(tree)).toBeUndefined()
  // The id is a string here and a number in the next line, and both must find module 4.
  expect(lackOf(withModule(tree, '4', (one) => withPrice(one, '')))?.text).toContain('valid amount of fees')
  expect(lackOf(withModule(tree, 4, discountToggled))?.text).toContain('valid discount')
})

test('another currency reaches every module and ends the amounts reckoned from the old one', () => {
  const abroad = inCurrency(tree, 'EUR')
  const { lPids } = abroad
  expect([lPids[0]!, lPids[1]!, ...lPids[1]!.lPids].map(({ currency }) => currency)).toEqual(
    Array(4).fill('EUR'),
  )
  expect(lPids[0]!.priceOtherRegion).toBeNull()
  // A second change to the same currency must leave prices alone that were reckoned since.
  const priced = withModule(abroad, 1, (one) => ({ ...one, priceOtherRegion: { USD: { amount: 2 } } }))
  expect(inCurrency(priced, 'EUR')).toEqual(priced)
})

test('fees that a colleague has changed meanwhile stay, and so do those that were typed here', () => {
  const price = (held: Node, id: number, fee: string) => withModule(held, id, (one) => withPrice(one, fee))
  const theirs = price(price(tree, 1, '20'), 3, '30')
  // Module 1 was changed only by the others and takes their 20. Module 3 was changed on both sides
  // and keeps the 40 typed here, and module 5 is new.
  const now = followed(tree, { ...theirs, lPids: [...theirs.lPids, module(5)] }, price(tree, 3, '40'))
  const [first, second, added] = now.lPids
  expect([first?.price, second?.lPids[0]?.price, added?.id]).toEqual(['20', '40', 5])
  const priced = (amount: number) =>
    withModule(tree, 1, (one) => ({ ...one, priceOtherRegion: { USD: { amount } } }))
  const [taken, kept] = [tree, priced(3)].map((mine) => followed(tree, priced(2), mine).lPids[0])
  expect([taken, kept]).toMatchObject([2, 3].map((amount) => ({ priceOtherRegion: { USD: { amount } } })))
  // Prices that have arrived by themselves are nobody's work.
  const unpriced = withModule(tree, 1, (one) => ({ ...one, priceOtherRegion: {} }))
  expect(followed(unpriced, price(unpriced, 1, '20'), priced(3)).lPids[0]?.price).toBe('20')
  // With different currencies the trees are not merged: theirs is taken whole if no fee was typed
  // here, otherwise mine stays whole.
  const abroad = inCurrency(theirs, 'USD')
  const typed = price(tree, 3, '40')
  expect([followed(tree, abroad, tree), followed(tree, abroad, typed)]).toEqual([abroad, typed])
})
