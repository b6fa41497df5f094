/*
 * Shows one folder of a classroom at a time. The path in useFolderPath is the shared state: the
 * header displays it and walks along it, a folder's row extends it through folders.open, and its
 * folderId tells the list what to load. That id is also the list's key, so a change of folder
 * mounts a fresh list instead of reusing the old pages.
 */
import { mayInClassroom } from '@/core/user/rights'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useRecord } from '@/core/kept/cache'
import { setTotalResources } from '@/core/kept/classroomTotals'
import { useObservable } from '@/core/hubs/hub'
import { ClassroomPageObservables } from '@/core/hubs/classroomPageObservables'
import type { Id } from '@/records/common'
import { useFolderBack, useFolderPath } from '@/resources/folders/useFolderPath'
import { ResourceItem } from '@/resources/rows/ResourceItem'
import { pageSize } from '@/ui/data/usePagedList'
import { colors } from '@/ui/design'
import { FolderList } from './FolderList'
import { ListHeader } from './ListHeader'
import { OfflineDownloads } from './OfflineDownloads'

/** The files, videos and links of a classroom: a tab of its page. */
export function ClassroomResources({ classroom: id }: { classroom: Id }) {
  // Until the cache has the record, an object with just the id stands in, so role is undefined for
  // the rights check.
  const classroom = useRecord('classroom', id) ?? { id }
  // Held in state so that the children get the same object in each render. It keeps the first id,
  // so another classroom needs a new mount.
  const [home] = useState({ id, fromCourse: false })
  const folders = useFolderPath(home, 'Resources')
  useFolderBack(folders)
  useObservable(ClassroomPageObservables.getResourseFolderMovedObservable, folders.follow)
  const { role } = classroom
  return (
    <View style={styles.page}>
      <ListHeader home={home} folders={folders} canAdd={mayInClassroom(role, 'teach')} />
      <OfflineDownloads classroomId={id} />
      <FolderList
        key={folders.folderId}
        home={home}
        folderId={folders.folderId}
        onGone={folders.tellGone}
        size={pageSize(15, 30)}
        // What a folder holds is a part of it.
        onCount={(count) => folders.folderId === null && setTotalResources(id, count)}
        row={(resource) => <ResourceItem resource={resource} classroom={classroom} onFolder={folders.open} />}
      />
    </View>
  )
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.surface } })
