/*
 * Draws two date fields for a span of days and keeps no copy of the chosen days. A change is
 * reported with its own end alone, such as { start: day }, so the owner has to merge it into the
 * days it holds.
 */
import { parseISO } from 'date-fns/parseISO'
import { useState } from 'react'
import { DateField } from '@/ui/dates/DateField'
import { Pair } from '@/ui/Pair'
import type { Days } from './useRegister'

interface Props {
  days: Days
  onChange(change: Partial<Days>): void
  labelled?: boolean
  disabled?: boolean
}

/** From one day to another, neither in the future; the second only after the first. */
export function DayPair({ days: { start, end }, onChange, labelled, disabled }: Props) {
  // Set once on mounting, so both fields get the same limit on every render.
  const [today] = useState(() => new Date())
  return (
    <Pair>
      <DateField
        label={labelled ? 'Start Date' : undefined}
        placeholder="Start Date"
        value={start}
        latest={today}
        disabled={disabled}
        onChange={(day) => onChange({ start: day })}
      />
      <DateField
        label={labelled ? 'End Date' : undefined}
        placeholder="End Date"
        value={end}
        earliest={start ? parseISO(start) : undefined}
        latest={today}
        disabled={disabled || !start}
        onChange={(day) => onChange({ end: day })}
      />
    </Pair>
  )
}
