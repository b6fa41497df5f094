/*
 * Edits the user's permanent address and, for a user without a phone, takes a number in the same
 * request. Whether a number is asked for depends on three answers: the stored address, the phone
 * lookup and the country codes. The form reads its start values from the stored address, checks
 * them, and saves through updateAddressApi. A success is announced to the other screens before or
 * as this one closes, so they need not load the address again.
 */
import { useRef } from 'react'
import type { TextInput } from 'react-native'
import { getCheckUserHavePhoneNumerApi, getUserContactsApi, updateAddressApi } from '@/api/contactDetails'
import { pageObservable } from '@/core/hubs/profilePageObservable'
import { auth } from '@/core/user/session'
import { useMe } from '@/core/user/me'
import type { AddressRecord } from '@/records/profile'
import { Button } from '@/ui/Button'
import { useAction } from '@/ui/data/useAction'
import { useLoad } from '@/ui/data/useLoad'
import { knownTown } from '@/ui/form/knownTown'
import { required } from '@/ui/form/patterns'
import { PlaceFields, placeMessages, placeParts, type Place } from '@/ui/form/PlaceFields'
import { useRecordForm } from '@/ui/form/useRecordForm'
import { FormField } from '@/ui/FormField'
import { useMoves } from '@/ui/navigation/useMoves'
import { Screen } from '@/ui/Screen'
import { isPhoneNumber } from './phoneCodes'
import { PhoneInput } from './PhoneInput'
import { useCountryCodes } from './useCountryCodes'
import { readOwnAddress, useOwnAddress } from './useOwnAddress'

/**
 * A place with the remaining lines of an address. The phone is part of the form even while its
 * field is hidden, and is then left out of the request.
 */
interface Address extends Place {
  streetAddress: string
  postCode: string
  phone: string
}

/**
 * Holds no text for phone, because a field named here is required; the check adds it when a number
 * is asked for.
 */
const messages = {
  ...placeMessages,
  streetAddress: 'Enter your street name',
  postCode: 'Enter your post code',
}

/**
 * The default covers undefined but not null, so callers replace null with an empty record. The
 * phone starts empty even when an address exists.
 */
const addressOf = (record: AddressRecord = {}): Address => ({
  country: record.country ?? '',
  countryID: record.countryID ?? 0,
  state: record.state ?? '',
  stateID: record.stateID ?? 0,
  town: record.town ?? '',
  townID: record.townID ?? 0,
  streetAddress: record.streetAddress ?? '',
  postCode: record.postCode ?? '',
  phone: '',
})

/** Where the user lives, which online payments need. Whoever has no phone yet gives the number here, too. */
export function AddAddress() {
  const me = useMe()
  const moves = useMoves()
  const { address } = useOwnAddress()
  const postCodeInput = useRef<TextInput>(null)
  // Only null, a known absence, counts here. While the address is still undefined neither lookup
  // below starts, so users who have an address cause no needless requests.
  const mayLackPhone = address === null && !me.phone
  const known = useLoad(['hasPhone', auth.id], getCheckUserHavePhoneNumerApi, { when: mayLackPhone })
  const codes = useCountryCodes({ when: mayLackPhone })
  const { chosen: code } = codes
  // A number is worth nothing without its country.
  const asksPhone = mayLackPhone && !!code && !!known.data && !known.data.phoneExistOrNot
  // Nothing stored yet gives an empty form: a null answer or a null permanentAddress both end in
  // addressOf with an empty record.
  const form = useRecordForm(['ownAddress', auth.id], readOwnAddress, {
    read: (stored) => addressOf(stored?.permanentAddress ?? {}),
    checks: [
      {
        // The phone message joins the required fields only while its input is on the screen.
        // Otherwise an invisible empty field would block saving.
        test: (values) =>
          required(values, asksPhone ? { ...messages, phone: 'Enter your phone number' } : messages),
      },
      {
        // Skipped when no number is asked for, since the empty phone would fail the test.
        when: () => asksPhone,
        test: ({ phone }) =>
          isPhoneNumber(phone, code?.code) ? null : { phone: 'Enter a valid phone number' },
      },
    ],
    together: [placeParts],
    isCovered: true,
  })

  /** The number of an earlier press may be stored without an answer, and would stand there twice. */
  const isPhoneSent = useRef(false)
  // On a first press no list is fetched. If that press sent a number but got no answer, the next
  // one fetches the contacts, finds the number and sends phone as null, so just the address is
  // written again.
  const saving = useAction(
    () =>
      form.save(async (values) => {
        const { streetAddress, postCode, phone } = values
        const stored = isPhoneSent.current ? (await getUserContactsApi()).phones : []
        const isThere = stored?.some(({ contact }) => contact === phone)
        // Set before the request goes out, so it stays true when the request fails, which is the
        // case it exists for.
        isPhoneSent.current = asksPhone
        return updateAddressApi({
          phone: asksPhone && !isThere ? { country: code.id, phone } : null,
          town: await knownTown(values),
          postCode,
          streetAddress,
        })
      }),
    {
      cover: true,
      // The profile page listens to this and drops its address reminder once permanentAddress is
      // there.
      saved: (stored) =>
        pageObservable.triggerAddressObservable({ currentAddress: null, permanentAddress: stored }),
      done: () => moves.close(),
    },
  )
  return (
    <Screen
      title={address ? 'Edit Address' : 'Add Address'}
      scroll
      until={form.until}
      footer={<Button title="Save" busy={saving.busy} onPress={() => form.check() && saving.start()} />}
    >
      <PlaceFields
        place={form.values}
        messages={form.messages}
        onChange={(change) => {
          // A new country is also handed to the codes, so that the calling code can follow the
          // address.
          form.set(change, 'streetAddress', 'postCode', 'phone')
          if (change.country) codes.follow(change.country)
        }}
      />
      <FormField
        label="Street"
        placeholder="Enter street name"
        autoCapitalize="sentences"
        {...form.field('streetAddress')}
        onNext={() => postCodeInput.current?.focus()}
      />
      <FormField
        ref={postCodeInput}
        label="Post Code"
        placeholder="Enter post code"
        autoCapitalize="sentences"
        returnKeyType="done"
        {...form.field('postCode')}
      />
      {asksPhone && <PhoneInput codes={codes} placeholder="Enter phone number" {...form.field('phone')} />}
    </Screen>
  )
}
