import { StyleSheet, View } from 'react-native'
import { space } from '@/ui/design'
import { RNPicker, RNPickerItem } from '@/ui/RNPicker'
import type { useMonthYear } from './useMonthYear'

/** A month and its year, side by side. */
export const MonthPickers = ({ month, year, months, years, pick }: ReturnType<typeof useMonthYear>) => (
  <View style={styles.row}>
    <View style={styles.month}>
      <RNPicker title="Select Month" value={month} onValueChange={(_, at) => pick({ month: at + 1 })}>
        {months.map((name, at) => (
          <RNPickerItem key={name} label={name} value={at + 1} />
        ))}
      </RNPicker>
    </View>
    <View style={styles.year}>
      <RNPicker title="Select Year" value={year} onValueChange={(next) => pick({ year: next })}>
        {years.map((one) => (
          <RNPickerItem key={one} label={String(one)} value={one} />
        ))}
      </RNPicker>
    </View>
  </View>
)

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', gap: space.s },
  month: { flex: 3 },
  year: { flex: 2 },
})
