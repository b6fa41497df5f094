import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { classroomService } from '@/core/services/address'
import { CourseRole } from '@/core/common/enums'
import { observables } from '@/core/hubs/observables'
import { showToast } from '@/core/common/toast'
import type { CourseFileRecord, CourseRecord } from '@/records/course'
import { ActionSheet, type ActionButtonRecord } from '@/ui/ActionSheet'
import { useAsk } from '@/ui/ask'
import { useAction } from '@/ui/data/useAction'
import { colors, radius, space, text } from '@/ui/design'
import { stillOf } from '@/ui/files/fileFields'
import { FileLoaderIndicator } from '@/ui/files/FileLoaderIndicator'
import { measureMedia } from '@/ui/files/measureMedia'
import { type FileRules, type Refusal, refusalText } from '@/ui/files/pickRules'
import { UploadProgress } from '@/ui/files/UploadProgress'
import { useOpenFile } from '@/ui/files/useOpenFile'
import { usePickFiles } from '@/ui/files/usePickFiles'
import { useUpload } from '@/ui/files/useUpload'
import { WaitingForFile } from '@/ui/files/WaitingForFile'
import { Icon, type IconName } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'

export interface CourseFileKind {
  field: 'brochure' | 'syllabus' | 'video'
  title: string
  icon: IconName
  /** What the choices call it. */
  noun: string
  view: string
  types: readonly string[]
  rules: FileRules
  /** The version of the service's address, and the form's field. */
  address: 'v1' | 'v2'
  part: string
  remove(course: CourseRecord): Promise<unknown>
}

/** One file of a course: everybody opens it, its administrators also change it. */
export function CourseFileRow({ course, kind }: { course: CourseRecord; kind: CourseFileKind }) {
  const { field, title, icon, noun, view, types, rules, address, part, remove } = kind
  const { id, name, role } = course
  const file: CourseFileRecord | undefined = course[field]?.originalFile ? course[field] : undefined
  const ask = useAsk()
  const [isChoosing, setIsChoosing] = useState(false)
  const tell = (changed: CourseFileRecord | undefined) =>
    observables.triggerCourseObservable({ delete: false, course: { ...course, [field]: changed } })

  const ending = (file?.fileID ?? file?.originalFile.split('?')[0] ?? '').split('.').at(-1)!.toLowerCase()
  const opening = useOpenFile({
    uri: file?.originalFile ?? '',
    type: field === 'video' ? 'video/mp4' : `application/${ending}`,
    title: `${name} ${title}.${ending}`,
  })

  const picking = usePickFiles({
    types,
    ...rules,
    refuse: (why: Refusal) =>
      void ask({ title: 'Alert', text: refusalText(why), icon: 'warning-outline', yes: 'OK' }),
  })
  const upload = useUpload()
  async function change() {
    setIsChoosing(false)
    const [picked] = await picking.pick()
    if (!picked) return
    const still = stillOf(await measureMedia(picked))
    const url =
      address === 'v2'
        ? classroomService`/v2/course/${id}/${field}`
        : classroomService`/v1/course/${id}/${field}`
    const stored = await upload.run(({ send }) =>
      send<CourseFileRecord>(url, [
        { name: part, file: picked },
        ...(still ? [{ name: 'thumbnail', file: still }] : []),
      ]),
    )
    if (!stored) return
    tell(stored)
    showToast(`${noun} uploaded`)
  }

  const deletion = useAction(() => remove(course), {
    said: `${noun} deleted`,
    saved: () => tell(undefined),
  })
  async function askDelete() {
    setIsChoosing(false)
    const yes = await ask({
      title: `Delete ${noun}`,
      text: `Are you sure you want to delete this ${noun.toLowerCase()}?`,
      icon: 'trash',
      tone: 'danger',
      yes: 'Delete',
      no: 'Cancel',
    })
    if (yes) deletion.start()
  }

  const isAdmin = role === CourseRole.ADMIN
  if (!file && !isAdmin) return null
  const choices: ActionButtonRecord[] = [
    ...(file
      ? [
          {
            title: view,
            icon: { type: 'MaterialIcons' as const, name: 'preview' },
            onPress() {
              setIsChoosing(false)
              opening.open()
            },
          },
        ]
      : []),
    {
      title: file ? `Upload New ${noun}` : `Upload ${noun}`,
      icon: { type: 'MaterialIcons', name: 'file-upload' },
      onPress: () => void change(),
    },
    ...(file
      ? [
          {
            title: `Delete ${noun}`,
            icon: { type: 'MaterialIcons' as const, name: 'delete', color: colors.danger },
            onPress: () => void askDelete(),
          },
        ]
      : []),
  ]
  return (
    <>
      <Touchable
        style={styles.row}
        pressed="shade"
        onPress={() => (isAdmin ? setIsChoosing(true) : opening.open())}
      >
        <View style={styles.tile}>
          <Icon name={icon} size={22} color="#a85b12" />
        </View>
        <Text style={[text.strong, styles.title]}>{title}</Text>
        <Icon name="chevron-forward" size={20} color={colors.faint} />
      </Touchable>
      <ActionSheet
        visible={isChoosing}
        header={title}
        onRequestClose={() => setIsChoosing(false)}
        actionButtons={choices}
      />
      <WaitingForFile percent={opening.percent} plain />
      {picking.loading && <FileLoaderIndicator type="filePick" onForceCloseModal={picking.hide} />}
      <UploadProgress upload={upload} title="Uploading..." />
    </>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m, minHeight: 52 },
  tile: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.m,
    backgroundColor: '#fdeee0',
  },
  title: { flex: 1 },
})
