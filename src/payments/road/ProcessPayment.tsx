/*
 * Fills a sheet with a spinner and a request to wait, on a gradient in the app's colours. It has
 * no props and no way out of its own; the sheet around it decides when it shows and whether it can
 * be closed.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { ActivityIndicator, StyleSheet, Text } from 'react-native'
import { manifest } from '@/core/user/manifest'
import { getColorGradient } from '@/core/common/theme'
import { space } from '@/ui/design'

/**
 * Worked out once, when the module loads. Taking the first two out separately assures the gradient
 * of at least two entries, even from a shorter list.
 */
const [first = '', second = '', ...others] = getColorGradient(manifest.appName)

/** Covers what was asked for while money is on its way. */
export const ProcessPayment = () => (
  <LinearGradient
    style={styles.box}
    colors={[first, second, ...others]}
    start={{ x: 0, y: 0 }}
    end={{ x: 1, y: 1 }}
    accessibilityRole="progressbar"
    accessibilityLabel="Processing Your Payment"
  >
    <ActivityIndicator size={64} color="#fff" />
    <Text style={styles.title}>Processing Your Payment</Text>
    <Text style={styles.note}>Please do not press the back button or close the app</Text>
  </LinearGradient>
)

/**
 * The fixed height keeps the cover the same size whatever it replaces.
 */
const styles = StyleSheet.create({
  box: { height: 300, alignItems: 'center', justifyContent: 'center', gap: space.l, padding: space.xl },
  title: { fontSize: 18, lineHeight: 24, fontWeight: 'bold', color: '#fff' },
  note: { fontSize: 13, lineHeight: 18, textAlign: 'center', color: '#fff' },
})
