/*
 * Tests the checks, messages and row edits of `useForm`, and what it counts as unsaved work. Most
 * hook tests go through `setup`, whose `does` runs a step on the form as last drawn and hands back
 * its result. Steps within one `does` share that drawing; separate calls see the state redrawn in
 * between.
 */
import { act, renderHook } from '@testing-library/react-native'
import { required } from './patterns'
import { useUnsavedWork } from '@/ui/navigation/useUnsavedWork'
import { firstFailure, newRow, useForm, type Check } from './useForm'

// The mock records its argument, from which a test below reads whether the form holds unsaved
// work.
jest.mock('@/ui/navigation/useUnsavedWork', () => ({ useUnsavedWork: jest.fn() }))

interface Values {
  name: string
  fee: string
  plan: 'free' | 'paid'
  rows: readonly { key: number; amount: string }[]
}

const start: Values = { name: '', fee: '', plan: 'free', rows: [] }
const checks: Check<Values>[] = [
  { test: (v) => required(v, { name: 'Name required' }) },
  { when: (v) => v.plan === 'paid', test: (v) => required(v, { fee: 'Fee required' }) },
  {
    // Reports only the first row without an amount, under a path made from its key, not its index.
    test: ({ rows }) => {
      const wrong = rows.find((row) => !row.amount)
      return wrong ? { [`rows.${wrong.key}.amount`]: 'Amount required' } : null
    },
  },
]

test.each<[Partial<Values>, ReturnType<typeof firstFailure>]>([
  [{}, { name: 'Name required' }],
  [{ name: 'A' }, undefined],
  [{ name: 'A', plan: 'paid' }, { fee: 'Fee required' }],
  [{ name: 'A', rows: [{ key: 7, amount: '' }] }, { 'rows.7.amount': 'Amount required' }],
])('the first thing wrong with %j', (values, failure) => {
  // An empty fee passes while the plan is 'free', since `when` skips that check.
  expect(firstFailure({ ...start, ...values }, checks)).toEqual(failure)
})

const setup = (values = start) => {
  const { result } = renderHook(() => useForm(values, checks))
  const does = <T>(run: (form: typeof result.current) => T): T => {
    let outcome: T
    // `void` keeps the result from `act`, which would treat a returned promise as asynchronous
    // work.
    act(() => void (outcome = run(result.current)))
    return outcome!
  }
  return { result, does }
}

test('a press right after a key sees that key', () => {
  const { result, does } = setup()
  expect(does((form) => form.check())).toBeNull()
  expect(result.current.messages).toEqual({ name: 'Name required' })
  // Both calls use the same drawing, in which `name` is still empty. The check passes only because
  // it reads the newest values from a ref.
  const saved = does((form) => {
    form.set({ name: 'Anita' })
    return form.check()
  })
  expect(saved).toEqual({ ...start, name: 'Anita' })
  expect(result.current.messages).toEqual({})
})

test('messages stay with their row when one above goes', () => {
  const [above, below] = [newRow({ amount: '5' }), newRow({ amount: '' })]
  const { result, does } = setup({ ...start, name: 'A', rows: [above, below] })
  does((form) => form.check())
  const message = { [`rows.${below.key}.amount`]: 'Amount required' }
  // Clears messages under the removed key only; the lower row moves up to index 0 and keeps its
  // own.
  does((form) => form.rows('rows').remove(above.key))
  expect(result.current.messages).toEqual(message)
  does((form) => form.rows('rows').set(below.key, { amount: '3' }))
  expect(result.current.messages).toEqual({})
  expect(result.current.values.rows).toEqual([{ ...below, amount: '3' }])
})

test('only what the user has typed is work', () => {
  const fee = newRow({ amount: '5', prices: {} as object })
  const { result } = renderHook(() => useForm({ name: 'A', prices: {} as object, fees: [fee] }, []))
  const isWork = () => jest.mocked(useUnsavedWork).mock.lastCall?.[0]
  // Prices in other currencies arrive by themselves.
  act(() => result.current.set({ prices: { USD: 1 } }))
  // The rows array is new, but the comparison is by text that omits `prices`, so it equals the
  // untouched one.
  act(() => result.current.rows('fees').set(fee.key, { prices: { USD: 1 } }))
  expect(isWork()).toBe(false)
  act(() => result.current.rows('fees').set(fee.key, { amount: '6' }))
  expect(isWork()).toBe(true)
  // Back at 5 the text matches the start again, although the field was edited twice.
  act(() => result.current.rows('fees').set(fee.key, { amount: '5' }))
  expect(isWork()).toBe(false)
})

test('a choice of the page leaves alone what was typed', () => {
  const { result, does } = setup()
  does((form) => form.set({ name: 'Typed' }))
  // `name` was set before and is skipped; `fee` is still untouched and takes the 10.
  does((form) => form.suggest({ name: 'Usual', fee: '10' }))
  expect(result.current.values).toMatchObject({ name: 'Typed', fee: '10' })
})
