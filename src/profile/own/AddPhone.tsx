/*
 * Takes a phone number with its country, stores it and announces the stored record, which the
 * contact details merge into their list. The country lives in useCountryCodes and the digits in
 * the form; save brings the two together.
 */
import { addPhoneNumberApi, getUserContactsApi } from '@/api/contactDetails'
import { pageObservable } from '@/core/hubs/profilePageObservable'
import type { Id } from '@/records/common'
import { Button } from '@/ui/Button'
import { useAction } from '@/ui/data/useAction'
import { useMaker } from '@/ui/data/useMaker'
import { useForm } from '@/ui/form/useForm'
import { Screen } from '@/ui/Screen'
import { useMoves } from '@/ui/navigation/useMoves'
import { isPhoneNumber } from './phoneCodes'
import { PhoneInput } from './PhoneInput'
import { useCountryCodes } from './useCountryCodes'

/** Another phone number at which the user can be reached. */
export function AddPhone() {
  const moves = useMoves()
  const codes = useCountryCodes()
  // Depends on the country chosen: nine digits fail under '+91' but pass under another code. With
  // no country chosen every number fails.
  const form = useForm({ phone: '' }, [
    {
      test: ({ phone }) =>
        isPhoneNumber(phone, codes.chosen?.code) ? null : { phone: 'Enter a valid phone number' },
    },
  ])
  const once = useMaker()
  const saving = useAction(
    (typed: { country: Id; phone: string }) =>
      once(addPhoneNumberApi(typed), {
        // Lets the maker look among the stored phones, where contact holds the number without its
        // country code.
        list: async () => (await getUserContactsApi()).phones ?? [],
        find: (made) => made.find(({ contact }) => contact === typed.phone),
      }),
    {
      saved: (stored) => stored && pageObservable.triggerPhoneObservable(stored),
      done: () => moves.close(),
    },
  )
  const save = () => {
    const valid = form.check()
    // The request needs the id of the country, not its calling code, so nothing starts until one
    // is chosen.
    if (valid && codes.chosen) saving.start({ country: codes.chosen.id, phone: valid.phone })
  }
  return (
    <Screen
      title="Add Phone"
      scroll
      footer={<Button title="Save" busy={saving.busy} disabled={!codes.chosen} onPress={save} />}
    >
      <PhoneInput isAlone codes={codes} placeholder="Phone Number" {...form.field('phone')} />
    </Screen>
  )
}
