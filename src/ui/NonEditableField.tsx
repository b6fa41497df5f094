import { StyleSheet, Text } from 'react-native'
import { colors, radius, space, text } from './design'
import { Field } from './Field'
import { Icon } from './Icon'
import { Touchable } from './Touchable'

interface Props {
  label: string
  value?: string
  placeholder: string
  message?: string
  disabled?: boolean
  onPress(): void
}

/** A field whose value is chosen on another page. */
export const NonEditableField = ({ label, value, placeholder, message, disabled, onPress }: Props) => (
  <Field label={label} message={message}>
    <Touchable
      style={[styles.box, !!message && styles.wrong, disabled && styles.disabled]}
      onPress={onPress}
      disabled={disabled}
      accessibilityLabel={`${label}, ${value || placeholder}`}
    >
      <Text style={[text.body, styles.text, !value && styles.unset]} numberOfLines={1}>
        {value || placeholder}
      </Text>
      <Icon name="chevron-forward" size={20} color={disabled ? colors.edge : colors.soft} />
    </Touchable>
  </Field>
)

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    minHeight: 50,
    paddingHorizontal: space.m,
    borderWidth: 1,
    borderColor: colors.edge,
    borderRadius: radius.m,
    backgroundColor: colors.surface,
  },
  wrong: { borderColor: colors.danger },
  disabled: { backgroundColor: colors.disabled },
  text: { flex: 1 },
  unset: { color: colors.faint },
})
