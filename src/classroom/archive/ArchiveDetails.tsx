import { addDays } from 'date-fns/addDays'
import { endOfDay } from 'date-fns/endOfDay'
import { format } from 'date-fns/format'
import { startOfDay } from 'date-fns/startOfDay'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { dayText, serverTime } from '@/core/common/times'
import { showFailure } from '@/core/common/toast'
import { Button } from '@/ui/Button'
import { DateTimeSheet } from '@/ui/dates/DateTimeSheet'
import { colors, radius, space, text } from '@/ui/design'
import { Icon } from '@/ui/Icon'

interface Props {
  /** What archiving will do, while no day is chosen. */
  warningMessage: string
  /** Stands before the chosen day. */
  messageIfDate: string
  /** Stands before the link that opens the calendar. */
  description: string
  /** When the student's fee plan ends; left out where all students are archived. */
  studentPlanEnd?: string
  /** It is under way, where the sheet waits for the answer. */
  busy?: boolean
  /** The last day of access, "yyyy-MM-dd"; null ends it at once. The owner closes the sheet. */
  onArchiveBtnPressed(lastDay: string | null): void
}

const longest = 60

/** The days that may be the last one: from tomorrow to the end of the plan, but no more than 60. */
export function lastDays(planEnd: string | undefined, now: Date): { earliest: Date; latest: Date } {
  const latest = endOfDay(addDays(now, longest))
  const end = planEnd && planEnd !== 'not-available' ? serverTime(planEnd) : undefined
  return { earliest: startOfDay(addDays(now, 1)), latest: end && end < latest ? end : latest }
}

/** Asks until when those who are archived keep their access. Each opening of its sheet starts anew. */
export function ArchiveDetails(props: Props) {
  const { studentPlanEnd, busy, onArchiveBtnPressed } = props
  const [archiveDate, setArchiveDate] = useState<Date | null>(null)
  const [isPicking, setIsPicking] = useState(false)
  const [now] = useState(() => new Date())
  const period = lastDays(studentPlanEnd, now)

  const pick = () => {
    if (period.latest > endOfDay(now)) setIsPicking(true)
    else showFailure("Cannot extend access. Student's plan has ended")
  }
  return (
    <>
      <View style={styles.warning}>
        <Icon name="warning" size={24} color="#f0ad4e" />
        {archiveDate ? (
          <Text style={[text.body, styles.words]}>
            {props.messageIfDate}
            {'\n'}
            <Text style={styles.day}>{format(archiveDate, 'dd MMMM yyyy')}, 11:59 PM.</Text>
          </Text>
        ) : (
          <Text style={[text.body, styles.words]}>{props.warningMessage}</Text>
        )}
      </View>
      {archiveDate ? (
        <View style={styles.buttons}>
          <Button small kind="outline" title="Change Date" onPress={() => setIsPicking(true)} />
          <Button small kind="refuse" title="Remove Date" onPress={() => setArchiveDate(null)} />
        </View>
      ) : (
        <Text style={text.body}>
          {props.description}
          <Text style={text.link} onPress={pick} accessibilityRole="link">
            select a date.
          </Text>
        </Text>
      )}
      {studentPlanEnd !== undefined && (
        <Text style={text.small}>
          <Text style={styles.note}>Note : </Text>
          {studentPlanEnd === 'not-available'
            ? "You can extend the access for up to 60 days. If the student's plan ends before the selected date, their access will be revoked on that day."
            : "You can extend the access for up to a maximum of 60 days or until the student's plan end date."}
        </Text>
      )}
      <DateTimeSheet
        visible={isPicking}
        mode="date"
        title="Last day of access"
        value={archiveDate ?? period.earliest}
        {...period}
        onClose={(picked) => {
          setIsPicking(false)
          if (picked) setArchiveDate(picked)
        }}
      />
      <Button
        title="Archive"
        kind="danger"
        busy={busy}
        onPress={() => onArchiveBtnPressed(archiveDate && dayText(archiveDate))}
      />
    </>
  )
}

const styles = StyleSheet.create({
  warning: {
    flexDirection: 'row',
    gap: space.m,
    padding: space.m,
    borderRadius: radius.m,
    backgroundColor: '#fff8ec',
  },
  words: { flex: 1 },
  day: { fontWeight: 'bold', color: colors.danger },
  buttons: { flexDirection: 'row', gap: space.m },
  note: { fontWeight: 'bold', color: colors.ink },
})
