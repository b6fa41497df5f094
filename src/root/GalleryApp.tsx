/*
 * Runs the gallery as a small app of its own, with its own navigation container, toasts and
 * questions. Each section becomes a route, and the contents page lists the sections and leads to
 * them by name. The component opens the page named by first, if there is such a route.
 */
import { NavigationContainer, useNavigation } from '@react-navigation/native'
import { useEffect } from 'react'
import { Pressable, ScrollView, Text } from 'react-native'
import { GestureRoot } from '@/platform/motion'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { AskHost } from '@/ui/AskHost'
import { sections } from '@/ui/gallery/sections'
import { startBack } from '@/ui/navigation/back'
import { navigationRef } from '@/ui/navigation/moves'
import { ToastHost } from '@/ui/ToastHost'
import { uiRoutes } from '@/ui/routes'
import { stackOf } from './stack'

/**
 * The names come from sections, so a route added through uiRoutes alone has no entry in this list.
 */
function Contents() {
  const navigation = useNavigation()
  return (
    <ScrollView>
      {Object.keys(sections).map((name) => (
        <Pressable key={name} style={{ padding: 20 }} onPress={() => navigation.navigate(name as never)}>
          <Text style={{ fontSize: 16 }}>{name}</Text>
        </Pressable>
      ))}
    </ScrollView>
  )
}

const pages = Object.entries(sections).map(([name, load]) => [name, { load }])
/**
 * Later spreads win: for an equal name, uiRoutes replaces a section. Contents is wrapped in a
 * promise to have the same load shape as the other pages.
 */
const routes = { Kit: { load: () => Promise.resolve(Contents) }, ...Object.fromEntries(pages), ...uiRoutes }

/**
 * Made once at module level; a stack created during rendering would be a new component type each
 * time and lose its pages.
 */
const Pages = stackOf(routes, 'Kit')

/** Every piece of the kit in its states, in development builds: open the app with `?kit` or `?kit=media`. */
export function GalleryApp({ first }: { first: string }) {
  useEffect(startBack, [])
  return (
    <GestureRoot style={{ flex: 1 }}>
      <SafeAreaProvider>
        <NavigationContainer ref={navigationRef}>
          <Pages first={first in routes ? first : undefined} />
        </NavigationContainer>
        <ToastHost />
        <AskHost />
      </SafeAreaProvider>
    </GestureRoot>
  )
}
