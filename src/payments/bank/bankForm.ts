import type { BankAccountRecord } from '@/records/user'
import { required } from '@/ui/form/patterns'
import type { Check } from '@/ui/form/useForm'
import type { Together } from '@/ui/form/useRecordForm'

export interface BankValues {
  name: string
  accountNumber: string
  again: string
  ifsc: string
  pan: string
}

export const bankValues = (account: BankAccountRecord = {}): BankValues => {
  const { name = '', accountNumber = '', ifsc = '', pan = '' } = account
  return { name, accountNumber, again: accountNumber, ifsc, pan }
}

/** Half of one account and half of another would be nobody's. */
export const bankParts: Together<BankValues>[] = [
  { typed: ['name', 'accountNumber', 'again', 'ifsc', 'pan'] },
]

const invalid = {
  accountNumber: 'Enter a valid account number',
  ifsc: 'Enter a valid IFSC',
  pan: 'Enter a valid PAN',
}
const shortest = { accountNumber: 5, ifsc: 4, pan: 4 }
const fields = Object.keys(invalid) as (keyof typeof invalid)[]

export const bankChecks: Check<BankValues>[] = [
  { test: (values) => required(values, { ...invalid, name: 'Enter account holder name' }) },
  { test: ({ again }) => (again ? null : { again: 'Enter your account number again' }) },
  {
    test: ({ again, accountNumber }) =>
      again === accountNumber ? null : { again: "Account number doesn't match" },
  },
  {
    test(values) {
      const short = fields.filter((field) => values[field].length < shortest[field])
      return short.length ? Object.fromEntries(short.map((field) => [field, invalid[field]])) : null
    },
  },
]
