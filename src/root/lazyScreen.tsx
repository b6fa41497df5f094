import { useEffect, useState, type ComponentType } from 'react'
import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native'
import { variables } from '@/core/theme'
import type { Page } from '@/ui/navigation/routes'

type Screen = Page<never>

/** Draws a page once its code is there; a page that can't be fetched offers another try. */
export function lazyScreen(load: () => Promise<Screen>): ComponentType<object> {
  let loaded: Screen | undefined
  return function LazyScreen(props) {
    const [state, setState] = useState<'loading' | 'failed' | 'loaded'>(loaded ? 'loaded' : 'loading')
    useEffect(() => {
      if (state !== 'loading') return
      let open = true
      load().then(
        (screen) => {
          loaded = screen
          if (open) setState('loaded')
        },
        () => open && setState('failed'),
      )
      return () => void (open = false)
    }, [state])
    if (state === 'loaded' && loaded) {
      const Loaded = loaded as unknown as ComponentType<object>
      return <Loaded {...props} />
    }
    if (state === 'loading') {
      return (
        <View style={styles.centre}>
          <ActivityIndicator color={variables.primaryColor} size="large" />
        </View>
      )
    }
    return (
      <View style={styles.centre}>
        <Text style={styles.text}>This page could not be loaded.</Text>
        <Pressable accessibilityRole="button" onPress={() => setState('loading')} style={styles.button}>
          <Text style={styles.label}>Try again</Text>
        </Pressable>
      </View>
    )
  }
}

const styles = StyleSheet.create({
  centre: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 16,
    padding: 24,
    backgroundColor: '#fff',
  },
  text: { fontSize: 15, color: '#444' },
  button: {
    paddingHorizontal: 20,
    paddingVertical: 12,
    borderRadius: 8,
    backgroundColor: variables.buttonColor,
  },
  label: { color: '#fff', fontWeight: '600', fontSize: 15 },
})
