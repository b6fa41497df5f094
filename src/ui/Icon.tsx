import Ionicons from '@expo/vector-icons/Ionicons'
import type { ComponentProps } from 'react'
import type { ColorValue } from 'react-native'
import { colors } from './design'

export type IconName = ComponentProps<typeof Ionicons>['name']

/** A glyph that only illustrates: whoever can't see it loses nothing. */
export function Icon({
  name,
  size = 22,
  color = colors.ink,
}: {
  name: IconName
  size?: number
  color?: ColorValue
}) {
  return (
    <Ionicons
      name={name}
      size={size}
      color={color}
      allowFontScaling={false}
      accessibilityElementsHidden
      importantForAccessibility="no"
      aria-hidden
    />
  )
}
