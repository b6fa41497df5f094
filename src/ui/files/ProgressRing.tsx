import { StyleSheet, View } from 'react-native'
import { Circle, Svg } from '@/platform/drawing'
import { Icon } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'

interface Props {
  percent: number
  radius?: number
  color?: string
  /** The close icon in the middle. */
  onCancel?(): void
}

const stroke = 3

/** Fills as a transfer goes on. */
export function ProgressRing({ percent, radius = 26, color = '#fff', onCancel }: Props) {
  const size = 2 * (radius + stroke)
  const length = 2 * Math.PI * radius
  const circle = { cx: size / 2, cy: size / 2, r: radius, strokeWidth: stroke, fill: 'none', stroke: color }
  return (
    <View
      style={[styles.box, { width: size, height: size }]}
      // As one thing it would hide the button within.
      accessible={!onCancel}
      accessibilityRole="progressbar"
      accessibilityValue={{ min: 0, max: 100, now: percent }}
    >
      <Svg width={size} height={size} style={[StyleSheet.absoluteFill]}>
        <Circle {...circle} strokeOpacity={0.3} />
        <Circle
          {...circle}
          strokeLinecap="round"
          strokeDasharray={length}
          strokeDashoffset={length * (1 - percent / 100)}
          transform={`rotate(-90 ${size / 2} ${size / 2})`}
        />
      </Svg>
      {onCancel && (
        <Touchable
          style={styles.cancel}
          hitSlop={10}
          onPress={onCancel}
          accessibilityLabel="Cancel"
          accessibilityValue={{ text: `${Math.round(percent)}%` }}
        >
          <Icon name="close" size={26} color={color} />
        </Touchable>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
  cancel: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
})
