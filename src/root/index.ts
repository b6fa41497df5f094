// First: the modules of the lists keep what they find.
import '@/platform/idle'
import { StackActions } from '@react-navigation/native'
import { registerRootComponent } from 'expo'
import { createElement, lazy, Suspense } from 'react'
import { pageQuery } from '@/platform/address'
import { onUncaughtError } from '@/platform/uncaught'
import { navigationRef } from '@/ui/navigation/moves'
import { App } from './App'
import { handleError } from './crashReports'

const kit = __DEV__ ? pageQuery.get('kit') : null
const Gallery = __DEV__
  ? lazy(() => import('./GalleryApp').then((m) => ({ default: m.GalleryApp })))
  : undefined

// From the console of a development build any page can be opened: openPage('Settings').
if (__DEV__) {
  const openPage = (name: string, params?: object) => navigationRef.dispatch(StackActions.push(name, params))
  Object.assign(globalThis, { openPage })
}

// Before the first page is drawn: an error there is worth a report too.
onUncaughtError(handleError)

registerRootComponent(() =>
  Gallery && kit !== null
    ? createElement(Suspense, null, createElement(Gallery, { first: kit }))
    : createElement(App),
)
