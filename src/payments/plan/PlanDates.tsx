/*
 * Shows the start and end of a fee plan and writes both into the shared form. The end stays
 * disabled until there is a start, because its limits are worked out from it, and the start is
 * disabled once the present plan has begun. Either change also names "dates", the message shown
 * for the pair.
 */
import type { FeePlanRecord } from '@/records/fee'
import { DateField } from '@/ui/dates/DateField'
import { Field } from '@/ui/Field'
import { Pair } from '@/ui/Pair'
import { endBounds, hasBegun, startBounds, type PlanForm } from './planForm'

interface Props {
  form: PlanForm
  /** The student's present one. */
  plan?: FeePlanRecord | null
  now: Date
  /** The other fees begin with the plan, unless somebody chooses another day for them. */
  together?: boolean
}

/** From when to when a fee plan lasts. */
export function PlanDates({ form, plan, now, together }: Props) {
  const { start, end, categories } = form.values
  const setStart = (day: string) => {
    // start is still the former one here. Moving it from 1 May to 5 May takes along a row dated 1
    // May or without a date, and leaves one dated 10 May.
    const follows = (from?: string) => !from || from === start
    const moved = categories.map((row) =>
      follows(row.collectFeeFrom) ? { ...row, collectFeeFrom: day } : row,
    )
    form.set({ start: day, ...(together && { categories: moved }) }, 'dates')
  }
  return (
    <Field message={form.messages.dates}>
      <Pair>
        <DateField
          label={together ? 'Plan Start Date *' : 'Plan Start Date'}
          placeholder="Select"
          value={start}
          {...startBounds(now)}
          disabled={hasBegun(plan)}
          onChange={setStart}
        />
        <DateField
          label="Plan End Date"
          placeholder="Select"
          value={end}
          {...(start && endBounds(start, plan, now))}
          disabled={!start}
          onChange={(day) => form.set({ end: day }, 'dates')}
        />
      </Pair>
    </Field>
  )
}
