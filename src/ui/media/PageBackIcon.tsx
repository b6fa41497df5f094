import { StyleSheet } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { os } from '@/platform/os'
import { touch } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'

const size = os === 'ios' ? 33 : 25
/** The icon stands in the middle of its target. */
const rim = (touch - size) / 2

/** The white way back at the top left of a black page. */
export function PageBackIcon({ onPress, fromTop = 15 }: { onPress(): void; fromTop?: number }) {
  const { top, left } = useSafeAreaInsets()
  return (
    <Touchable
      style={[styles.target, { top: top + fromTop - rim, left: left + 15 - rim }]}
      onPress={onPress}
      accessibilityLabel="Back"
    >
      <Icon name={os === 'ios' ? 'chevron-back' : 'arrow-back'} size={size} color="#fff" />
    </Touchable>
  )
}

const styles = StyleSheet.create({
  target: {
    position: 'absolute',
    width: touch,
    height: touch,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: touch / 2,
    // A white page may lie under it.
    backgroundColor: 'rgba(0,0,0,0.35)',
  },
})
