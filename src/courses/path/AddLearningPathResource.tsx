/*
 * Collects files from the device and uploads them together as one item of a module. The picker
 * opens by itself when the screen appears, and each further pick adds to the files already chosen.
 * After the upload, the new item is told over the hub, from where the editor beneath takes it into
 * its tree, and the screen closes.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { StyleSheet, Text, View, type ScrollView } from 'react-native'
import { moduleFilesAddress } from '@/api/learningPaths'
import { useRecord } from '@/core/kept/cache'
import { LearningPathType } from '@/core/common/enums'
import { observables } from '@/core/hubs/observables'
import type { PickedFileRecord } from '@/records/common'
import type { LearningPathItemRecord } from '@/records/learningPath'
import { Button } from '@/ui/Button'
import { newItem } from '@/ui/data/pathItems'
import { useMaker } from '@/ui/data/useMaker'
import { colors, radius, space, text } from '@/ui/design'
import { FileAttachPreview } from '@/ui/files/FileAttachPreview'
import { FileLoaderIndicator } from '@/ui/files/FileLoaderIndicator'
import { UploadProgress } from '@/ui/files/UploadProgress'
import { usePickFiles } from '@/ui/files/usePickFiles'
import { useUpload } from '@/ui/files/useUpload'
import { Icon } from '@/ui/Icon'
import { useMoves } from '@/ui/navigation/useMoves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { useUnsavedWork } from '@/ui/navigation/useUnsavedWork'
import { Screen } from '@/ui/Screen'
import { Touchable } from '@/ui/Touchable'
import { lessonPapers, paperFields } from './lessonPapers'

/** Puts files into a module of a course, which stay together. */
export function AddLearningPathResource({ route }: ScreenProps<'AddLearningPathResource'>) {
  const moves = useMoves()
  const { courseId, learningPath, isFromContentsPage } = route.params
  const course = useRecord('course', courseId)
  const page = useRef<ScrollView>(null)
  const [chosen, choose] = useState<readonly PickedFileRecord[]>([])
  // Files that are chosen but not sent count as unsaved work, and removing the last one lifts
  // that.
  useUnsavedWork(chosen.length > 0)
  const upload = useUpload(`resources of ${course?.name}`)
  const once = useMaker()
  // The services decide what is too small or too large.
  const picking = usePickFiles({ types: lessonPapers, many: true, checks: [], refuse: () => undefined })
  // Serves both the opening of the screen and the tile, so a first and a later pick behave alike.
  async function pick() {
    const picked = await picking.pick()
    // The picker may stay open for long, so the files are added to the list as it is then, not as
    // it was when picking began. Two files before and three picked make five; a pick that brings
    // none leaves the content as it was.
    choose((before) => [...before, ...picked])
    // The previews need a moment to be laid out; scrolling at once would aim at the old end of the
    // page.
    if (picked.length) setTimeout(() => page.current?.scrollToEnd(), 500)
  }
  // As an effect event this needn't be a dependency, so the empty list below is enough and the
  // picker doesn't open again with later renders.
  const start = useEffectEvent(() => void pick())
  useEffect(() => {
    // Even without a delay the timer matters: if the screen goes away at once, or React runs the
    // effect twice in development, the cleanup cancels the first start and the picker doesn't open
    // twice.
    const timer = setTimeout(() => start())
    return () => clearTimeout(timer)
  }, [])

  async function send() {
    // The address depends on whether the published course or its draft is edited, so a wrong flag
    // would put the files into the other one.
    const address = moduleFilesAddress(courseId, learningPath.id, isFromContentsPage)
    // The request is handed over together with a description of the item it should create: one in
    // this module, of the resources type. The type matters because a module can also hold videos
    // and further modules.
    const content = await upload.run(({ make }) =>
      once(
        make<LearningPathItemRecord>(address, paperFields(chosen)),
        newItem(
          courseId,
          isFromContentsPage,
          learningPath.id,
          ({ type }) => type === LearningPathType.RESOURCES,
        ),
      ),
    )
    // Without an item the upload didn't finish. The screen stays open with its files, so they can
    // be sent again without picking.
    if (!content) return
    // isNew makes the editor scroll to its end if it shows this module; without it the item would
    // still be told, but the list would stay where it is.
    observables.triggerLearningPathContentObservable({
      delete: false,
      content,
      learningPathId: learningPath.id,
      isNew: true,
    })
    moves.close()
  }
  return (
    <Screen
      title={course?.name}
      scroll
      scrollRef={page}
      footer={
        <Button
          title="Upload Resources"
          disabled={!chosen.length || picking.loading}
          busy={upload.running}
          onPress={() => void send()}
        />
      }
    >
      <Text style={text.title}>Add Resource</Text>
      <FileAttachPreview
        attachedFiles={chosen}
        onRemoveItem={(at) => choose((before) => before.filter((_, place) => place !== at))}
      />
      <View style={styles.middle}>
        <Touchable style={styles.tile} onPress={() => void pick()} disabled={picking.loading}>
          <Icon name="add" size={44} color={colors.faint} />
          <Text style={text.small}>{chosen.length ? 'Add more' : 'Select Files'}</Text>
        </Touchable>
      </View>
      {picking.loading && <FileLoaderIndicator type="filePick" onForceCloseModal={picking.hide} />}
      <UploadProgress upload={upload} title="Uploading Resources..." />
    </Screen>
  )
}

const styles = StyleSheet.create({
  middle: { alignItems: 'center' },
  tile: {
    width: 130,
    height: 120,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.xs,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: colors.edge,
    borderRadius: radius.m,
  },
})
