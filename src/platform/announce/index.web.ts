let region: HTMLElement | undefined

/** Says something to those who hear the screen. */
export function announce(text: string) {
  if (!region) {
    region = document.createElement('div')
    region.setAttribute('aria-live', 'assertive')
    region.style.cssText = 'position:absolute;width:1px;height:1px;overflow:hidden;clip-path:inset(50%)'
    document.body.append(region)
  }
  region.textContent = text
}
