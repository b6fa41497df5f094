import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { addTutorRateAndReviewApi } from '@/api/tutorReviews'
import { RoundBack } from '@/classroom/page/RoundBack'
import { AppStatusBar } from '@/ui/AppStatusBar'
import { Avatar } from '@/ui/Avatar'
import { Button } from '@/ui/Button'
import { useAction } from '@/ui/data/useAction'
import { space, text } from '@/ui/design'
import { FormField } from '@/ui/FormField'
import { useBack } from '@/ui/navigation/back'
import { closePage } from '@/ui/navigation/moves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { fullName } from '@/ui/people/PersonRow'
import { Screen } from '@/ui/Screen'
import { StarPicker } from '@/ui/StarPicker'
import { TutorRatingPageObservables } from './TutorRatingPageObservables'

/** A student's stars and words for one tutor. */
export function RateAndReviewTutor({ navigation, route }: ScreenProps<'RateAndReviewTutor'>) {
  const { tutor, canShowTutorsListPageOnBack } = route.params
  const [stars, setStars] = useState(tutor.myRating ?? 0)
  const [message, setMessage] = useState(tutor.myReview ?? '')

  const leave = () => {
    const { routes } = navigation.getState()
    const below = routes[routes.findIndex(({ key }) => key === route.key) - 1]
    const withList = !canShowTutorsListPageOnBack && below?.name === 'AddTutorReviewRating'
    closePage(navigation, withList ? below.key : route.key, withList)
  }
  const sending = useAction(() => addTutorRateAndReviewApi(tutor.id, { message: message.trim(), stars }), {
    saved: (reply) =>
      TutorRatingPageObservables.triggerTutorReviewObservables({
        tutorId: tutor.id,
        stars: reply.stars,
        message: reply.reviews?.message ?? '',
      }),
    done: leave,
  })
  const back = () => {
    if (!sending.busy) leave()
    return true
  }
  useBack(back)
  return (
    <View style={styles.page}>
      <AppStatusBar />
      <RoundBack onPress={back} />
      <Screen
        scroll
        contentStyle={styles.contents}
        footer={
          <Button title="Submit" disabled={!stars} busy={sending.busy} onPress={() => sending.start()} />
        }
      >
        <View style={styles.person}>
          <Avatar uri={tutor.profilePhoto?.thumbnail} size={96} />
          <Text style={text.heading}>{fullName(tutor)}</Text>
          <StarPicker stars={stars} onChange={setStars} disabled={sending.busy} />
        </View>
        <Text style={text.strong}>Add Review</Text>
        <Text style={text.small}>Do you have any suggestion? Let us know in the field below.</Text>
        <FormField
          lines={4}
          placeholder="Type a message..."
          value={message}
          onChange={setMessage}
          disabled={sending.busy}
        />
      </Screen>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  contents: { paddingTop: 72, gap: space.s },
  person: { alignItems: 'center', gap: space.m, paddingBottom: space.l },
})
