/*
 * Shows the reviews of one course as a list that loads fifteen at a time, below a head with the
 * rating summary and the button to rate. Reviews sent or deleted on other screens and cards arrive
 * through `pageObservable` and are merged into the list. The course record from the cache supplies
 * the reader's role and the rating count.
 */
import { StyleSheet, Text, View } from 'react-native'
import { getEnterpriseCourseReviews } from '@/api/coursePage'
import { useRecord } from '@/core/kept/cache'
import { CourseRole } from '@/core/common/enums'
import { sameId } from '@/core/common/ids'
import type { CourseReviewRecord } from '@/records/coursePage'
import { AppStatusBar } from '@/ui/AppStatusBar'
import { useMerge } from '@/ui/data/useMerge'
import { usePagedList } from '@/ui/data/usePagedList'
import { colors, space, text } from '@/ui/design'
import { Header } from '@/ui/Header'
import { useMoves } from '@/ui/navigation/useMoves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Notice } from '@/ui/Notice'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { Screen } from '@/ui/Screen'
import { pageObservable } from './pageObservable'
import { RateButton } from './RateButton'
import { RatingSummary } from './RatingSummary'
import { ReviewItem } from './ReviewItem'

/** What students say about a course. Visitors read it, too. */
export function Reviews({ route }: ScreenProps<'Reviews'>) {
  const moves = useMoves()
  const { courseId } = route.params
  // With only the bare id there is no role and no rating count, so the list stands without its
  // head.
  const course = useRecord('course', courseId) ?? { id: courseId }
  const list = usePagedList<CourseReviewRecord>({
    key: ['courseReviews', courseId],
    load: (index, size) => getEnterpriseCourseReviews(courseId, index, size),
    size: 15,
  })
  useMerge(list, pageObservable.getMessageObservable, {
    // The observable carries news of all courses, so those of others are turned away here. A
    // message without a review is dropped as well, since `record` has to return one. The `delete`
    // flag plays no part in this choice.
    mine: ({ message }) => sameId(message.courseId, courseId) && !!message.message,
    record: ({ message }) => message.message,
  })
  // A student gets the head even before the first rating, as the way to the button;
  // `RatingSummary` then draws nothing beside it. Others need at least one rating. Both wait until
  // the list has loaded, because its count serves as the number of reviews.
  const isStudent = course.role === CourseRole.SUBSCRIBER
  return (
    <View style={styles.page}>
      <AppStatusBar />
      <Header onBackPress={() => moves.close()} middleComponent={{ text: 'Reviews' }} />
      <Screen ground={colors.ground}>
        <PagedFlatList
          list={list}
          threshold={1}
          gap={1}
          head={
            list.loaded && (isStudent || !!course.ratedUsers) ? (
              <View style={styles.head}>
                <View style={styles.summary}>
                  <Text style={text.title}>Ratings & Reviews</Text>
                  <RatingSummary course={course} reviews={list.count} />
                </View>
                <RateButton course={course} />
              </View>
            ) : undefined
          }
          row={(review) => <ReviewItem review={review} course={course} />}
          empty={<Notice icon="chatbubbles-outline" text="No Reviews Found" />}
        />
      </Screen>
    </View>
  )
}

/**
 * The head wraps, so on a narrow screen the button moves to a line of its own and does not squeeze
 * the summary.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  head: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: space.m,
    marginBottom: space.s,
    padding: space.l,
    backgroundColor: colors.surface,
  },
  summary: { flexGrow: 1, maxWidth: '100%', gap: space.xs },
})
