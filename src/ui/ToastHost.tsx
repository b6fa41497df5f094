/*
 * Shows the current toast near the top or the foot of whatever holds the host. Every mounted host
 * reads the same toast, but one that isn't on top neither draws nor announces it. Safe area, foot
 * and keyboard together decide how far from the edge it stands.
 */
import { StyleSheet, Text, View } from 'react-native'
import { Animated } from '@/platform/motion'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { colors, radius, shadow, space } from './design'
import { useCovered } from './KeyboardAvoider'
import { useBelowFoot, useFootHeight } from './navigation/foot'
import { useToast } from './toasts'
import { makeLayers } from './makeLayers'
import { useAnnounced } from './useAnnounced'

/**
 * Made once for the module, so that all hosts share it; made inside the component, each would know
 * only itself.
 */
const useIsOnTop = makeLayers()

/** Draws the toasts: once in the root, and once in each open dialog. */
export function ToastHost({ overDialog }: { overDialog?: boolean }) {
  const toast = useToast()
  const insets = useSafeAreaInsets()
  const foot = useFootHeight()
  const below = useBelowFoot()
  const { box, covered, measure } = useCovered()
  const isOnTop = useIsOnTop()
  useAnnounced(isOnTop ? toast?.message : undefined, toast)
  // The foot of a dialog holds its buttons.
  const isAbove = toast?.top || overDialog
  // With a bottom inset of 34 and no keyboard, a low toast stands at least 98 up; with 300
  // covered, the first term is 0 and the second gives 300 + foot + space.m.
  const edge = isAbove
    ? { paddingTop: insets.top + space.l }
    : // A text field at the foot stands on the keyboard.
      { paddingBottom: Math.max(covered ? 0 : insets.bottom + 64, (covered || below) + foot + space.m) }
  // The box stays mounted without a toast, since the covered height is measured on it.
  return (
    <View ref={box} onLayout={measure} style={[styles.area, !isAbove && styles.low, edge]}>
      {isOnTop && toast && (
        <Animated.View
          key={toast.message}
          style={[styles.toast, appear]}
          accessibilityLiveRegion="polite"
          accessibilityRole="alert"
        >
          <Text style={styles.text}>{toast.message}</Text>
        </Animated.View>
      )}
    </View>
  )
}

/**
 * Plays when a toast mounts: as the message is its key, another text fades in anew.
 */
const appear = {
  animationName: { from: { opacity: 0 }, to: { opacity: 1 } },
  animationDuration: 200,
} as const

const styles = StyleSheet.create({
  area: {
    ...StyleSheet.absoluteFill,
    zIndex: 30,
    alignItems: 'center',
    paddingHorizontal: space.l,
    pointerEvents: 'none',
  },
  low: { justifyContent: 'flex-end' },
  toast: {
    maxWidth: 480,
    paddingHorizontal: space.l,
    paddingVertical: space.m,
    borderRadius: radius.m,
    backgroundColor: colors.ink,
    ...shadow.raised,
  },
  text: { color: '#fff', fontSize: 15, lineHeight: 20, textAlign: 'center' },
})
