/*
 * Edits the three values of a period that belongs to the caller's form and reports each change as
 * a partial one.
 */
import { useState } from 'react'
import { DateField } from '@/ui/dates/DateField'
import type { Messages } from '@/ui/form/useForm'
import { Tick } from '@/ui/Tick'
import { dayAfter, type Period } from './period'

interface Props {
  period: Period
  messages: Messages
  onChange(change: Partial<Period>): void
  /** "I'm currently working here." */
  nowText: string
}

/** When something began and ended, or that it goes on. */
export function PeriodFields({ period: { fromDate, toDate, now }, messages, onChange, nowText }: Props) {
  // Taken once when the fields appear, so the limit of the first date stays the same across
  // renders.
  const [today] = useState(() => new Date())
  // The end opens once there is a start, from the day after it: a start of 2024-03-05 allows
  // 2024-03-06 at the earliest. Changing the tick either way empties the end.
  return (
    <>
      <DateField
        label="From"
        placeholder="Select a date"
        latest={today}
        value={fromDate}
        message={messages.fromDate}
        onChange={(day) => onChange({ fromDate: day })}
      />
      <DateField
        label="To"
        placeholder="Select a date"
        earliest={dayAfter(fromDate)}
        disabled={now || !fromDate}
        value={toDate}
        message={messages.toDate}
        onChange={(day) => onChange({ toDate: day })}
      />
      <Tick label={nowText} checked={now} onPress={() => onChange({ now: !now, toDate: '' })} />
    </>
  )
}
