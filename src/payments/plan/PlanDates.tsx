import { StyleSheet, View } from 'react-native'
import type { FeePlanRecord } from '@/records/fee'
import { DateField } from '@/ui/dates/DateField'
import { space } from '@/ui/design'
import { Field } from '@/ui/Field'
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
    const follows = (from?: string) => !from || from === start
    const moved = categories.map((row) =>
      follows(row.collectFeeFrom) ? { ...row, collectFeeFrom: day } : row,
    )
    form.set({ start: day, ...(together && { categories: moved }) }, 'dates')
  }
  return (
    <Field message={form.messages.dates}>
      <View style={styles.row}>
        <View style={styles.half}>
          <DateField
            label="Plan Start Date"
            placeholder="Select"
            value={start}
            {...startBounds(now)}
            disabled={hasBegun(plan)}
            onChange={setStart}
          />
        </View>
        <View style={styles.half}>
          <DateField
            label="Plan End Date"
            placeholder="Select"
            value={end}
            {...(start && endBounds(start, plan, now))}
            disabled={!start}
            onChange={(day) => form.set({ end: day }, 'dates')}
          />
        </View>
      </View>
    </Field>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space.m },
  half: { flex: 1 },
})
