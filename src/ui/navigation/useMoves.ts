import { NavigationRouteContext, useNavigation } from '@react-navigation/native'
import { use, useMemo } from 'react'
import { closePage, goTo, push, replaceBoth, replacePage, type Args } from './moves'
import type { AppNavigation, AppParams } from './routes'

type Open = <N extends keyof AppParams>(...page: Args<N>) => void

/** Some page with its parameters; the callers' types have been checked by then. */
type Page = Args<'Settings'>

export interface Moves {
  /** Goes back to the page when it is open, closing what lies above it; opens it otherwise. */
  goTo: Open
  /** Opens another page on top, also when one of that name is open. */
  push: Open
  /** Puts another page in place of this one. */
  replace: Open
  /** Puts another page in place of this one and of the one that led to it. */
  replaceBoth: Open
  /** Closes this page wherever it lies, without its asking; `above`: with everything on top of it. */
  close(above?: boolean): void
  /** What the back button does: a page that holds something asks first. */
  back(): void
}

/** The ways from the page in which it is called. */
export function useMoves(): Moves {
  const navigation = useNavigation<AppNavigation>()
  const key = use(NavigationRouteContext)?.key ?? ''
  return useMemo(
    () => ({
      goTo: (...page) => goTo(navigation, ...(page as Page)),
      push: (...page) => push(navigation, ...(page as Page)),
      replace: (...page) => replacePage(navigation, key, ...(page as Page)),
      replaceBoth: (...page) => replaceBoth(navigation, key, ...(page as Page)),
      close: (above) => closePage(navigation, key, above),
      back: () => navigation.goBack(),
    }),
    [navigation, key],
  )
}
