/*
 * Shows the input fields both inside a validated form and on their own. Name, email, password,
 * subject, day and about live in one form object, which hands each text field its props and checks
 * its rules when Save is pressed. Phone, time, search and period have separate state, so the
 * form's check does not look at them.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { Button } from '@/ui/Button'
import { DateField } from '@/ui/dates/DateField'
import { DateRangeBar } from '@/ui/dates/DateRangeBar'
import type { Period } from '@/ui/dates/period'
import { useMonthYear } from '@/ui/dates/useMonthYear'
import { Field } from '@/ui/Field'
import { patterns, required } from '@/ui/form/patterns'
import { useForm } from '@/ui/form/useForm'
import { FormField } from '@/ui/FormField'
import { emptyPhone } from '@/ui/phone/phone'
import { PhoneField } from '@/ui/phone/PhoneField'
import { RNPicker, RNPickerItem } from '@/ui/RNPicker'
import { SearchBox } from '@/ui/SearchBox'
import { Group, Sample } from './Group'

/**
 * Ids start at 0 while names start at 1, so id 0 is "Subject 1" and id 59 is "Subject 60". Zero is
 * therefore a real choice, and code that reads the value must compare with undefined to find out
 * whether a subject is chosen.
 */
const subjects = Array.from({ length: 60 }, (_, at) => ({ id: at, name: `Subject ${at + 1}` }))

export function Fields() {
  // Each rule returns messages keyed by field, or null when it has nothing to report. The email
  // starts out filled but incomplete, so it concerns the format rule and not the one for required
  // fields.
  const form = useForm(
    {
      name: '',
      email: 'anita@',
      password: 'secret123',
      about: '',
      subject: undefined as number | undefined,
      day: '',
    },
    [
      {
        // Only the fields named here are required; password, about and subject have no rule at
        // all.
        test: (v) =>
          required(v, { name: 'First name required', email: 'Email required', day: 'Date required' }),
      },
      { test: (v) => (patterns.email.test(v.email) ? null : { email: 'Enter a valid email' }) },
    ],
  )
  const [phone, setPhone] = useState(emptyPhone)
  // A plain string of hours and minutes, edited by the same component as the day but in its time
  // mode.
  const [time, setTime] = useState('14:30')
  const [search, setSearch] = useState('')
  // Months count from zero in the Date constructor, so this runs from 1 January to 30 March 2024.
  const [period, setPeriod] = useState<Period>({ start: new Date(2024, 0, 1), end: new Date(2024, 2, 30) })
  // Both pickers share this hook, and each passes only the part that changed. Months are numbered
  // from 1: the first name in the list sits at index 0 and gets the value 1, so the picker's value
  // and the hook's month must both follow that count.
  const { month, months, year, years, pick } = useMonthYear(2019)
  return (
    <Group>
      <Sample name="SearchBox">
        <SearchBox value={search} onChange={setSearch} />
      </Sample>
      <Sample name="useForm, FormField, RNPicker, DateField">
        <FormField label="First name" placeholder="As on your certificate" {...form.field('name')} />
        <FormField label="E-mail" keyboard="email" hint="Shown to your tutors" {...form.field('email')} />
        <FormField label="Password" secret {...form.field('password')} />
        <Field label="Subject">
          <RNPicker
            title="Subject"
            value={form.values.subject}
            onValueChange={(subject) => form.set({ subject })}
          >
            {subjects.map(({ id, name }) => (
              <RNPickerItem key={id} value={id} label={name} />
            ))}
          </RNPicker>
        </Field>
        <DateField
          label="Starts on"
          value={form.values.day}
          onChange={(day) => form.set({ day })}
          message={form.messages.day}
        />
        <DateField mode="time" label="At" value={time} onChange={setTime} />
        <FormField label="About" lines={3} {...form.field('about')} />
        <Button title="Save" onPress={() => form.check()} />
      </Sample>
      <Sample name="PhoneField">
        <PhoneField label="Phone" value={phone} onChange={setPhone} />
      </Sample>
      <Sample name="Locked and loading">
        <FormField label="Course" disabled value="Mathematics" onChange={setSearch} />
        <RNPicker enabled={false} />
        <RNPicker loading />
      </Sample>
      <Sample name="DateRangeBar">
        <DateRangeBar value={period} onChange={setPeriod} />
      </Sample>
      <Sample name="useMonthYear" row>
        <View style={{ flex: 1 }}>
          <RNPicker title="Month" value={month} onValueChange={(next) => pick({ month: next })}>
            {months.map((name, at) => (
              <RNPickerItem key={name} value={at + 1} label={name} />
            ))}
          </RNPicker>
        </View>
        <View style={{ flex: 1 }}>
          <RNPicker title="Year" value={year} onValueChange={(next) => pick({ year: next })}>
            {years.map((one) => (
              <RNPickerItem key={one} value={one} label={String(one)} />
            ))}
          </RNPicker>
        </View>
      </Sample>
    </Group>
  )
}
