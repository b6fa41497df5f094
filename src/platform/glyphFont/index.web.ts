import { unloadAsync } from 'expo-font'
import type { GlyphFont } from './types'

/** Resolves once the glyphs can be drawn. */
export async function fetchGlyphFont(font: GlyphFont): Promise<void> {
  try {
    await font.loadFont()
  } catch (failure) {
    // A browser doesn't fetch a font again that has failed.
    await unloadAsync(font.getFontFamily())
    throw failure
  }
}
