/*
 * Shows one course file as a row, with what can be done to it. useCourseFile does the opening,
 * picking, uploading and deleting; this component decides who sees the row and what a press means.
 * Administrators get a sheet of choices, others open the file directly. The progress views sit
 * beside the row, because they must stay visible after the sheet has closed.
 */
import { mayInCourse } from '@/core/user/rights'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import type { CourseRecord } from '@/records/course'
import { ActionSheet, type ActionButtonRecord } from '@/ui/ActionSheet'
import { colors, radius, space, text } from '@/ui/design'
import { FileLoaderIndicator } from '@/ui/files/FileLoaderIndicator'
import { UploadProgress } from '@/ui/files/UploadProgress'
import { WaitingForFile } from '@/ui/files/WaitingForFile'
import type { GlyphName } from '@/ui/FontIcon'
import { Icon } from '@/ui/Icon'
import { Picture } from '@/ui/Picture'
import { Touchable } from '@/ui/Touchable'
import type { CourseFileKind } from './fileKinds'
import { useCourseFile } from './useCourseFile'

/** One file of a course: everybody opens it, its administrators also change it. */
export function CourseFileRow({ course, kind }: { course: CourseRecord; kind: CourseFileKind }) {
  const { title, icon, noun, view, formats } = kind
  const { file, opening, picking, upload, change, askToDelete } = useCourseFile(course, kind)
  const [isChoosing, setIsChoosing] = useState(false)
  const isAdmin = mayInCourse(course.role, 'administer')
  // A missing file is of interest only to those who run the course; others see no row. The hooks
  // stand above this return, since React needs the same hooks on each render.
  if (!file && !mayInCourse(course.role, 'run')) return null

  // Builds one button of the sheet from its words, icon and task.
  const choice = (words: string, name: GlyphName, run: () => void): ActionButtonRecord => ({
    title: words,
    icon: { type: 'MaterialIcons', name },
    onPress() {
      // The sheet closes before the task starts, so it isn't left open over a file, a picker or a
      // question.
      setIsChoosing(false)
      run()
    },
  })
  // With a noun of 'Brochure' this reads "Upload New Brochure" if there is a file and "Upload
  // Brochure" if there is none.
  const uploading = { ...choice(`Upload ${file ? 'New ' : ''}${noun}`, 'file-upload', change), note: formats }
  const deleting = choice(`Delete ${noun}`, 'delete', askToDelete)
  // Viewing and deleting need a file, so without one uploading is the only choice. The icon is
  // certain to be there, because choice sets it each time.
  const choices = file
    ? [
        choice(view, 'preview', opening.open),
        uploading,
        { ...deleting, icon: { ...deleting.icon!, color: colors.danger } },
      ]
    : [uploading]
  // Someone who runs the course without administering it sees the row of a missing file but can't
  // press it. For others than administrators an enabled row therefore has a file to open. The play
  // sign goes with a thumbnail, and kinds marked isKept show their plain icon even if they have
  // one.
  return (
    <>
      <Touchable
        style={styles.row}
        pressed="shade"
        disabled={!file && !isAdmin}
        onPress={() => (isAdmin ? setIsChoosing(true) : opening.open())}
      >
        <View style={styles.tile}>
          {file?.thumbnail && !kind.isKept ? (
            <>
              <Picture uri={file.thumbnail} />
              <Icon name="play-circle" size={24} color="#fff" />
            </>
          ) : (
            <Icon name={icon} size={22} color="#a85b12" />
          )}
        </View>
        <Text style={[text.strong, styles.title]}>{title}</Text>
        <Icon name="chevron-forward" size={20} color={colors.faint} />
      </Touchable>
      <ActionSheet
        isLight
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
    overflow: 'hidden',
    backgroundColor: '#fdeee0',
  },
  title: { flex: 1 },
})
