import { CommonActions, createNavigationContainerRef, StackActions } from '@react-navigation/native'
import type { AppNavigation, AppParams } from './routes'

/** A page with its parameters. */
export type Args<N extends keyof AppParams> = undefined extends AppParams[N]
  ? [name: N, params?: AppParams[N]]
  : [name: N, params: AppParams[N]]

/** The container's own handle, for what no page starts: links, pushes, the page that follows a login. */
export const navigationRef = createNavigationContainerRef<AppParams>()

type Moving = Pick<AppNavigation, 'dispatch'>

/** Goes back to the page when it is open, closing what lies above it; opens it otherwise. */
export function goTo<N extends keyof AppParams>(navigation: Moving, ...[name, params]: Args<N>) {
  // Without parameters the open page keeps those it had.
  const merge = params === undefined
  navigation.dispatch(
    CommonActions.navigate(name as string, params as object | undefined, { pop: true, merge }),
  )
}

/** Opens another page on top, also when one of that name is open. */
export function push<N extends keyof AppParams>(navigation: Moving, ...[name, params]: Args<N>) {
  navigation.dispatch(StackActions.push(name as string, params as object | undefined))
}

const closing = new Set<string>()
/** A page that the app itself closes isn't held by its own leave guard. */
export const isClosing = (key: string) => closing.has(key)

/** Lets pages go without their asking. */
export function closeUnasked(keys: string[], dispatch: () => void) {
  keys.forEach((key) => closing.add(key))
  try {
    dispatch()
  } finally {
    keys.forEach((key) => closing.delete(key))
  }
}

/** Closes one page wherever it lies; `above`: with everything on top of it. */
export function closePage(navigation: AppNavigation, key: string, above = false) {
  const state = navigation.getState()
  const at = state.routes.findIndex((route) => route.key === key)
  if (at < 1) return
  const last = above ? state.routes.length - 1 : at
  const keys = state.routes.slice(at, last + 1).map((route) => route.key)
  closeUnasked(keys, () =>
    navigation.dispatch({
      ...StackActions.pop(keys.length),
      source: state.routes[last]!.key,
      target: state.key,
    }),
  )
}

/** Puts a page in place of another, wherever that lies. */
export function replacePage<N extends keyof AppParams>(
  navigation: AppNavigation,
  key: string,
  ...[name, params]: Args<N>
) {
  const action = StackActions.replace(name as string, params as object | undefined)
  closeUnasked([key], () =>
    navigation.dispatch({ ...action, source: key, target: navigation.getState().key }),
  )
}

/** Puts a page in place of another and of the one that led to it; the first page always stays. */
export function replaceBoth<N extends keyof AppParams>(
  navigation: AppNavigation,
  key: string,
  ...page: Args<N>
) {
  const { routes } = navigation.getState()
  const at = routes.findIndex((route) => route.key === key)
  const keys = routes.slice(Math.max(1, at - 1), at + 1).map((route) => route.key)
  openInstead(navigation, keys, ...(page as Args<'Settings'>))
}

/** Removes several pages and opens one, in a single step, so that none in between gets the focus. */
export function openInstead<N extends keyof AppParams>(
  navigation: AppNavigation,
  keys: string[],
  ...[name, params]: Args<N>
) {
  const state = navigation.getState()
  const routes = [
    ...state.routes.filter((route) => !keys.includes(route.key)),
    { name: name as string, params: params as object | undefined },
  ]
  const next = { ...state, routes, index: routes.length - 1 }
  closeUnasked(keys, () =>
    navigation.dispatch(CommonActions.reset(next as Parameters<typeof CommonActions.reset>[0])),
  )
}
