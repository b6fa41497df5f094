/*
 * Runs `theirs` on a stored record, a newer reading of it and the user's form, and compares the
 * patch it returns with the fields that may be taken over.
 */
import { theirs } from './useFollow'
import { newRow } from './useForm'

/**
 * Rows get fresh keys in each call, so equal `days` count as unchanged only because keys aren't
 * compared.
 */
const read = (fee: string, currency: string, name: string, days: number[] = []) => ({
  fee,
  currency,
  converted: '',
  name,
  days: days.map((day) => newRow({ day })),
})
const before = read('100', 'INR', 'French', [1])

test.each([
  ['nothing', read('100', 'INR', 'French', [1]), { ...before, converted: '1' }, {}],
  [
    'what the user left alone',
    read('200', 'INR', 'Français', [1]),
    before,
    { fee: '200', converted: '', name: 'Français' },
  ],
  [
    'not what was typed',
    read('200', 'INR', 'Français', [1]),
    { ...before, name: 'x', converted: '1' },
    { fee: '200', converted: '' },
  ],
  ['no amount without its currency', read('3', 'USD', 'F', [1]), { ...before, fee: '150' }, { name: 'F' }],
])('a form takes over from others %s', (_, next, mine, changes) => {
  // With 150 typed over 100, neither 3 nor USD arrives; `name` is judged alone.
  expect(theirs(before, next, mine, [{ typed: ['fee', 'currency'], derived: ['converted'] }])).toEqual(
    changes,
  )
})
