/*
 * Fills the place of content that is still coming with a large spinner and a word, centred in a
 * space at least 400 high.
 */
import { StyleSheet, Text, View } from 'react-native'
import { CircularLoader } from '@/ui/CircularLoader'
import { space, text } from '@/ui/design'

export const LoaderScreen = () => (
  <View style={styles.middle}>
    <CircularLoader size="large" />
    <Text style={[text.small, styles.words]}>Loading...</Text>
  </View>
)

const styles = StyleSheet.create({
  middle: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: space.m, minHeight: 400 },
  words: { fontStyle: 'italic' },
})
