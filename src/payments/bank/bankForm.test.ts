import { firstFailure } from '@/ui/form/useForm'
import { bankChecks } from './bankForm'

const good = { name: ' ', accountNumber: '12345', again: '12345', ifsc: 'ABCD', pan: 'PQRS' }

test.each([
  [{}, undefined],
  [
    { name: '', accountNumber: '', again: '', ifsc: '', pan: '' },
    {
      name: 'Enter account holder name',
      accountNumber: 'Enter a valid account number',
      ifsc: 'Enter a valid IFSC',
      pan: 'Enter a valid PAN',
    },
  ],
  [{ again: '12345 ' }, { again: "Account number doesn't match" }],
  [{ accountNumber: '1234', again: '1234' }, { accountNumber: 'Enter a valid account number' }],
  [{ ifsc: 'ABC' }, { ifsc: 'Enter a valid IFSC' }],
])('an account with %j is told %j', (change, messages) =>
  expect(firstFailure({ ...good, ...change }, bankChecks)).toEqual(messages),
)
