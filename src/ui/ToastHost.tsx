import { StyleSheet, Text, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { colors, radius, shadow, space } from './design'
import { useToast } from './toasts'
import { useIsOnTop } from './topLayer'

/** Draws the toasts: once in the root, and once in each open dialog. */
export function ToastHost() {
  const toast = useToast()
  const insets = useSafeAreaInsets()
  if (!useIsOnTop() || !toast) return null
  const edge = toast.top
    ? { top: insets.top + space.l, justifyContent: 'flex-start' as const }
    : { bottom: insets.bottom + 64, justifyContent: 'flex-end' as const }
  return (
    <View style={[styles.area, edge]}>
      <View style={styles.toast} accessibilityLiveRegion="polite" accessibilityRole="alert">
        <Text style={styles.text}>{toast.message}</Text>
      </View>
    </View>
  )
}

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
