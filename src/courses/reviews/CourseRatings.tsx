import { StyleSheet, View } from 'react-native'
import { getEnterpriseCourseReviews } from '@/api/coursePage'
import { Section } from '@/courses/info/Section'
import { CourseRole } from '@/core/common/enums'
import type { CourseRecord } from '@/records/course'
import { useLoad } from '@/ui/data/useLoad'
import { space } from '@/ui/design'
import { RateButton } from './RateButton'
import { RatingSummary } from './RatingSummary'

interface Props {
  course: CourseRecord
  /** With the button for its students. */
  canRate?: boolean
}

/** How many have written something. A new rating may have come with words. */
export function useReviewCount({ id, ratedUsers }: CourseRecord): number {
  const load = useLoad(
    ['courseReviewCount', id, ratedUsers],
    () => getEnterpriseCourseReviews(id, 0, 10).then(({ length }) => length),
    { keep: true },
  )
  return load.data ?? 0
}

/** The ratings of a course on its information page; nothing while there is nothing to show. */
export function CourseRatings({ course, canRate = false }: Props) {
  const reviews = useReviewCount(course)
  if (!course.ratedUsers && !(canRate && course.role === CourseRole.SUBSCRIBER)) return null
  return (
    <Section title="Ratings & Reviews">
      <View style={styles.row}>
        <RatingSummary course={course} reviews={reviews} />
        {canRate && <RateButton course={course} />}
      </View>
    </Section>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: space.m,
  },
})
