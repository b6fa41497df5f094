/*
 * Draws the sign-up fields for one way, email or phone, and hands each edit to the form it was
 * given. Values and messages live in that form; the only state kept here is whether the sheet for
 * signing in is open. The keyboard's next key walks from field to field through the refs and ends
 * in the same onContinue as the button.
 */
import { useRef, useState } from 'react'
import type { TextInput } from 'react-native'
import { PanelButton } from '@/account/PanelButton'
import { TextLink } from '@/account/TextLink'
import { VisitorField } from '@/account/VisitorField'
import { WaySheet, type Way } from '@/account/WaySheet'
import type { useForm } from '@/ui/form/useForm'
import { FormField } from '@/ui/FormField'
import { PhoneField } from '@/ui/phone/PhoneField'
import { SendingContext } from '@/ui/typing'
import type { NewAccount } from './signupRules'

/**
 * This component does not test `busy` before it calls onContinue, so the caller has to drop
 * repeated calls itself.
 */
interface Props {
  way: Way
  form: ReturnType<typeof useForm<NewAccount>>
  busy: boolean
  onContinue(): void
  onSignIn(way: Way): void
}

/**
 * The email is trimmed at each edit, so checks and requests get it without outer spaces, while the
 * phone value is passed on as it comes. A password edit also names 'confirmation' to `set`, since
 * the rule that compares the two depends on both.
 */
export function SignupForm({ way, form: { values, messages, set }, busy, onContinue, onSignIn }: Props) {
  // `signIn` only opens and closes the sheet; the signing in itself is left to the page.
  const [signingIn, signIn] = useState(false)
  const lastName = useRef<TextInput>(null)
  // Shared by the email and the phone field. Only one of them is drawn at a time, so the last name
  // can move on without knowing the way.
  const address = useRef<TextInput>(null)
  const password = useRef<TextInput>(null)
  const confirmation = useRef<TextInput>(null)
  return (
    <SendingContext value={busy}>
      <VisitorField message={messages.firstName}>
        <FormField
          placeholder="First name"
          autoComplete="given-name"
          value={values.firstName}
          onChange={(firstName) => set({ firstName })}
          onNext={() => lastName.current?.focus()}
        />
      </VisitorField>
      <VisitorField message={messages.lastName}>
        <FormField
          ref={lastName}
          placeholder="Last name"
          autoComplete="family-name"
          value={values.lastName}
          onChange={(typed) => set({ lastName: typed })}
          onNext={() => address.current?.focus()}
        />
      </VisitorField>
      <VisitorField message={way === 'email' ? messages.email : messages.phone}>
        {way === 'email' ? (
          <FormField
            ref={address}
            placeholder="Email"
            keyboard="email"
            value={values.email}
            onChange={(email) => set({ email: email.trim() })}
            onNext={() => password.current?.focus()}
          />
        ) : (
          <PhoneField
            ref={address}
            value={values.phone}
            onChange={(phone) => set({ phone })}
            onNext={() => password.current?.focus()}
          />
        )}
      </VisitorField>
      <VisitorField message={messages.password}>
        <FormField
          ref={password}
          placeholder="Password"
          secret
          autoComplete="new-password"
          value={values.password}
          onChange={(typed) => set({ password: typed }, 'confirmation')}
          onNext={() => confirmation.current?.focus()}
        />
      </VisitorField>
      <VisitorField message={messages.confirmation}>
        <FormField
          ref={confirmation}
          placeholder="Confirm password"
          secret="always"
          autoComplete="new-password"
          value={values.confirmation}
          onChange={(typed) => set({ confirmation: typed })}
          returnKeyType="done"
          onNext={onContinue}
        />
      </VisitorField>
      <PanelButton title="Continue" busy={busy} onPress={onContinue} />
      {/* A way out, also on a slow line. */}
      <SendingContext value={false}>
        <TextLink before="Already have an account?" title="Sign In" onPress={() => signIn(true)} />
      </SendingContext>
      <WaySheet
        visible={signingIn}
        verb="Sign In using"
        onClose={() => signIn(false)}
        onPick={(by) => {
          // The sheet is closed first, so it does not stay open over this form if the form is
          // still mounted after the page has moved on.
          signIn(false)
          onSignIn(by)
        }}
      />
    </SendingContext>
  )
}
