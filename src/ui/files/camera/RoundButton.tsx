import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native'
import { os } from '@/platform/os'
import { touch } from '@/ui/design'
import { Icon, type IconName } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'
import { useSafeAreaPadding } from './layout'

interface Props {
  icon: IconName
  label: string
  onPress(): void
  disabled?: boolean
  /** Degrees, clockwise. */
  turn?: number
  style?: StyleProp<ViewStyle>
}

/** A control over a photo or the live picture of the camera. */
export function RoundButton({ icon, label, onPress, disabled, turn = 0, style }: Props) {
  return (
    <Touchable
      style={[styles.button, { transform: [{ rotate: `${turn}deg` }] }, disabled && styles.disabled, style]}
      disabled={disabled}
      onPress={onPress}
      accessibilityLabel={label}
    >
      <Icon name={icon} size={24} color="#fff" />
    </Touchable>
  )
}

/** At the top left of a page without a header. */
export function BackButton({ onPress }: { onPress(): void }) {
  const { paddingTop, paddingLeft } = useSafeAreaPadding()
  return (
    <RoundButton
      icon={os === 'ios' ? 'chevron-back' : 'arrow-back'}
      label="Back"
      onPress={onPress}
      style={[styles.back, { top: paddingTop, left: paddingLeft }]}
    />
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
  back: { position: 'absolute', zIndex: 2 },
})
