import { lazy, type ComponentType } from 'react'
import { attempt } from '@/core/services/attempt'
import { fetchGlyphFont } from '@/platform/glyphFont'
import type { GlyphFont } from '@/platform/glyphFont/types'

/**
 * Code that a browser fetches once it is needed. A network that is away only delays it, where `lazy` alone would keep
 * the failure, and its page would stay broken.
 */
export const arriving = <T>(load: () => Promise<T>): Promise<T> =>
  attempt(load, { final: () => false, anySession: true })

/** The glyphs of a font, as soon as they can be drawn; `fontOf` where one table serves several fonts. */
export const arrivingGlyphs = <P>(
  load: () => Promise<{ default: unknown }>,
  fontOf = (glyphs: unknown) => glyphs as GlyphFont,
) =>
  lazy(() =>
    arriving(async () => {
      const glyphs = (await load()).default
      await fetchGlyphFont(fontOf(glyphs))
      return { default: glyphs as ComponentType<P> }
    }),
  )
