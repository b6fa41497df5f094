/*
 * Lists the classrooms of a student as numbered rows that lead to the tests of each. The whole
 * list is asked for in one go, and the pressed classroom travels on as a complete record, together
 * with whose results these are, so that the next page can choose its own call.
 */
import { StyleSheet, Text } from 'react-native'
import { getClassroomForAdminApi, getClassroomForStudentApi } from '@/api/studentRecords'
import { useWords } from '@/core/user/me'
import type { ClassroomRecord } from '@/records/classroom'
import type { Id } from '@/records/common'
import { usePagedList, wholeList } from '@/ui/data/usePagedList'
import { space, text } from '@/ui/design'
import { LeadingRow } from '@/ui/LeadingRow'
import { useMoves } from '@/ui/navigation/useMoves'
import { PagedFlatList } from '@/ui/PagedFlatList'

/** The classrooms of a student, each with the tests that were taken there. */
export function ClassTest({ userId, isMyprofile }: { userId: Id; isMyprofile: boolean }) {
  const words = useWords()
  const moves = useMoves()
  // Both the user and the flag belong to the key, since the flag decides which call fills the
  // list.
  const list = usePagedList<ClassroomRecord>({
    key: ['testClassrooms', userId, isMyprofile],
    // The student's call takes no user id; the staff's call has to name the student.
    load: () => (isMyprofile ? getClassroomForStudentApi() : getClassroomForAdminApi(userId)),
    size: wholeList,
  })
  return (
    <PagedFlatList
      list={list}
      head={<Text style={styles.heading}>{words.classroom}s</Text>}
      empty="No Classes Found"
      row={(classroom, place) => (
        <LeadingRow
          place={place}
          title={classroom.name}
          onPress={() => moves.goTo('ClassroomSingleView', { classroom, isMyprofile, userId })}
        />
      )}
    />
  )
}

const styles = StyleSheet.create({
  heading: { ...text.heading, paddingHorizontal: space.l, paddingTop: space.l, paddingBottom: space.s },
})
