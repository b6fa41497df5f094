/*
 * Shows a blinking "Live" label while `live` is true, and nothing when it is false or missing.
 */
import { StyleSheet, Text } from 'react-native'
import { BlinkAnimation } from '@/ui/BlinkAnimation'
import { colors } from '@/ui/design'

/** The blinking mark of a live class. */
export const LiveText = ({ live }: { live?: boolean }) =>
  live ? (
    <BlinkAnimation duration={500}>
      <Text style={styles.live}>Live</Text>
    </BlinkAnimation>
  ) : null

/**
 * `overflow` is hidden so that the text's background follows the rounded corners.
 */
const styles = StyleSheet.create({
  live: {
    paddingHorizontal: 7,
    paddingVertical: 2,
    borderRadius: 4,
    overflow: 'hidden',
    fontSize: 11,
    lineHeight: 15,
    fontWeight: 'bold',
    color: '#fff',
    backgroundColor: colors.danger,
  },
})
