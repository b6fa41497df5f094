/*
 * Shows a sheet that invites by phone or by email, one way at a time. Pressing the button checks
 * only the field on show; a bad value sets the message under it, a good one starts the request.
 * Both fields keep their own state, so switching between the ways loses nothing that was typed.
 * While the request runs, the sheet, the field and the button are all told that it is busy.
 */
import { useState } from 'react'
import { inviteSubscriberUsingEmailApi, inviteSubscriberUsingPhoneApi } from '@/api/courseStudents'
import type { Id } from '@/records/common'
import { Button } from '@/ui/Button'
import { useAction } from '@/ui/data/useAction'
import { patterns } from '@/ui/form/patterns'
import { FormField } from '@/ui/FormField'
import { emptyPhone, prefixOf } from '@/ui/phone/phone'
import { PhoneField } from '@/ui/phone/PhoneField'
import { Sheet } from '@/ui/Sheet'
import { Tick } from '@/ui/Tick'

interface Props {
  courseId: Id
  visible: boolean
  onClose(): void
}

/** Invites one student to a course. What was typed stays until it has been sent. */
export function InviteSheet({ courseId, visible, onClose }: Props) {
  const [way, setWay] = useState<'phone' | 'email'>('phone')
  // The function itself is passed, so React calls it once for the first value; the reset after
  // sending has to call it explicitly.
  const [phone, setPhone] = useState(emptyPhone)
  const [email, setEmail] = useState('')
  const [message, setMessage] = useState('')
  // Both fields show the same message, so it has to go when the way changes, or a complaint about
  // the phone would appear under the email.
  const choose = (chosen: typeof way) => {
    setWay(chosen)
    setMessage('')
  }
  const inviting = useAction(
    () =>
      way === 'email'
        ? inviteSubscriberUsingEmailApi(courseId, { email })
        : inviteSubscriberUsingPhoneApi(courseId, {
            countryCode: prefixOf(phone),
            phone: phone.number.trim(),
          }),
    {
      said: 'Invitation sent successfully',
      // Both values are emptied, whichever was sent. The chosen way is left alone, so the next
      // invitation starts with the same one.
      done() {
        onClose()
        setPhone(emptyPhone())
        setEmail('')
      },
    },
  )
  function invite() {
    // The number is trimmed here just as it is on sending, so ten digits with a space at either
    // end pass, while nine digits or a dash among them do not. The country prefix is not part of
    // this check.
    if (way === 'email' && !patterns.email.test(email)) setMessage('Enter a valid email')
    else if (way === 'phone' && !/^\d{10}$/.test(phone.number.trim()))
      setMessage('Enter a valid phone number')
    else inviting.start()
  }
  return (
    <Sheet visible={visible} title="Invite Students" busy={inviting.busy} onClose={onClose}>
      <Tick radio label="Invite Via Phone" checked={way === 'phone'} onPress={() => choose('phone')} />
      <Tick radio label="Invite Via Email" checked={way === 'email'} onPress={() => choose('email')} />
      {way === 'phone' ? (
        <PhoneField
          placeholder="WhatsApp Number"
          value={phone}
          onChange={(typed) => {
            setPhone(typed)
            setMessage('')
          }}
          message={message}
          disabled={inviting.busy}
        />
      ) : (
        <FormField
          placeholder="Email"
          keyboard="email"
          value={email}
          onChange={(typed) => {
            setEmail(typed)
            setMessage('')
          }}
          message={message}
          disabled={inviting.busy}
        />
      )}
      <Button title="Invite" busy={inviting.busy} onPress={invite} />
    </Sheet>
  )
}
