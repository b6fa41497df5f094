/*
 * Shows a rating as five icons that are read out as one image; a star is filled when its number is
 * at most the rating, so 3.7 fills three.
 */
import { StyleSheet, View } from 'react-native'
import { colors } from './design'
import { Icon } from './Icon'

/** Five stars of which the whole ones are filled. */
export const StarStrip = ({ stars = 0 }: { stars?: number }) => (
  <View style={styles.row} accessible accessibilityRole="image" accessibilityLabel={`Rated ${stars} of 5`}>
    {[1, 2, 3, 4, 5].map((star) => (
      <Icon key={star} name={star <= stars ? 'star' : 'star-outline'} size={18} color={colors.star} />
    ))}
  </View>
)

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 2 } })
