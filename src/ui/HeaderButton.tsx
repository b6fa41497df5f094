import { StyleSheet, Text } from 'react-native'
import { CircularLoader } from './CircularLoader'
import { touch } from './design'
import { Icon, type IconName } from './Icon'
import { Touchable } from './Touchable'

interface Props {
  /** What it does: read out, and shown when there is no icon. */
  label: string
  icon?: IconName
  onPress(): void
  busy?: boolean
  disabled?: boolean
}

/** A button at the right of a page's header. */
export function HeaderButton({ label, icon, onPress, busy, disabled }: Props) {
  return (
    <Touchable
      style={[styles.button, disabled && styles.disabled]}
      onPress={onPress}
      disabled={disabled || busy}
      accessibilityLabel={label}
      accessibilityState={{ disabled: !!disabled, busy: !!busy }}
    >
      {busy ? (
        <CircularLoader color="#fff" />
      ) : icon ? (
        <Icon name={icon} size={24} color="#fff" />
      ) : (
        <Text style={styles.label}>{label}</Text>
      )}
    </Touchable>
  )
}

const styles = StyleSheet.create({
  button: {
    minWidth: touch,
    height: touch,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 8,
  },
  disabled: { opacity: 0.5 },
  label: { color: '#fff', fontSize: 16, fontWeight: '600' },
})
