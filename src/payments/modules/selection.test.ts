/*
 * Checks that ticking modules, the totals and the pruned request agree with one another, using
 * small courses built by hand.
 */
import type { LearningPathItemRecord } from '@/records/learningPath'
import { allModules, canBeBought, moduleOrder, pruned, toggled, totalDiscount, totalPrice } from './selection'

/**
 * The discount is 10 percent throughout, so a price of 100 saves 10.
 */
const module = (id: string, price: number, contents: LearningPathItemRecord[] = [], paid = false) =>
  ({ id, type: 0, name: id, price, contents, paid, feeDiscount: { type: 0, discount: 10 } }) as const
/**
 * A costs nothing itself and the film is no module, which leaves 100 + 50 + 99 = 249.
 */
const path = {
  id: 'root',
  contents: [module('A', 0, [module('A1', 100), module('A2', 50)]), { id: 'film', type: 1 }, module('B', 99)],
}
/**
 * Turns a tree into nested lists: a module with inner ones becomes a list led by its id, a leaf
 * just its id.
 */
const ids = (tree: ReturnType<typeof allModules>): unknown[] =>
  tree.lPids.map(({ id, lPids, ...one }) => (lPids.length ? [id, ...ids({ ...one, id, lPids })] : id))

// Unticking A1 takes A2 and B along. A stays ticked but is left empty, so pruning removes it.
test.each([
  ['nothing is changed', [], 249, 24.9, [['A', 'A1', 'A2'], 'B']],
  ['a module in the middle goes', [['A2', false]], 100, 10, [['A', 'A1']]],
  [
    'it comes back with the last',
    [
      ['A2', false],
      ['B', true],
    ],
    249,
    24.9,
    [['A', 'A1', 'A2'], 'B'],
  ],
  ['all modules within another go', [['A1', false]], 0, 0, []],
] as const)('when %s, the price and the request follow', (_, presses, price, discount, left) => {
  const order = moduleOrder(path)
  const tree = presses.reduce((held, [id, checked]) => toggled(held, order, id, checked), allModules(path))
  expect(totalPrice(tree)).toBe(price)
  expect(totalDiscount(tree)).toBeCloseTo(discount)
  expect(ids(pruned(tree))).toEqual(left)
})

test('a bought module is offered for what is still missing in it', () => {
  const bought = [
    module('B', 0, [module('B1', 10, [], true), module('B2', 20)], true),
    module('C', 30, [], true),
  ]
  expect(ids(allModules({ id: 'root', contents: bought }, canBeBought))).toEqual([['B', 'B2']])
})
