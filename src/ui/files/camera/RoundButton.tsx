import { StyleSheet } from 'react-native'
import { touch } from '@/ui/design'
import { Icon, type IconName } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'

interface Props {
  icon: IconName
  label: string
  onPress(): void
  disabled?: boolean
  /** Degrees, clockwise. */
  turn?: number
}

/** A control over a photo or the live picture of the camera. */
export function RoundButton({ icon, label, onPress, disabled, turn = 0 }: Props) {
  return (
    <Touchable
      style={[styles.button, { transform: [{ rotate: `${turn}deg` }] }, disabled && styles.disabled]}
      disabled={disabled}
      onPress={onPress}
      accessibilityLabel={label}
    >
      <Icon name={icon} size={24} color="#fff" />
    </Touchable>
  )
}

const styles = StyleSheet.create({
  button: {
    width: touch,
    height: touch,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: touch / 2,
    backgroundColor: 'rgba(60,60,60,0.55)',
  },
  disabled: { opacity: 0.4 },
})
