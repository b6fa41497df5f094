/*
 * Draws a small round counter, or nothing when there is nothing to count.
 */
import { StyleSheet, Text } from 'react-native'
import { colors } from './design'

/**
 * 99 stays '99' and 100 becomes '99+', which keeps the badge narrow.
 */
export const badgeText = (count: number) => (count > 99 ? '99+' : String(count))

/** How many wait to be seen, or a short text; nothing for none. */
export function Badge({ count, color = colors.danger }: { count?: number | string | null; color?: string }) {
  // Drops null, 0, '' and negative numbers. A word such as 'new' passes, because `Number` makes it
  // NaN and NaN < 0 is false.
  if (!count || Number(count) < 0) return null
  return (
    <Text style={[styles.badge, { backgroundColor: color }]} allowFontScaling={false}>
      {typeof count === 'number' ? badgeText(count) : count}
    </Text>
  )
}

const styles = StyleSheet.create({
  badge: {
    minWidth: 20,
    height: 20,
    paddingHorizontal: 6,
    borderRadius: 10,
    overflow: 'hidden',
    textAlign: 'center',
    fontSize: 12,
    lineHeight: 20,
    fontWeight: '700',
    color: '#fff',
  },
})
