import { StyleSheet, Text } from 'react-native'
import { CheckBox } from './CheckBox'
import { space, text, touch } from './design'
import { Touchable } from './Touchable'

interface Props {
  label: string
  checked: boolean
  onPress(): void
  /** One of several that exclude each other. */
  radio?: boolean
}

export const Tick = ({ label, checked, onPress, radio }: Props) => (
  <Touchable
    style={styles.tick}
    onPress={onPress}
    accessibilityRole={radio ? 'radio' : 'checkbox'}
    accessibilityState={{ checked }}
  >
    <CheckBox checked={checked} />
    <Text style={[text.body, styles.label]}>{label}</Text>
  </Touchable>
)

const styles = StyleSheet.create({
  tick: { flexDirection: 'row', alignItems: 'center', gap: space.s, minHeight: touch },
  label: { flexShrink: 1 },
})
