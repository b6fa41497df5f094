/*
 * Collects the personal details of a student and looks up the typed email and phone among the
 * people already known. Selecting a match fills the form from that record and locks the contacts
 * it brings. On handOn the form is checked, then the email and the phone are asked about once
 * more, and the stored parents are fetched for a known student before all of it is handed on.
 */
import { useImperativeHandle, useState } from 'react'
import { getParentDetailsApi } from '@/api/admission'
import { dayText, serverDay } from '@/core/common/times'
import { isPhoneNumber, PhoneInput, useCountryCodes } from '@/profile'
import type { GeneralDetailsRecord, KnownStudentRecord } from '@/records/admission'
import { DateField } from '@/ui/dates/DateField'
import { Field } from '@/ui/Field'
import { patterns, required } from '@/ui/form/patterns'
import { useForm } from '@/ui/form/useForm'
import { FormField } from '@/ui/FormField'
import { Pair } from '@/ui/Pair'
import { RNPicker, RNPickerItem } from '@/ui/RNPicker'
import { Card } from './Card'
import { KnownStudent } from './KnownStudent'
import type { StepProps } from './step'
import { useMatch } from './useMatch'

const bloodGroups = ['A+', 'A-', 'B+', 'B-', 'O+', 'O-', 'AB+', 'AB-']

/**
 * There is no user in it, so nothing is locked and the student counts as new.
 */
const empty: GeneralDetailsRecord = {
  firstName: '',
  lastName: '',
  email: '',
  phone: '',
  gender: '',
  bloodGroup: '',
  birthDate: '',
}

/**
 * The phone isn't among these, so a student can be admitted without one.
 */
const needed = {
  firstName: 'First name required',
  lastName: 'Last name required',
  email: 'Email address required',
}

/**
 * Shared by the message shown while typing and the one set by handOn, so both read the same.
 */
const emailTaken = 'Email already exist. Please use another one'
const phoneTaken = 'Phone number already exist. Please use another one'

/** What the form takes over from a student whom the platform knows. */
function detailsOf(user: KnownStudentRecord): GeneralDetailsRecord {
  // These defaults step in for undefined only.
  const { firstName = '', lastName = '', email = '', phone, gender, bloodGroup, birthDate } = user
  const born = serverDay(birthDate)
  // Gender is put in lower case to match the picker's values, so 'Female' becomes 'female'. The
  // explicit undefined for the parents drops those of a student selected earlier, which makes
  // handOn fetch the right ones.
  return {
    firstName,
    lastName,
    email,
    phone: phone?.phone ?? '',
    gender: gender?.toLowerCase() ?? '',
    bloodGroup: bloodGroup ?? '',
    birthDate: born ? dayText(born) : '',
    user,
    parentDetails: undefined,
  }
}

