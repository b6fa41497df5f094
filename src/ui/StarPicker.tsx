/*
 * Shows five stars as a radio group and reports the one pressed; the caller keeps the number. With
 * `stars` at 3, stars 1 to 3 are filled but only the third is checked.
 */
import { StyleSheet, View } from 'react-native'
import { colors, space } from './design'
import { Icon } from './Icon'
import { Touchable } from './Touchable'

interface Props {
  /** 0 while nothing is chosen. */
  stars: number
  /**
   * Gets 1 to 5, never 0: pressing the chosen star again reports the same number and doesn't clear
   * it.
   */
  onChange(stars: number): void
  disabled?: boolean
}

/** Five stars to choose from. */
export const StarPicker = ({ stars, onChange, disabled }: Props) => (
  <View style={styles.row} accessibilityRole="radiogroup">
    {[1, 2, 3, 4, 5].map((star) => (
      <Touchable
        key={star}
        style={styles.star}
        onPress={() => onChange(star)}
        disabled={disabled}
        accessibilityRole="radio"
        accessibilityLabel={star === 1 ? '1 star' : `${star} stars`}
        accessibilityState={{ checked: star === stars }}
      >
        <Icon name={star <= stars ? 'star' : 'star-outline'} size={36} color={colors.star} />
      </Touchable>
    ))}
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: space.xs },
  star: { padding: space.xs },
})
