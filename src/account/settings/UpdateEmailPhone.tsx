/*
 * Walks the user through a new login address or number in two stages: type it and have a code
 * sent, then enter the code to save it. The login state marks the second stage; while it is set,
 * the field is locked and the keypad takes the place of the Next button. Cancelling the code leads
 * back to the first stage with the typed text intact. The requests come as one NewLogin object, so
 * sending and saving run alike for both kinds. A save whose answer fails still counts if the
 * user's record already holds the change.
 */
import { covered } from '@/core/services/covered'
import { useEffect, useRef, useState } from 'react'
import { StyleSheet, Text, View, type ScrollView } from 'react-native'
import { OtpBoxes } from '@/account/OtpBoxes'
import { OtpKeyboard } from '@/account/OtpKeyboard'
import { smsRefusal, tooManyMessages } from '@/account/smsRule'
import { isWrongCode, useOtpEntry } from '@/account/useOtpEntry'
import { asFailure, saysOk, somethingWrong } from '@/core/services/failure'
import { changeUser, sessionNumber, user } from '@/core/user/session'
import { showFailure, showToast } from '@/core/common/toast'
import { useMe } from '@/core/user/me'
import type { UserRecord } from '@/records/user'
import { useAsk } from '@/ui/ask'
import { Button } from '@/ui/Button'
import { text } from '@/ui/design'
import { FormField } from '@/ui/FormField'
import { useMoves } from '@/ui/navigation/useMoves'
import { emptyPhone } from '@/ui/phone/phone'
import { PhoneField } from '@/ui/phone/PhoneField'
import { Screen } from '@/ui/Screen'
import { emailMessage, newEmail, newPhone, phoneMessage, type NewLogin } from './loginRequests'

interface Props {
  type: 'email' | 'phone'
}

/** Whether the user's record tells of a change after so many milliseconds. */
async function isKnown(change: Partial<UserRecord>, wait: number) {
  // The record can be brought up to date from elsewhere in the meantime, so user is read only
  // after the wait.
  await new Promise((resolve) => setTimeout(resolve, wait))
  // Every changed field has to match. An empty change would pass at once, but newEmail and
  // newPhone both fill in one field.
  return (Object.keys(change) as (keyof UserRecord)[]).every((field) => user[field] === change[field])
}

