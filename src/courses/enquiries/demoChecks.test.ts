/*
 * Runs the demo form's checks on a valid set of values with a few fields replaced, and compares
 * the first failure. Blank fields must give the "Required" messages, not the format ones, which
 * pins the order of the checks.
 */
import { firstFailure } from '@/ui/form/useForm'
import { emptyPhone } from '@/ui/phone/phone'
import { demoChecks } from './demoChecks'

const filled = { firstName: 'Sara', lastName: 'Thomas', email: 'sara@post.example', phone: '5550001111' }

test.each<[object, object | undefined]>([
  [{}, undefined],
  [
    { firstName: '', lastName: '', email: '', phone: '' },
    {
      firstName: 'First Name Required',
      lastName: 'Last Name Required',
      email: 'Email Required',
      phone: 'Phone number required',
    },
  ],
  [{ phone: '55500 01111' }, { email: '', phone: 'Enter a valid phone number' }],
  [{ email: 'sara.@post.example' }, { email: 'Enter a valid email', phone: '' }],
])('what is wrong with %j', (change, messages) => {
  // The phone is taken out because the rows give it as plain text, while the form wants a Phone;
  // emptyPhone supplies its other fields.
  const { phone, ...values } = { ...filled, ...change }
  const form = { ...values, phone: { ...emptyPhone(), number: phone } }
  expect(firstFailure(form, demoChecks)).toEqual(messages)
})
