/*
 * Lets the user pick a colour in a modal and try it out before it counts. Each change in the field
 * goes into local state, which only the preview paints. The caller hears of a colour when Select
 * is pressed, through onSelect; onClose carries none. The dialog doesn't hide itself after either
 * call: that is left to whoever renders it.
 */
import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { Backdrop } from '@/ui/Backdrop'
import { Button } from '@/ui/Button'
import { colors, radius, space } from '@/ui/design'
import { ColorField } from '@/ui/gestures'
import { Modal } from '@/ui/Modal'
import { SheetFrame } from '@/ui/SheetFrame'
import { defaultColors } from './tools'

interface Props {
  /** The pen's colour now. */
  color: string
  /**
   * Portrait stacks the field over the preview. Landscape has less height, so the field shrinks
   * from 180 to 130, gets no swatches, and the preview moves beside it.
   */
  isPortrait: boolean
  onClose(): void
  onSelect(color: string): void
}

/** Any colour for the pen. */
export function ColorDialog({ color, isPortrait, onClose, onSelect }: Props) {
  // The prop is read at mount only, so a new `color` while the dialog stays mounted would not move
  // the selection.
  const [selected, select] = useState(color)
  return (
    <Modal
      transparent
      animationType="fade"
      supportedOrientations={['portrait', 'landscape']}
      onRequestClose={onClose}
      onForceCloseModal={onClose}
    >
      <View style={styles.screen}>
        <Backdrop />
        <SheetFrame title="Colour" onClose={onClose} style={[styles.card, !isPortrait && styles.wide]}>
          <ScrollView contentContainerStyle={[styles.contents, !isPortrait && styles.beside]}>
            <ColorField
              value={color}
              height={isPortrait ? 180 : 130}
              swatches={isPortrait ? defaultColors : undefined}
              onChange={select}
            />
            <View style={styles.choice}>
              <View style={[styles.preview, { backgroundColor: selected }]} testID="chosen-colour" />
              <Button title="Select" onPress={() => onSelect(selected)} />
            </View>
          </ScrollView>
        </SheetFrame>
      </View>
    </Modal>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: space.l },
  card: { width: 320, maxWidth: '100%', maxHeight: '100%', borderRadius: radius.l, paddingBottom: 0 },
  wide: { width: 520 },
  contents: { gap: space.l, padding: space.l, paddingTop: 0 },
  beside: { flexDirection: 'row' },
  choice: { gap: space.m },
  preview: {
    minHeight: 44,
    minWidth: 120,
    flexGrow: 1,
    borderRadius: radius.m,
    borderWidth: 1,
    borderColor: colors.line,
  },
})