/** Adds or changes the login's e-mail or phone, which a code has to prove. */
export function UpdateEmailPhone({ type }: Props) {
  const moves = useMoves()
  const me = useMe()
  const [email, setEmail] = useState('')
  const [phone, setPhone] = useState(emptyPhone)
  const [message, setMessage] = useState<string>()
  const [busy, setBusy] = useState(false)
  // Set only once a code is on its way, so a refused address leaves the field open for correction.
  const [login, setLogin] = useState<NewLogin>()
  // Counts text messages, not mails. The first code and two resends make 3, and from then on the
  // limit text is passed to the code boxes.
  const [messagesSent, setMessagesSent] = useState(0)
  // Holds the request object for resending and saving. It is set before the first code is asked
  // for, so it is there whenever the code entry is in use.
  const latest = useRef<NewLogin>(undefined)
  const page = useRef<ScrollView>(null)
  const ask = useAsk()
  const entry = useOtpEntry({
    onSubmit: (code) => void save(code),
    onCancel: () => {
      setMessagesSent(0)
      setLogin(undefined)
    },
    onResend: async () => {
      // Digits typed for the earlier code are dropped before a new one is requested.
      entry.clear()
      return (await getOtp(latest.current!)) ? 'OTP sent successfully' : undefined
    },
  })

  // The boxes are in sight also where the keypad leaves little room.
  useEffect(() => {
    if (login) page.current?.scrollToEnd()
  }, [login])

  /** Tells whether a code is on its way; an address that somebody else has says so under its field. */
  const getOtp = async (to: NewLogin) => {
    try {
      const reply = await to.sendCode()
      // A reply that doesn't confirm the sending is thrown on purpose, so the catch below treats
      // it just like a failed request.
      if (!saysOk(reply, 'OTP sent successfully', 'contains')) throw asFailure(reply)
    } catch (error) {
      const refusal = asFailure(error).message ?? ''
      // Only the refusal that fits the current type is handled here; everything else goes on to
      // the caller. The server's wording is matched as it stands, capitals included.
      if (!refusal.includes(type === 'email' ? 'Email Already taken' : 'Phone Already taken')) throw error
      setMessage(`An account with this ${type === 'email' ? 'email' : 'phone number'} already exists`)
      return false
    }
    // Reached only after a confirmed sending, so refused attempts don't count towards the limit.
    if (type === 'phone') setMessagesSent((sent) => sent + 1)
    return true
  }

  const onNextPress = async () => {
    const wrong = type === 'email' ? emailMessage(email, me) : phoneMessage(phone, me)
    // An undefined result clears the message of an earlier attempt.
    setMessage(wrong)
    if (wrong || busy) return
    const next = type === 'email' ? newEmail(email) : newPhone(phone)
    latest.current = next
    setBusy(true)
    try {
      // False means that getOtp has already put its message under the field, so no toast is needed
      // and the first stage stays.
      if (await getOtp(next)) setLogin(next)
    } catch {
      showFailure(somethingWrong)
    }
    // The catch swallows every failure, so this line is reached either way and the button is
    // freed.
    setBusy(false)
  }
  const save = async (code: string) => {
    const next = latest.current!
    // Remembered before the request: if the session has changed by the time the answer comes, keep
    // must not write this login into another user's record.
    const session = sessionNumber
    // Handed to covered and also called after the save; a second run writes the same fields again.
    const keep = () => session === sessionNumber && changeUser((old) => ({ ...old, ...next.change }))
    try {
      await covered(next.save(code), keep).catch(async (error: unknown) => {
        // When only the answer gets lost, the new one holds all the same.
        if (!(await isKnown(next.change, isWrongCode(error) ? 0 : 1500))) throw error
      })
      // With a changed session neither the toast nor the closing happens, as both belong to the
      // user who started the save.
      if (!keep()) return
      showToast(next.updated)
      moves.close()
    } catch (error) {
      // The page stays open, and the code entry deals with the refusal.
      entry.refused(error)
    }
  }

  const held = type === 'email' ? me.username : me.phone
  const [title, noun] = type === 'email' ? ['Email', 'email'] : ['Phone', 'phone number']
  return (
    <Screen
      scroll
      scrollRef={page}
      footer={!login && <Button title="Next" busy={busy} onPress={() => void onNextPress()} />}
      below={login && <OtpKeyboard onNumberPressed={entry.press} />}
    >
      <View style={styles.head}>
        <Text style={text.title} accessibilityRole="header">{`${held ? 'Change' : 'Add'} ${title}`}</Text>
        <Text style={text.small}>{held ? `Update your ${noun} ${held}` : `Add ${noun} to your account`}</Text>
      </View>
      {type === 'email' ? (
        <FormField
          placeholder="Enter email"
          keyboard="email"
          value={email}
          onChange={(typed) => {
            setEmail(typed)
            setMessage(undefined)
          }}
          message={message}
          disabled={!!login}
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
            // Checked as soon as a country is picked, so the user learns of a refusal before
            // typing the number.
            const refusal = smsRefusal(country)
            if (refusal)
              void ask({ title: 'Alert', text: refusal, yes: 'OK', icon: 'warning', tone: 'warning' })
          }}
          message={message}
          disabled={!!login}
        />
      )}
      {login && (
        <OtpBoxes
          sentTo={login.shown}
          entry={entry}
          instead={messagesSent >= 3 && <Text style={[text.small, styles.limit]}>{tooManyMessages}</Text>}
        />
      )}
    </Screen>
  )
}

const styles = StyleSheet.create({ head: { gap: 4 }, limit: { flex: 2 } })
