/*
 * Draws the form for a new notice and sends it. The course and classroom pickers decide the scope,
 * the scope decides which audiences can be ticked, and the ticked codes decide which member ids
 * are loaded. Saving gathers all of this with the message and the file into one upload, which runs
 * inside sendText and once; after that the new record is announced and the screen closes. Course,
 * classroom and codes are separate pieces of state that must agree, so the pickers change them
 * through choose.
 */
import { useRef, useState } from 'react'
import { StyleSheet, Text, View, type ScrollView } from 'react-native'
import { getAllClassroomApi, getClassromMemberByrolesApi } from '@/api/classrooms'
import { getAllCoursesApi } from '@/api/courses'
import { getCourseMemberByrolesApi } from '@/api/courseStudents'
import { getAnnouncementsApi, newNoticeAddress } from '@/api/notices'
import { somethingWrong } from '@/core/services/failure'
import { observables } from '@/core/hubs/observables'
import { showFailure, showToast } from '@/core/common/toast'
import { useWords } from '@/core/user/me'
import type { FormField as SentField } from '@/platform/form/types'
import type { Id, PickedFileRecord } from '@/records/common'
import type { AnnouncementRecord } from '@/records/notice'
import { Button } from '@/ui/Button'
import { useLoad } from '@/ui/data/useLoad'
import { useMaker } from '@/ui/data/useMaker'
import { useSentText } from '@/ui/data/useSentText'
import { useReloadOnFocus } from '@/ui/data/useReloadOnFocus'
import { space, text } from '@/ui/design'
import { Field } from '@/ui/Field'
import { DocumentPreview } from '@/ui/files/DocumentPreview'
import { FileLoaderIndicator } from '@/ui/files/FileLoaderIndicator'
import { UploadProgress } from '@/ui/files/UploadProgress'
import { usePickFiles } from '@/ui/files/usePickFiles'
import { useUpload } from '@/ui/files/useUpload'
import { FormField } from '@/ui/FormField'
import { useMoves } from '@/ui/navigation/useMoves'
import { useUnsavedWork } from '@/ui/navigation/useUnsavedWork'
import { Problem } from '@/ui/Problem'
import { RNPicker, RNPickerItem } from '@/ui/RNPicker'
import { Screen } from '@/ui/Screen'
import { documents } from '@/ui/files/pickable'
import { Tick } from '@/ui/Tick'
import { audiences, memberRoles, toggled } from './audiences'

/**
 * Picker value for no choice. Scope, loads and sent fields test course and classroom for truth, so
 * it has to be falsy.
 */
const all = ''
const codesOf = (scope: keyof typeof audiences) => audiences[scope].map(({ code }) => code)
const attachable = [...documents, 'image/*']

/** Those of a course or classroom who get the notice, by the audiences that are ticked. */
function useReaders(course: Id, classroom: Id, codes: readonly number[]) {
  // Codes 4 and 6 become the admin and subscriber roles of a course; the enterprise codes 0 to 3
  // carry no role and drop out.
  const roles = memberRoles(codes)
  // Sorting a copy of the roles keeps the key independent of the order of ticking: 6 then 4 gives
  // the same key as 4 then 6. Without a course there is nothing to load, because an enterprise
  // notice carries no member ids.
  return useLoad(
    ['noticeReaders', course, classroom, ...[...roles].sort()],
    () =>
      classroom
        ? getClassromMemberByrolesApi(classroom, { roles })
        : getCourseMemberByrolesApi(course, { roles }),
    { when: !!course, fresh: true },
  )
}

