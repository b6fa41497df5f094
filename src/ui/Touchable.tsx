import { use, useId } from 'react'
import { Pressable, StyleSheet, type PressableProps, type StyleProp, type ViewStyle } from 'react-native'
import { longPressKeys } from '@/platform/keys'
import { isStrayPress } from '@/platform/tap'
import { colors } from './design'
import { noteTouch } from './touches'
import { SendingContext } from './typing'

interface Props extends Omit<PressableProps, 'style'> {
  style?: StyleProp<ViewStyle>
  /** How a finger on it shows: coloured things fade, rows and white things get a shade. */
  pressed?: 'fade' | 'shade' | 'none'
}

/** Whatever reacts to a press; a button for those who can't see it, unless it says otherwise. */
export function Touchable({
  style,
  pressed = 'fade',
  disabled,
  onPress,
  accessibilityState,
  ...rest
}: Props) {
  const { busy, checked, expanded, selected } = accessibilityState ?? {}
  // What is ticked, added or taken out while a form is being sent would be lost with it.
  const sending = use(SendingContext)
  const isFixed = sending === 'choices' ? checked !== undefined : sending
  const id = useId()
  return (
    <Pressable
      accessibilityRole="button"
      disabled={disabled || isFixed}
      // Browsers know the states only by these names.
      aria-busy={busy}
      aria-checked={checked}
      aria-expanded={expanded}
      aria-selected={selected}
      {...longPressKeys(rest.onLongPress)}
      {...rest}
      onPress={
        onPress &&
        ((event) => {
          if (isStrayPress(event, id)) return
          noteTouch()
          onPress(event)
        })
      }
      style={(now) => [style, now.pressed && pressed !== 'none' && styles[pressed]]}
    />
  )
}

const styles = StyleSheet.create({
  fade: { opacity: 0.6 },
  shade: { backgroundColor: colors.pressed },
})
