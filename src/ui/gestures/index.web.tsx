import { createElement, lazy, Suspense, useState, type ComponentType, type ReactNode } from 'react'
import { View } from 'react-native'
import { arriving } from '@/platform/arriving'
import { touch } from '@/ui/design'
import type * as Pieces from './pieces'

export type { RowMoves } from './pieces'

// The library for gestures is large, and no first page needs it: it comes with the first page that does.
let pieces: typeof Pieces | undefined
const coming = arriving(() => import('./pieces')).then((loaded) => (pieces = loaded))
/** For pages on which a finger may move at once. */
export const fetchGestures = async () => void (await coming)

type Names = Exclude<keyof typeof Pieces, 'CropPhoto'>

function piece<N extends Names>(
  name: N,
  meanwhile: (props: { children?: ReactNode }) => ReactNode = () => null,
) {
  const Coming = lazy(async () => ({ default: (await coming)[name] as ComponentType<object> }))
  function Piece(props: object) {
    // For good: what lies in it would be built anew.
    const [Drawn] = useState(() => (pieces?.[name] as ComponentType<object> | undefined) ?? Coming)
    return <Suspense fallback={meanwhile(props)}>{createElement(Drawn, props)}</Suspense>
  }
  return Piece as unknown as (typeof Pieces)[N]
}

const withoutGestures = ({ children }: { children?: ReactNode }) => children

export const ColorField = piece('ColorField')
export const DrawArea = piece('DrawArea', withoutGestures)
export const ReorderList = piece('ReorderList')
export const Slider = piece('Slider', () => <View style={{ flexGrow: 1, height: touch }} />)
export const SwipeRow = piece('SwipeRow', withoutGestures)
export const Zoomable = piece('Zoomable', withoutGestures)
