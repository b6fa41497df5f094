/*
 * Draws a round button that pins or unpins, with a loader in place of the glyph while the action
 * runs. It keeps no state: the caller supplies `pinned` and `busy`.
 */
import { StyleSheet, View } from 'react-native'
import { CircularLoader } from '@/ui/CircularLoader'
import { DrawnIcon } from '@/ui/DrawnIcon'
import { Touchable } from '@/ui/Touchable'

interface Props {
  name?: string
  pinned?: boolean
  /**
   * While true, further presses are disabled, so one action can't be started twice from here.
   */
  busy: boolean
  onPress(): void
  /** On a white row the button is a little darker. */
  dark?: boolean
}

/** The pin in the corner of a card. */
export const PinButton = ({ name, pinned, busy, onPress, dark }: Props) => (
  <Touchable
    style={styles.target}
    onPress={onPress}
    disabled={busy}
    accessibilityLabel={`${pinned ? 'Unpin' : 'Pin'} ${name ?? ''}`}
    accessibilityState={{ busy }}
  >
    <View style={[styles.circle, dark && styles.dark, !pinned && styles.tilted]}>
      {busy ? (
        <CircularLoader size={18} color="#fff" />
      ) : (
        <DrawnIcon name={pinned ? 'pin-off' : 'pin'} size={20} color="#fff" />
      )}
    </View>
  </Touchable>
)

/**
 * The target of 45 leaves 5 around the circle of 35 for easier pressing. Only the unpinned glyph
 * is tilted.
 */
const styles = StyleSheet.create({
  target: { width: 45, height: 45, alignItems: 'center', justifyContent: 'center' },
  circle: {
    width: 35,
    height: 35,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 18,
    backgroundColor: 'rgba(0,0,0,0.5)',
  },
  dark: { backgroundColor: 'rgba(0,0,0,0.7)' },
  tilted: { transform: [{ rotate: '40deg' }] },
})
