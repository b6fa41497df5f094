/** A phone has only the keys on its screen. */
export const listenToNumberKeys =
  (_typed: (text: string) => void): (() => void) =>
  () =>
    undefined
