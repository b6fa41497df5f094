/*
 * Finds a live class that the student hasn't been asked about and asks for stars and a verdict on
 * it. The hook and the sheet meet in the stored `attendanceData`, which holds the class last asked
 * about under each classroom's id: the hook compares a loaded report with that entry, and the
 * sheet overwrites it once the student has answered. A session from the hook is what the sheet
 * needs to be shown.
 */
import { useEffect, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { getAttendanceReportByClassroomApi } from '@/api/attendance'
import { sendliveSectionReteApi } from '@/api/liveClass'
import { somethingWrong } from '@/core/services/failure'
import { storage } from '@/core/kept/storage'
import { useInstitution } from '@/core/user/me'
import type { SessionAttendanceReportRecord } from '@/records/attendance'
import type { ClassroomRecord } from '@/records/classroom'
import { Button } from '@/ui/Button'
import { useAction } from '@/ui/data/useAction'
import { useLoad } from '@/ui/data/useLoad'
import { space, text } from '@/ui/design'
import { useMoves } from '@/ui/navigation/useMoves'
import { Sheet } from '@/ui/Sheet'
import { StarPicker } from '@/ui/StarPicker'
import { isNewSession } from './rules'

/**
 * Days that the period reaches back: asked on 31 May, it starts on 2 March.
 */
const span = 90
/** What an earlier try has done, though its answer got lost. */
const added = 'rating already added'

/** The last live class that the student attended, when it wasn't asked about yet. */
export function useUnratedClass({ id, role }: ClassroomRecord): SessionAttendanceReportRecord | undefined {
  // Held in state, so that the period stays the same over renders instead of moving with the
  // clock. `setDate` accepts zero and negative days and rolls into earlier months.
  const [period] = useState(() => {
    const now = new Date()
    const start = new Date(now)
    start.setDate(start.getDate() - span)
    return { endDate: now.toISOString(), startDate: start.toISOString() }
  })
  // Just one report is asked for and taken as the last class, which rests on the order of the
  // service's reply. Institutions without the feature don't load at all.
  const reports = useLoad(
    ['lastLiveClass', id],
    () => getAttendanceReportByClassroomApi(role, id, period, 0, 1),
    { when: !!useInstitution().features?.enableStudentsLiveclassFeedback },
  )
  const [session, setSession] = useState<SessionAttendanceReportRecord>()
  // A reply that isn't current counts as none, so an outdated one can't bring up the question.
  const last = reports.current ? reports.data?.body[0] : undefined
  useEffect(() => {
    if (!last?.id) return
    void storage.get('attendanceData').then((asked) => {
      if (isNewSession(asked?.[String(id)], last)) setSession(last)
    })
  }, [last, id])
  return session
}

interface FeedbackProps {
  classroom: ClassroomRecord
  session: SessionAttendanceReportRecord
  close(): void
}

/**
 * Stars are optional. When some are picked they are sent first, and the follow-up waits for the
 * reply; otherwise it runs at once. Both ways end in `goOn`, which notes the class as asked and
 * leads a student with issues to the complaint page.
 */
export function LiveClassFeedback({ classroom, session, close }: FeedbackProps) {
  const moves = useMoves()
  const [stars, setStars] = useState(0)
  // Remembers which button was pressed, so that only this one shows as busy while both are
  // disabled.
  const [satisfied, setSatisfied] = useState(true)
  // Closed without an answer, it is asked again at the next visit.
  const answer = () => {
    // The sheet closes without waiting for the storage. Spreading `all` keeps the entries of other
    // classrooms, and a failed write goes unreported: the student may then be asked again.
    close()
    const asked = { attendanceID: session.id, endTime: session.endTime }
    void storage
      .change('attendanceData', (all) => ({ ...all, [String(classroom.id)]: asked }))
      .catch(() => undefined)
  }
  const goOn = (isFine: boolean) => {
    answer()
    if (!isFine) moves.goTo('RegisterComplaint')
  }
  // A refusal because the rating is already there counts as success: no message is shown, and
  // `undo` goes on just as `done` would. After another failure the sheet closes with nothing
  // noted. The request doesn't use `_isFine`, but `start` needs it to hand the verdict on to
  // `done` and `undo`.
  const rating = useAction((_isFine: boolean) => sendliveSectionReteApi(session.id, { stars }), {
    done: (_reply, isFine) => goOn(isFine),
    failed: ({ message }) => (message === added ? null : somethingWrong),
    undo: ({ message }, isFine) => (message === added ? goOn(isFine) : close()),
  })
  const press = (isFine: boolean) => {
    setSatisfied(isFine)
    if (stars) rating.start(isFine)
    else goOn(isFine)
  }
  return (
    <Sheet visible title="Help Us To Improve" onClose={close}>
      <Text style={text.body}>Let us know if you have faced any issues in the previous class.</Text>
      <StarPicker stars={stars} onChange={setStars} disabled={rating.busy} />
      <View style={styles.buttons}>
        <Button
          title="I have issues"
          kind="refuse"
          style={styles.button}
          busy={rating.busy && !satisfied}
          disabled={rating.busy}
          onPress={() => press(false)}
        />
        <Button
          title="I am satisfied"
          style={styles.button}
          busy={rating.busy && satisfied}
          disabled={rating.busy}
          onPress={() => press(true)}
        />
      </View>
    </Sheet>
  )
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: space.m },
  button: { flex: 1, paddingHorizontal: space.s },
})
