/*
 * Checks the rules of the payment method form by patching one valid set of values at a time. Each
 * row names the single field that should be reported, or undefined where the form should pass.
 */
import { firstFailure } from '@/ui/form/useForm'
import { methodChecks, newMethod, type MethodValues } from './methodForm'

/**
 * Passes as it stands, with kind card taken from newMethod, so a failure comes from the row's
 * patch.
 */
const whole: MethodValues = {
  ...newMethod('2027-01-31'),
  card: true,
  name: 'Rohan Kapoor',
  email: 'rohan@greenridge.example',
  phone: '+915550100108',
  country: 'India',
  state: 'Karnataka',
  town: 'Bengaluru',
  streetAddress: '1 Lake View',
  postCode: '560001',
}
/**
 * Has no phone on purpose: a bank account must pass without one.
 */
const account = { kind: 'us_bank_account', card: false, phone: '' } as const

test.each<[string, Partial<MethodValues>, string | undefined]>([
  ['a whole card', {}, undefined],
  ['no card', { card: false }, 'card'],
  ['a phone without its country', { phone: '5550100108' }, 'phone'],
  ['two account numbers', { ...account, account: '12', again: '13', routing: '1' }, 'again'],
  ['a whole account', { ...account, account: '12', again: '12', routing: '1' }, undefined],
  ['no end', { end: '' }, 'end'],
  ['no town', { town: '' }, 'town'],
  // What was accepted once can't be changed here, so it isn't judged again.
  ['a saved card', { saved: { id: 'pm_1' }, card: false, phone: '1', town: '' }, undefined],
])('%s', (_, patch, wrong) => {
  // Run with true, so that the missing end date counts as a failure.
  const messages = firstFailure({ ...whole, ...patch }, methodChecks(true)) ?? {}
  expect(Object.keys(messages).filter((field) => messages[field])).toEqual(wrong ? [wrong] : [])
})
