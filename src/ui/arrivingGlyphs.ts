import { lazy, type ComponentType } from 'react'
import { arriving } from '@/platform/arriving'
import { fetchGlyphFont } from '@/platform/glyphFont'
import type { GlyphFont } from '@/platform/glyphFont/types'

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
