/*
 * Shows the rating of a course with two ways out, one that just leaves and one that goes on to
 * write a review. Both run `answer`, which records the reply for this course before it hands over
 * to the parent's `onCancelClicked`.
 */
import { StyleSheet, Text, View } from 'react-native'
import { useWords } from '@/core/user/me'
import { RatingSummary } from '@/courses/reviews/RatingSummary'
import type { CourseRecord } from '@/records/course'
import { Button } from '@/ui/Button'
import { space, text } from '@/ui/design'
import { useMoves } from '@/ui/navigation/useMoves'
import { keepAnswer } from './ratePrompt'

interface Props {
  course: CourseRecord
  reviewsLength: number
  /** Leaves the course. */
  onCancelClicked(): void
}

/** Asks a student who leaves a course what it was like. */
export function AddFeedbackRating({ course, reviewsLength, onCancelClicked }: Props) {
  const moves = useMoves()
  const { course_small: word } = useWords()
  // Either button counts as a reply, so "Not Now" is kept just as "Rate" is.
  const answer = () => {
    keepAnswer(course.id)
    onCancelClicked()
  }
  return (
    <>
      <Text style={text.body}>Tell us how helpful is this {word} for you.</Text>
      <RatingSummary course={course} reviews={reviewsLength} />
      <View style={styles.buttons}>
        <Button small kind="plain" title="Not Now" onPress={answer} style={styles.button} />
        <Button
          small
          kind="outline"
          title={`Rate ${word}`}
          style={styles.button}
          onPress={() => {
            // Leaving comes before the review page is opened; the other way round, leaving would
            // run with that page already requested.
            answer()
            moves.goTo('AddCourseReview', { courseId: course.id, isRecordedCourse: true })
          }}
        />
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: space.m },
  button: { flex: 1 },
})
