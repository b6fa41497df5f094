/*
 * Lists the students of a classroom with fields for mark and note, and sends the marks in one go.
 * The rows report their typing through `change` into a map held here. Add Marks checks the entries
 * in the order of the list, points to the first wrong one or asks for confirmation, and then
 * sends. Once saved, the assessment is announced as completed and the page closes.
 */
import { useState } from 'react'
import { getAllFollowersOfClassroomApi } from '@/api/classroomMembers'
import { useDeleted } from '@/assessments/useDeleted'
import { sameId } from '@/core/common/ids'
import { ClassroomPageObservables } from '@/core/hubs/classroomPageObservables'
import { observables } from '@/core/hubs/observables'
import { hideKeyboard } from '@/platform/keyboard'
import type { ClassroomSubscriberRecord } from '@/records/people'
import { useAsk } from '@/ui/ask'
import { Button } from '@/ui/Button'
import { useAction } from '@/ui/data/useAction'
import { useMerge } from '@/ui/data/useMerge'
import { usePagedList, wholeList } from '@/ui/data/usePagedList'
import { useMoves } from '@/ui/navigation/useMoves'
import { useUnsavedWork } from '@/ui/navigation/useUnsavedWork'
import { useStable } from '@/ui/useStable'
import { useHandedRecord } from '@/ui/data/useRecordPage'
import type { ScreenProps } from '@/ui/navigation/routes'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { Screen } from '@/ui/Screen'
import { firstWrong, noMark, type Mark } from './marks'
import { OfflineSummary } from './OfflineSummary'
import { sendMarks } from './sendMarks'
import { SubscriberItem } from './SubscriberItem'

/** Enters the marks of an assessment that was held offline, for all students at once. */
export function ManageOfflineMarks({ route }: ScreenProps<'ManageOfflineMarks'>) {
  const moves = useMoves()
  const { assessment } = route.params
  const classroom = useHandedRecord('classroom', route.params.classroom)
  const { id, title, total } = assessment
  useDeleted(id)
  const ask = useAsk()
  // Each row draws its own, so that a key costs the same however many students there are.
  const [marks] = useState(() => new Map<string, Mark>())
  // Turns the page into unsaved work from the first edit on.
  const [isBegun, setBegun] = useState(false)
  // `at` is the place of the wrong row in `list.rows`, the same index the rows are drawn with.
  const [wrong, setWrong] = useState<{ at: number }>()
  const list = usePagedList<ClassroomSubscriberRecord>({
    key: ['students', classroom.id],
    fresh: true,
    // Loads the students all at once instead of by page: checking and sending go through
    // `list.rows`, so a student who isn't loaded would be left out of both.
    load: () => getAllFollowersOfClassroomApi(classroom.id),
    size: wholeList,
  })
  useMerge(list, ClassroomPageObservables.getSubscriberFromRequestObservable, {
    mine: ({ channelID }) => sameId(channelID, classroom.id),
    record: ({ user }) => user,
    unknown: 'end',
  })
  useUnsavedWork(isBegun)
  // Ids are turned into strings, so 7 and "7" find the same entry. A student without an entry gets
  // `noMark`, and is checked and sent with it.
  const markOf = (student: ClassroomSubscriberRecord) => marks.get(String(student.id)) ?? noMark

  const sending = useAction(
    () =>
      sendMarks(
        classroom.id,
        id,
        list.rows.map((student) => ({ userID: student.id, ...markOf(student) })),
      ),
    {
      // Takes the length of what was saved as the number of participants: 30 entries give 30. The
      // rest of the assessment is passed on as it came.
      saved: ({ length: participants }) =>
        observables.triggerAssessmentObservable({
          delete: false,
          questionaire: { ...assessment, status: 'completed', participants },
        }),
      done: () => moves.close(),
    },
  )
  const change = useStable((student: ClassroomSubscriberRecord, mark: Mark) => {
    const isWrong = !!wrong && sameId(list.rows[wrong.at]?.id, student.id)
    // Compares with the old entry, so it must come before the map is written. If the note is
    // unchanged, it was the mark that was edited, and the error goes; editing the note keeps it.
    if (isWrong && mark.notes === markOf(student).notes) setWrong(undefined)
    marks.set(String(student.id), mark)
    setBegun(true)
  })
  async function addMarks() {
    hideKeyboard()
    // Gives the first wrong row, or a negative number when there is none. If the third student's
    // mark is the first to fail, `at` is 2, and nobody is asked to confirm.
    const at = firstWrong(list.rows.map(markOf), total)
    setWrong(at < 0 ? undefined : { at })
    if (at >= 0) return
    const yes = await ask({
      title: 'Add Marks',
      text: 'Are you sure you want to continue with the entered marks?',
      more: 'You can update the marks later from the mark list!',
      icon: 'warning-outline',
      tone: 'warning',
      yes: 'Continue',
      no: 'Cancel',
    })
    // Without a yes nothing is sent, and the marks stay as they were typed.
    if (yes) sending.start()
  }
  return (
    <Screen
      title={title}
      footer={
        list.rows.length > 0 && (
          <Button title="Add Marks" busy={sending.busy} onPress={() => void addMarks()} />
        )
      }
    >
      <OfflineSummary assessment={assessment} />
      <PagedFlatList
        list={list}
        reveal={wrong}
        row={(student, at) => (
          <SubscriberItem
            subscriber={student}
            entered={markOf(student)}
            change={change}
            markErrorMsg={wrong?.at === at ? 'Enter a valid score' : ''}
          />
        )}
        empty="No students available"
      />
    </Screen>
  )
}
