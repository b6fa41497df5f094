/*
 * Lets a student send stars and words for a course, starting from the earlier ones on the cached
 * record. What was saved is announced through `pageObservable`, which the list of reviews listens
 * to, and written into the course record. For a recorded course the stored reminder to rate it
 * goes, too.
 */
import { StyleSheet, View } from 'react-native'
import { sendCourseReviewApi } from '@/api/reviews'
import { RoundBack } from '@/classroom'
import { useRecord } from '@/core/kept/cache'
import { tellCourse } from '@/courses/tellCourse'
import { sameId } from '@/core/common/ids'
import { storage } from '@/core/kept/storage'
import { useWords } from '@/core/user/me'
import type { Id } from '@/records/common'
import { AppStatusBar } from '@/ui/AppStatusBar'
import { Avatar } from '@/ui/Avatar'
import { useAction } from '@/ui/data/useAction'
import { radius } from '@/ui/design'
import { useMoves } from '@/ui/navigation/useMoves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { ReviewForm, type TypedReview } from '@/ui/ReviewForm'
import { pageObservable } from './pageObservable'

/** Whoever has rated a recorded course needs no reminder of it. */
async function removeRecordedRateTimeDataFromStorage(course: Id) {
  // Nothing stored means nothing to filter; going on would store an empty list.
  if (!(await storage.get('courseRateDialogShowTime'))) return
  await storage.change('courseRateDialogShowTime', (old = []) => old.filter(({ id }) => !sameId(id, course)))
}

/** A student's stars and words for a course. */
export function AddCourseReview({ route }: ScreenProps<'AddCourseReview'>) {
  const words = useWords()
  const moves = useMoves()
  const { courseId, isRecordedCourse } = route.params
  // Without a cached record the bare id has to do, and the form opens without name, picture or
  // earlier rating.
  const course = useRecord('course', courseId) ?? { id: courseId }
  const { name, time, icon, myRating, myReview } = course
  const sending = useAction((review: TypedReview) => sendCourseReviewApi(courseId, review), {
    saved({ reviews }, { stars }) {
      pageObservable.triggerMessageObservable({
        delete: false,
        message: { courseId, message: reviews },
      })
      // Stars in the reply win over the typed ones, which only fill a gap. Missing words become an
      // empty string, so `RateButton` offers to rate and not to change a review.
      tellCourse(course, { myRating: reviews.stars ?? stars, myReview: reviews.message ?? '' })
      // Neither awaited nor reported: the review is already saved, and trouble with the stored
      // reminder must not disturb that.
      if (isRecordedCourse) void removeRecordedRateTimeDataFromStorage(courseId).catch(() => undefined)
    },
    done: () => moves.close(),
  })
  return (
    <View style={styles.page}>
      <AppStatusBar />
      <RoundBack onPress={() => sending.busy || moves.close()} />
      <ReviewForm
        picture={<Avatar uri={icon?.thumbnail} name={name} time={time} size={96} corner={radius.l} />}
        name={name}
        question={`How would you rate this ${words.course_small}?`}
        start={{ stars: myRating, message: myReview }}
        busy={sending.busy}
        onSubmit={sending.start}
      />
    </View>
  )
}

const styles = StyleSheet.create({ page: { flex: 1 } })
