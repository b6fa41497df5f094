import { StyleSheet, Text } from 'react-native'
import { space } from '@/ui/design'

/** How long a film or sound plays, in the corner of its picture; `small` on the tiles of lists. */
export const PlayLength = ({ text, small }: { text: string; small?: boolean }) => (
  <Text style={[styles.length, small && styles.small]}>{text}</Text>
)

const styles = StyleSheet.create({
  length: {
    position: 'absolute',
    right: space.s,
    bottom: space.s,
    paddingHorizontal: 6,
    borderRadius: 4,
    overflow: 'hidden',
    fontSize: 12,
    lineHeight: 18,
    fontWeight: '700',
    color: '#fff',
    backgroundColor: 'rgba(0,0,0,0.75)',
  },
  small: { right: 3, bottom: 3, paddingHorizontal: 4, borderRadius: 3, fontSize: 11, lineHeight: 16 },
})
