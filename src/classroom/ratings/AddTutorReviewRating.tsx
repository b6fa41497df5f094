/*
 * Lists the classroom's tutors and opens RateAndReviewTutor with the one picked, passing the whole
 * tutor along. A single tutor is opened at once in place of this page, and the list isn't drawn.
 * Reviews saved on that page come back through TutorRatingPageObservables and are written into the
 * loaded list, so a tutor opened again starts with the new stars and words.
 */
import { useEffect, useEffectEvent } from 'react'
import { FlatList, StyleSheet, Text } from 'react-native'
import { getAllTutorsOfClassroomApi } from '@/api/tutorReviews'
import { useObservable } from '@/core/hubs/hub'
import { sameId } from '@/core/common/ids'
import { RefreshControl } from '@/platform/refresh'
import type { ClassroomTutorRecord } from '@/records/tutorReview'
import { pullToReload, useLoad } from '@/ui/data/useLoad'
import { colors, inColumn, space, text } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Loaded } from '@/ui/Loaded'
import { useMoves } from '@/ui/navigation/useMoves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Notice } from '@/ui/Notice'
import { PersonRow } from '@/ui/people/PersonRow'
import { Screen } from '@/ui/Screen'
import { TutorRatingPageObservables } from './TutorRatingPageObservables'

/** The tutors whom a student can rate. Where there is only one, their page takes this one's place. */
export function AddTutorReviewRating({ route }: ScreenProps<'AddTutorReviewRating'>) {
  const moves = useMoves()
  const { classroomId, canShowTutorsListPageOnBack } = route.params
  // The form begins with what its row holds, and would save that over a newer review.
  const load = useLoad(['classroomTutors', classroomId], () => getAllTutorsOfClassroomApi(classroomId), {
    fresh: true,
  })
  // Matters when the list stays underneath the form. Only the tutor with the same id gets a new
  // object; the others and the rest of the reply are kept.
  useObservable(TutorRatingPageObservables.getTutorReviewObservables, ({ tutorId, stars, message }) =>
    load.change((old) => ({
      ...old,
      body: old.body.map((tutor) =>
        sameId(tutor.id, tutorId) ? { ...tutor, myRating: stars, myReview: message } : tutor,
      ),
    })),
  )
  // This is the reply's own `length` field, not that of `body`. If it says 1 while `body` is
  // empty, `only` stays undefined and the list appears with its empty notice.
  const only = load.data?.length === 1 ? load.data.body[0] : undefined
  const isCurrent = load.current
  // Replacing takes this page off the way back, so leaving the form doesn't land on a list that
  // should not be seen.
  const openInstead = (tutor: ClassroomTutorRecord) =>
    moves.replace('RateAndReviewTutor', { tutor, canShowTutorsListPageOnBack })
  // An effect event sees the latest `moves` and params without being a dependency. Otherwise a new
  // function at a render could set off the replacement again.
  const openOnly = useEffectEvent(openInstead)
  useEffect(() => {
    // Waiting for a current reply keeps the form from opening with an outdated tutor.
    if (only && isCurrent) openOnly(only)
  }, [only, isCurrent])
  const open = (tutor: ClassroomTutorRecord) =>
    canShowTutorsListPageOnBack
      ? moves.goTo('RateAndReviewTutor', { tutor, canShowTutorsListPageOnBack })
      : openInstead(tutor)
  // The data is held back while the only tutor is being opened, so that no list flashes up, and
  // while the reply isn't current, so that no outdated row can be pressed.
  return (
    <Screen title="Rate & Review">
      <Loaded load={only || !isCurrent ? { ...load, data: undefined } : load}>
        {({ body }) => (
          <FlatList
            data={body}
            keyExtractor={({ id }) => String(id)}
            contentContainerStyle={styles.list}
            refreshControl={<RefreshControl {...pullToReload(load)} tintColor={colors.primary} />}
            ListHeaderComponent={
              body.length ? <Text style={styles.heading}>Review Your Tutor</Text> : undefined
            }
            ListEmptyComponent={<Notice text="No Tutors Found" />}
            renderItem={({ item: tutor }) => (
              <PersonRow
                person={{ ...tutor, profilePic: tutor.profilePhoto }}
                onPress={() => open(tutor)}
                end={<Icon name="chevron-forward" size={20} color={colors.faint} />}
              />
            )}
          />
        )}
      </Loaded>
    </Screen>
  )
}

const styles = StyleSheet.create({
  list: { ...inColumn, flexGrow: 1 },
  heading: { ...text.heading, padding: space.l },
})
