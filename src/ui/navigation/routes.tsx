import type { NavigationProp, ParamListBase, RouteProp } from '@react-navigation/native'
import type { ReactNode } from 'react'

/** Every route of the app with its parameters. The joined table declares it, so that no layer imports another's. */
export type AppParams = { [N in keyof ReactNavigation.RootParamList]: ReactNavigation.RootParamList[N] }
export type AppNavigation = NavigationProp<AppParams>
export type ScreenProps<N extends keyof AppParams> = {
  navigation: AppNavigation
  route: RouteProp<AppParams, N>
}

/** A page is a plain function of its parameters. */
export type Page<P> = (props: P) => ReactNode

export interface RouteDef<P extends ParamListBase, N extends keyof P> {
  /** `() => import('./Course').then((m) => m.Course)`: a page is loaded when it is first opened. */
  load(): Promise<Page<{ navigation: AppNavigation; route: RouteProp<P, N> }>>
  /** A page that draws its own header hides the common one. */
  header?: 'common' | 'hidden'
  title?: string
  /** Parameters that name another record open another page, not the old one with new contents. */
  identity?(params: NonNullable<P[N]>): string
}
export type RouteDefs<P extends ParamListBase> = { [N in keyof P]: RouteDef<P, N> }

export const defineRoutes = <P extends ParamListBase>(routes: RouteDefs<P>) => routes
