/*
 * Collects a student's hand-in and sends it. Chosen files, photos and recordings all end in `add`,
 * which appends them to the form's `documents`, next to the typed `description`. `submit` waits
 * for a pending photo, checks the form, asks, sends text and files in one request, and announces
 * the returned record on the hub. A photo doesn't come back from the camera page as a result, but
 * through an observable.
 */
import { useRef, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { fileFields } from '@/ui/files/fileFields'
import { pickable, pictureBox } from '@/ui/files/pickable'
import { handInAddress } from '@/api/assignments'
import { failureText } from '@/core/services/failure'
import { useObservable } from '@/core/hubs/hub'
import { assignmentObservables } from '@/core/hubs/assignmentObservables'
import { getIsLiveClassCameraOff } from '@/core/live/liveClassroomData'
import { showToast } from '@/core/common/toast'
import type { AssignmentRecord } from '@/records/assignment'
import type { Id, PickedFileRecord } from '@/records/common'
import { useAsk } from '@/ui/ask'
import { Button } from '@/ui/Button'
import { useSentText } from '@/ui/data/useSentText'
import { colors, space, text } from '@/ui/design'
import { FileAttachPreview } from '@/ui/files/FileAttachPreview'
import { FileLoaderIndicator } from '@/ui/files/FileLoaderIndicator'
import { refusalText } from '@/ui/files/pickRules'
import { UploadProgress } from '@/ui/files/UploadProgress'
import { usePickFiles } from '@/ui/files/usePickFiles'
import { useUpload } from '@/ui/files/useUpload'
import { useForm, type Check } from '@/ui/form/useForm'
import { FormField } from '@/ui/FormField'
import { PipModule } from '@/ui/media/PipModule'
import { useMoves } from '@/ui/navigation/useMoves'
import { OutlineButtonCircular } from '@/ui/OutlineButtonCircular'
import { Icon } from '@/ui/Icon'
import { useMicrophone } from '@/ui/recorder/useMicrophone'
import { VoiceRecorder } from '@/ui/recorder/VoiceRecorder'
import { getAssignmentStudentCapturedImageObservable } from './capturedPhoto'

interface Props {
  assignment: AssignmentRecord
  classroomID: Id
}

interface HandIn {
  documents: readonly PickedFileRecord[]
  description: string
}

/**
 * Either part is enough, but a message of blanks counts as none. The complaint is tied to
 * `description`, also when files would have done.
 */
const checks: readonly Check<HandIn>[] = [
  {
    test: ({ documents, description }) =>
      documents.length || description.trim()
        ? null
        : { description: 'Please attach files or enter a message' },
  },
]

/** A student's hand-in: a message, and files, photos and recordings. */
export function AttendAssignment({ assignment: { id, title, absent }, classroomID }: Props) {
  const moves = useMoves()
  const ask = useAsk()
  const mayRecord = useMicrophone()
  const form = useForm<HandIn>({ documents: [], description: '' }, checks)
  const { documents, description } = form.values
  // The id in `place` keeps the texts of different assignments apart. Only the text is restored,
  // not the files.
  const sendText = useSentText({
    place: `assignment/${id}`,
    text: description,
    restore: (sent) => form.set({ description: sent }),
  })
  const [isRecording, setIsRecording] = useState(false)
  const picking = usePickFiles({
    types: pickable,
    many: true,
    fit: pictureBox,
    refuse: (why, { name }) =>
      showToast(why === 'small' ? `Invalid file ${name}, Choose another file` : refusalText(why, name)),
  })
  // The service's message is compared word for word; any other wording falls through to
  // `failureText`.
  const upload = useUpload(`assignment "${title}"`, (error) =>
    error.message === 'Assignment expired' ? 'Assignment expired!' : failureText(error),
  )
  // Reads `form.current()` and not the `documents` of this render, because files arrive later than
  // the render that made the callback. If the picker opens on an empty form and a photo is
  // attached meanwhile, two chosen files make three documents; the older value would drop the
  // photo.
  const add = (files: readonly PickedFileRecord[]) =>
    form.set({ documents: [...form.current().documents, ...files] }, 'description')
  // A photo needs a moment before it is attached, and mustn't be left out by a quick press.
  const photo = useRef<Promise<void>>(undefined)
  // The photo passes through `picking` like a chosen file, and what comes out of that is attached.
  useObservable(getAssignmentStudentCapturedImageObservable, (taken) => {
    photo.current = picking.accept([taken]).then(add)
  })

  function takePhoto() {
    // A live class that has the camera on keeps it: the student gets a toast, and neither the
    // floating player nor the page changes.
    if (!getIsLiveClassCameraOff()) return showToast('Camera is already in use')
    void PipModule.closePipVideoPlayerActivity()
    moves.push('CameraScreen', { classroomId: classroomID, from: 'assignmnet', messageOfaChat: false })
  }
  // The recorder opens only if the microphone may be used; a refusal leaves it closed.
  const record = async () => setIsRecording(await mayRecord())

  // The order matters. If the check came before the wait, a hand-in with nothing but a photo still
  // in preparation would be refused as empty.
  async function submit() {
    await photo.current
    if (!form.check()) return
    const yes = await ask({
      title: 'Submit Assignment',
      text: 'Are you sure you want to submit this assignment?',
      icon: 'create-outline',
      yes: 'Continue',
      no: 'Cancel',
    })
    if (!yes) return
    // Taken after the yes, as one snapshot for both text and files, so that the two parts of the
    // request belong together.
    const handedIn = form.current()
    // The files are made into fields inside `upload.run`, so their preparation is already part of
    // the running upload. The description goes along even when it's empty.
    const reply = await sendText(handedIn.description, () =>
      upload.run(async ({ send }) =>
        send<AssignmentRecord>(
          handInAddress(id),
          [{ name: 'description', text: handedIn.description }, ...(await fileFields(handedIn.documents))],
          { method: 'PUT' },
        ),
      ),
    )
    // Without a reply nothing is announced, and the form keeps its content for another try.
    if (reply)
      assignmentObservables.triggerAssignmentObservable({
        delete: false,
        assignment: reply,
        classroomID,
      })
  }

  // While this holds, the three buttons for media are hidden.
  const isBusy = isRecording || upload.running
  // The service decides what is late: a form that was begun stays, whatever the deadline made of its student.
  const [isBegun, setIsBegun] = useState(false)
  // Sets state while rendering, which React answers by rendering again at once; the `!isBegun`
  // guard keeps that from looping. It isn't set back: a student who types a letter and deletes it
  // keeps the form, even if `absent` arrives afterwards.
  if (!isBegun && (isBusy || picking.loading || documents.length || description)) setIsBegun(true)
  // Must stay below the hooks, as React needs the same ones to run on each render.
  if (absent && !isBegun) return <Text style={styles.absent}>You are absent</Text>
  // `as const` keeps the icon names as literal types; as plain strings they would lose their link
  // to the names `Icon` knows.
  const ways = [
    { icon: 'attach', label: 'Attach files', onPress: () => void picking.pick().then(add) },
    { icon: 'camera', label: 'Take a photo', onPress: takePhoto },
    { icon: 'mic', label: 'Record', onPress: () => void record() },
  ] as const
  // Files are removed by their position, so of two with the same name only the chosen one goes.
  // The progress is shown just for hand-ins with files; for a text alone the busy button has to
  // do.
  return (
    <>
      <Text style={text.heading}>Submit Assignment</Text>
      <View style={styles.row}>
        <Text style={[text.body, styles.label]}>Attach Media</Text>
        {!isBusy &&
          ways.map(({ icon, label, onPress }) => (
            <OutlineButtonCircular
              key={icon}
              size={44}
              label={label}
              onPress={onPress}
              icon={<Icon name={icon} size={22} color={colors.accent} />}
            />
          ))}
      </View>
      {isRecording && (
        <VoiceRecorder
          screenName="assignemnt"
          onRecorded={(file) => add([file])}
          onClose={() => setIsRecording(false)}
        />
      )}
      {documents.length > 0 && (
        <FileAttachPreview
          attachedFiles={documents}
          onRemoveItem={(at) => form.set({ documents: documents.filter((_, place) => place !== at) })}
        />
      )}
      <FormField lines={4} placeholder="Write something here.." {...form.field('description')} />
      <Button title="Submit" busy={upload.running} disabled={isRecording} onPress={() => void submit()} />
      {picking.loading && <FileLoaderIndicator type="filePick" onForceCloseModal={picking.hide} />}
      {documents.length > 0 && (
        <UploadProgress
          upload={upload}
          title="Saving. Please wait... :"
          note="This action may take a while if you have attached files with your Assignment."
        />
      )}
    </>
  )
}

/**
 * The minimum height of the row equals the size of its buttons, 44, so the page doesn't jump when
 * they are hidden.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.xs, minHeight: 44 },
  label: { flex: 1 },
  absent: { ...text.strong, textAlign: 'center', color: colors.danger },
})
