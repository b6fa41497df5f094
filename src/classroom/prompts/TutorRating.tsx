/*
 * Decides when to ask a student for a rating of the tutors, and draws the question. The hook loads
 * the tutors, and if none has a rating from this student, it counts the visit in storage by the
 * rule of `nextVisits`. Its answer turns true when enough days have come together. The sheet
 * itself stores nothing and leads on to the page with the tutors.
 */
import { useEffect, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { getAllTutorsOfClassroomApi } from '@/api/tutorReviews'
import { sameId } from '@/core/common/ids'
import { storage } from '@/core/kept/storage'
import type { ClassroomRecord } from '@/records/classroom'
import { Button } from '@/ui/Button'
import { useLoad } from '@/ui/data/useLoad'
import { colors, space, text } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { useMoves } from '@/ui/navigation/useMoves'
import { Sheet } from '@/ui/Sheet'
import { nextVisits } from './rules'

/** Whether it is time to ask for a rating of the tutors. */
export function useTutorsUnrated({ id }: ClassroomRecord): boolean {
  // AddTutorReviewRating loads under the same key, so the two requests have to return the same
  // shape.
  const tutors = useLoad(['classroomTutors', id], () => getAllTutorsOfClassroomApi(id))
  const [ask, setAsk] = useState(false)
  const { body = [] } = tutors.data ?? {}
  // One rating is enough to end the asking: 0, 0 and 4 count as rated. A missing rating counts as
  // 0, and a classroom without tutors has nobody to rate.
  const isUnrated = tutors.current && body.length > 0 && !body.some(({ myRating = 0 }) => myRating > 0)
  // The effect depends on a boolean, not on the list, so a reload with the same outcome doesn't
  // count a further visit.
  useEffect(() => {
    if (!isUnrated) return
    let isTime = false
    void storage
      .change('tutorRateDialogShowTime', (stored) => {
        const visits = Array.isArray(stored) ? stored : []
        const mine = visits.find((entry) => sameId(entry.id, id))
        const next = nextVisits(mine?.dates ?? [], new Date())
        isTime = next.ask
        // Replaces this classroom's entry and keeps the others. `isTime` carries the decision out
        // of the updater, and the question comes up only after the write has succeeded; a failed
        // one asks nothing.
        return [...visits.filter((entry) => entry !== mine), { id, dates: next.dates }]
      })
      .then(() => isTime && setAsk(true))
      .catch(() => undefined)
  }, [isUnrated, id])
  return ask
}

interface Props {
  classroom: ClassroomRecord
  close(): void
}

/**
 * Either button may simply close: the count began anew when the question was decided on, so "Not
 * Now" puts it off for another round of visits.
 */
export function TutorRating({ classroom: { id }, close }: Props) {
  const moves = useMoves()
  return (
    <Sheet visible title="Give Feedback About Your Tutors" onClose={close}>
      <View style={styles.middle}>
        <Icon name="star" size={48} color={colors.star} />
        <Text style={[text.body, styles.centred]}>
          Please help us to improve the quality of our teaching by giving feedback about your tutors!
        </Text>
      </View>
      <View style={styles.buttons}>
        <Button title="Not Now" kind="outline" style={styles.button} onPress={close} />
        <Button
          title="Continue"
          style={styles.button}
          onPress={() => {
            // Closed before the move, so the sheet isn't waiting when the student comes back.
            close()
            moves.goTo('AddTutorReviewRating', { classroomId: id, canShowTutorsListPageOnBack: false })
          }}
        />
      </View>
    </Sheet>
  )
}

const styles = StyleSheet.create({
  middle: { alignItems: 'center', gap: space.m },
  centred: { textAlign: 'center' },
  buttons: { flexDirection: 'row', gap: space.m },
  button: { flex: 1, paddingHorizontal: space.s },
})
