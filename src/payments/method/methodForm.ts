/*
 * Defines the values of the payment method form, how they start, and the checks they must pass
 * before submission. Each check has a condition and a test that returns null or messages keyed by
 * field. Most conditions depend on whether a saved method is used and on the kind, so that fields
 * which aren't shown can't hold up the form.
 */
import { PaymentMethodTypes, type PaymentMethodType } from '@/payments/hub/methodTypes'
import type { PaymentMethodRecord } from '@/records/payment'
import type { AddressRecord } from '@/records/profile'
import { patterns, required } from '@/ui/form/patterns'
import { noPlace, placeMessages, type Place } from '@/ui/form/PlaceFields'
import type { Check } from '@/ui/form/useForm'

export interface MethodValues extends Place {
  /** What is paid with, when it was saved before; its details aren't asked for again. */
  saved?: PaymentMethodRecord
  kind: PaymentMethodType
  /** A whole card has been typed. */
  card: boolean
  /**
   * This and the next two are checked for a new bank account and stay empty for a card.
   */
  account: string
  again: string
  routing: string
  holder: 'Individual' | 'Company'
  name: string
  email: string
  phone: string
  /** The day on which a subscription ends, "yyyy-MM-dd". */
  end: string
  streetAddress: string
  postCode: string
}

/**
 * Returns all the place fields even for a missing address, with empty strings and zero ids, so
 * that setting the result leaves nothing of a former address behind.
 */
export const placeOf = (address: AddressRecord | null | undefined): Partial<MethodValues> => ({
  country: address?.country ?? '',
  countryID: address?.countryID ?? 0,
  state: address?.state ?? '',
  stateID: address?.stateID ?? 0,
  town: address?.town ?? '',
  townID: address?.townID ?? 0,
  streetAddress: address?.streetAddress ?? '',
  postCode: address?.postCode ?? '',
})

/**
 * Starts as an untyped card; the end date comes from the caller, and an empty one means that none
 * is chosen yet.
 */
export const newMethod = (end: string): MethodValues => ({
  ...noPlace,
  kind: PaymentMethodTypes.CARD,
  card: false,
  account: '',
  again: '',
  routing: '',
  holder: 'Individual',
  name: '',
  email: '',
  phone: '',
  end,
  streetAddress: '',
  postCode: '',
})

const isCard = ({ kind }: MethodValues) => kind === PaymentMethodTypes.CARD
/**
 * With a saved method the form's own details are not what is paid with, so the checks that use
 * this are skipped.
 */
const isNew = ({ saved }: MethodValues) => !saved

/** `subscribes` where a subscription is yet to be made: it ends when the payer says. */
export const methodChecks = (subscribes: boolean): Check<MethodValues>[] => [
  {
    when: (values) => isNew(values) && isCard(values),
    test: ({ card }) => (card ? null : { card: 'Enter your card details' }),
  },
  {
    when: (values) => isNew(values) && !isCard(values),
    // The comparison runs once all three fields are filled, since the result of required comes
    // first. Numbers "12" and "13" then put the message on the confirmation field.
    test: ({ account, again, routing }) =>
      required(
        { account, again, routing },
        {
          account: 'Bank account number required',
          again: 'Re-enter bank account number',
          routing: 'Routing number required',
        },
      ) ?? (account === again ? null : { again: "Account numbers doesn't match" }),
  },
  {
    when: isNew,
    // A name shorter than two characters after trimming is passed on as empty, so " A " is
    // reported as missing while "Al" is accepted. The form of the email is tested after both are
    // present.
    test: (values) =>
      required(
        { name: values.name.trim().length < 2 ? '' : values.name, email: values.email },
        {
          name: isCard(values) ? 'Card user name required' : 'Account holder name reruired',
          email: 'Email address required',
        },
      ) ?? (patterns.email.test(values.email) ? null : { email: 'Enter a valid email address' }),
  },
  {
    // Bank accounts are exempt, as the screen shows them no phone field.
    when: (values) => isNew(values) && isCard(values),
    // Goes from missing to malformed to lacking a country code, so the payer reads the message
    // that fits first.
    test({ phone }) {
      if (!phone) return { phone: 'Phone number required' }
      if (!patterns.phone.test(phone)) return { phone: 'Enter a valid phone number' }
      return phone.startsWith('+') ? null : { phone: 'Please include your country code' }
    },
  },
  {
    // Ignores the values, so a new subscription needs an end date even when it is paid with a
    // saved method.
    when: () => subscribes,
    test: ({ end }) =>
      end ? null : { end: 'Please select a year and month to cancel this subscription automatically' },
  },
  {
    when: isNew,
    test: ({ country, state, town, streetAddress, postCode }) =>
      required(
        { country, state, town, streetAddress, postCode },
        { ...placeMessages, streetAddress: 'Enter your street address', postCode: 'Enteryour post code' },
      ),
  },
]
