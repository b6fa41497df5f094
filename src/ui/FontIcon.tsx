import type FontAwesome from '@expo/vector-icons/FontAwesome'
import type MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons'
import type MaterialIcons from '@expo/vector-icons/MaterialIcons'
import { Suspense, type ComponentProps } from 'react'
import { View } from 'react-native'
import { arriving } from '@/platform/arriving'
import { arrivingGlyphs } from './arrivingGlyphs'
import type { IconName } from './Icon'

export const IconType = {
  FontAwesome: 'FontAwesome',
  Ionicons: 'Ionicons',
  MaterialIcons: 'MaterialIcons',
  MaterialCommunityIcons: 'MaterialCommunityIcons',
} as const
export type IconType = keyof typeof IconType

/** A build has only the glyphs whose names are written out in the code. */
export type GlyphName =
  | IconName
  | ComponentProps<typeof FontAwesome>['name']
  | ComponentProps<typeof MaterialIcons>['name']
  | ComponentProps<typeof MaterialCommunityIcons>['name']

interface GlyphProps {
  name: string
  size: number
  color: string
  allowFontScaling: boolean
  'aria-hidden': boolean
}
type Load = () => Promise<{ default: unknown }>

// The tables of these fonts are large: each is fetched when its first glyph is drawn.
const loads: Record<IconType, Load> = {
  FontAwesome: () => arriving(() => import('@expo/vector-icons/FontAwesome')),
  Ionicons: () => arriving(() => import('@expo/vector-icons/Ionicons')),
  MaterialIcons: () => arriving(() => import('@expo/vector-icons/MaterialIcons')),
  MaterialCommunityIcons: () => arriving(() => import('@expo/vector-icons/MaterialCommunityIcons')),
}
const set = arrivingGlyphs<GlyphProps>
const sets: Record<IconType, ReturnType<typeof set>> = {
  FontAwesome: set(loads.FontAwesome),
  Ionicons: set(loads.Ionicons),
  MaterialIcons: set(loads.MaterialIcons),
  MaterialCommunityIcons: set(loads.MaterialCommunityIcons),
}

/** For glyphs that must be there at once when they are wanted. */
export async function fetchFont(type: IconType) {
  const font = (await loads[type]()).default as { loadFont(): Promise<void> }
  await font.loadFont()
}

interface Props {
  type: IconType
  name: GlyphName
  size?: number
  color?: string
}

/** A glyph of a font that the record names; nothing for an unknown font. */
export function FontIcon({ type, name, size = 22, color = '#000' }: Props) {
  const Set = Object.hasOwn(sets, type) ? sets[type] : undefined
  if (!Set) return null
  return (
    <Suspense fallback={<View style={{ width: size, height: size }} />}>
      <Set name={name} size={size} color={color} allowFontScaling={false} aria-hidden />
    </Suspense>
  )
}
