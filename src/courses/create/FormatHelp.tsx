/*
 * Shows a help panel that opens and closes under its own heading and explains three text marks.
 * Pressing the heading flips one piece of local state, and while it is open the panel is built
 * from the table of formats, so an entry added there shows up without a change to the markup. The
 * marks are only explained here: no text is parsed or changed.
 */
import { useState } from 'react'
import { StyleSheet, Text, View, type TextStyle } from 'react-native'
import { colors, radius, space, text, touch } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'

const bold: TextStyle = { fontWeight: 'bold' }
/**
 * Every entry fills the same two sentences, and its name is also the React key, so names have to
 * differ. The Bold entry reads: To bold your text, place an asterisk ("*") on both sides of the
 * text, and below it *your_text* -> your_text, with the last word drawn in the entry's own style.
 */
const formats: { name: string; verb: string; sign: string; mark: string; style: TextStyle }[] = [
  { name: 'Bold', verb: 'bold', sign: 'an asterisk', mark: '*', style: bold },
  { name: 'Italic', verb: 'italicize', sign: 'an underscore', mark: '_', style: { fontStyle: 'italic' } },
  {
    name: 'Strikethrough',
    verb: 'strikethrough',
    sign: 'a tilde',
    mark: '~',
    style: { textDecorationLine: 'line-through' },
  },
]

/** How the words of a description are made bold, italic or struck through. */
export function FormatHelp() {
  const [isOpen, setIsOpen] = useState(false)
  return (
    <View>
      <Touchable
        style={styles.head}
        onPress={() => setIsOpen(!isOpen)}
        accessibilityState={{ expanded: isOpen }}
      >
        <Icon name="help-circle-outline" size={18} color={colors.soft} />
        <Text style={text.small}>Format Text</Text>
      </Touchable>
      {isOpen && (
        <View style={styles.help}>
          {formats.map(({ name, verb, sign, mark, style }) => (
            <View key={name}>
              <Text style={text.strong}>{name}</Text>
              <Text style={text.small}>
                To <Text style={style}>{verb}</Text> your text, place {sign} ("{mark}") on both sides of the
                text:
              </Text>
              <Text style={text.small}>
                {`${mark}your_text${mark}  -> `}
                <Text style={style}>your_text</Text>
              </Text>
            </View>
          ))}
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 6, minHeight: touch },
  help: { gap: space.s, padding: space.m, borderRadius: radius.m, backgroundColor: colors.ground },
})
