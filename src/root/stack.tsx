import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { stackHeaderOptions } from '@/ui/navigation/header'
import type { Page } from '@/ui/navigation/routes'
import { lazyScreen } from './lazyScreen'

interface AnyRoute {
  load(): Promise<Page<never>>
  header?: 'common' | 'hidden'
  title?: string
  identity?(params: never): string
}

const Stack = createNativeStackNavigator()

/** A navigator over a table of routes. `bare` leaves the common header to the routes named. */
export function stackOf(
  routes: Record<string, AnyRoute>,
  initial: string,
  withHeader = (_name: string) => true,
) {
  const screens = Object.entries(routes).map(([name, { load, header, title, identity }]) => {
    const headerShown = header !== 'hidden' && withHeader(name)
    return (
      <Stack.Screen
        key={name}
        name={name}
        component={lazyScreen(load, !headerShown)}
        getId={identity && (({ params }) => (params ? identity(params as never) : undefined))}
        options={{ title: title ?? '', headerShown }}
      />
    )
  })
  return function StackOfRoutes({ first = initial }: { first?: string }) {
    return (
      <Stack.Navigator initialRouteName={first} screenOptions={stackHeaderOptions}>
        {screens}
      </Stack.Navigator>
    )
  }
}
