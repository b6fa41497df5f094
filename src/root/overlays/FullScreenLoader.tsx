import { useState } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { useObservable } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import { os } from '@/platform/os'

/** The spinner that covers the app; anyone shows it through the loader pair. */
export function FullScreenLoader() {
  const [shown, show] = useState(false)
  useObservable(observables.getLoaderObservable, (on) => {
    if (on || os !== 'ios') show(on)
    else setTimeout(() => show(false), 1000)
  })
  if (!shown) return null
  return (
    <View style={styles.cover} accessibilityRole="progressbar" accessibilityLabel="Please wait">
      <ActivityIndicator size="large" color="#fff" />
    </View>
  )
}

const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    zIndex: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.45)',
  },
})
