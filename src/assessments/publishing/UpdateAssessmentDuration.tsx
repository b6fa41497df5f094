/*
 * Shows how long the attached files play and asks for a duration that covers it. The field begins
 * with the present duration, is checked on "Update", and leaves as seconds through
 * `onPressUpdateDuration`. Saving is the parent's work: its `updateDurationLoader` locks the field
 * and the buttons, and the parent also decides when the sheet goes away.
 */
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { getSecondsToHms } from '@/core/common/durations'
import type { AssessmentRecord } from '@/records/work'
import { Button } from '@/ui/Button'
import { colors, space, text } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Sheet } from '@/ui/Sheet'
import { durationOf, secondsOf, tooShort } from './duration'
import { DurationFields } from './DurationFields'

interface Props {
  visible: boolean
  assessmentToUpdate: AssessmentRecord
  /** How many seconds the files of its questions play. */
  totalFileDuration: number
  updateDurationLoader: boolean
  onRequestClose(): void
  onPressUpdateDuration(seconds: number): void
}

/** Asks for a longer duration when that of an assessment doesn't leave time for the files in it. */
export function UpdateAssessmentDuration(props: Props) {
  const { visible, assessmentToUpdate, totalFileDuration, updateDurationLoader: busy, onRequestClose } = props
  // Read only on mounting, so a different assessment needs a new mount to show its own duration.
  // 5400 seconds begin as "90" minutes, 7200 as "2" hours, and a missing duration as an empty
  // field.
  const [value, setValue] = useState(() => durationOf(assessmentToUpdate.duration))
  const [message, setMessage] = useState('')
  // Only for the text of the sheet; the check below compares plain seconds.
  const needed = getSecondsToHms(totalFileDuration)
  function update() {
    // Whole numbers alone pass, and they must reach the total: for files of 200 seconds, "3"
    // minutes is 180 and refused, "4" is 240 and accepted. A present duration of 90 seconds begins
    // as "1.5", which has to be retyped before it can pass.
    const wrong = tooShort(value, totalFileDuration)
    // Also set when nothing is wrong, since the empty string removes an earlier message.
    setMessage(wrong)
    if (!wrong) props.onPressUpdateDuration(secondsOf(value))
  }
  return (
    <Sheet visible={visible} title="Update Duration" busy={busy} onClose={onRequestClose}>
      <View style={styles.alert}>
        <Icon name="warning" color={colors.danger} />
        <Text style={text.strong}>Alert</Text>
      </View>
      <Text style={text.body}>
        {`Participant needs at least ${needed} time to watch the video or audio files that you have attached with the questions. So please enter a value greater than ${needed} as assessment duration.`}
      </Text>
      <DurationFields
        label="Enter Duration"
        placeholder="Duration"
        value={value}
        onChange={(changed) => {
          // The old message was about the old value, so both change together.
          setValue(changed)
          setMessage('')
        }}
        message={message}
        disabled={busy}
      />
      <View style={styles.buttons}>
        <Button
          kind="outline"
          title="Cancel"
          style={styles.button}
          disabled={busy}
          onPress={onRequestClose}
        />
        <Button title="Update" style={styles.button} busy={busy} onPress={update} />
      </View>
    </Sheet>
  )
}

const styles = StyleSheet.create({
  alert: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  buttons: { flexDirection: 'row', gap: space.m },
  button: { flex: 1 },
})
