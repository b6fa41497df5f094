import { StyleSheet } from 'react-native'
import ColorPicker, { HueSlider, Panel1, Swatches } from 'reanimated-color-picker'
import { space } from '@/ui/design'

interface Props {
  value: string
  height: number
  /** Offered under the field. */
  swatches?: readonly string[]
  onChange(color: string): void
}

/** A field of colours with the hue below it. */
export const ColorField = ({ value, height, swatches, onChange }: Props) => (
  <ColorPicker value={value} onCompleteJS={({ hex }) => onChange(hex)} style={styles.picker}>
    <Panel1 boundedThumb style={{ height }} />
    <HueSlider boundedThumb />
    {swatches && <Swatches colors={[...swatches]} style={styles.swatches} swatchStyle={styles.swatch} />}
  </ColorPicker>
)

const styles = StyleSheet.create({
  picker: { flexGrow: 1, gap: space.l },
  swatches: { justifyContent: 'space-between', flexWrap: 'nowrap' },
  swatch: { width: 24, height: 24, margin: 0, marginHorizontal: 0, marginBottom: 0 },
})
