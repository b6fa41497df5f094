import { registerRootComponent } from 'expo'
import { createElement, lazy, Suspense } from 'react'
import { pageQuery } from '@/platform/address'
import { App } from './App'

const kit = __DEV__ ? pageQuery.get('kit') : null
const Gallery = lazy(() => import('./GalleryApp').then((m) => ({ default: m.GalleryApp })))

registerRootComponent(() =>
  kit === null ? createElement(App) : createElement(Suspense, null, createElement(Gallery, { first: kit })),
)
