/*
 * Offers two steps in one sheet: publish at once, or switch to a date and a time and publish then.
 * Both end in `publish`, which builds the request and gives it to the parent; nothing is sent from
 * here. A chosen time goes through `wrongSchedule` first, and its message stays under the fields
 * until one of them changes. The sheet has no way back from the date step other than closing.
 */
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { timeZone } from '@/platform/locale'
import { Button } from '@/ui/Button'
import { DateField } from '@/ui/dates/DateField'
import { colors, space, text } from '@/ui/design'
import { Pair } from '@/ui/Pair'
import { Problem } from '@/ui/Problem'
import { Sheet } from '@/ui/Sheet'
import { wrongSchedule } from './schedule'

export interface ScheduleRequestRecord {
  /** "2025-03-05T14:30", the device's own time; null to publish now. */
  pTime: string | null
  /**
   * Goes together with `pTime`: false with null, true with a time.
   */
  schedule: boolean
}

interface Props {
  visible: boolean
  onRequestClose(): void
  onPublishAssessment(request: ScheduleRequestRecord): void
}

/** Publishes an assessment now or at a chosen time. */
export function ScheduleAssessment({ visible, onRequestClose, onPublishAssessment }: Props) {
  const [isLater, setIsLater] = useState(false)
  // Taken once, when the component mounts, so that the earliest day and the suggested time, one
  // minute later, don't move with each render while the user is choosing.
  const [opened] = useState(() => new Date())
  const [day, setDay] = useState('')
  const [time, setTime] = useState('')
  const [message, setMessage] = useState('')
  // Wraps a setter so that either field also clears the message, which was about the values before
  // the change.
  const change = (set: (value: string) => void) => (value: string) => {
    set(value)
    setMessage('')
  }
  function publish() {
    // Returns before the check, as day and time are still empty here and would be refused.
    if (!isLater) return onPublishAssessment({ pTime: null, schedule: false })
    // Compares with the clock at the moment of the press, not with `opened`: a time that was still
    // ahead when it was picked may have passed since.
    const wrong = wrongSchedule(day, time)
    setMessage(wrong)
    // Day "2025-03-05" and time "14:30" become "2025-03-05T14:30". It carries no offset, so it
    // means nothing without the zone of the device.
    if (!wrong) onPublishAssessment({ pTime: `${day}T${time}`, schedule: true })
  }
  return (
    <Sheet visible={visible} title="Schedule Assessment" onClose={onRequestClose}>
      {isLater ? (
        <>
          <Text style={text.small}>
            Your Timezone : <Text style={styles.zone}>{timeZone()}</Text>
          </Text>
          <Pair>
            <DateField
              label="Date"
              placeholder="Select"
              value={day}
              onChange={change(setDay)}
              earliest={opened}
            />
            <DateField
              label="Time"
              mode="time"
              placeholder="Select"
              value={time}
              onChange={change(setTime)}
              start={new Date(opened.getTime() + 60_000)}
            />
          </Pair>
          <Problem>{message}</Problem>
        </>
      ) : (
        <Text style={text.body}>Do you want to select a date to make your assessment public?</Text>
      )}
      <View style={styles.pair}>
        {!isLater && (
          <Button kind="outline" title="Select Date" style={styles.half} onPress={() => setIsLater(true)} />
        )}
        <Button title={isLater ? 'Publish' : 'Publish Now'} style={styles.half} onPress={publish} />
      </View>
    </Sheet>
  )
}

const styles = StyleSheet.create({
  zone: { fontWeight: '600', color: colors.warning },
  pair: { flexDirection: 'row', gap: space.m },
  half: { flex: 1 },
})
