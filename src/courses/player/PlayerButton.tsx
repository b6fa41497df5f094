/*
 * Draws a text button with a white border and no fill, which needs a dark ground behind it to be
 * seen. It grows with its title, but is never less than 120 wide or touch high.
 */
import { StyleSheet, Text } from 'react-native'
import { radius, space, touch } from '@/ui/design'
import { Touchable } from '@/ui/Touchable'

/** A white frame on the black of a player. */
export const PlayerButton = ({ title, onPress }: { title: string; onPress(): void }) => (
  <Touchable style={styles.button} onPress={onPress}>
    <Text style={styles.title}>{title}</Text>
  </Touchable>
)

const styles = StyleSheet.create({
  button: {
    minWidth: 120,
    minHeight: touch,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: space.m,
    borderWidth: 1,
    borderColor: '#fff',
    borderRadius: radius.s,
  },
  title: { fontSize: 15, fontWeight: '600', color: '#fff' },
})
