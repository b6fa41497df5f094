/*
 * Draws the stars of a course above a line that counts its ratings and written reviews.
 */
import { StyleSheet, Text, View } from 'react-native'
import type { CourseRecord } from '@/records/course'
import { space, text } from '@/ui/design'
import { StarStrip } from '@/ui/StarStrip'
import { ratingLine } from './ratingLine'

/** How a course was rated, and by how many. */
export function RatingSummary({ course, reviews }: { course: CourseRecord; reviews: number }) {
  const { stars, ratedUsers = 0 } = course
  // A missing count reads as 0, so nothing appears for an unrated course, even if `reviews` is
  // above 0.
  if (ratedUsers <= 0) return null
  return (
    <View style={styles.box}>
      <StarStrip stars={stars} />
      <Text style={text.small}>{ratingLine(ratedUsers, reviews)}</Text>
    </View>
  )
}

const styles = StyleSheet.create({ box: { gap: space.xs } })
