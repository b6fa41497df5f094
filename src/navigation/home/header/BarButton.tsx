import { StyleSheet, View } from 'react-native'
import { Badge } from '@/ui/Badge'
import { touch } from '@/ui/design'
import { Icon, type IconName } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'

interface Props {
  label: string
  icon: IconName
  mirrored?: boolean
  /** What waits behind it to be seen. */
  count?: number
  onPress(): void
}

/** A white icon in the home's bar, with a badge while something waits. */
export function BarButton({ label, icon, mirrored, count = 0, onPress }: Props) {
  return (
    <Touchable
      style={styles.button}
      onPress={onPress}
      accessibilityLabel={count > 0 ? `${label}, ${count} new` : label}
    >
      <View style={mirrored && styles.mirrored}>
        <Icon name={icon} size={24} color="#fff" />
      </View>
      <View style={styles.badge} aria-hidden>
        <Badge count={count} />
      </View>
    </Touchable>
  )
}

const styles = StyleSheet.create({
  button: { width: touch, height: touch, alignItems: 'center', justifyContent: 'center' },
  mirrored: { transform: [{ scaleX: -1 }] },
  badge: { position: 'absolute', top: 0, left: 22, pointerEvents: 'none', transform: [{ scale: 0.85 }] },
})
