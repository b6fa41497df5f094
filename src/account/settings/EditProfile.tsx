/*
 * Lets the signed-in user edit name, birth date and gender. The record is fetched into a form,
 * turned into plain strings by profileOf, and judged by profileMessages. Saving sends these
 * strings, copies them into the session's user so that other screens agree, and closes the page. A
 * record that arrives through the observable meanwhile is passed into the form as well.
 */
import { useRef, useState } from 'react'
import type { TextInput } from 'react-native'
import { editUserProfileApi, getUserDetailsApi } from '@/api/account'
import { useObservable } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import { changeUser } from '@/core/user/session'
import { dayText, serverDay } from '@/core/common/times'
import { useMe } from '@/core/user/me'
import type { UserRecord } from '@/records/user'
import { Button } from '@/ui/Button'
import { useAction } from '@/ui/data/useAction'
import { DateField } from '@/ui/dates/DateField'
import { Field } from '@/ui/Field'
import { useRecordForm } from '@/ui/form/useRecordForm'
import { FormField } from '@/ui/FormField'
import { RNPicker, RNPickerItem } from '@/ui/RNPicker'
import { Screen } from '@/ui/Screen'
import { useMoves } from '@/ui/navigation/useMoves'

interface Profile {
  firstName: string
  /**
   * Both names are required, unlike gender, which may stay empty.
   */
  lastName: string
  /** A day such as "2001-03-05"; empty while none is chosen. */
  birthDate: string
  gender: string
}

/**
 * Missing fields, or no record at all, become empty strings, so the inputs have a string to show
 * from the start.
 */
const profileOf = (record?: UserRecord): Profile => {
  const { firstName, lastName, birthDate, gender } = record ?? {}
  // The server's date is brought into the day text that the form and the check against today use;
  // a date that serverDay can't give a day for counts as not chosen.
  const day = serverDay(birthDate)
  return {
    firstName: firstName ?? '',
    lastName: lastName ?? '',
    birthDate: day ? dayText(day) : '',
    gender: gender ?? '',
  }
}

/** All three speak at once; nobody was born today. */
export function profileMessages({ firstName, lastName, birthDate }: Profile, today = dayText(new Date())) {
  // Both sides are day texts, so equal strings mean the same day. With today "2024-05-10", a
  // birthDate of "2024-05-10" is refused and "2001-03-05" passes.
  const isDay = !!birthDate && birthDate !== today
  // Null means that nothing is wrong; otherwise every field gets an entry, and an empty string
  // marks a good one.
  if (firstName && lastName && isDay) return null
  return {
    firstName: firstName ? '' : 'Enter your first Name',
    lastName: lastName ? '' : 'Enter your last Name',
    birthDate: isDay ? '' : 'Choose a valid date',
  }
}

/**
 * The wrapper passes the values alone, so today takes its default and is worked out anew at each
 * check.
 */
const checks = [{ test: (values: Profile) => profileMessages(values) }]

export function EditProfile() {
  const me = useMe()
  const moves = useMoves()
  const form = useRecordForm(['editedProfile', me.id], getUserDetailsApi, { read: profileOf, checks })
  const lastName = useRef<TextInput>(null)
  // Kept in state so that the date field gets the same Date object at each render.
  const [today] = useState(() => new Date())
  // The incoming record replaces the form's one whole; the old one is not merged in.
  useObservable(observables.getAppUserObservable, (record) => form.change(() => record))
  const saving = useAction(
    () =>
      form.save(async (profile) => {
        // Profile has no id of its own, so the spread can't overwrite the user's id.
        await editUserProfileApi({ id: me.id, ...profile })
        return profile
      }),
    {
      said: 'Profile updated successfully',
      // Only the four profile fields are overwritten; the rest of the user stays as it was.
      saved: (profile) => changeUser((old) => ({ ...old, ...profile })),
      done: () => moves.close(),
    },
  )
  // The picker's items have lower-case values, so a stored "Male" is lowered for display to match
  // "male". The form itself keeps "Male" until another choice is made.
  const { gender } = form.values

  return (
    <Screen
      scroll
      title="Edit Profile"
      until={form.until}
      footer={<Button title="Save" busy={saving.busy} onPress={() => saving.start()} />}
    >
      <FormField
        label="First Name"
        placeholder="First Name"
        autoComplete="given-name"
        {...form.field('firstName')}
        onNext={() => lastName.current?.focus()}
      />
      <FormField
        ref={lastName}
        label="Last Name"
        placeholder="Last Name"
        autoComplete="family-name"
        {...form.field('lastName')}
        returnKeyType="done"
      />
      <DateField
        label="Date Of Birth"
        placeholder="Choose your date of birth"
        pattern="dd MMMM yyyy"
        latest={today}
        {...form.field('birthDate')}
      />
      <Field label="Gender" isOptional>
        <RNPicker
          title="Gender"
          value={gender.toLowerCase()}
          onValueChange={(value) => form.set({ gender: value })}
        >
          <RNPickerItem label="Select" value="" />
          <RNPickerItem label="Male" value="male" />
          <RNPickerItem label="Female" value="female" />
        </RNPicker>
      </Field>
    </Screen>
  )
}
