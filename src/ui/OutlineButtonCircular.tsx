import type { ReactNode } from 'react'
import { Pressable } from 'react-native'
import { variables } from '@/core/common/theme'

interface Props {
  icon?: ReactNode
  size?: number
  backgroundColor?: string
  onPress?: () => void
  /** What it does, for those who can't see the icon. */
  label?: string
}

export function OutlineButtonCircular({
  icon,
  size,
  backgroundColor = 'transparent',
  onPress,
  label,
}: Props) {
  return (
    <Pressable
      style={({ pressed }) => ({
        width: size || 40,
        height: size || 40,
        borderRadius: 50,
        alignItems: 'center',
        justifyContent: 'center',
        backgroundColor: pressed ? variables.highlightColor : backgroundColor,
      })}
      hitSlop={4}
      onPress={onPress}
      accessibilityRole="button"
      accessibilityLabel={label}
    >
      {icon}
    </Pressable>
  )
}
