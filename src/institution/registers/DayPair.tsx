import { parseISO } from 'date-fns/parseISO'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { DateField } from '@/ui/dates/DateField'
import { space } from '@/ui/design'
import type { Days } from './useRegister'

interface Props {
  days: Days
  onChange(change: Partial<Days>): void
  labelled?: boolean
  disabled?: boolean
}

/** From one day to another, neither in the future; the second only after the first. */
export function DayPair({ days: { start, end }, onChange, labelled, disabled }: Props) {
  const [today] = useState(() => new Date())
  return (
    <View style={styles.row}>
      <View style={styles.half}>
        <DateField
          label={labelled ? 'Start Date' : undefined}
          placeholder="Start Date"
          value={start}
          latest={today}
          disabled={disabled}
          onChange={(day) => onChange({ start: day })}
        />
      </View>
      <View style={styles.half}>
        <DateField
          label={labelled ? 'End Date' : undefined}
          placeholder="End Date"
          value={end}
          earliest={start ? parseISO(start) : undefined}
          latest={today}
          disabled={disabled || !start}
          onChange={(day) => onChange({ end: day })}
        />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space.m },
  half: { flex: 1 },
})