/** Who the student is, and how to reach them. Somebody whom the platform knows is found by either. */
export function GeneralDetails({ admission: { general }, ref }: StepProps) {
  // Fixed at the first render, so the latest birth date allowed stays the same while the step is
  // open.
  const [today] = useState(() => new Date())
  // When the step opens again, what it handed on before fills the form, including the user and the
  // parents.
  const form = useForm(general ?? empty, [{ test: (values) => required(values, needed) }])
  const { email, phone, gender, bloodGroup, user } = form.values
  const codes = useCountryCodes({ first: general?.selectedPhoneCountry?.id })
  // Judged by the stored record and not by the form: a known student without a phone has the email
  // locked but can still be given a number.
  const locked = { email: !!user?.email, phone: !!user?.phone?.phone }
  // Undefined unless the phone is locked, and then the country picked in the list counts.
  const theirs = locked.phone ? user?.phone?.countryCode : undefined
  // The number of somebody known keeps its country, whatever the list says and however late it comes.
  const country = theirs
    ? (codes.codes.find((one) => one.code === theirs) ?? { id: 0, code: theirs })
    : codes.chosen
  const code = country?.code

  const isEmail = patterns.email.test(email)
  const isPhone = isPhoneNumber(phone, code)
  // A locked email belongs to the selected student and would only find that same person, so it
  // isn't looked up.
  const byEmail = useMatch('email', email, isEmail && !locked.email)
  // The number is looked up with its country code in front: '+91' and '5550000107' give
  // '+915550000107'. Without a code the text would begin with 'undefined', which the last
  // condition prevents.
  const byPhone = useMatch('phone', `${code}${phone}`, isPhone && !locked.phone && !!code)
  // A malformed address is reported before any result of the lookup, and an empty one isn't called
  // malformed. A locked one is exempt, since the user couldn't correct it.
  const emailMessage =
    email && !isEmail && !locked.email
      ? 'Enter a valid email'
      : byEmail.isTaken
        ? emailTaken
        : byEmail.isInvalid
          ? 'Invalid email'
          : ''
  // The same order as for the email. The format depends on the country code, so another country
  // can make the same number valid or not.
  const phoneMessage =
    phone && !isPhone && !locked.phone
      ? 'Enter a valid phone number'
      : byPhone.isTaken
        ? phoneTaken
        : byPhone.isInvalid
          ? 'Invalid Phone Number'
          : ''

  useImperativeHandle(ref, () => ({
    // Each null return keeps the step from handing on, and the requests start only once the form
    // itself is in order.
    async handOn() {
      const values = form.check()
      if (!values || emailMessage || phoneMessage) return null
      // Asked again here because the lookup tied to the typing may not have answered yet.
      if (!(await byEmail.isFree())) {
        // The check that goes with the typing may say it later, out of sight.
        form.say({ email: emailTaken })
        return null
      }
      // Comes after the email, so if both are taken only the email is reported at first.
      if (!(await byPhone.isFree())) {
        form.say({ phone: phoneTaken })
        return null
      }
      // Parents already in the form are kept, so coming back to this step doesn't replace them
      // with the stored ones. Somebody new has no id to fetch by.
      const parentDetails =
        values.user && !values.parentDetails
          ? await getParentDetailsApi(values.user.id)
          : values.parentDetails
      // The country goes along because the phone field holds the number alone; its id also
      // preselects the list when the step opens again.
      return { general: { ...values, selectedPhoneCountry: country, parentDetails } }
    },
  }))

  return (
    <Card title="General Details">
      <FormField label="First Name *" placeholder="First name" max={60} {...form.field('firstName')} />
      <FormField label="Last Name *" placeholder="Last name" max={60} {...form.field('lastName')} />
      <FormField
        label="Email *"
        placeholder="Email"
        keyboard="email"
        disabled={locked.email}
        {...form.field('email')}
        message={emailMessage || form.messages.email}
      />
      <KnownStudent by="email" {...byEmail} onSelect={(student) => form.set(detailsOf(student))} />
      <PhoneInput
        codes={{ ...codes, chosen: country }}
        placeholder="Phone"
        // A number is worth nothing without its country.
        disabled={locked.phone || !country}
        {...form.field('phone')}
        message={phoneMessage || form.messages.phone}
      />
      <KnownStudent by="phone" {...byPhone} onSelect={(student) => form.set(detailsOf(student))} />
      <Pair>
        <Field label="Gender *">
          <RNPicker
            title="Gender"
            value={gender || undefined}
            onValueChange={(value) => form.set({ gender: value })}
          >
            <RNPickerItem label="Male" value="male" />
            <RNPickerItem label="Female" value="female" />
          </RNPicker>
        </Field>
        <Field label="Blood Group">
          <RNPicker
            title="Blood Group"
            value={bloodGroup || undefined}
            onValueChange={(value) => form.set({ bloodGroup: value })}
          >
            {bloodGroups.map((group) => (
              <RNPickerItem key={group} label={group} value={group} />
            ))}
          </RNPicker>
        </Field>
      </Pair>
      <DateField
        label="Date Of Birth"
        placeholder="Select"
        pattern="dd MMMM yyyy"
        latest={today}
        {...form.field('birthDate')}
      />
    </Card>
  )
}
