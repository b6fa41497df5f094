/*
 * Asks for the password of a protected document in a sheet. The text stays in local state until
 * Continue or the keyboard's done key hands it to the parent. The sheet is drawn as visible all
 * the time, so it goes away only when the parent stops rendering it in answer to one of the two
 * callbacks.
 */
import { useState } from 'react'
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { BottomSheet } from '@/ui/BottomSheet'
import { colors, radius, space, text } from '@/ui/design'
import { FormField } from '@/ui/FormField'
import { SheetFrame } from '@/ui/SheetFrame'
import { Touchable } from '@/ui/Touchable'

interface Props {
  title: string
  onCancel(): void
  onPassword(password: string): void
}

/** Only its buttons close it: without the password there is nothing to show beneath. */
export function PdfPassword({ title, onCancel, onPassword }: Props) {
  const [typed, setTyped] = useState('')
  // The sheet leaves 250 of the window free but may always take 260: a window of 800 allows 550,
  // while one of 450 would leave 200 and so gets 260. The contents scroll when they need more.
  const { height } = useWindowDimensions()
  // An empty field does nothing and the sheet stays. The password is passed on exactly as typed,
  // spaces included, since they may belong to it.
  const proceed = () => typed && onPassword(typed)
  // With `handled`, a button takes the first tap while the keyboard is up, instead of that tap
  // only closing the keyboard.
  return (
    <BottomSheet isVisible sticky>
      <SheetFrame title="Password Required" style={{ maxHeight: Math.max(height - 250, 260) }}>
        <ScrollView contentContainerStyle={styles.contents} keyboardShouldPersistTaps="handled">
          <Text style={text.small}>{title} is protected. Please enter a password to open this file.</Text>
          <FormField
            secret
            autoFocus
            placeholder="Password"
            value={typed}
            onChange={setTyped}
            returnKeyType="done"
            onNext={proceed}
          />
          <View style={styles.buttons}>
            <Outline title="Cancel" color={colors.soft} onPress={onCancel} />
            <Outline title="Continue" color={colors.accent} onPress={proceed} />
          </View>
        </ScrollView>
      </SheetFrame>
    </BottomSheet>
  )
}

/**
 * One colour draws both the border and the label; `flex: 1` in the style gives the two buttons
 * equal widths.
 */
const Outline = ({ title, color, onPress }: { title: string; color: string; onPress(): void }) => (
  <Touchable style={[styles.button, { borderColor: color }]} onPress={onPress}>
    <Text style={[text.strong, { color }]}>{title}</Text>
  </Touchable>
)

const styles = StyleSheet.create({
  contents: { gap: space.l, padding: space.l, paddingTop: 0 },
  buttons: { flexDirection: 'row', gap: space.m },
  button: {
    flex: 1,
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: radius.m,
  },
})
