import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { space } from '@/ui/design'
import { RNPicker, RNPickerItem } from '@/ui/RNPicker'
import type { useMonthYear } from './useMonthYear'

interface Props extends ReturnType<typeof useMonthYear> {
  titles?: readonly [month: string, year: string]
}

/** A month and its year, side by side if letters aren't too large for it. */
export function MonthPickers(props: Props) {
  const { month, year, months, years, pick, titles = ['Select Month', 'Select Year'] } = props
  const { fontScale } = useWindowDimensions()
  return (
    <View style={styles.row}>
      <View style={[styles.month, { flexBasis: 110 * fontScale }]}>
        <RNPicker title={titles[0]} value={month} onValueChange={(_, at) => pick({ month: at + 1 })}>
          {months.map((name, at) => (
            <RNPickerItem key={name} label={name} value={at + 1} />
          ))}
        </RNPicker>
      </View>
      <View style={[styles.year, { flexBasis: 90 * fontScale }]}>
        <RNPicker title={titles[1]} value={year} onValueChange={(next) => pick({ year: next })}>
          {years.map((one) => (
            <RNPickerItem key={one} label={String(one)} value={one} />
          ))}
        </RNPicker>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', gap: space.s },
  month: { flexGrow: 3, flexShrink: 1 },
  year: { flexGrow: 2, flexShrink: 1 },
})
