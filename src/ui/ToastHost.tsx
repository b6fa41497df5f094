import { StyleSheet, Text, View } from 'react-native'
import { Animated } from '@/platform/motion'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { colors, radius, shadow, space } from './design'
import { useAboveFoot } from './navigation/foot'
import { useToast } from './toasts'
import { makeLayers } from './makeLayers'
import { useAnnounced } from './useAnnounced'

const useIsOnTop = makeLayers()

/** Draws the toasts: once in the root, and once in each open dialog. */
export function ToastHost({ overDialog }: { overDialog?: boolean }) {
  const toast = useToast()
  const insets = useSafeAreaInsets()
  const foot = useAboveFoot()
  const isOnTop = useIsOnTop()
  useAnnounced(isOnTop ? toast?.message : undefined, toast)
  if (!isOnTop || !toast) return null
  // The foot of a dialog holds its buttons.
  const edge =
    toast.top || overDialog
      ? { top: insets.top + space.l, justifyContent: 'flex-start' as const }
      : { bottom: Math.max(insets.bottom + 64, foot + space.m), justifyContent: 'flex-end' as const }
  return (
    <View style={[styles.area, edge]}>
      <Animated.View
        key={toast.message}
        style={[styles.toast, appear]}
        accessibilityLiveRegion="polite"
        accessibilityRole="alert"
      >
        <Text style={styles.text}>{toast.message}</Text>
      </Animated.View>
    </View>
  )
}

const appear = {
  animationName: { from: { opacity: 0 }, to: { opacity: 1 } },
  animationDuration: 200,
} as const

const styles = StyleSheet.create({
  area: {
    position: 'absolute',
    left: space.l,
    right: space.l,
    zIndex: 30,
    alignItems: 'center',
    pointerEvents: 'none',
  },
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
