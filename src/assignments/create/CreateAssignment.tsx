/*
 * Shows the form for a new assignment, keeps its choice of students in step with the classroom,
 * and sends it. Values live in `form`; file picking and the student page work asynchronously and
 * write their results back into it. Pressing Create runs the checks, asks for confirmation,
 * uploads, and announces the new record on the assignment hub before navigating. A step that
 * yields nothing ends the run and leaves the form as it stands.
 */
import { useRef, useState } from 'react'
import { StyleSheet, Text, View, type ScrollView } from 'react-native'
import { loadAssignmentsApi, newAssignmentAddress } from '@/api/assignments'
import { getAllFollowersOfClassroomApi } from '@/api/classroomMembers'
import { fileFields } from '@/ui/files/fileFields'
import { pickable, pictureBox } from '@/ui/files/pickable'
import { failureText } from '@/core/services/failure'
import { useRecord } from '@/core/kept/cache'
import { ClassroomRole } from '@/core/common/enums'
import { sameId } from '@/core/common/ids'
import { assignmentObservables } from '@/core/hubs/assignmentObservables'
import { ClassroomPageObservables } from '@/core/hubs/classroomPageObservables'
import { useObservable } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import { showToast } from '@/core/common/toast'
import type { AssignmentRecord } from '@/records/assignment'
import type { ClassroomSubscriberRecord } from '@/records/people'
import { useAsk } from '@/ui/ask'
import { Button } from '@/ui/Button'
import { Ticks } from '@/ui/Ticks'
import { useMaker } from '@/ui/data/useMaker'
import { DateField } from '@/ui/dates/DateField'
import { space, text } from '@/ui/design'
import { Field } from '@/ui/Field'
import { FileAttachPreview } from '@/ui/files/FileAttachPreview'
import { FileLoaderIndicator } from '@/ui/files/FileLoaderIndicator'
import { refusalText } from '@/ui/files/pickRules'
import { UploadProgress } from '@/ui/files/UploadProgress'
import { usePickFiles } from '@/ui/files/usePickFiles'
import { useUpload } from '@/ui/files/useUpload'
import { useForm } from '@/ui/form/useForm'
import { FormField } from '@/ui/FormField'
import { useMoves } from '@/ui/navigation/useMoves'
import { askPage } from '@/ui/navigation/answers'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Pair } from '@/ui/Pair'
import { ChosenPeople } from '@/ui/people/ChosenPeople'
import { RNPicker, RNPickerItem } from '@/ui/RNPicker'
import { Screen } from '@/ui/Screen'
import {
  assignmentChecks,
  assignmentTexts,
  GracePeriodType,
  isSet,
  newAssignment,
  studentFields,
} from './assignmentForm'
import { Tick } from '@/ui/Tick'

