import { Suspense } from 'react'
import { View } from 'react-native'
import type FontAwesome5 from '@expo/vector-icons/FontAwesome5'
import type glyphs from '@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/FontAwesome5Free.json'
import { arrivingGlyphs } from './arrivingGlyphs'

export type SolidIconName = keyof typeof glyphs

// The tables of this font are large, and only some pages have its glyphs.
const Glyph = arrivingGlyphs<object>(
  () => import('@expo/vector-icons/FontAwesome5'),
  (glyphs) => (glyphs as typeof FontAwesome5).StyledIconSet('solid'),
)

const look = { solid: true, allowFontScaling: false, 'aria-hidden': true }

interface Props {
  name: SolidIconName
  size: number
  color: string
}

/** A filled glyph, for what `Icon` doesn't have. */
export const SolidIcon = ({ name, size, color }: Props) => (
  <Suspense fallback={<View style={{ width: size, height: size }} />}>
    <Glyph {...{ name, size, color }} {...look} />
  </Suspense>
)
