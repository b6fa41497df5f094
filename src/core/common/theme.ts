/*
 * Holds the colours of the app and its editions. The name in the manifest picks one set when the
 * module loads, and variables joins it with the palette that all editions share. The two functions
 * take a name on each call and fall back to the default greens for one they don't know.
 */
import { manifest } from '@/core/user/manifest'

interface EditionColours {
  primaryColor: string
  primaryColorOpacity: string
  /**
   * This is primaryColor at nine percent, written out: #2a9d8f is 42,157,143. Change both
   * together.
   */
  primaryColorOpacity2: string
  primaryDark: string
  loginBackground: string
  buttonColor: string
}

const defaultColours: EditionColours = {
  primaryColor: '#2a9d8f',
  primaryColorOpacity: '#96d4cc',
  primaryColorOpacity2: 'rgba(42,157,143,0.09)',
  primaryDark: '#20796f',
  loginBackground: '#20796f',
  buttonColor: '#2a9d8f',
}

const editions: Record<string, EditionColours> = {
  Veltrane: {
    primaryColor: '#3d5a98',
    primaryColorOpacity: '#9eadcc',
    primaryColorOpacity2: 'rgba(61,90,152,0.09)',
    primaryDark: '#2c4272',
    loginBackground: '#2c4272',
    buttonColor: '#3d5a98',
  },
}

/**
 * Kept apart from the editions' colours: an edition without an entry here gets the default
 * gradient even if it has colours of its own. The number of stops differs, four here and five by
 * default.
 */
const gradients: Record<string, readonly string[]> = {
  Veltrane: ['#22345a', '#2c4272', '#355087', '#3d5a98'],
}

export const coloursOf = (displayName: string): EditionColours =>
  Object.hasOwn(editions, displayName) ? editions[displayName]! : defaultColours

/** The colour stops of an edition's gradients, on which white letters can be read. */
export const getColorGradient = (displayName: string): readonly string[] =>
  Object.hasOwn(gradients, displayName)
    ? gradients[displayName]!
    : ['#145049', '#185c54', '#1b665d', '#1e7067', '#20796f']

/** The theme's colours, fixed for the life of the process. */
export const variables = {
  ...coloursOf(manifest.appName),
  linkColor: '#264653',
  highlightColor: '#e6e6e6',
  primaryPalette1: '#264653',
  primaryPalette2: '#f4a261',
  primaryPalette3: '#e9c46a',
  primaryPalette4: '#e76f51',
  templateText1: '#a6a6a6',
} as const
