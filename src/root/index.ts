// First: the modules of the lists keep what they find.
import '@/platform/idle'
import { StackActions } from '@react-navigation/native'
import { registerRootComponent } from 'expo'
import { createElement, lazy, Suspense } from 'react'
import { storage } from '@/core/kept/storage'
import { pageQuery } from '@/platform/address'
import { arriving } from '@/platform/arriving'
import { onUncaughtError } from '@/platform/uncaught'
import { fetchFont } from '@/ui/FontIcon'
import { navigationRef } from '@/ui/navigation/moves'
import { App } from './App'
import { handleError } from './crashReports'

const kit = __DEV__ ? pageQuery.get('kit') : null
const Gallery = __DEV__
  ? lazy(() => arriving(() => import('./GalleryApp')).then((m) => ({ default: m.GalleryApp })))
  : undefined

// From the console of a development build any page can be opened: openPage('Settings').
if (__DEV__) {
  const openPage = (name: string, params?: object) => navigationRef.dispatch(StackActions.push(name, params))
  Object.assign(globalThis, { openPage })
}

// Before the first page is drawn: an error there is worth a report too.
onUncaughtError(handleError)

// The first page has icons: until their font is there, its buttons are empty.
fetchFont('Ionicons').catch(() => undefined)

// Whoever is signed in begins at the home: its code comes while the services answer.
Promise.all([storage.get('auth'), storage.get('user')])
  .then(([auth, user]) => {
    if (!auth?.token) return undefined
    return Promise.all([
      arriving(() => import('@/navigation/drawer/DrawerNavigationScreen')),
      user?.tutorProfile ? undefined : arriving(() => import('@/profile')),
    ])
  })
  .catch(() => undefined)

registerRootComponent(() =>
  Gallery && kit !== null
    ? createElement(Suspense, null, createElement(Gallery, { first: kit }))
    : createElement(App),
)
