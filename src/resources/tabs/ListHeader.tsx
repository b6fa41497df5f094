/*
 * Places the battery warning over a line with the folder path and, for those who may add, the menu
 * for new resources. A single FolderSheet serves both creating and renaming, opened by the menu or
 * by a request that arrives through an observable. Changes to the resources are also handed to the
 * folder path, beside the list that follows them itself.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useObservable } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import { sameId } from '@/core/common/ids'
import type { ResourceRecord } from '@/records/work'
import { FolderPathStrip } from '@/resources/folders/FolderPathStrip'
import { FolderSheet } from '@/resources/folders/FolderSheet'
import type { useFolderPath } from '@/resources/folders/useFolderPath'
import { changesOf, type Home } from '@/resources/home'
import { colors, inColumn, touch } from '@/ui/design'
import { BatteryOptimization } from './BatteryOptimization'
import { NewMenu } from './NewMenu'

interface Props {
  home: Home
  folders: ReturnType<typeof useFolderPath>
  /** Whether the reader may add something. */
  canAdd: boolean
}

/** Over the resources of a classroom or course: the way to the folder shown, and what can be added to it. */
export function ListHeader({ home, folders, canAdd }: Props) {
  // Undefined means that the sheet is closed, an empty object that a new folder is made, and an
  // object with a folder that this one is renamed.
  const [editing, setEditing] = useState<{ folder?: ResourceRecord }>()
  useObservable(changesOf(home), folders.heed)
  useObservable(
    observables.getShowFolderAddDialogObservable,
    ({ folderToRename: folder, classroomID, fromCourse }) => {
      // The request isn't addressed to one header, so both kind and id are compared: a course and
      // a classroom with equal ids must not answer for each other. A missing fromCourse counts as
      // false, which means a classroom.
      if (!!fromCourse === home.fromCourse && sameId(classroomID, home.id)) setEditing({ folder })
    },
  )
  return (
    <View>
      <BatteryOptimization />
      <View style={styles.line}>
        <FolderPathStrip path={folders.path} onPress={folders.goTo} named />
        {canAdd && <NewMenu home={home} folderId={folders.folderId} onNewFolder={() => setEditing({})} />}
      </View>
      {editing && (
        <FolderSheet
          home={home}
          parentId={folders.folderId}
          folder={editing.folder}
          onClose={() => setEditing(undefined)}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  line: {
    ...inColumn,
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: touch + 12,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.line,
  },
})
