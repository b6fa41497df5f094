/*
 * Offers two time fields for a student's stay, places each picked clock time on the fitting day of
 * the session, and passes the stay on only if no rule refuses it.
 */
import { useState } from 'react'
import { clockText } from '@/core/common/times'
import { DateField } from '@/ui/dates/DateField'
import { Field } from '@/ui/Field'
import { Pair } from '@/ui/Pair'
import { duringSession, endRefusal, startRefusal, type Stay } from './corrections'

interface Props {
  stay: Stay
  session: Stay
  onChange(stay: Stay): void
}

/** From when to when a student was in class. */
export function StayFields({ stay, session, onChange }: Props) {
  const [refusal, setRefusal] = useState<string>()
  const pick = (which: keyof Stay, refused: typeof startRefusal) => (clock: string) => {
    const time = duringSession(session, clock)
    const why = refused(time, stay, session)
    setRefusal(why)
    // A refused time never reaches the owner: the stay remains as it was and the reason is shown
    // instead. An accepted one clears the reason.
    if (!why) onChange({ ...stay, [which]: time })
  }
  return (
    <Field message={refusal}>
      <Pair>
        <DateField
          mode="time"
          label="Start Time"
          value={clockText(stay.start)}
          onChange={pick('start', startRefusal)}
        />
        <DateField
          mode="time"
          label="End Time"
          value={clockText(stay.end)}
          onChange={pick('end', endRefusal)}
        />
      </Pair>
    </Field>
  )
}
