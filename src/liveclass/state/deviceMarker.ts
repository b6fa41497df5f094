const text = () => Math.random().toString(36).slice(2)

/** Tells this run of the app from others, to the others in a class; it opens nothing. */
export const deviceMarker = text() + text()
