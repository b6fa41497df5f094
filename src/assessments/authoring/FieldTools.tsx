import { StyleSheet, Text, View } from 'react-native'
import { colors, touch } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'

interface Props {
  /** "Question" or "Option A": what the formula or the file is for. */
  of: string
  onFormula(): void
  onAttach(): void
}

/** Adds a formula or a file to a text. */
export const FieldTools = ({ of, onFormula, onAttach }: Props) => (
  <View style={styles.row}>
    <Touchable style={styles.tool} onPress={onFormula} accessibilityLabel={`Add a formula to ${of}`}>
      <Text style={styles.integral} allowFontScaling={false}>
        {'\u2A0D'}
        <Text style={styles.x}>x</Text>
      </Text>
    </Touchable>
    <Touchable style={styles.tool} onPress={onAttach} accessibilityLabel={`Attach a file to ${of}`}>
      <Icon name="attach" color={colors.accent} />
    </Touchable>
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignSelf: 'flex-start' },
  tool: { width: touch - 4, height: touch, alignItems: 'center', justifyContent: 'center' },
  integral: { fontSize: 22, fontWeight: '600', color: colors.accent },
  x: { fontSize: 14 },
})