/** Publishes a notice on the board: for everybody, for a course, or for one of its classrooms. */
export function CreateAnnouncement() {
  const moves = useMoves()
  const words = useWords()
  const [message, setMessage] = useState('')
  const [error, setError] = useState('')
  const [file, setFile] = useState<PickedFileRecord>()
  // Only a message or a file counts as work to lose; a changed picker or tick alone does not.
  useUnsavedWork(!!message || !!file)
  const [course, setCourse] = useState<Id>(all)
  const [classroom, setClassroom] = useState<Id>(all)
  // The narrowest choice wins: with both a course and a classroom set, the scope is the classroom.
  const scope = classroom ? 'classroom' : course ? 'course' : 'enterprise'
  // These are the four enterprise codes, matching the scope in which the form starts.
  const [codes, setCodes] = useState<readonly number[]>([0, 1, 2, 3])
  const scroll = useRef<ScrollView>(null)

  const courses = useLoad(['coursePicker'], getAllCoursesApi)
  // The course is part of the key, so the classrooms of one course are not taken for those of
  // another.
  const classrooms = useLoad(['classroomPicker', course], () => getAllClassroomApi(course), {
    when: !!course,
  })
  const readers = useReaders(course, classroom, codes)
  // Whoever has joined since the form was opened reads it, too.
  useReloadOnFocus(readers.reload)

  const picking = usePickFiles({
    types: attachable,
    checks: ['small'],
    atLeast: 1,
    refuse: () => showToast('Selected image file cannot be used.'),
  })
  const upload = useUpload('announcement')
  const once = useMaker()
  const sendText = useSentText({
    place: 'notice',
    text: message,
    restore: setMessage,
    // Hands over the message texts of the first 20 notices on the server, to compare with the text
    // being sent.
    stored: async () => (await getAnnouncementsApi(0, 20)).body.map(({ msg }) => msg),
  })
  // Sets all three states together and ticks every audience of the new scope. The scopes share no
  // codes, so old ticks would mean nothing in the new one. Picking course 12 gives 4, 7, 5, 6;
  // picking a classroom in it then gives 8, 9, 11, 10. The course picker passes no classroom, so
  // one from the previous course cannot linger.
  const choose = (nextCourse: Id, nextClassroom: Id) => {
    setCourse(nextCourse)
    setClassroom(nextClassroom)
    setCodes(codesOf(nextClassroom ? 'classroom' : nextCourse ? 'course' : 'enterprise'))
  }
  async function attach() {
    setError('')
    const [picked] = await picking.pick()
    // Picking nothing keeps the file that was attached before.
    if (!picked) return
    setFile(picked)
    // The preview is drawn only after the state change, so the scroll waits 300 ms for the content
    // to grow. The ref may be empty by then if the screen has closed.
    setTimeout(() => scroll.current?.scrollToEnd(), 300)
  }

  async function save() {
    if (!message && !file) return setError('Message or attachment file is required')
    // Without its members a notice would reach nobody they stand for.
    if (course && readers.failed) {
      // Nothing is sent in this case; the members are loaded again and the user has to press Save
      // once more.
      showFailure(somethingWrong)
      return readers.reload()
    }
    // Lists go out as indexed names. Course 12 with codes 4 and 6 and readers 31 and 40 gives
    // courseID 12, privacy[0] 4, privacy[1] 6, userIDs[0] 31 and userIDs[1] 40. For the enterprise
    // scope only msg and the privacy entries remain.
    const texts: [string, unknown][] = [
      ['msg', message],
      ...(course ? [['courseID', course] as [string, unknown]] : []),
      ...(classroom ? [['classroomID', classroom] as [string, unknown]] : []),
      ...codes.map((code, at): [string, unknown] => [`privacy[${at}]`, code]),
      ...((course && readers.data) || []).map((id, at): [string, unknown] => [`userIDs[${at}]`, id]),
    ]
    const fields: SentField[] = texts.map(([name, value]) => ({ name, text: String(value) }))
    if (file) fields.push({ name: 'file', file })
    const url = newNoticeAddress()
    // Recognises this notice among those on the server by its trimmed text and by whether it has
    // an attachment, not by which file that is. A missing msg counts as empty text, so a notice
    // with a file alone can match, too.
    const isThis = ({ msg, img }: AnnouncementRecord) =>
      (msg ?? '').trim() === message.trim() && !!img === !!file
    const notice = await sendText(message, () =>
      upload.run(({ make }) =>
        once(make<AnnouncementRecord>(url, fields), {
          list: () => getAnnouncementsApi(0, 20),
          find: (made) => made.find(isThis),
        }),
      ),
    )
    // Without a record the form stays open with its text, file and ticks.
    if (!notice) return
    // The notice board merges from the announcement observable, so it can show the record without
    // loading again.
    observables.triggerAnnouncementObservable({ delete: false, notice })
    moves.close()
  }

  // Each change of course, classroom or ticks can start another load of readers. Saving waits for
  // it, or the codes would go out without the member ids that belong to them.
  const isWaiting = !!course && readers.loading
  return (
    <Screen
      scroll
      scrollRef={scroll}
      title="Add New Announcement"
      footer={
        <>
          <Problem style={styles.error}>{error}</Problem>
          <Button title="Save" busy={upload.running} disabled={isWaiting} onPress={() => void save()} />
        </>
      }
    >
      <FormField
        label="Message"
        lines={4}
        placeholder="Type here..."
        value={message}
        onChange={(typed) => {
          setMessage(typed)
          setError('')
        }}
      />
      <Field label={`Select a ${words.course}`}>
        <RNPicker
          title={`Select a ${words.course}`}
          value={course}
          loading={courses.loading}
          onValueChange={(id) => choose(id, all)}
        >
          <RNPickerItem label="All" value={all} />
          {courses.data?.map(({ id, name = '' }) => (
            <RNPickerItem key={id} label={name} value={id} />
          ))}
        </RNPicker>
      </Field>
      <Field label={`Select a ${words.classroom}`}>
        <RNPicker
          title={`Select a ${words.classroom}`}
          value={classroom}
          enabled={!!course}
          loading={!!course && classrooms.loading}
          onValueChange={(id) => choose(course, id)}
        >
          <RNPickerItem label="All" value={all} />
          {((course && classrooms.data) || []).map(({ id, name = '' }) => (
            <RNPickerItem key={id} label={name} value={id} />
          ))}
        </RNPicker>
      </Field>
      <Field label="Privacy">
        {audiences[scope].map(({ code, label }) => (
          <Tick
            key={code}
            label={label()}
            checked={codes.includes(code)}
            onPress={() => setCodes(toggled(codes, code))}
          />
        ))}
      </Field>
      <Field label="Select File">
        <View style={styles.row}>
          <Text style={[text.small, styles.wide]}>Choose a file to attach with your announcement.</Text>
          <Button small kind="outline" icon="attach" title="Select" onPress={() => void attach()} />
        </View>
        {file && <DocumentPreview document={file} page="create" onClosePressed={() => setFile(undefined)} />}
      </Field>
      {picking.loading && <FileLoaderIndicator type="filePick" onForceCloseModal={picking.hide} />}
      <UploadProgress
        upload={upload}
        title="Saving. Please Wait... :"
        note="This action may take a while if you have attached files with your announcement"
      />
    </Screen>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  wide: { flex: 1 },
  error: { paddingBottom: space.s },
})
