/*
 * Offers the default colours as a row or a column of round swatches, with a last one, painted as a
 * gradient of them all, that leads to further colours. The chosen colour belongs to the caller: a
 * press only reports, and the ring moves when `color` comes back changed.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet, View } from 'react-native'
import { Touchable } from '@/ui/Touchable'
import { colors } from '@/ui/design'
import { defaultColors } from './tools'

interface Props {
  /**
   * Compared as plain text with each default, so a colour that is not among them, or is spelt
   * differently, leaves every swatch without a ring.
   */
  color: string
  /** From the bottom up, beside the canvas. */
  isColumn?: boolean
  onSelect(color: string): void
  onMore(): void
}

/** The pen's colours, and the way to all others. */
export function Swatches({ color, isColumn, onSelect, onMore }: Props) {
  return (
    <View style={isColumn ? styles.column : styles.row}>
      {defaultColors.map((one) => (
        <Touchable
          key={one}
          style={styles.place}
          accessibilityLabel={`Colour ${one}`}
          accessibilityState={{ selected: one === color }}
          onPress={() => onSelect(one)}
        >
          <View style={[styles.ring, one === color && styles.chosen]}>
            <View style={[styles.swatch, { backgroundColor: one }]} />
          </View>
        </Touchable>
      ))}
      <Touchable style={styles.place} accessibilityLabel="Other colours" onPress={onMore}>
        <LinearGradient colors={defaultColors} start={[0, 0]} end={[1, 0]} style={styles.swatch} />
      </Touchable>
    </View>
  )
}

/**
 * Each ring has its border even when not chosen, only transparent, so choosing one shifts nothing.
 * It measures 18 + 2 × 2 + 2 × 2 = 26 across, which fits the row's 44.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', height: 44 },
  column: { flex: 1, flexDirection: 'column-reverse' },
  place: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  ring: { padding: 2, borderRadius: 14, borderWidth: 2, borderColor: 'transparent' },
  chosen: { borderColor: colors.primary },
  swatch: { width: 18, height: 18, borderRadius: 9, overflow: 'hidden' },
})
