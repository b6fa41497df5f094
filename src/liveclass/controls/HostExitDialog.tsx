/*
 * Asks a host who is not alone how to leave, and reports the choice without acting on it. Stop For
 * All calls onLeave with true and Leave calls it with false, while Cancel, the backdrop and a
 * forced close go to onClose and change nothing in the class.
 */
import { StyleSheet, Text, View } from 'react-native'
import { Backdrop } from '@/ui/Backdrop'
import { Button } from '@/ui/Button'
import { colors, radius, space, text } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Modal } from '@/ui/Modal'

/**
 * The dialog keeps no state of its own: neither callback hides it, so the owner has to set visible
 * to false after both.
 */
interface Props {
  visible: boolean
  onClose(): void
  onLeave(endForAll: boolean): void
}

/**
 * Nested in another Text it inherits that text's size and colour, and changes only the weight.
 */
const Bold = ({ children }: { children: string }) => <Text style={styles.bold}>{children}</Text>

/** One of several hosts ends the class for everybody, or leaves it to the others. */
export function HostExitDialog({ visible, onClose, onLeave }: Props) {
  // The backdrop is drawn before the card and so lies beneath it: a press beside the card cancels,
  // one on the card does not.
  return (
    <Modal
      visible={visible}
      transparent
      animationType="fade"
      supportedOrientations={['portrait', 'landscape']}
      onForceCloseModal={onClose}
      aria-label="Exit"
    >
      <View style={styles.screen}>
        <Backdrop onPress={onClose} />
        <View style={styles.card}>
          <Text style={[text.heading, styles.title]} accessibilityRole="header">
            Exit
          </Text>
          <View style={styles.message}>
            <Icon name="warning-outline" size={28} color={colors.warning} />
            <Text style={[text.body, styles.words]}>
              If you want to stop the session, click on the <Bold>Stop For All</Bold> button otherwise you can
              leave the session without disturbing others by clicking on the <Bold>Leave</Bold> button.
            </Text>
          </View>
          <View style={styles.buttons}>
            <Button small kind="outline" title="Cancel" onPress={onClose} />
            <Button small kind="refuse" title="Stop For All" onPress={() => onLeave(true)} />
            <Button small title="Leave" onPress={() => onLeave(false)} />
          </View>
        </View>
      </View>
    </Modal>
  )
}

/**
 * The buttons wrap onto another line where the card is too narrow for all of them.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: space.l },
  card: {
    width: 360,
    maxWidth: '100%',
    gap: space.m,
    padding: space.l,
    borderRadius: radius.l,
    backgroundColor: colors.surface,
  },
  title: { textAlign: 'center' },
  message: { flexDirection: 'row', gap: space.m },
  words: { flex: 1 },
  bold: { fontWeight: 'bold' },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: space.s },
})
