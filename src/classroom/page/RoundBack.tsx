import { StyleSheet } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { os } from '@/platform/os'
import { colors, shadow, space, touch } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'

/** The way back from a page without a header. */
export function RoundBack({ onPress }: { onPress(): void }) {
  const { top } = useSafeAreaInsets()
  return (
    <Touchable style={[styles.button, { top: top + space.s }]} onPress={onPress} accessibilityLabel="Back">
      <Icon name={os === 'ios' ? 'chevron-back' : 'arrow-back'} size={24} />
    </Touchable>
  )
}

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    left: space.m,
    zIndex: 1,
    width: touch,
    height: touch,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: touch / 2,
    backgroundColor: colors.surface,
    ...shadow.card,
  },
})
