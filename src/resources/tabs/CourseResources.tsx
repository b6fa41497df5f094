/*
 * Does for a course what ClassroomResources does for a classroom, on the same folder path, header
 * and list. The fromCourse flag in home makes the difference: the shared parts use it to choose
 * which requests and changes belong here. Adding needs the right to manage the course, and neither
 * a total nor the offline downloads are handled.
 */
import { mayInCourse } from '@/core/user/rights'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useRecord } from '@/core/kept/cache'
import { useObservable } from '@/core/hubs/hub'
import { ClassroomPageObservables } from '@/core/hubs/classroomPageObservables'
import type { Id } from '@/records/common'
import { useFolderBack, useFolderPath } from '@/resources/folders/useFolderPath'
import { CourseResourceItem } from '@/resources/rows/CourseResourceItem'
import { pageSize } from '@/ui/data/usePagedList'
import { colors } from '@/ui/design'
import { FolderList } from './FolderList'
import { ListHeader } from './ListHeader'

/** The files, videos and links of a live course: a tab of its page. Its classrooms can take from them. */
export function CourseResources({ course: id }: { course: Id }) {
  // Without a cached record the page still works by its id, but the role is unknown.
  const course = useRecord('course', id) ?? { id }
  // One lasting object, made from the first id; a changed id prop would not reach it.
  const [home] = useState({ id, fromCourse: true })
  const folders = useFolderPath(home, 'Resources')
  useFolderBack(folders)
  useObservable(ClassroomPageObservables.getResourseFolderMovedObservable, folders.follow)
  const { role } = course
  return (
    <View style={styles.page}>
      <ListHeader home={home} folders={folders} canAdd={mayInCourse(role, 'manage')} />
      <FolderList
        key={folders.folderId}
        home={home}
        folderId={folders.folderId}
        onGone={folders.tellGone}
        size={pageSize(10, 30)}
        row={(resource) => <CourseResourceItem resource={resource} course={course} onFolder={folders.open} />}
      />
    </View>
  )
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.surface } })
