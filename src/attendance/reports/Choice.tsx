import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { CountedBy } from '@/attendance/countedBy'
import { inColumn, space } from '@/ui/design'
import { Tick } from '@/ui/Tick'

interface Props<V> {
  options: readonly { label: string; value: V }[]
  value: V
  onChange(value: V): void
}

/** Stand beside each other where there is room: a low screen needs it for the report. */
export const Choices = ({ children }: { children: ReactNode }) => (
  <View style={styles.choices}>{children}</View>
)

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
  choices: {
    ...inColumn,
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: space.s,
    paddingHorizontal: space.l,
  },
  row: {
    flexGrow: 1,
    flexShrink: 1,
    flexBasis: 300,
    flexDirection: 'row',
    gap: space.s,
  },
  option: { flex: 1 },
})
