import { use } from 'react'
import {
  StyleSheet,
  Text,
  type AccessibilityRole,
  type AccessibilityState,
  type StyleProp,
  type ViewStyle,
} from 'react-native'
import { CircularLoader } from './CircularLoader'
import { colors, radius, space, text } from './design'
import { FieldMessage } from './Field'
import { Icon, type IconName } from './Icon'
import { Touchable } from './Touchable'
import { SendingContext } from './typing'

interface Props {
  /** What is chosen, or else what to choose. */
  words: string
  isSet: boolean
  /** None while what it opens is open. */
  icon?: IconName
  isWrong?: boolean
  disabled?: boolean
  loading?: boolean
  onPress(): void
  style?: StyleProp<ViewStyle>
  accessibilityLabel?: string
  accessibilityRole?: AccessibilityRole
  accessibilityState?: AccessibilityState
}

/** The box of a field whose value is picked elsewhere: in a sheet, or on a page of its own. */
export const PickBox = ({ words, isSet, icon, isWrong, disabled, loading, style, ...pressed }: Props) => (
  <Touchable
    pressed="none"
    style={[styles.box, isWrong && styles.wrong, disabled && styles.disabled, style]}
    disabled={!!use(SendingContext) || disabled || loading}
    accessibilityHint={use(FieldMessage)}
    {...pressed}
  >
    <Text
      style={[text.body, styles.words, !isSet && styles.unset, disabled && styles.faint]}
      numberOfLines={2}
    >
      {words}
    </Text>
    {loading ? (
      <CircularLoader size={18} />
    ) : (
      icon && <Icon name={icon} size={20} color={disabled ? colors.edge : colors.soft} />
    )}
  </Touchable>
)

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    minHeight: 50,
    paddingHorizontal: space.m,
    paddingVertical: space.xs,
    borderWidth: 1,
    borderColor: colors.edge,
    borderRadius: radius.m,
    backgroundColor: colors.surface,
  },
  wrong: { borderColor: colors.danger },
  disabled: { backgroundColor: colors.disabled },
  words: { flex: 1 },
  unset: { color: colors.faint },
  faint: { opacity: 0.6 },
})
