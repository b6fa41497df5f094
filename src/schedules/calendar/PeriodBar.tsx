/*
 * Draws a title between two arrow buttons and reports which was pressed. It does not know the
 * period itself: the owner works out the new one from the step and passes a new title back.
 */
import { StyleSheet, Text, View } from 'react-native'
import { colors, text, touch } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'

interface Props {
  title: string
  /** What one step goes over: "month", "year". */
  unit: string
  onStep(steps: 1 | -1): void
}

/** Names the month or year on show, between the arrows that lead to its neighbours. */
export function PeriodBar({ title, unit, onStep }: Props) {
  // Builds either arrow from the sign of its step, which settles the icon and the spoken label
  // together: -1 with "year" gives "Previous year".
  const arrow = (steps: 1 | -1) => (
    <Touchable
      style={styles.arrow}
      onPress={() => onStep(steps)}
      accessibilityLabel={steps < 0 ? `Previous ${unit}` : `Next ${unit}`}
    >
      <Icon name={steps < 0 ? 'chevron-back' : 'chevron-forward'} size={26} color={colors.accent} />
    </Touchable>
  )
  return (
    <View style={styles.bar}>
      {arrow(-1)}
      <Text style={text.heading} accessibilityRole="header" accessibilityLiveRegion="polite">
        {title}
      </Text>
      {arrow(1)}
    </View>
  )
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 52 },
  arrow: { width: touch + 12, height: touch, alignItems: 'center', justifyContent: 'center' },
})
