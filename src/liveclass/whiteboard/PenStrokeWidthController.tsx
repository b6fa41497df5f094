/*
 * Sets the width of whichever tool is in use, by two buttons or a slider. The component keeps no
 * width itself: penOf reads it from `tools`, and each change goes up through onChange as new tools
 * made by withWidth.
 */
import { StyleSheet, Text, View } from 'react-native'
import { colors, space, text, touch } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Slider } from '@/ui/gestures'
import { Touchable } from '@/ui/Touchable'
import { penOf, widest, withWidth, type Tools } from './tools'

interface Props {
  tools: Tools
  onChange(tools: Tools): void
  /** The slider has been moved. */
  onSlid?(): void
}

/** How wide the pen or the eraser draws. */
export function PenStrokeWidthController({ tools, onChange, onSlid }: Props) {
  const { isEraser } = tools
  const { width } = penOf(tools)
  const ink = isEraser ? colors.primary : tools.color
  const step = isEraser ? 5 : 1
  // Callers may pass values out of range, such as width - 1 at a width of 1, because withWidth
  // brings them back into it.
  const set = (next: number) => onChange(withWidth(tools, next))
  // `at` runs from 0 to 1. With 50 as the widest, 0.5 is 24.5 above the minimum: the pen rounds
  // that to 25 and gets 26, while the eraser counts 4.9 steps of 5, rounds to 5 and also gets 26.
  // At 1 the eraser comes to 51, which withWidth cuts to 50.
  const slide = (at: number) => {
    set(1 + Math.round((at * (widest - 1)) / step) * step)
    // Only the slider reports here, on release as well as on the way; the buttons and onStep do
    // not.
    onSlid?.()
  }
  return (
    <View style={styles.row}>
      <Touchable style={styles.button} accessibilityLabel="Narrower" onPress={() => set(width - 1)}>
        <Icon name="remove" />
      </Touchable>
      <Slider
        at={(width - 1) / (widest - 1)}
        colors={[ink, colors.edge, ink]}
        label={isEraser ? 'Width of the eraser' : 'Width of the pen'}
        value={{ min: 1, max: widest, now: width }}
        onSlide={slide}
        onRelease={slide}
        onStep={(by) => set(width + by)}
      />
      <Text style={[text.strong, styles.width]}>{String(width).padStart(2, '0')}</Text>
      <Touchable style={styles.button} accessibilityLabel="Wider" onPress={() => set(width + 1)}>
        <Icon name="add" />
      </Touchable>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: space.s },
  button: { width: touch, height: touch, alignItems: 'center', justifyContent: 'center' },
  width: { width: 28, textAlign: 'center', fontVariant: ['tabular-nums'] },
})
