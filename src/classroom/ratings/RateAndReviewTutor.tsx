/*
 * Lets a student rate one tutor. The form starts with the stars and message that the tutor in the
 * route's params carries, and submitting sends them to the service. A saved review is announced to
 * the tutor list through TutorRatingPageObservables, and then the page closes.
 */
import { StyleSheet, View } from 'react-native'
import { addTutorRateAndReviewApi } from '@/api/tutorReviews'
import { RoundBack } from '@/classroom/page/RoundBack'
import { AppStatusBar } from '@/ui/AppStatusBar'
import { Avatar } from '@/ui/Avatar'
import { useAction } from '@/ui/data/useAction'
import { useMoves } from '@/ui/navigation/useMoves'
import { useLeaveGuard } from '@/ui/navigation/useLeaveGuard'
import type { ScreenProps } from '@/ui/navigation/routes'
import { fullName } from '@/ui/people/PersonRow'
import { ReviewForm, type TypedReview } from '@/ui/ReviewForm'
import { TutorRatingPageObservables } from './TutorRatingPageObservables'

/** A student's stars and words for one tutor. */
export function RateAndReviewTutor({ route }: ScreenProps<'RateAndReviewTutor'>) {
  const moves = useMoves()
  const { tutor } = route.params
  // The announcement takes its values from the reply, not from the form, so the list shows what
  // the service has kept. A reply without a message is announced as an empty text, since the
  // observable's type asks for a string.
  const sending = useAction((review: TypedReview) => addTutorRateAndReviewApi(tutor.id, review), {
    saved: (reply) =>
      TutorRatingPageObservables.triggerTutorReviewObservables({
        tutorId: tutor.id,
        stars: reply.stars,
        message: reply.reviews?.message ?? '',
      }),
    done: () => moves.close(),
  })
  // What is being sent can still fail, and then the words are needed.
  useLeaveGuard(sending.busy, () => undefined)
  // The route hides the header, so RoundBack is this page's own way back.
  return (
    <View style={styles.page}>
      <AppStatusBar />
      <RoundBack onPress={() => moves.back()} />
      <ReviewForm
        picture={<Avatar uri={tutor.profilePhoto?.thumbnail} size={96} />}
        name={fullName(tutor)}
        start={{ stars: tutor.myRating, message: tutor.myReview }}
        busy={sending.busy}
        onSubmit={sending.start}
      />
    </View>
  )
}

const styles = StyleSheet.create({ page: { flex: 1 } })
