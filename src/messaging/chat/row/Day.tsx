/*
 * Draws a date as a centred pill; the text appears exactly as it is handed in, so whoever renders
 * it does the formatting.
 */
import { StyleSheet, Text } from 'react-native'
import { radius, space, text } from '@/ui/design'

/** Stands above the first message of each day. */
export const Day = ({ date }: { date: string }) => <Text style={styles.day}>{date}</Text>

const styles = StyleSheet.create({
  day: {
    ...text.note,
    alignSelf: 'center',
    marginVertical: space.s,
    paddingHorizontal: space.m,
    paddingVertical: space.xs,
    overflow: 'hidden',
    borderRadius: radius.round,
    backgroundColor: '#f1f4f4',
  },
})
