import { useNavigation } from '@react-navigation/native'
import { useEffect, useEffectEvent } from 'react'
import { listenToBack } from '@/platform/back'

/** Who is asked first: what fills the screen over the pages, then the page in front, then what floats over it. */
const layers = ['overlay', 'page', 'floating', 'last'] as const
export type BackLayer = (typeof layers)[number]

type Handler = () => boolean | void
const handlers: { layer: BackLayer; handle: Handler }[] = []

/** Asks the handlers of one press, the newest first within each layer; true when one has taken it. */
export function pressBack(): boolean {
  for (const layer of layers) {
    for (const entry of handlers.filter((held) => held.layer === layer).reverse())
      if (entry.handle()) return true
  }
  return false
}

export function addBackHandler(layer: BackLayer, handle: Handler): () => void {
  const entry = { layer, handle }
  handlers.push(entry)
  return () => void handlers.splice(handlers.indexOf(entry), 1)
}

/** Whether something fills the screen over the pages, such as the menu. */
export const isOverlaid = () => handlers.some(({ layer }) => layer === 'overlay')

/** Called once the navigator stands, so that it is asked only after the handlers here. */
export const startBack = () => listenToBack(pressBack)

/**
 * The back key of a page, asked only while the page has the focus. Return true when it is dealt with.
 * `beneath`: also for the pages above that leave the key to others.
 */
export function useBack(handle: Handler, { beneath = false } = {}) {
  const navigation = useNavigation()
  const onBack = useEffectEvent(() => (beneath || navigation.isFocused()) && handle())
  useEffect(() => addBackHandler('page', () => onBack()), [])
}
