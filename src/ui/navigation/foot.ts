import { useIsFocused } from '@react-navigation/native'
import { useEffect, useId, useState, useSyncExternalStore } from 'react'
import type { LayoutChangeEvent } from 'react-native'

const feet = new Map<string, number>()
const bare = new Set<string>()
const rooms = new Map<string, number>()
const listeners = new Set<() => void>()
const tell = () => listeners.forEach((changed) => changed())
const subscribe = (changed: () => void) => {
  listeners.add(changed)
  return () => void listeners.delete(changed)
}

/**
 * Marks the page in front as one with buttons or a text field at its foot. What floats over the pages keeps away
 * from such a one, and messages stand above it. Give the result to the foot as its `onLayout`.
 */
export function useFoot(has: boolean) {
  const id = useId()
  const [height, setHeight] = useState(0)
  const isMarked = useIsFocused() && has
  useEffect(() => {
    if (!isMarked) return
    feet.set(id, height)
    tell()
    return () => {
      feet.delete(id)
      tell()
    }
  }, [id, isMarked, height])
  return ({ nativeEvent }: LayoutChangeEvent) => setHeight(nativeEvent.layout.height)
}

const tabBars = new Map<string, number>()

/** A bar of tabs, below the feet of its pages; 0 while there is none. */
export function useTabBar(height: number) {
  const id = useId()
  const shown = useIsFocused() ? height : 0
  useEffect(() => {
    if (!shown) return
    tabBars.set(id, shown)
    tell()
    return () => {
      tabBars.delete(id)
      tell()
    }
  }, [id, shown])
}
const tabBarHeight = () => Math.max(0, ...tabBars.values())
export const useTabBarHeight = () => useSyncExternalStore(subscribe, tabBarHeight)

let strip = 0
/** A strip that stands below all pages takes so much of the screen. */
export function setStripHeight(height: number) {
  strip = height
  tell()
}
/** What lies below the foot of the page in front. */
export const useBelowFoot = () => useSyncExternalStore(subscribe, () => tabBarHeight() + strip)

/** While something needs the whole screen, such as a film or the open drawer, nothing floats over it. */
export function useBareScreen(isBare: boolean) {
  const id = useId()
  useEffect(() => {
    if (!isBare) return
    bare.add(id)
    tell()
    return () => {
      bare.delete(id)
      tell()
    }
  }, [id, isBare])
}
export const useIsBare = () => useSyncExternalStore(subscribe, () => bare.size > 0)

export const useHasFoot = () => useSyncExternalStore(subscribe, () => feet.size > 0)
export const useFootHeight = () => useSyncExternalStore(subscribe, () => Math.max(0, ...feet.values()))
/** What floats over the pages tells how high it is: lists get so much room at their end that it hides no row. */
export function setFloatingHeight(height: number, what = 'corner') {
  if (height === (rooms.get(what) ?? 0)) return
  rooms.set(what, height)
  tell()
}
export const useRoomForFloating = () => useSyncExternalStore(subscribe, () => Math.max(0, ...rooms.values()))
