/*
 * Draws the fee filters as two rows of radio ticks and reports the number of the one pressed. It
 * keeps no state: the parent hands in the chosen value and gets each press through the callback,
 * so a tick shows as checked only once the parent passes the new value back.
 */
import { StyleSheet, View } from 'react-native'
import { colors, radius, space } from '@/ui/design'
import { Pair } from '@/ui/Pair'
import { Tick } from '@/ui/Tick'

/** By the state of their fee payment; -1 for all students. */
const filters = [
  [
    { value: 3, label: 'Paid' },
    { value: 0, label: 'No Payment Plan' },
  ],
  [
    { value: 1, label: 'Payment Due' },
    { value: 2, label: 'Plan Ended' },
  ],
]

interface Props {
  /**
   * A number that belongs to no tick, such as -1, leaves them all unchecked.
   */
  value: number
  onApplyFilter(value: number): void
}

export const ApplyFilter = ({ value, onApplyFilter }: Props) => (
  <View style={styles.panel}>
    {filters.map((row, at) => (
      <Pair key={at}>
        {row.map((filter) => (
          <Tick
            key={filter.value}
            radio
            label={filter.label}
            checked={filter.value === value}
            onPress={() => onApplyFilter(filter.value)}
          />
        ))}
      </Pair>
    ))}
  </View>
)

const styles = StyleSheet.create({
  panel: {
    marginHorizontal: space.l,
    marginBottom: space.s,
    paddingHorizontal: space.m,
    paddingVertical: space.xs,
    borderRadius: radius.m,
    backgroundColor: colors.ground,
  },
})