/** Sets a new assignment for students of a classroom. */
export function CreateAssignment({ route }: ScreenProps<'CreateAssignment'>) {
  const moves = useMoves()
  const page = useRef<ScrollView>(null)
  const { classroomId } = route.params
  // While the cache holds no record of the classroom, the role falls back to GUEST. Nothing on
  // this page is decided by it; it is handed on to AssignmentAdminView after an offline assignment
  // has been made.
  const classroomRole = useRecord('classroom', classroomId)?.role ?? ClassroomRole.GUEST
  const ask = useAsk()
  const form = useForm(() => newAssignment(), assignmentChecks)
  // The Score and Grace Period ticks empty their number whenever they are switched, and the grace
  // unit goes back to hours. Ticking one again therefore starts from an empty field that has to
  // pass its check anew.
  const { online, scoreExist, hasGrace, graceType, files, students } = form.values
  // Who leaves the classroom can't be given it any more.
  useObservable(
    ClassroomPageObservables.getSubscriberFromRequestObservable,
    ({ channelID, user, delete: gone }) => {
      // Testing with `some` first keeps the form untouched when the person who left wasn't among
      // the chosen, or left another classroom.
      if (gone && sameId(channelID, classroomId) && students.some(({ id }) => sameId(id, user.id)))
        form.set({ students: students.filter(({ id }) => !sameId(id, user.id)) })
    },
  )
  // Someone may have left while the connection was down, with no event arriving here, so the
  // chosen are held against the present followers. With 5 and 7 chosen and 7 no longer in the
  // answer, 5 stays. `form.current()` is read after the answer has come, because the choice may
  // have changed during the request. A failed request changes nothing.
  useObservable(observables.getSocketReconnectionObservable, () => {
    // An empty choice has nothing to lose, so the request is spared.
    if (!students.length) return
    void getAllFollowersOfClassroomApi(classroomId).then(
      (all) =>
        form.set({
          students: form.current().students.filter(({ id }) => all.some((there) => sameId(there.id, id))),
        }),
      () => undefined,
    )
  })
  const [isChoosing, setIsChoosing] = useState(false)
  const picking = usePickFiles({
    types: pickable,
    many: true,
    fit: pictureBox,
    // The file's name goes into the message, since several can be picked at once and the reader
    // has to know which one was refused.
    refuse: (why, { name }) => showToast(refusalText(why, name)),
  })
  const once = useMaker()
  // The two parts are joined by a space, and `trim` takes it away again when the failure carries
  // no `error` of its own.
  const upload = useUpload(`assignment "${form.values.title}"`, (failure) =>
    `${failure.error ?? ''} ${failureText(failure)}`.trim(),
  )

  async function chooseStudents() {
    setIsChoosing(true)
    // The page gets the present choice to start from and the key under which its answer is
    // awaited. This function stays suspended here until that answer arrives, with the Select
    // button shown as busy.
    const chosen = await askPage<ClassroomSubscriberRecord[]>((who) =>
      moves.push('AssignSelectStudent', { classroomID: classroomId, chosen: students, ask: who }),
    )
    setIsChoosing(false)
    // Coming back without an answer keeps the earlier choice. An empty array is truthy and passes,
    // so confirming with nobody chosen does clear the list.
    if (!chosen) return
    // The answer replaces the choice and isn't added to it: the picker was opened with the earlier
    // students, so merging would bring back those who were unticked there.
    form.set({ students: chosen })
    // They stand at the end, once they are drawn.
    if (chosen.length) setTimeout(() => page.current?.scrollToEnd({ animated: true }), 200)
  }

  async function create() {
    // Checking comes before the question, so a form with a mistake never reaches the dialog. From
    // here on `checked` supplies both the fields that are sent and the values `isSet` compares,
    // which keeps the two in agreement.
    const checked = form.check()
    if (!checked) return
    const yes = await ask({
      title: 'Create Assignment',
      text: 'Are you sure you want to create this assignment?',
      icon: 'create-outline',
      yes: 'Create',
      no: 'Cancel',
    })
    if (!yes) return
    const assignment = await upload.run(async ({ make }) => {
      const url = newAssignmentAddress(classroomId)
      // The order is texts, files, students. The files need an await because their fields are
      // prepared asynchronously, and the spread flattens all three into the one list that `make`
      // sends.
      const fields = [
        ...assignmentTexts(checked),
        ...(await fileFields(checked.files)),
        ...studentFields(checked),
      ]
      // Along with the request go the means to recognise its result: the first 15 assignments of
      // the classroom, and a test that finds this one by title, description, number of files, kind
      // and submission time.
      return once(make<AssignmentRecord>(url, fields), {
        list: () => loadAssignmentsApi(classroomId, 0, 15),
        find: (made) => made.find((there) => isSet(checked, there)),
      })
    })
    // No assignment means that the upload gave no result, so nothing is announced and the page
    // stays open with its values.
    if (!assignment) return
    // Announced before either way of leaving, so listeners on the hub hear of the record whichever
    // page comes next.
    assignmentObservables.triggerAssignmentObservable({
      delete: false,
      assignment,
      classroomID: classroomId,
    })
    // An online assignment ends here. For an offline one the staff view takes this page's place,
    // so that going back doesn't lead to a form that has already been sent.
    if (assignment.online) return moves.close()
    moves.replace('AssignmentAdminView', {
      assignmentID: assignment.id,
      classroomRole,
      classroomID: classroomId,
      createPage: false,
    })
  }

  // Picked files are appended to `form.current().files`, as the form may have changed while the
  // picker was open. An attached file is removed by its place in the list, which works even when
  // two files share a name; a student is removed by id.
  return (
    <Screen
      scroll
      scrollRef={page}
      title="Create Assignment"
      footer={<Button title="Create" busy={upload.running} onPress={() => void create()} />}
    >
      <FormField label="Title *" placeholder="Assignment title" max={65} {...form.field('title')} />
      <FormField label="Description" placeholder="Description" lines={4} {...form.field('description')} />

      <Field label="Attach Files">
        <View style={styles.row}>
          <Text style={[text.body, styles.wide]}>
            {files.length
              ? `${files.length} ${files.length === 1 ? 'file' : 'files'} selected`
              : 'No files selected'}
          </Text>
          <Button
            small
            kind="outline"
            icon="attach"
            title="Select"
            onPress={() =>
              void picking.pick().then((picked) => form.set({ files: [...form.current().files, ...picked] }))
            }
          />
        </View>
        {files.length > 0 && (
          <FileAttachPreview
            attachedFiles={files}
            onRemoveItem={(at) => form.set({ files: files.filter((_, place) => place !== at) })}
          />
        )}
      </Field>

      <Field label="Assignment Type">
        <Ticks>
          <Tick radio label="Online" checked={online} onPress={() => form.set({ online: true })} />
          <Tick radio label="Offline" checked={!online} onPress={() => form.set({ online: false })} />
        </Ticks>
      </Field>

      <View>
        <Tick
          label="Score"
          checked={scoreExist}
          onPress={() => form.set({ scoreExist: !scoreExist, totalScore: '' })}
        />
        {scoreExist && (
          <FormField
            label="Total Score *"
            keyboard="digits"
            placeholder="0"
            hint="You should evaluate and assign marks to student submissions"
            {...form.field('totalScore')}
          />
        )}
      </View>

      <View>
        <Tick
          label="Grace Period"
          checked={hasGrace}
          onPress={() => form.set({ hasGrace: !hasGrace, grace: '', graceType: GracePeriodType.HOUR })}
        />
        {hasGrace && (
          <Pair>
            <FormField spoken="Grace Period" keyboard="digits" placeholder="0" {...form.field('grace')} />
            <RNPicker
              title="Grace Period"
              value={graceType}
              onValueChange={(value) => form.set({ graceType: value })}
            >
              <RNPickerItem label="Hours" value={GracePeriodType.HOUR} />
              <RNPickerItem label="Days" value={GracePeriodType.DAY} />
            </RNPicker>
          </Pair>
        )}
      </View>

      <Field
        label="Submission Date *"
        hint="Students will be automatically marked as absent if they didn't submit before submission time"
      >
        <Pair>
          <DateField {...form.field('day')} />
          <DateField mode="time" {...form.field('time')} />
        </Pair>
      </Field>

      <Field label="Add Students *" message={form.field('students').message}>
        <View style={styles.row}>
          <Text style={[text.body, styles.wide]}>Assign students to this assignment.</Text>
          <Button
            small
            kind="outline"
            title="Select"
            busy={isChoosing}
            onPress={() => void chooseStudents()}
          />
        </View>
        <ChosenPeople
          title={`Selected Students (${students.length})`}
          people={students}
          onRemove={({ id }) => form.set({ students: students.filter((one) => one.id !== id) })}
        />
      </Field>

      {picking.loading && <FileLoaderIndicator type="filePick" onForceCloseModal={picking.hide} />}
      {files.length > 0 && (
        <UploadProgress
          upload={upload}
          title="Saving. Please wait... :"
          note="This action may take a while if you have attached files with your Assignment."
        />
      )}
    </Screen>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  wide: { flex: 1 },
})
