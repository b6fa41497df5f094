/*
 * Shows a note in a bordered box with selectable text. The caller owns the visibility: close only
 * passes on the wish to close, and visible has to turn false for the sheet to go.
 */
import { StyleSheet, Text } from 'react-native'
import { colors, radius, space, text } from '@/ui/design'
import { Sheet } from '@/ui/Sheet'

interface Props {
  title?: string
  notes: string
  visible: boolean
  close(): void
}

/** What the staff have noted about a student's result. */
export const NoteSheet = ({ title, notes, visible, close }: Props) => (
  <Sheet visible={visible} title={title} onClose={close}>
    <Text style={text.strong}>Note</Text>
    <Text style={styles.notes} selectable>
      {notes}
    </Text>
  </Sheet>
)

const styles = StyleSheet.create({
  notes: {
    ...text.body,
    minHeight: 80,
    padding: space.m,
    borderWidth: 1,
    borderColor: colors.line,
    borderRadius: radius.m,
  },
})
