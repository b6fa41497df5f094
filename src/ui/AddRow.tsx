import { StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native'
import { colors, space, text, touch } from './design'
import { Icon } from './Icon'
import { Touchable } from './Touchable'

interface Props {
  verb: string
  noun: string
  onPress(): void
  style?: StyleProp<ViewStyle>
}

/** "Create Course", with the button that does it, over a list. */
export const AddRow = ({ verb, noun, onPress, style }: Props) => (
  <View style={[styles.row, style]}>
    <Text style={styles.title}>
      {`${verb} `}
      <Text style={styles.noun}>{noun}</Text>
    </Text>
    <Touchable style={styles.plus} onPress={onPress} accessibilityLabel={`${verb} ${noun}`}>
      <Icon name="add" size={26} color="#fff" />
    </Touchable>
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: touch, paddingTop: space.s },
  title: { ...text.body, flex: 1, color: colors.soft },
  noun: { fontSize: 20, fontWeight: 'bold', color: colors.ink },
  plus: {
    width: touch,
    height: touch,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: touch / 2,
    backgroundColor: colors.primary,
  },
})
