/*
 * Draws the video site's logo above a given text in place of a player; `light` stands last in the
 * text's styles, so its white wins over a colour set before it.
 */
import { StyleSheet, Text, View } from 'react-native'
import { space, text } from '@/ui/design'
import { Icon } from '@/ui/Icon'

/** Stands where a video would play. */
export const UnknownVideo = ({ text: words, light }: { text: string; light?: boolean }) => (
  <View style={styles.box}>
    <Icon name="logo-youtube" size={64} color="#fe0000" />
    <Text style={[text.body, styles.words, light && styles.light]}>{words}</Text>
  </View>
)

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center', gap: space.m, padding: space.xl, minHeight: 260 },
  words: { textAlign: 'center' },
  light: { color: '#fff' },
})
