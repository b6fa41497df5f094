/*
 * Draws a small coloured tag that says Open for status 0 and Closed for anything else, so a
 * complaint without a status reads as Closed.
 */
import { StyleSheet, Text } from 'react-native'
import { colors, radius, space } from '@/ui/design'

export const StatusTag = ({ status }: { status?: number }) => (
  <Text style={[styles.tag, { backgroundColor: status === 0 ? colors.accent : colors.danger }]}>
    {status === 0 ? 'Open' : 'Closed'}
  </Text>
)

const styles = StyleSheet.create({
  tag: {
    alignSelf: 'flex-start',
    paddingHorizontal: space.s,
    paddingVertical: 2,
    borderRadius: radius.round,
    overflow: 'hidden',
    fontSize: 12,
    lineHeight: 18,
    fontWeight: '700',
    color: '#fff',
  },
})
