/*
 * A form with name, email and phone through which somebody asks for a demo of the course given in
 * the route. Submitting runs the checks, then sends the values through the signed-in or the public
 * request, and a good reply leads to a thank-you question whose answer closes the screen. useForm
 * holds the values and messages, useAction the state of the sending, which also drives the busy
 * button.
 */
import { useRef } from 'react'
import { StyleSheet, Text, useWindowDimensions, View, type TextInput } from 'react-native'
import { addCourseEnquiryApi, addCourseEnquiryPublicApi } from '@/api/courseEnquiries'
import { saysOk } from '@/core/services/failure'
import { isSignedIn, user } from '@/core/user/session'
import { useWords } from '@/core/user/me'
import { AppStatusBar } from '@/ui/AppStatusBar'
import { useAsk } from '@/ui/ask'
import { Avatar } from '@/ui/Avatar'
import { Button } from '@/ui/Button'
import { useAction } from '@/ui/data/useAction'
import { colors, radius, space } from '@/ui/design'
import { useForm } from '@/ui/form/useForm'
import { FormField } from '@/ui/FormField'
import { Header } from '@/ui/Header'
import { useMoves } from '@/ui/navigation/useMoves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { emptyPhone, prefixOf } from '@/ui/phone/phone'
import { PhoneField } from '@/ui/phone/PhoneField'
import { Screen } from '@/ui/Screen'
import { demoChecks, type DemoValues } from './demoChecks'

/**
 * A function, so the user is read when the form asks for its start and not when the module loads.
 * The username serves as the email; the phone always starts empty, even for a known user.
 */
const start = (): DemoValues => ({
  firstName: user.firstName ?? '',
  lastName: user.lastName ?? '',
  email: user.username ?? '',
  phone: emptyPhone(),
})

/** Somebody who thinks about joining a course asks to be shown it. */
export function DemoRequest({ route }: ScreenProps<'DemoRequest'>) {
  const words = useWords()
  const moves = useMoves()
  const { course } = route.params
  const { id, name, icon, time } = course
  const ask = useAsk()
  // Decides on the band with the picture: it shows only while the window is higher than wide, so
  // 390 by 844 has it and 844 by 390 leaves the room to the fields.
  const { width, height } = useWindowDimensions()
  const form = useForm(start, demoChecks)
  // These let the keyboard's next key lead from first name to last name, email and phone. The
  // first field needs no ref, as nothing leads to it.
  const lastName = useRef<TextInput>(null)
  const email = useRef<TextInput>(null)
  const phone = useRef<TextInput>(null)
  const leave = () => moves.close()

  async function thank() {
    const yes = await ask({
      title: 'Success',
      text: 'Your request for demo session has submitted successfully!',
      more: 'Our team member will contact you soon..',
      icon: 'checkmark-circle',
      yes: 'Ok',
    })
    // Closes only on "Ok"; any other answer leaves the form open with what was typed.
    if (yes) leave()
  }
  // The phone is taken out of the values because the request wants it as a country code and a
  // number, not as the field holds it. Which request is used is decided at each sending, by
  // whether somebody is signed in then. done starts the thank-you without waiting for its answer,
  // so the question isn't part of the sending.
  const sending = useAction(
    ({ phone: typed, ...values }: DemoValues) =>
      (isSignedIn() ? addCourseEnquiryApi : addCourseEnquiryPublicApi)(id, {
        ...values,
        phone: { countryCode: prefixOf(typed), phone: typed.number },
      }),
    { good: (reply) => saysOk(reply, 'Enquiry added successfully'), done: () => void thank() },
  )
  const submit = () => {
    // Gives the values only when the checks pass; otherwise nothing is sent.
    const values = form.check()
    if (values) sending.start(values)
  }
  return (
    <View style={styles.page}>
      <AppStatusBar />
      <Header onBackPress={leave} middleComponent={{ text: name ?? '' }} />
      <Screen scroll footer={<Button title="Submit" busy={sending.busy} onPress={submit} />}>
        {width < height && (
          <View style={styles.band}>
            <Avatar
              uri={icon?.thumbnail && icon.originalFile}
              name={name}
              time={time}
              size={112}
              corner={radius.m}
            />
            <Text style={styles.call}>
              Still Confused ?{'\n'}Talk To Our Expert{'\n'}Mentors{'\n'}Before Joining{'\n'}The{' '}
              {words.course}!
            </Text>
          </View>
        )}
        <FormField
          label="First Name"
          placeholder="First Name"
          autoCapitalize="none"
          {...form.field('firstName')}
          onNext={() => lastName.current?.focus()}
        />
        <FormField
          ref={lastName}
          label="Last Name"
          placeholder="Last Name"
          autoCapitalize="none"
          {...form.field('lastName')}
          onNext={() => email.current?.focus()}
        />
        <FormField
          ref={email}
          label="Email"
          placeholder="Email"
          keyboard="email"
          {...form.field('email')}
          onNext={() => phone.current?.focus()}
        />
        <PhoneField
          ref={phone}
          label="Phone"
          placeholder="Whatsapp number"
          value={form.values.phone}
          onChange={(typed) => form.set({ phone: typed })}
          message={form.messages.phone}
        />
      </Screen>
    </View>
  )
}

/**
 * flex: 1 on call keeps the text within the width that the picture leaves, so it wraps instead of
 * running out of the band.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.l,
    padding: space.l,
    borderRadius: radius.l,
    backgroundColor: colors.tint,
  },
  call: { flex: 1, fontSize: 20, lineHeight: 28, fontWeight: 'bold', color: colors.accent },
})
