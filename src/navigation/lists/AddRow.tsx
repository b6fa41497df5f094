/*
 * Lays out a line of text with a round plus button at its end. The button alone reacts to a press,
 * and since its icon has no words, the verb and noun are joined into its accessibility label.
 */
import { StyleSheet, Text, View } from 'react-native'
import { variables } from '@/core/theme'
import { colors, space, text, touch } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'

/** "Create Course", with the button that does it, over a list. */
export const AddRow = ({ verb, noun, onPress }: { verb: string; noun: string; onPress(): void }) => (
  <View style={styles.row}>
    <Text style={styles.title}>
      {`${verb} `}
      <Text style={styles.noun}>{noun}</Text>
    </Text>
    <Touchable style={styles.plus} onPress={onPress} accessibilityLabel={`${verb} ${noun}`}>
      <Icon name="add" size={26} color="#fff" />
    </Touchable>
  </View>
)

/**
 * Half the side as radius makes the square button a circle. The row is at least as high as the
 * button.
 */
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
    backgroundColor: variables.primaryColor,
  },
})
