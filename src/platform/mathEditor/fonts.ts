type Style = [weight: string, style: string, file: string]

/** The editor's letters and signs; the browser fetches each only when a formula needs it. */
const fonts: Record<string, Style[]> = {
  KaTeX_AMS: [['400', 'normal', require('mathlive/fonts/KaTeX_AMS-Regular.woff2')]],
  KaTeX_Caligraphic: [['400', 'normal', require('mathlive/fonts/KaTeX_Caligraphic-Regular.woff2')]],
  KaTeX_Fraktur: [['400', 'normal', require('mathlive/fonts/KaTeX_Fraktur-Regular.woff2')]],
  KaTeX_Main: [
    ['400', 'normal', require('mathlive/fonts/KaTeX_Main-Regular.woff2')],
    ['400', 'italic', require('mathlive/fonts/KaTeX_Main-Italic.woff2')],
    ['700', 'normal', require('mathlive/fonts/KaTeX_Main-Bold.woff2')],
  ],
  KaTeX_Math: [
    ['400', 'italic', require('mathlive/fonts/KaTeX_Math-Italic.woff2')],
    ['700', 'italic', require('mathlive/fonts/KaTeX_Math-BoldItalic.woff2')],
  ],
  KaTeX_SansSerif: [['400', 'normal', require('mathlive/fonts/KaTeX_SansSerif-Regular.woff2')]],
  KaTeX_Script: [['400', 'normal', require('mathlive/fonts/KaTeX_Script-Regular.woff2')]],
  KaTeX_Size1: [['400', 'normal', require('mathlive/fonts/KaTeX_Size1-Regular.woff2')]],
  KaTeX_Size2: [['400', 'normal', require('mathlive/fonts/KaTeX_Size2-Regular.woff2')]],
  KaTeX_Size3: [['400', 'normal', require('mathlive/fonts/KaTeX_Size3-Regular.woff2')]],
  KaTeX_Size4: [['400', 'normal', require('mathlive/fonts/KaTeX_Size4-Regular.woff2')]],
  KaTeX_Typewriter: [['400', 'normal', require('mathlive/fonts/KaTeX_Typewriter-Regular.woff2')]],
}

let added = false
export function addFonts() {
  if (added) return
  added = true
  for (const [family, styles] of Object.entries(fonts))
    for (const [weight, style, file] of styles)
      document.fonts.add(new FontFace(family, `url(${JSON.stringify(file)})`, { weight, style }))
}
