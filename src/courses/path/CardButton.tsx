/*
 * Draws a small button with an icon and a title in one shared colour, and swaps the icon for a
 * loader while its work is running.
 */
import { StyleSheet, Text } from 'react-native'
import { CircularLoader } from '@/ui/CircularLoader'
import { colors, radius, touch } from '@/ui/design'
import { Icon, type IconName } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'

interface Props {
  title: string
  icon: IconName
  onPress(): void
  /**
   * Colours the icon, the title and the loader alike, for deleting or for a warning.
   */
  isRed?: boolean
  /**
   * Blocks presses like disabled does, but without fading, so the loader stays clearly visible.
   */
  busy?: boolean
  /**
   * Blocks presses and fades the whole button to 0.45.
   */
  disabled?: boolean
}

/** A small thing to do with one item. */
export function CardButton({ title, icon, onPress, isRed, busy, disabled }: Props) {
  const color = isRed ? colors.danger : colors.accent
  return (
    <Touchable
      style={[styles.button, disabled && styles.disabled]}
      pressed="shade"
      onPress={onPress}
      disabled={disabled || busy}
      accessibilityLabel={title}
      accessibilityState={{ busy }}
    >
      {busy ? <CircularLoader size="small" color={color} /> : <Icon name={icon} size={18} color={color} />}
      <Text style={[styles.title, { color }]}>{title}</Text>
    </Touchable>
  )
}

/**
 * The height is at least the shared touch size, however small the icon and the text are.
 */
const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: touch,
    paddingHorizontal: 10,
    borderRadius: radius.s,
  },
  disabled: { opacity: 0.45 },
  title: { fontSize: 14, fontWeight: '600' },
})
