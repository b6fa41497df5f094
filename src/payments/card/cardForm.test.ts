import { firstFailure } from '@/ui/form/useForm'
import { cardChecks } from './cardForm'

const good = { name: 'Rohan Kapoor', email: 'rohan@greenridge.example', phone: '+919845012345', card: true }

test.each([
  [{}, undefined],
  [{ phone: '9845012345' }, { phone: 'Please include your country code' }],
  [{ phone: '+9845012345' }, undefined],
  [{ phone: `+${'9'.repeat(15)}` }, { phone: 'Enter a valid phone number' }],
  [
    { name: '', phone: '' },
    { name: 'Please enter your name', email: '', phone: 'Please enter your phone number' },
  ],
  [{ card: false }, { card: 'Please enter your card details' }],
])('a card payment with %j is told %j', (change, messages) =>
  expect(firstFailure({ ...good, ...change }, cardChecks)).toEqual(messages),
)
