import { StyleSheet, Text, View } from 'react-native'
import { CheckBox } from './CheckBox'
import { space, text, touch } from './design'
import { Touchable } from './Touchable'

interface Props {
  label: string
  /** What is read out in place of the label. */
  spoken?: string
  /** What ticking it does, in small letters. */
  note?: string
  checked: boolean
  onPress(): void
  /** One of several that exclude each other. */
  radio?: boolean
  disabled?: boolean
}

export const Tick = ({ label, spoken = label, note, checked, onPress, radio, disabled }: Props) => (
  <Touchable
    style={[styles.tick, disabled && styles.disabled]}
    onPress={onPress}
    disabled={disabled}
    accessibilityRole={radio ? 'radio' : 'checkbox'}
    accessibilityState={{ checked }}
    accessibilityLabel={spoken}
    accessibilityHint={note}
  >
    <CheckBox checked={checked} radio={radio} />
    <View style={styles.texts}>
      <Text style={text.body}>{label}</Text>
      {!!note && <Text style={text.note}>{note}</Text>}
    </View>
  </Touchable>
)

const styles = StyleSheet.create({
  tick: { flexDirection: 'row', alignItems: 'center', gap: space.s, minHeight: touch },
  disabled: { opacity: 0.5 },
  texts: { flexShrink: 1, gap: 2 },
})
