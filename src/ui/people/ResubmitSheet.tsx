/*
 * Lets staff choose a day and a time until which one student may hand in again, and sends it after
 * a confirmation. `day` and `time` are kept as text and joined in two ways: as a local moment for
 * checking and showing, and with a "Z" for `extend`. `pick` checks at each change and `proceed`
 * once more before asking. A reply goes to `saved`, and the sheet closes through `close`.
 */
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { format } from 'date-fns/format'
import { clockText, dayText } from '@/core/common/times'
import type { PersonRecord } from '@/records/people'
import { useAsk } from '@/ui/ask'
import { Button } from '@/ui/Button'
import { useAction } from '@/ui/data/useAction'
import { DateField } from '@/ui/dates/DateField'
import { space, text } from '@/ui/design'
import { Pair } from '@/ui/Pair'
import { Problem } from '@/ui/Problem'
import { Sheet } from '@/ui/Sheet'
import { fullName, PersonRow } from './PersonRow'

interface Props<R> {
  student: PersonRecord
  what: 'assignment' | 'assessment'
  /** Is asked before it is done. */
  confirmation: string
  /** Gets the device's own time, written "yyyy-MM-ddTHH:mm:00Z". */
  extend(resubmitTime: string): Promise<R>
  saved(reply: R): void
  close(): void
}

const tooEarly = 'Select a time after the current time'

/** Gives one student until another moment to hand in. */
export function ResubmitSheet<R>(props: Props<R>) {
  const { student, what, confirmation, extend, saved, close } = props
  const ask = useAsk()
  // Taken once, so that the starting values and the earliest day stay the same while the sheet
  // draws again.
  const [opened] = useState(() => new Date())
  const [day, setDay] = useState(() => dayText(opened))
  const [time, setTime] = useState(() => clockText(opened))
  const [message, setMessage] = useState('')
  // Without a "Z" the text is read in the device's time zone, which makes it comparable with `new
  // Date()`.
  const until = new Date(`${day}T${time}:00`)
  // The clock time is sent unconverted: 15:30 picked in India goes out as "15:30:00Z", although
  // that moment is 10:00 in UTC. Sending `until.toISOString()` instead would change what is
  // stored.
  const extension = useAction(() => extend(`${day}T${time}:00Z`), { saved, done: close })
  async function proceed() {
    // Time goes on while the sheet is open, so an earlier check may no longer hold. The untouched
    // start is refused as well: opened at 10:15:40, it means 10:15:00.
    if (until <= new Date()) return setMessage(tooEarly)
    const yes = await ask({
      title: 'Allow to Resubmit',
      text: confirmation,
      icon: 'warning-outline',
      tone: 'warning',
      yes: 'Continue',
      no: 'Cancel',
    })
    if (yes) extension.start()
  }
  // Gets only the half that changed. The message is worked out from the new values, since `until`
  // still holds the old ones until the next render.
  const pick = (next: { day?: string; time?: string }) => {
    const [newDay, newTime] = [next.day ?? day, next.time ?? time]
    setDay(newDay)
    setTime(newTime)
    setMessage(new Date(`${newDay}T${newTime}:00`) <= new Date() ? tooEarly : '')
  }
  // Email and phone are blanked because `PersonRow` leaves out the lines for which it has no
  // words.
  return (
    <Sheet visible title="Allow to Resubmit" onClose={close} busy={extension.busy}>
      <PersonRow person={{ ...student, email: undefined, phone: undefined }} registerNumber={student.regNo} />
      <Text style={text.body}>
        {fullName(student)} will be allowed to submit this {what} until{' '}
        <Text style={styles.until}>{format(until, 'dd MMMM , hh:mm a')}</Text>
      </Text>
      <Pair>
        <DateField label="Date" value={day} onChange={(picked) => pick({ day: picked })} earliest={opened} />
        <DateField label="Time" mode="time" value={time} onChange={(picked) => pick({ time: picked })} />
      </Pair>
      <Problem>{message}</Problem>
      <View style={styles.pair}>
        <Button title="Cancel" kind="outline" style={styles.half} onPress={close} disabled={extension.busy} />
        <Button title="Continue" style={styles.half} busy={extension.busy} onPress={() => void proceed()} />
      </View>
    </Sheet>
  )
}

const styles = StyleSheet.create({
  until: { fontWeight: 'bold' },
  pair: { flexDirection: 'row', gap: space.m },
  half: { flex: 1 },
})
