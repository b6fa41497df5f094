import type { View } from 'react-native'

/** What had the focus when its place was covered. */
const left = new WeakMap<HTMLElement, HTMLElement>()

function cover(element: HTMLElement | null) {
  if (!element) return
  const { activeElement } = document
  if (activeElement instanceof HTMLElement && element.contains(activeElement))
    left.set(element, activeElement)
  element.inert = true
}

function uncover(element: HTMLElement | null) {
  if (!element?.inert) return
  element.inert = false
  // By then what is covered instead is so.
  queueMicrotask(() => {
    const { activeElement } = document
    if (activeElement && activeElement !== document.body && !activeElement.closest('[inert]')) return
    const last = left.get(element)
    const next = last?.getClientRects().length ? last : element
    next.focus({ preventScroll: true })
  })
}

/** Keeps the keyboard and screen readers out of what lies beneath something else, and leads them back to it. */
export const beneath = (isHidden: boolean) => ({
  ref: (isHidden ? cover : uncover) as unknown as (view: View | null) => void,
})
