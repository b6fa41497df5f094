import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { getCourseUnderClgClassroomsApi, searchCourseUnderClgClassroomsApi } from '@/api/collegeClassrooms'
import { observables } from '@/core/hubs/observables'
import { sameId } from '@/core/ids'
import type { ClassroomRecord } from '@/records/classroom'
import type { ClgClassroomRecord } from '@/records/college'
import { AddRow } from '@/ui/AddRow'
import { useMerge } from '@/ui/data/useMerge'
import { pageSize, usePagedList } from '@/ui/data/usePagedList'
import { colors, space } from '@/ui/design'
import { goTo, push } from '@/ui/navigation/moves'
import type { AppNavigation } from '@/ui/navigation/routes'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { SearchBox } from '@/ui/SearchBox'
import { TileRow } from './TileRow'

/** The subjects that are taught to a section, each a classroom of its own. */
export function ClgCourse({ clgClassroom }: { clgClassroom: ClgClassroomRecord }) {
  const { id } = clgClassroom
  const navigation = useNavigation<AppNavigation>()
  const [typed, setTyped] = useState('')
  const list = usePagedList<ClassroomRecord>({
    key: [id, typed],
    load: (index, size) =>
      typed
        ? searchCourseUnderClgClassroomsApi(id, typed, index, size)
        : getCourseUnderClgClassroomsApi(id, index, size),
    size: pageSize(10, 30),
    settle: 100,
  })
  useMerge(list, observables.getClassroomObservables, {
    mine: ({ collegeClassroomID, channel }) => sameId(collegeClassroomID ?? channel.collegeClassroomID, id),
    record: ({ channel }) => channel,
    known: (old, next) => ({ ...old, ...next }),
  })
  return (
    <View style={styles.page}>
      <AddRow
        verb="Add"
        noun="Course"
        style={styles.add}
        onPress={() => goTo(navigation, 'AddClgCourse', { clgClassroom })}
      />
      <SearchBox value={typed} onChange={setTyped} style={styles.search} />
      <PagedFlatList
        list={list}
        gap={space.s}
        contentStyle={styles.rows}
        row={({ id: classroom, name, time }) => (
          <TileRow
            name={name}
            time={time}
            onPress={() => push(navigation, 'Classroom', { classroom, fromPage: 'ClgClassroom' })}
          />
        )}
        empty="No Courses"
      />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.surface },
  add: { paddingHorizontal: space.l },
  search: { marginHorizontal: space.l, marginVertical: space.s },
  rows: { paddingHorizontal: space.l, paddingTop: space.s },
})
