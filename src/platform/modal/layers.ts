/** The dialogs in the browser's page, the uppermost last. */
const layers: HTMLElement[] = []

/** What lies under a dialog can be neither reached nor read. */
function coverTheRest() {
  const top = layers.at(-1)
  const page = document.getElementById('root')
  for (const element of page ? [page, ...layers] : layers) element.inert = !!top && element !== top
}

function animate(element: HTMLElement, from: number, to: number) {
  const still = matchMedia('(prefers-reduced-motion: reduce)').matches
  return element.animate([{ opacity: from }, { opacity: to }], {
    duration: still ? 0 : 180,
    easing: 'ease-out',
    fill: 'forwards',
  }).finished
}

const go = history.go.bind(history)
let ownSteps = 0
/** The navigator, too, steps through the history, after each page that it has closed. */
history.go = (steps) => {
  ownSteps++
  go(steps)
}

let isReturning = false
/** Under a dialog the browser's own back button does what Escape does. The browser has gone back by then, and returns. */
function onStep(event: PopStateEvent) {
  if (ownSteps) return void ownSteps--
  if (!isReturning && !layers.length) return
  event.stopImmediatePropagation()
  if (isReturning) document.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape' }))
  else go(1)
  isReturning = !isReturning
}
window.addEventListener('popstate', onStep, { capture: true })

interface Options {
  fade: boolean
  /** Receives the element to draw into. */
  show(layer: HTMLElement): void
  back(): void
  /** The dialog has faded out. */
  gone(layer: HTMLElement): void
}

/** Puts a dialog on top of the page. Returns what closes it: the page is free at once, while the dialog fades out. */
export function openLayer({ fade, show, back, gone }: Options): () => void {
  const before = document.activeElement
  const element = document.createElement('div')
  element.tabIndex = -1
  element.style.cssText =
    'position:fixed;inset:0;z-index:1000;display:flex;flex-direction:column;outline:none'
  const onKey = (event: KeyboardEvent) => {
    if (event.key !== 'Escape' || layers.at(-1) !== element) return
    event.stopPropagation()
    back()
  }
  layers.push(element)
  document.body.append(element)
  document.addEventListener('keyup', onKey)
  coverTheRest()
  if (fade) void animate(element, 0, 1)
  show(element)
  return () => {
    const hadFocus = element.contains(document.activeElement)
    layers.splice(layers.indexOf(element), 1)
    document.removeEventListener('keyup', onKey)
    coverTheRest()
    element.inert = true
    if (hadFocus && before instanceof HTMLElement) before.focus()
    void (fade ? animate(element, 1, 0) : Promise.resolve()).then(() => {
      element.remove()
      gone(element)
    })
  }
}
