/*
 * Draws the head of a numbered form row, with a remove button when the parent gives a handler for
 * it. Removing is left to that handler, including any question asked first.
 */
import { StyleSheet, Text, View } from 'react-native'
import { colors, text, touch } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'

interface Props {
  /**
   * Counted from zero and shown from one with at least two digits: 0 gives 01, 9 gives 10 and 99
   * gives 100. The spoken label of the button uses the number without the padding.
   */
  index: number
  title: string
  /** Left out where the row has to stay. */
  onRemove?(): void
}

/** Numbers a row of a form, and takes it out. */
export const RowHead = ({ index, title, onRemove }: Props) => (
  <View style={styles.row}>
    <Text style={[text.strong, styles.title]}>
      {String(index + 1).padStart(2, '0')}. {title}
    </Text>
    {onRemove && (
      <Touchable style={styles.remove} accessibilityLabel={`Remove ${title} ${index + 1}`} onPress={onRemove}>
        <Icon name="close" size={20} color={colors.soft} />
      </Touchable>
    )}
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 32 },
  title: { flex: 1 },
  remove: { width: touch, height: touch, alignItems: 'center', justifyContent: 'center' },
})
