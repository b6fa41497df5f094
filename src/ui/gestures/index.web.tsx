import { createElement, lazy, Suspense, type ComponentType, type ReactNode } from 'react'
import { View } from 'react-native'
import { touch } from '@/ui/design'
import type * as Pieces from './pieces'

export type { RowMoves } from './pieces'

// The library for gestures is large, and no first page needs it: it comes with the first piece that is drawn.

type Names = Exclude<keyof typeof Pieces, 'CropPhoto'>

function piece<N extends Names>(
  name: N,
  meanwhile: (props: { children?: ReactNode }) => ReactNode = () => null,
) {
  const Piece = lazy(async () => ({ default: (await import('./pieces'))[name] as ComponentType<object> }))
  const Late = (props: object) => (
    <Suspense fallback={meanwhile(props)}>{createElement(Piece, props)}</Suspense>
  )
  return Late as unknown as (typeof Pieces)[N]
}

const withoutGestures = ({ children }: { children?: ReactNode }) => children

export const ColorField = piece('ColorField')
export const DrawArea = piece('DrawArea', withoutGestures)
export const ReorderList = piece('ReorderList')
export const Slider = piece('Slider', () => <View style={{ flexGrow: 1, height: touch }} />)
export const SwipeRow = piece('SwipeRow', withoutGestures)
export const Zoomable = piece('Zoomable', withoutGestures)
