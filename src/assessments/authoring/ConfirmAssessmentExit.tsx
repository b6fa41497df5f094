import { StyleSheet, Text, View } from 'react-native'
import { Button } from '@/ui/Button'
import { space, text } from '@/ui/design'
import { Sheet } from '@/ui/Sheet'

interface Props {
  visible: boolean
  onRequestClose(): void
  onDiscardChanges(): void
  onSaveAndExit(): void
}

/** Asks what becomes of the question on the page when its author leaves. */
export const ConfirmAssessmentExit = ({
  visible,
  onRequestClose,
  onDiscardChanges,
  onSaveAndExit,
}: Props) => (
  <Sheet visible={visible} title="Exit" onClose={onRequestClose}>
    <Text style={text.body}>
      You&apos;re about to leave this page. Would you like to save your work before leaving?
    </Text>
    <View style={styles.buttons}>
      <Button kind="refuse" title="Discard Changes" style={styles.button} onPress={onDiscardChanges} />
      <Button kind="outline" title="Save and Exit" style={styles.button} onPress={onSaveAndExit} />
    </View>
  </Sheet>
)

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: space.m },
  button: { flex: 1, paddingHorizontal: space.s },
})
