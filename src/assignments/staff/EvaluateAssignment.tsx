/*
 * Shows what one student handed in and lets staff with the right to teach give or change the
 * result. The student record is kept in state: `given` is derived from it on each render, `form`
 * holds what is typed, and a difference between the two counts as unsaved work. save() checks the
 * score, asks for confirmation and starts the action, which loads the students again, compares
 * through isStill and finally announces the saved record on the hub. Records arriving from the hub
 * pass through isStill too, so both paths treat a newer hand-in or a colleague's result alike.
 */
import { mayInClassroom } from '@/core/user/rights'
import { useRef, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { addEvaluationApi, loadStudentsApi } from '@/api/assignments'
import { Line } from '@/assignments/AssignmentDetails'
import { Attachments } from '@/ui/files/Attachments'
import { EvaluationView } from '@/assignments/EvaluationView'
import { useRecord } from '@/core/kept/cache'
import { assignmentObservables } from '@/core/hubs/assignmentObservables'
import { useObservable } from '@/core/hubs/hub'
import { sameId } from '@/core/common/ids'
import { unsent } from '@/core/services/failure'
import { showToast } from '@/core/common/toast'
import { isValidScore } from '@/core/common/scores'
import { getDateAndTime } from '@/core/common/times'
import type { AssignedStudentRecord } from '@/records/assignment'
import { useAsk } from '@/ui/ask'
import { Button } from '@/ui/Button'
import { CheckBox } from '@/ui/CheckBox'
import { refreshList } from '@/ui/data/lists'
import { useAction } from '@/ui/data/useAction'
import { space, text, touch } from '@/ui/design'
import { theirs } from '@/ui/form/useRecordForm'
import { FormField } from '@/ui/FormField'
import { useMoves } from '@/ui/navigation/useMoves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { useUnsavedWork } from '@/ui/navigation/useUnsavedWork'
import { fullName } from '@/ui/people/PersonRow'
import { Screen } from '@/ui/Screen'
import { Touchable } from '@/ui/Touchable'
import { ViewMoreText } from '@/ui/ViewMoreText'

/** The result of a student, as the form holds it. */
const resultOf = ({ absent = false, evaluated, evaluation }: AssignedStudentRecord) => ({
  isAbsent: absent,
  score: evaluated ? String(evaluation?.score ?? '') : '',
  note: evaluated ? (evaluation?.description ?? '') : '',
})
/**
 * Absence and score are one decision, since ticking the box empties the score. They are named as a
 * group for theirs(), which merges a colleague's result with what is typed here.
 */
const together = [{ typed: ['isAbsent', 'score'] as const }]
/**
 * Compares by text, so both objects need their keys in the same order. That holds here because the
 * results come from resultOf, and spreading a patch over the form keeps the order of its keys.
 */
const isSame = (a: object, b: object) => JSON.stringify(a) === JSON.stringify(b)

/** What a student has handed in, and what the staff think of it. */
export function EvaluateAssignment({ route }: ScreenProps<'EvaluateAssignment'>) {
  const moves = useMoves()
  const { assignmentID, classroomID } = route.params
  // The route gives only the first record. isStill replaces it when a newer one arrives, and
  // everything drawn below follows.
  const [student, setStudent] = useState(route.params.student)
  const { user, submitted, submission, evaluated, evaluation, absent = false } = student
  // Without a kept record the id stands in alone. `online` and `scoreExist` are then undefined, so
  // the absent box is offered and the score field is not.
  const assignment = useRecord('assignment', assignmentID) ?? { id: assignmentID }
  const { online, scoreExist, totalScore } = assignment
  const role = useRecord('classroom', classroomID)?.role
  const canEvaluate = mayInClassroom(role, 'teach')

  const ask = useAsk()
  // Derived and not stored, so it moves along with `student`. The form below takes it as a
  // starting value once and has to be updated by hand when the student changes.
  const given = resultOf(student)
  const [form, setForm] = useState(given)
  // A student without a result starts in the form; one with a result starts in the read view,
  // where Edit opens the form.
  const [isEditing, setIsEditing] = useState(!evaluated)
  const [message, setMessage] = useState('')
  // Each change also clears the message, which was about the score before it.
  const set = (patch: Partial<typeof form>) => {
    setForm({ ...form, ...patch })
    setMessage('')
  }

  // Typing a value and taking it back is no change: with '7' given, '8' counts as unsaved work and
  // '7' again does not.
  const isChanged = !isSame(form, given)
  useUnsavedWork(isChanged)
  /** Whether a mark can be given for what stands on the page: it says why not. */
  function isStill(now: AssignedStudentRecord) {
    // What is typed here belongs to the work on the screen, and to nothing that takes its place.
    if (submission?.time !== now.submission?.time) {
      // Another submission time means that the work was replaced or withdrawn, so the page closes
      // instead of letting a mark for the old work pass. Where nothing was handed in, both times
      // are undefined and the check passes.
      showToast(`${fullName(user)} may submit this assignment again`)
      moves.close()
      return false
    }
    // State changes with the next render, so `given` in the lines below is still the result known
    // before `now` arrived. The comparison depends on that.
    setStudent(now)
    const result = resultOf(now)
    // With an unchanged result the form is left alone, and saving may go on.
    if (isSame(result, given)) return true
    // A colleague's result is read before it is written over.
    setForm({ ...form, ...theirs(given, result, form, together) })
    // The notice is for someone who had typed something; otherwise the new result simply appears.
    if (isChanged) showToast('Already evaluated.')
    // A colleague's result is shown in the read view first, so writing over it takes a press on
    // Edit. If the result is gone, the form opens again.
    setIsEditing(!now.evaluated)
    return false
  }
  // While this is true, the hub listener below ignores events about this student. It is a ref
  // because listeners must see the change at once, without waiting for a render.
  const isSending = useRef(false)
  // The score goes out as text. An absent student is sent with '0', and so is an empty score
  // field, which matches its placeholder.
  const saving = useAction(
    () =>
      addEvaluationApi(student.assignmentID, user.id, {
        absent: form.isAbsent,
        description: form.note,
        score: form.isAbsent ? '0' : form.score || '0',
      }),
    {
      async after() {
        // Raised before the load, so that an event arriving meanwhile doesn't run isStill next to
        // the check made here.
        isSending.current = true
        const { body } = await loadStudentsApi(assignmentID, 0, 1000)
        // Up to 1000 students are asked for. If this one isn't among them, there is nothing to
        // compare and the action goes on.
        const now = body.find((one) => sameId(one.user.id, user.id))
        if (!now || isStill(now)) return
        // isStill has already changed the form or closed the page. The listener is let in again,
        // and throwing `unsent` ends the action as failed.
        isSending.current = false
        throw unsent
      },
      undo: () => void (isSending.current = false),
      saved(saved) {
        // This screen listens to the same hub, so with the flag still up it passes over its own
        // news while other listeners take the saved record.
        assignmentObservables.triggerStudentAssignmentObservable({ student: saved, classroomID })
        // Where not all students are loaded, only the service knows how many have attended.
        if (!online) refreshList('assignments', classroomID)
      },
      done: () => moves.close(),
    },
  )
  // Both ids must match, as the hub carries students of other assignments too. The answer of
  // isStill isn't needed here; its effects on the page are what counts.
  useObservable(assignmentObservables.getStudentAssignmentObservable, ({ student: now }) => {
    if (isSending.current || !sameId(now.assignmentID, assignmentID) || !sameId(now.user.id, user.id)) return
    isStill(now)
  })
  useObservable(assignmentObservables.getAssignmentObservable, (event) => {
    if (event.delete && sameId(event.assignment.id, assignmentID)) moves.close()
  })
  async function save() {
    // An empty field is checked as '0', the same value that would be sent. Absent students and
    // assignments without a score skip the check.
    if (scoreExist && !form.isAbsent && !isValidScore(form.score || '0', totalScore))
      return setMessage('Enter a valid score')
    const yes = await ask({
      title: evaluated ? 'Edit Result' : 'Evaluate',
      text: evaluated ? 'Are you sure you want to save the changes?' : 'Are you sure you want to submit?',
      icon: 'create-outline',
      yes: evaluated ? 'Continue' : 'Submit',
      no: 'Cancel',
    })
    if (yes) saving.start()
  }

  return (
    <Screen scroll title={`${fullName(user)}${user.regNo ? ` (${user.regNo})` : ''}`}>
      <ViewMoreText text={submission?.description} numberOfLines={6} textStyle={text.body} />
      <Attachments files={submission?.files} />
      <View>
        {submitted && <Line label="Submitted On:" value={getDateAndTime(submission?.time)} />}
        {scoreExist && <Line label="Total Score:" value={String(totalScore ?? '')} />}
      </View>
      {!isEditing && <EvaluationView assignment={{ ...assignment, absent, evaluated, evaluation }} />}
      {!isEditing && canEvaluate && (
        <Button small kind="outline" icon="create-outline" title="Edit" onPress={() => setIsEditing(true)} />
      )}
      {isEditing && canEvaluate && (
        <>
          <Text style={text.heading}>{evaluated ? 'Edit Result' : 'Evaluate'}</Text>
          {!online && (
            <Touchable
              style={styles.absent}
              onPress={() => set({ isAbsent: !form.isAbsent, score: form.isAbsent ? given.score : '' })}
              accessibilityRole="checkbox"
              accessibilityState={{ checked: form.isAbsent }}
            >
              <CheckBox checked={form.isAbsent} />
              <Text style={text.body}>Mark as Absent</Text>
            </Touchable>
          )}
          {scoreExist && (
            <FormField
              label="Enter Score"
              keyboard="decimal"
              placeholder="0"
              value={form.score}
              onChange={(score) => set({ score })}
              disabled={form.isAbsent}
              message={message}
            />
          )}
          <FormField
            label="Note"
            lines={4}
            placeholder="Write something here.."
            value={form.note}
            onChange={(note) => set({ note })}
          />
          <View style={styles.buttons}>
            {evaluated && (
              <Button
                title="Cancel"
                kind="outline"
                style={styles.button}
                disabled={saving.busy}
                onPress={() => {
                  // `given` covers all the keys of the form, so this drops whatever was typed,
                  // clears the message and ends the unsaved state.
                  set(given)
                  // Cancel is drawn only where a result exists, so there is something for the read
                  // view to show.
                  setIsEditing(false)
                }}
              />
            )}
            <Button
              title={evaluated ? 'Save' : 'Submit'}
              style={styles.button}
              busy={saving.busy}
              onPress={() => void save()}
            />
          </View>
        </>
      )}
    </Screen>
  )
}

const styles = StyleSheet.create({
  absent: { flexDirection: 'row', alignItems: 'center', gap: space.s, minHeight: touch },
  buttons: { flexDirection: 'row', gap: space.m },
  button: { flex: 1 },
})
