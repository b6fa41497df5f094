import { StyleSheet, View } from 'react-native'
import { CountedBy } from '@/attendance/countedBy'
import { space } from '@/ui/design'
import { Tick } from '@/ui/Tick'

interface Props<V> {
  options: readonly { label: string; value: V }[]
  value: V
  onChange(value: V): void
}

export const countings = [
  { label: 'Day Wise', value: CountedBy.DAYS },
  { label: 'Session Wise', value: CountedBy.SESSION_WISE },
]

/** How a report is drawn: one of two ways, side by side. */
export const Choice = <V,>({ options, value, onChange }: Props<V>) => (
  <View style={styles.row} accessibilityRole="radiogroup">
    {options.map((option) => (
      <View key={option.label} style={styles.option}>
        <Tick
          radio
          label={option.label}
          checked={option.value === value}
          onPress={() => onChange(option.value)}
        />
      </View>
    ))}
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space.s, paddingHorizontal: space.l },
  option: { flex: 1 },
})
