import { StyleSheet, Text, View } from 'react-native'
import { colors, space, text, touch } from '@/ui/design'
import { Touchable } from '@/ui/Touchable'

interface Props {
  /** What leads to the link, in plain text. */
  before?: string
  title: string
  onPress(): void
  align?: 'flex-start' | 'center' | 'flex-end'
  /** On the coloured panel, as at first, or on a white page. */
  dark?: boolean
}

/** A line such as "Forgot password? Get Help". */
export function TextLink({ before, title, onPress, align = 'center', dark = true }: Props) {
  return (
    <View style={[styles.line, { justifyContent: align }]}>
      {before && <Text style={[styles.text, { color: dark ? '#fff' : colors.soft }]}>{before}</Text>}
      <Touchable style={styles.link} onPress={onPress} accessibilityRole="link" accessibilityLabel={title}>
        <Text style={[styles.title, { color: dark ? '#fff' : colors.accent }]}>{title}</Text>
      </Touchable>
    </View>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 6 },
  text: { ...text.small, fontSize: 15 },
  link: { minHeight: touch, justifyContent: 'center', paddingHorizontal: space.xs },
  title: { fontSize: 15, lineHeight: 20, fontWeight: '700', textDecorationLine: 'underline' },
})
