/*
 * Offers the ways to add a resource as an action sheet behind the New button. An entry first
 * closes the sheet and then runs its action, which opens a page, the file picker or the parent's
 * folder sheet. The upload and link pages get the same target, so they know the classroom or
 * course and the folder that was shown.
 */
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { UserRole } from '@/core/common/enums'
import { variables } from '@/core/common/theme'
import { useWords, useMe } from '@/core/user/me'
import type { Id } from '@/records/common'
import type { Home } from '@/resources/home'
import { ActionSheet, type ActionButtonRecord } from '@/ui/ActionSheet'
import { useAfterModalCloses } from '@/ui/afterModalCloses'
import { Button } from '@/ui/Button'
import { space } from '@/ui/design'
import { FileLoaderIndicator } from '@/ui/files/FileLoaderIndicator'
import { usePickFiles } from '@/ui/files/usePickFiles'
import type { GlyphName, IconType } from '@/ui/FontIcon'
import { useMoves } from '@/ui/navigation/useMoves'
import { resourceFiles } from './pickResource'

interface Props {
  home: Home
  /** The folder shown: what is added goes there. */
  folderId: Id | null
  /**
   * Called once the menu has closed; ListHeader opens its folder sheet from here.
   */
  onNewFolder(): void
}

/** The ways to add something to the folder shown. */
export function NewMenu({ home, folderId, onNewFolder }: Props) {
  const me = useMe()
  const words = useWords()
  const moves = useMoves()
  const afterModalCloses = useAfterModalCloses()
  const [isOpen, setIsOpen] = useState(false)
  const picking = usePickFiles(resourceFiles)
  const { id: classroomId, fromCourse } = home
  // At the top level folderId is null, which is passed on as undefined, like a parameter left out.
  const target = { classroomId, fromCourse, folderId: folderId ?? undefined }

  // One file is taken per run: the first of those picked. When the list comes back empty, document
  // is undefined and no page opens.
  async function uploadFile() {
    const [document] = await picking.pick()
    if (document) moves.push('UploadResources', { ...target, document })
  }
  // Builds one row of the sheet, so closing and waiting are written once and hold for all entries.
  const entry = (title: string, type: IconType, name: GlyphName, run: () => void): ActionButtonRecord => ({
    title,
    icon: { type, name, color: variables.primaryDark },
    onPress: () => {
      setIsOpen(false)
      // The action waits until the sheet is gone, because iOS can't reliably present a picker or
      // another modal while one is being dismissed.
      afterModalCloses(run)
    },
  })
  const entries = [
    entry('New Folder', 'MaterialIcons', 'create-new-folder', onNewFolder),
    entry('Upload File', 'MaterialIcons', 'note-add', () => void uploadFile()),
    entry('Add Youtube Video', 'Ionicons', 'logo-youtube', () => moves.push('UploadYoutubeLink', target)),
    entry('Add Website Link', 'Ionicons', 'globe-outline', () => moves.push('UploadWebsiteLink', target)),
  ]
  // Importing from a course is added for an admin in a classroom; with fromCourse set, the entry
  // is left out whatever the role.
  if (!fromCourse && me.role === UserRole.ADMIN)
    entries.push(
      entry(`Add From ${words.course}`, 'MaterialCommunityIcons', 'file-import', () =>
        moves.push('CourseFileImport', { classroomId, isFromCourse: false }),
      ),
    )
  return (
    <>
      <Button small title="New" icon="add" onPress={() => setIsOpen(true)} style={styles.button} />
      <ActionSheet
        visible={isOpen}
        header="Add Resource"
        actionButtons={entries}
        onRequestClose={() => setIsOpen(false)}
        isLight
      />
      {picking.loading && <FileLoaderIndicator type="filePick" onForceCloseModal={picking.hide} />}
    </>
  )
}

const styles = StyleSheet.create({ button: { alignSelf: 'center', marginRight: space.m } })
