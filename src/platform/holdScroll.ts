/** On phones a list that is told not to scroll doesn't. */
export const holdScroll =
  (_isHeld: () => boolean): (() => void) =>
  () =>
    undefined
