/*
 * Lets staff pick a day and time until which one student may hand in again. Both parts are kept as
 * text and joined into `until` on each render, for the sentence on the sheet and for the check in
 * proceed(). After the confirmation the action sends the new time, passes the returned student to
 * the hub for open screens such as the evaluation, and closes the sheet.
 */
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { format } from 'date-fns/format'
import { extendSubmissionTimeApi } from '@/api/assignments'
import { assignmentObservables } from '@/core/hubs/assignmentObservables'
import { clockText, dayText } from '@/core/times'
import type { AssignedStudentRecord } from '@/records/assignment'
import type { Id } from '@/records/common'
import { useAsk } from '@/ui/ask'
import { Button } from '@/ui/Button'
import { useAction } from '@/ui/data/useAction'
import { DateField } from '@/ui/dates/DateField'
import { colors, space, text } from '@/ui/design'
import { fullName, PersonRow } from '@/ui/people/PersonRow'
import { Sheet } from '@/ui/Sheet'

interface Props {
  student: AssignedStudentRecord
  classroomID: Id
  close(): void
}

/** Gives one student until another moment to hand in. */
export function ResubmitSheet({ student, classroomID, close }: Props) {
  const { user, assignmentID } = student
  const ask = useAsk()
  // Taken once, so the starting day, the starting time and the earliest day offered all come from
  // the same moment, however often the sheet is drawn.
  const [opened] = useState(() => new Date())
  const [day, setDay] = useState(() => dayText(opened))
  const [time, setTime] = useState(() => clockText(opened))
  const [message, setMessage] = useState('')
  // The fields hold no seconds, so the moment is set to the start of the chosen minute.
  const until = new Date(`${day}T${time}:00`)
  const extension = useAction(
    () => extendSubmissionTimeApi(assignmentID, user.id, { resubmitTime: `${day}T${time}:00Z` }),
    {
      saved: (extended) =>
        assignmentObservables.triggerStudentAssignmentObservable({ student: extended, classroomID }),
      done: close,
    },
  )
  async function proceed() {
    // Compared with the clock now and not with `opened`, since the sheet may have been open for a
    // while. The starting values are refused as well: opened at 10:15:40 they give 10:15:00, which
    // has already passed.
    if (until <= new Date()) return setMessage('Select a time after the current time')
    const yes = await ask({
      title: 'Allow to Resubmit',
      text: 'Are you sure you want to Continue?',
      icon: 'warning-outline',
      tone: 'warning',
      yes: 'Continue',
      no: 'Cancel',
    })
    // Declining the question leaves the sheet open with the chosen day and time.
    if (yes) extension.start()
  }
  // Wraps the setter of either field, so that picking another day or time also removes the message
  // about the previous choice.
  const change = (set: (value: string) => void) => (value: string) => {
    set(value)
    setMessage('')
  }
  return (
    <Sheet visible title="Allow to Resubmit" onClose={close} busy={extension.busy}>
      <PersonRow person={{ ...user, email: undefined, phone: undefined }} registerNumber={user.regNo} />
      <Text style={text.body}>
        {fullName(user)} will be allowed to submit this assignment until{' '}
        <Text style={styles.until}>{format(until, 'dd MMMM , hh:mm a')}</Text>
      </Text>
      <View style={styles.pair}>
        <View style={styles.half}>
          <DateField label="Date" value={day} onChange={change(setDay)} earliest={opened} />
        </View>
        <View style={styles.half}>
          <DateField label="Time" mode="time" value={time} onChange={change(setTime)} />
        </View>
      </View>
      {message !== '' && <Text style={styles.message}>{message}</Text>}
      <View style={styles.pair}>
        <Button title="Cancel" kind="refuse" style={styles.half} onPress={close} disabled={extension.busy} />
        <Button title="Continue" style={styles.half} busy={extension.busy} onPress={() => void proceed()} />
      </View>
    </Sheet>
  )
}

/**
 * `half` is shared by the date fields and the buttons, which keeps both rows split evenly.
 */
const styles = StyleSheet.create({
  until: { fontWeight: 'bold' },
  pair: { flexDirection: 'row', gap: space.m },
  half: { flex: 1 },
  message: { ...text.small, color: colors.danger },
})
