/*
 * Places a round back button at the top left, clear of the safe area, with an icon and a tint that
 * depend on the platform. The caller's `style` comes last and so can override the position as well
 * as the opacity.
 */
import { Animated, StyleSheet, useWindowDimensions, type StyleProp, type ViewStyle } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { os } from '@/platform/os'
import { Icon } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'

interface Props {
  /** Carries the opacity that the player's controls share. */
  style?: Animated.WithAnimatedValue<StyleProp<ViewStyle>>
  onPress(): void
}

/** The way back from a player, over everything that it draws. */
export function ModalBackButton({ style, onPress }: Props) {
  const { width, height } = useWindowDimensions()
  const { top, left } = useSafeAreaInsets()
  // The top margin is added to the inset, but the left one is only a minimum. With insets of 24
  // and 0 the button stands at 24 and 20 in iOS portrait, otherwise at 34 and 10; a left inset of
  // 50 gives 50 in both cases.
  const isIosPortrait = os === 'ios' && width < height
  return (
    <Animated.View
      style={[
        styles.row,
        { top: top + (isIosPortrait ? 0 : 10), left: Math.max(left, isIosPortrait ? 20 : 10) },
        style,
      ]}
    >
      <Touchable style={styles.badge} onPress={onPress} accessibilityLabel="Back" hitSlop={8}>
        <Icon name={os === 'ios' ? 'chevron-back' : 'arrow-back'} size={24} color="#fff" />
      </Touchable>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  row: { position: 'absolute' },
  badge: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: os === 'ios' ? 'rgba(0,0,0,0.5)' : 'rgba(0,0,0,0.2)',
  },
})
