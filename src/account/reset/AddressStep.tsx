/*
 * Asks for the e-mail address or phone number of the account and hands it on as an Identity once
 * it passes the check. The way chosen earlier decides the field, the check and the wording. Both
 * values live in this component, which stays mounted but draws nothing while hidden, so they are
 * still there when the user comes back from the code.
 */
import { useState } from 'react'
import { StyleSheet, Text } from 'react-native'
import { PanelButton } from '@/account/PanelButton'
import { smsNumberMessage, smsRefusal } from '@/account/smsRule'
import { VisitorField } from '@/account/VisitorField'
import type { Way } from '@/account/WaySheet'
import { useAsk } from '@/ui/ask'
import { text } from '@/ui/design'
import { patterns } from '@/ui/form/patterns'
import { FormField } from '@/ui/FormField'
import { emptyPhone } from '@/ui/phone/phone'
import { PhoneField } from '@/ui/phone/PhoneField'
import { byEmail, byPhone, type Identity } from './identity'

interface Props {
  way: Way
  /** "Get OTP", or "Verify OTP" once a code has been sent. */
  button: string
  busy: boolean
  /** Keeps what was typed while the code is entered. */
  hidden: boolean
  onContinue(identity: Identity): void
}

/**
 * Returns the message to show, or undefined when the address will do. The empty case comes first,
 * so that an untouched field is called missing and not invalid.
 */
export const emailMessage = (email: string): string | undefined =>
  !email ? 'Email required' : patterns.email.test(email) ? undefined : 'Enter a valid email'

/** The address or the number that the account belongs to. */
export function AddressStep({ way, button, busy, hidden, onContinue }: Props) {
  const [email, setEmail] = useState('')
  const [phone, setPhone] = useState(emptyPhone)
  const [message, setMessage] = useState<string>()
  const ask = useAsk()
  // Has to stand after the last hook, because React needs the same hooks in each render.
  if (hidden) return null

  const go = () => {
    const wrong = way === 'email' ? emailMessage(email.trim()) : smsNumberMessage(phone)
    // Set even when nothing is wrong, which clears the message of an earlier attempt.
    setMessage(wrong)
    if (!wrong) onContinue(way === 'email' ? byEmail(email) : byPhone(phone))
  }
  const [what, channel] = way === 'email' ? ['email', 'email'] : ['phone number', 'SMS']
  return (
    <>
      <Text style={styles.text}>
        {`Enter the ${what} associated with your account and we we'll send an ${channel} with OTP to reset your password.`}
      </Text>
      <VisitorField message={message}>
        {way === 'email' ? (
          <FormField
            placeholder="Email"
            keyboard="email"
            value={email}
            onChange={(typed) => {
              setEmail(typed)
              // A message speaks of the old text, so typing removes it; the new text is judged at
              // the next press.
              setMessage(undefined)
            }}
            returnKeyType="done"
          />
        ) : (
          <PhoneField
            value={phone}
            onChange={(typed) => {
              setPhone(typed)
              setMessage(undefined)
            }}
            onCountry={(country) => {
              // Warns as soon as the country is chosen, before a number is typed. The choice
              // itself stays, and go still relies on smsNumberMessage.
              const refusal = smsRefusal(country)
              if (refusal) void ask({ title: 'Alert', text: refusal, yes: 'OK' })
            }}
          />
        )}
      </VisitorField>
      <PanelButton title={button} busy={busy} onPress={go} />
    </>
  )
}

const styles = StyleSheet.create({ text: { ...text.body, color: '#fff' } })
