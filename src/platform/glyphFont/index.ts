import type { GlyphFont } from './types'

/** Phones have their fonts with the app. */
export const fetchGlyphFont = async (_font: GlyphFont): Promise<void> => undefined
