/*
 * Shows a page with a search box above a paged list of students, each of whom can be ticked. The
 * typed name decides which service fills the list, while the ticks are read from and written to
 * the students object of the caller. Nothing has to be handed back on leaving, because each tick
 * has already changed that shared state.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { getAllFollowersOfClassroomApi, searchSubscribersApi } from '@/api/classroomMembers'
import type { Id } from '@/records/common'
import type { ClassroomSubscriberRecord } from '@/records/people'
import { Button } from '@/ui/Button'
import { usePagedList } from '@/ui/data/usePagedList'
import { space } from '@/ui/design'
import { Header } from '@/ui/Header'
import { useBack } from '@/ui/navigation/back'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { Screen } from '@/ui/Screen'
import { SearchBox } from '@/ui/SearchBox'
import { StudentTick } from './StudentTick'
import type { Students } from './useStudents'

interface Props {
  classroomID: Id
  students: Students
  onBackPress(): void
}

/** Finds students of a large class to tick them off; it covers the form meanwhile. */
export function SearchStudents({ classroomID, students, onBackPress }: Props) {
  // Kept untrimmed, so that the box shows what was typed; the blanks around it are cut only for
  // the service.
  const [searchName, setSearchName] = useState('')
  const list = usePagedList<ClassroomSubscriberRecord>({
    key: ['attendanceSearch', classroomID],
    search: searchName,
    fresh: true,
    // A box with nothing but blanks counts as no search. The whole class is then asked for in one
    // call, which takes neither index nor size; only a search is fetched by pages.
    load: (index, size) =>
      searchName.trim()
        ? searchSubscribersApi(classroomID, searchName.trim(), index, size)
        : getAllFollowersOfClassroomApi(classroomID),
    size: 30,
    settle: 300,
    onRefresh: 'empty',
  })
  // Ends in the same onBackPress as the header and "Continue", so none of the three ways out
  // discards a tick.
  useBack(() => {
    onBackPress()
    return true
  })
  return (
    <View style={styles.page}>
      <Header onBackPress={onBackPress} middleComponent={{ text: 'Select Students' }} />
      <Screen footer={<Button title="Continue" disabled={list.refreshing} onPress={onBackPress} />}>
        <SearchBox value={searchName} onChange={setSearchName} autoFocus style={styles.search} />
        <PagedFlatList
          list={list}
          row={(student) => (
            <StudentTick
              student={student}
              isPresent={students.isPresent(student)}
              disabled={students.isLocked(student)}
              onPress={students.toggle}
            />
          )}
          empty="No Students Found"
        />
      </Screen>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  search: { margin: space.l, marginBottom: space.s },
})
