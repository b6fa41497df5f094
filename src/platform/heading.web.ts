import { announce } from './announce'

const appName = document.title
/** What was left for another page: a way back leads to it again. */
let left: HTMLElement[] = []
let last: HTMLElement | undefined
document.addEventListener('focusin', ({ target }) => {
  last = target as HTMLElement
})
let told: HTMLElement | undefined

const isThere = (element: Element | null | undefined) =>
  !!element && element !== document.body && element.getClientRects().length > 0 && !element.closest('[inert]')

const words = (element: Element) => element.getAttribute('aria-label') ?? element.textContent.trim()

/** Names the window after the page's heading, and takes the keyboard and whoever hears the screen there. */
function tell(heading: HTMLElement) {
  const title = words(heading)
  document.title = title === appName ? title : `${title} – ${appName}`
  if (isThere(document.activeElement)) return announce(title)
  const back = left.findLastIndex(isThere)
  const to = back < 0 ? heading : left[back]!
  if (back >= 0) left.length = back
  if (to === heading) {
    heading.tabIndex = -1
    heading.style.outline = 'none'
  }
  to.focus({ preventScroll: true })
}

let watch: MutationObserver | undefined

/** To be called whenever another page is in front. Its heading may come later, with what it loads. */
export function followHeading(): void {
  left = left.filter(({ isConnected }) => isConnected)
  // A field would open a phone's keyboard.
  if (last?.isConnected && !isThere(last) && !last.matches('input, textarea')) left.push(last)
  last = undefined
  const find = () => {
    const headings = document.querySelectorAll<HTMLElement>('#root :is(h1, h2, h3, [role=heading])')
    const heading = [...headings].find((one) => isThere(one) && words(one))
    if (!heading) return
    watch?.disconnect()
    if (heading === told) return
    told = heading
    tell(heading)
  }
  watch?.disconnect()
  watch = new MutationObserver(find)
  watch.observe(document.getElementById('root')!, {
    subtree: true,
    childList: true,
    characterData: true,
    attributeFilter: ['inert'],
  })
  find()
}
