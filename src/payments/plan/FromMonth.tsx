/*
 * Shows a month picker and a year picker side by side and holds neither value. Each picker reports
 * just its own half through onChange, so the caller has to supply the other half from what it
 * holds.
 */
import { StyleSheet, View } from 'react-native'
import { monthNames } from '@/ui/dates/useMonthYear'
import { space } from '@/ui/design'
import { Field } from '@/ui/Field'
import { RNPicker, RNPickerItem } from '@/ui/RNPicker'

interface Props {
  hint: string
  /**
   * Counts from 1, unlike the positions in monthNames: the first name has the value 1 and the
   * twelfth 12.
   */
  month: number
  year: string
  /**
   * If the chosen year is not in this list, it is put in front, so a plan from 2028 still shows
   * its year when the list starts at 2030.
   */
  years: readonly string[]
  onChange(next: { month?: number; year?: string }): void
}

/** From when on something is added to a fee, or taken off. */
export const FromMonth = ({ hint, month, year, years, onChange }: Props) => (
  <Field label="Starting Month and Year" hint={hint}>
    <View style={styles.row}>
      <View style={styles.month}>
        <RNPicker title="Select Month" value={month} onValueChange={(next) => onChange({ month: next })}>
          {monthNames.map((name, at) => (
            <RNPickerItem key={name} label={name} value={at + 1} />
          ))}
        </RNPicker>
      </View>
      <View style={styles.year}>
        <RNPicker title="Select Year" value={year} onValueChange={(next) => onChange({ year: next })}>
          {(years.includes(year) ? years : [year, ...years]).map((one) => (
            <RNPickerItem key={one} label={one} value={one} />
          ))}
        </RNPicker>
      </View>
    </View>
  </Field>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space.s },
  month: { flex: 3 },
  year: { flex: 2 },
})
