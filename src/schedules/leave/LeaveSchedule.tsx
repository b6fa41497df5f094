/*
 * Draws one class as a card with its classroom, tutor, time and subject, and any children
 * underneath. The checked prop decides between two forms: undefined gives a plain card, while true
 * or false gives one that acts as a checkbox. In the second form a missing onPress makes it
 * read-only.
 */
import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import type { ScheduleRecord } from '@/records/work'
import { IconLine } from '@/schedules/IconLine'
import { formatTime } from '@/schedules/times'
import { CheckBox } from '@/ui/CheckBox'
import { colors, radius, space, text } from '@/ui/design'
import { fullName } from '@/ui/people/PersonRow'
import { Touchable } from '@/ui/Touchable'

interface Props {
  schedule: ScheduleRecord
  /** Whether the leave concerns it; without it there is nothing to tick. */
  checked?: boolean
  /** Left out where it can't be changed. */
  onPress?(): void
  /** Who takes the class. */
  children?: ReactNode
}

/** A class that a leave concerns, or may concern. */
export function LeaveSchedule({ schedule, checked, onPress, children }: Props) {
  const { classroom, tutor, start, end, subject } = schedule
  // Built once because both forms of the card show the same facts. The check box has no handler of
  // its own; the touchable around it takes the press.
  const facts = (
    <>
      <View style={styles.texts}>
        <Text style={text.strong} numberOfLines={2}>
          {classroom?.name}
        </Text>
        <Text style={text.small}>{fullName(tutor ?? {})}</Text>
        <IconLine icon="time-outline">{`${formatTime(start)} - ${formatTime(end)}`}</IconLine>
        {!!subject && <IconLine icon="book-outline">{subject}</IconLine>}
      </View>
      {checked !== undefined && <CheckBox checked={checked} disabled={!onPress} />}
    </>
  )
  // The test is against undefined, not falsiness, since false is an unticked class that still
  // needs its box. Children stay outside the touchable, so using the controls in them, such as a
  // substitute's subject field, isn't a press on the card.
  return (
    <View style={styles.card}>
      {checked === undefined ? (
        <View style={styles.facts}>{facts}</View>
      ) : (
        <Touchable
          style={styles.facts}
          pressed="shade"
          onPress={onPress}
          disabled={!onPress}
          accessibilityRole="checkbox"
          accessibilityState={{ checked, disabled: !onPress }}
        >
          {facts}
        </Touchable>
      )}
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  card: { overflow: 'hidden', borderWidth: 1, borderColor: colors.edge, borderRadius: radius.m },
  facts: { flexDirection: 'row', alignItems: 'center', gap: space.m, padding: space.m },
  texts: { flex: 1, gap: 4 },
})
