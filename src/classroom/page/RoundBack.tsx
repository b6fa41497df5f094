/*
 * Draws a round button that floats over the top left corner of its parent. The safe area insets
 * are added to its distance from the edges, so it stays clear of a notch or the status bar.
 */
import { StyleSheet } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { os } from '@/platform/os'
import { colors, shadow, space, touch } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'

interface Props {
  onPress(): void
  /** Lies over a picture. */
  dark?: boolean
}

/** The way back from a page without a header. */
export function RoundBack({ onPress, dark }: Props) {
  const { top, left } = useSafeAreaInsets()
  return (
    <Touchable
      style={[styles.button, dark && styles.dark, { top: top + space.s, left: left + space.m }]}
      onPress={onPress}
      accessibilityLabel="Back"
    >
      <Icon name={os === 'ios' ? 'chevron-back' : 'arrow-back'} size={24} color={dark ? '#fff' : undefined} />
    </Touchable>
  )
}

/**
 * The absolute position takes the button out of the layout, so the page's contents don't move to
 * make room for it. Half the side as radius turns the square into a circle.
 */
const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    zIndex: 1,
    width: touch,
    height: touch,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: touch / 2,
    backgroundColor: colors.surface,
    ...shadow.card,
  },
  dark: { backgroundColor: 'rgba(0,0,0,0.4)', boxShadow: 'none' },
})
