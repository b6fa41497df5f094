import { StyleSheet, Text, View } from 'react-native'
import { colors, text } from './design'
import { Icon } from './Icon'

interface Props {
  /** 0 to 5; nothing is drawn for 0. */
  rating?: number | null
  ratedUsers?: number | null
  size?: number
  color?: string
  /** People glyph and number, as on pictures, instead of "(12)". */
  people?: boolean
}

/** Five stars, of which the whole ones are filled, and how many people gave them. */
export function Rating({ rating, ratedUsers, size = 13, color = colors.star, people }: Props) {
  if (!rating) return null
  const isOnWhite = color === colors.star
  const label = `Rated ${rating} of 5${ratedUsers ? ` by ${ratedUsers}` : ''}`
  return (
    <View style={styles.row} accessible accessibilityRole="image" accessibilityLabel={label}>
      {[1, 2, 3, 4, 5].map((place) => (
        <Icon key={place} name={rating >= place ? 'star' : 'star-outline'} size={size} color={color} />
      ))}
      {!!ratedUsers && people && (
        <View style={styles.people}>
          <Icon name="people" size={size} color={color} />
        </View>
      )}
      {!!ratedUsers && (
        <Text style={[styles.count, { fontSize: size - 1, color: isOnWhite ? colors.soft : color }]}>
          {people ? ratedUsers : `(${ratedUsers})`}
        </Text>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 1 },
  people: { marginLeft: 3 },
  count: { ...text.note, marginLeft: 3, lineHeight: 15 },
})
