/*
 * Offers a full or a half day as two radio ticks, with the choice held by the caller.
 */
import { StyleSheet, View } from 'react-native'
import { colors, radius, space } from '@/ui/design'
import { Tick } from '@/ui/Tick'

interface Props {
  /** Neither, while nothing is known. */
  isHalfDay?: boolean
  onChange?(isHalfDay: boolean): void
}

/**
 * The strict comparison leaves both ticks empty while isHalfDay is undefined, as undefined equals
 * neither false nor true. Without onChange both are disabled, which turns the pair into a plain
 * display.
 */
export const LeaveType = ({ isHalfDay, onChange }: Props) => (
  <View style={styles.row}>
    {[false, true].map((half) => (
      <View key={String(half)} style={styles.box}>
        <Tick
          radio
          label={half ? 'Half Day' : 'Full Day'}
          checked={isHalfDay === half}
          disabled={!onChange}
          onPress={() => onChange?.(half)}
        />
      </View>
    ))}
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space.m },
  box: {
    flex: 1,
    paddingHorizontal: space.m,
    borderWidth: 1,
    borderColor: colors.edge,
    borderRadius: radius.m,
  },
})
