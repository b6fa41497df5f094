/*
 * Shows the current page number as a button that turns into a small entry field with an OK button.
 * What is typed is kept together with the page it was typed on, which lets a scroll outdate it
 * without an effect. `pageToShow` judges the entry, and only a page that it accepts reaches the
 * parent.
 */
import { useState } from 'react'
import { StyleSheet, Text, TextInput, View } from 'react-native'
import { bareInput, colors, radius, text } from '@/ui/design'
import { plainDigits } from '@/ui/form/plainDigits'
import { Touchable } from '@/ui/Touchable'
import { pageToShow } from './pdfRules'

interface Props {
  page: number
  pages: number
  onPage(page: number): void
}

/** Shows the number of the page; opened, it takes another one. */
export function PdfPageBox({ page, pages, onPage }: Props) {
  // Undefined while the box is closed. With "12" typed on page 3, a scroll to page 4 makes the
  // stored page differ, so the field stays open but shows "4".
  const [entry, setEntry] = useState<{ text: string; page: number }>()
  // Another page that comes into view takes the place of what was typed.
  const typed = entry?.page === page ? entry.text : String(page)
  const type = (text: string) => setEntry({ text, page })
  // Text with anything but digits is dropped and the field keeps its value. Empty text passes, so
  // that the number can be cleared before another is typed.
  const read = (next: string) => /^\d*$/.test(next) && type(next)
  // Serves the keyboard's go key and the OK button. The field closes even when there is no page to
  // jump to.
  const jump = () => {
    const next = pageToShow(typed, page, pages)
    if (next) onPage(next)
    setEntry(undefined)
  }
  return (
    <View style={styles.row}>
      {entry && (
        <>
          <TextInput
            style={styles.input}
            value={typed}
            onChangeText={(next) => read(plainDigits(next))}
            onSubmitEditing={jump}
            keyboardType="number-pad"
            returnKeyType="go"
            autoFocus
            selectTextOnFocus
            accessibilityLabel="Page"
          />
          <Text style={text.small}>{pages}</Text>
        </>
      )}
      <Touchable
        key={entry ? 'ok' : 'page'}
        style={styles.button}
        onPress={entry ? jump : () => type(String(page))}
        accessibilityLabel={entry ? 'OK' : `Page ${page} of ${pages}`}
        hitSlop={5}
      >
        <Text style={text.strong}>{entry ? 'OK' : page}</Text>
      </Touchable>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', height: 35 },
  input: {
    ...bareInput,
    width: 56,
    height: 27,
    marginHorizontal: 6,
    paddingVertical: 0,
    paddingHorizontal: 6,
    borderRadius: radius.s,
    fontSize: 16,
    textAlign: 'center',
    color: colors.ink,
    backgroundColor: '#fff',
  },
  button: { width: 50, height: 35, alignItems: 'center', justifyContent: 'center' },
})
