/*
 * Centres a message above a button that calls retry. It keeps no state: the caller picks the
 * words, decides what another try means and removes the notice by rendering something else.
 */
import { StyleSheet, Text, View } from 'react-native'
import { space } from '@/ui/design'
import { PlayerButton } from './PlayerButton'

/** Says in place of a player why nothing plays. */
export const PlayerNotice = ({ text, retry }: { text: string; retry(): void }) => (
  <View style={styles.notice}>
    <Text style={styles.text}>{text}</Text>
    <PlayerButton title="Try again" onPress={retry} />
  </View>
)

const styles = StyleSheet.create({
  notice: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space.m, padding: space.l },
  text: { fontSize: 15, lineHeight: 20, textAlign: 'center', color: '#fff' },
})
