import type { ReactNode } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { CountedBy } from '@/attendance/countedBy'
import { inColumn, space } from '@/ui/design'
import { Tick } from '@/ui/Tick'

interface Props<V> {
  options: readonly { label: string; value: V }[]
  value: V
  onChange(value: V): void
}

/** Each in a line of its own, or two marks in one would be chosen; a low screen needs the room for the report. */
export function Choices({ children }: { children: ReactNode }) {
  const { width, height } = useWindowDimensions()
  return <View style={[styles.choices, height < 500 && width >= 640 && styles.beside]}>{children}</View>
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
  choices: { ...inColumn, paddingHorizontal: space.l },
  beside: { flexDirection: 'row', gap: space.xl },
  row: { flexGrow: 1, flexShrink: 1, flexDirection: 'row', gap: space.s },
  option: { flex: 1 },
})
