import { useEffect, useRef, useState } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { useObservable } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import { holdKeyboard } from '@/platform/keyboard'
import { os } from '@/platform/os'
import { useCovering } from '@/ui/covering'
import { addBackHandler } from '@/ui/navigation/back'

/** The spinner that covers the app; anyone shows it through the loader pair. */
export function FullScreenLoader() {
  const [shown, show] = useState(false)
  const hiding = useRef<ReturnType<typeof setTimeout>>(undefined)
  useObservable(observables.getLoaderObservable, (on) => {
    clearTimeout(hiding.current)
    if (on || os !== 'ios') show(on)
    else hiding.current = setTimeout(() => show(false), 1000)
  })
  // What lies beneath can't be seen: the back key must not reach it.
  useEffect(() => (shown ? addBackHandler('overlay', () => true) : undefined), [shown])
  useEffect(() => (shown ? holdKeyboard() : undefined), [shown])
  useCovering(shown)
  if (!shown) return null
  return (
    <View
      style={styles.cover}
      accessible
      accessibilityViewIsModal
      accessibilityRole="progressbar"
      accessibilityLabel="Please wait"
    >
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
