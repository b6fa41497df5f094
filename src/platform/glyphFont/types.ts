/** A table of glyphs with the font that draws them. */
export interface GlyphFont {
  loadFont(): Promise<void>
  getFontFamily(): string
}
