/** Phones tell by themselves which page has opened. */
export const followHeading = () => undefined
