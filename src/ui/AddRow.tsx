/*
 * Draws a heading made of a verb and a larger noun, with a round button at its right end. The same
 * two words make the button's accessibility label, so a screen reader hears "Create Course" rather
 * than just an icon.
 */
import { StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native'
import { colors, inColumn, space, text, touch } from './design'
import { Icon, type IconName } from './Icon'
import { Touchable } from './Touchable'

interface Props {
  verb: string
  noun: string
  /** Left out while its page is already open. */
  onPress?(): void
  /**
   * The default 'add' is drawn at 26, any other icon at 20.
   */
  icon?: IconName
  /**
   * Fades the button and stops its presses but leaves it in place; leaving out `onPress` removes
   * it altogether.
   */
  disabled?: boolean
  style?: StyleProp<ViewStyle>
}

/** "Create Course", with the button that does it, over a list. */
export const AddRow = ({ verb, noun, onPress, icon = 'add', disabled, style }: Props) => (
  <View style={[styles.row, style]}>
    <Text style={styles.title}>
      {`${verb} `}
      <Text style={styles.noun}>{noun}</Text>
    </Text>
    {onPress && (
      <Touchable
        style={[styles.plus, disabled && styles.disabled]}
        onPress={onPress}
        disabled={disabled}
        accessibilityLabel={`${verb} ${noun}`}
      >
        <Icon name={icon} size={icon === 'add' ? 26 : 20} color="#fff" />
      </Touchable>
    )}
  </View>
)

/**
 * In `row` and `title` the shared styles are spread first, so that the keys after them win. Half
 * of `touch` as the radius makes the square button a circle.
 */
const styles = StyleSheet.create({
  row: { ...inColumn, flexDirection: 'row', alignItems: 'center', minHeight: touch, paddingTop: space.s },
  title: { ...text.body, flex: 1, color: colors.soft },
  noun: { fontSize: 20, fontWeight: 'bold', color: colors.ink },
  plus: {
    width: touch,
    height: touch,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: touch / 2,
    backgroundColor: colors.primary,
  },
  disabled: { opacity: 0.45 },
})
