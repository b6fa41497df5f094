import { lazy, Suspense, type ComponentType } from 'react'
import { View } from 'react-native'

export const IconType = {
  FontAwesome: 'FontAwesome',
  Ionicons: 'Ionicons',
  MaterialIcons: 'MaterialIcons',
  MaterialCommunityIcons: 'MaterialCommunityIcons',
} as const
export type IconType = keyof typeof IconType

interface GlyphProps {
  name: string
  size: number
  color: string
  allowFontScaling: boolean
  'aria-hidden': boolean
}
type Glyph = ComponentType<GlyphProps>
const set = (load: () => Promise<{ default: unknown }>) =>
  lazy(() => load().then((font) => ({ default: font.default as Glyph })))

// The tables of these fonts are large: each is fetched when its first glyph is drawn.
const sets: Record<IconType, Glyph> = {
  FontAwesome: set(() => import('@expo/vector-icons/FontAwesome')),
  Ionicons: set(() => import('@expo/vector-icons/Ionicons')),
  MaterialIcons: set(() => import('@expo/vector-icons/MaterialIcons')),
  MaterialCommunityIcons: set(() => import('@expo/vector-icons/MaterialCommunityIcons')),
}

interface Props {
  type: IconType
  name: string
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
