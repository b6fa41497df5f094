/*
 * Draws a subscription's status as a small coloured label, with words and colour from
 * `subscriptionState`.
 */
import { StyleSheet, Text } from 'react-native'
import { radius, space } from '@/ui/design'
import { subscriptionState } from './states'

export function StateChip({ status }: { status?: string }) {
  const [words, backgroundColor] = subscriptionState(status)
  // A status without words draws nothing, rather than an empty patch of colour.
  return words ? <Text style={[styles.chip, { backgroundColor }]}>{words}</Text> : null
}

const styles = StyleSheet.create({
  chip: {
    alignSelf: 'flex-start',
    paddingHorizontal: space.s,
    paddingVertical: 3,
    borderRadius: radius.s,
    overflow: 'hidden',
    fontSize: 12,
    lineHeight: 16,
    fontWeight: '700',
    color: '#fff',
  },
})
