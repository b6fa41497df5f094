/*
 * Gives the browser plain views and texts that take the same animation styles as the phones'
 * library. On each render a style passes through inBrowserWords, where keyframes given as an
 * object become a named rule in the page's head, and times given as numbers become milliseconds.
 */
import { createElement, type ComponentType } from 'react'
import { StyleSheet, Text, View, type StyleProp } from 'react-native'
import type Phones from 'react-native-reanimated'
import { keyframesRule } from './keyframes'

// Browsers move things by themselves: the library for phones would be a third of the first download.

const names = new Map<string, string>()

/**
 * Equal frames share one rule, because their JSON text is the key. The number of names so far
 * makes the next one: moving-0, then moving-1. Rules stay in the page once they are added.
 */
function nameOf(frames: Record<string, object>): string {
  const key = JSON.stringify(frames)
  let name = names.get(key)
  if (!name) {
    names.set(key, (name = `moving-${names.size}`))
    const sheet = document.createElement('style')
    sheet.textContent = keyframesRule(name, frames)
    document.head.append(sheet)
  }
  return name
}

const times = ['animationDuration', 'animationDelay', 'transitionDuration', 'transitionDelay']

function inBrowserWords(style: StyleProp<object>): object {
  const flat: Record<string, unknown> = { ...StyleSheet.flatten(style) }
  if (flat.animationName && typeof flat.animationName === 'object')
    flat.animationName = nameOf(flat.animationName as Record<string, object>)
  // CSS wants a unit: 300 becomes "300ms", while a string such as "0.3s" stays.
  for (const name of times) if (typeof flat[name] === 'number') flat[name] = `${flat[name]}ms`
  return flat
}

const moving = (Kind: ComponentType<{ style?: StyleProp<object> }>) =>
  function Moving({ style, ...props }: { style?: StyleProp<object> }) {
    return createElement(Kind, { ...props, style: inBrowserWords(style) })
  }

export const Animated = {
  View: moving(View as never),
  Text: moving(Text as never),
} as unknown as Pick<typeof Phones, 'View' | 'Text'>

export const useReducedMotion = () => matchMedia('(prefers-reduced-motion: reduce)').matches

export const GestureRoot = View
