/*
 * Lists the students of a section with search, a total, and the means to archive or remove each
 * one. The total is the awkward part: the paged list counts what it currently shows, so the number
 * from before a search is kept aside and shown until an unsearched answer has arrived. Removals
 * are announced through a shared observable, which updates both the list and the number kept
 * aside.
 */
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { archiveStudentInClgClassroomApi } from '@/api/archives'
import {
  getStudentsUnderClgClassroomApi,
  removeStudentsFromClgClassroomApi,
  searchStudentsUnderClgClassroomApi,
} from '@/api/collegeClassrooms'
import { ManagedStudent } from '@/classroom'
import { useObservable } from '@/core/hubs/hub'
import { apiLoaderObservables as sections } from '@/core/hubs/collegeClassroomObservables'
import { sameId } from '@/core/common/ids'
import { useInstitution, useWords } from '@/core/user/me'
import type { Id } from '@/records/common'
import type { PersonRecord } from '@/records/people'
import { AddRow } from '@/ui/AddRow'
import { useMerge } from '@/ui/data/useMerge'
import { pageSize, usePagedList } from '@/ui/data/usePagedList'
import { colors, space, text } from '@/ui/design'
import { useMoves } from '@/ui/navigation/useMoves'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { fullName } from '@/ui/people/PersonRow'
import { SearchBox } from '@/ui/SearchBox'

/** The students of a section. */
export function ClgStudents({ clgClassroomId: id }: { clgClassroomId: Id }) {
  const moves = useMoves()
  const [typed, setTyped] = useState('')
  // While a search narrows the list, the section still has as many students as before.
  const [answered, setAnswered] = useState('')
  // The total from before the search, used only while the list is narrowed. With 40 students,
  // typing "an" stores 40 here, and 40 stays on show even if the search finds 3.
  const [all, setAll] = useState(0)
  const list = usePagedList<PersonRecord>({
    key: ['sectionStudents', id],
    search: typed,
    // The search text is captured when the request begins, so the page that comes back is recorded
    // under the words it was asked with, even if the box has changed since.
    load: async (index, size) => {
      const page = await (typed
        ? searchStudentsUnderClgClassroomApi(id, typed, index, size)
        : getStudentsUnderClgClassroomApi(id, index, size))
      // This is set after the await, so a failed request leaves the earlier value in place.
      setAnswered(typed)
      return page
    },
    size: pageSize(10, 30),
    settle: 100,
  })
  // An empty box is not enough. Right after it is cleared the list may still hold the search
  // results, so the last answer must also have been one without words.
  const isWhole = !typed && !answered
  const count = isWhole ? list.count : all
  const search = (words: string) => {
    // The count is stored only on the step from the whole list into a search. Storing it at later
    // keystrokes would replace 40 with the 3 that were found.
    if (isWhole) setAll(list.count)
    setTyped(words)
  }
  const changes = sections.getClgClassroomStudentsObservable
  // Lowers the stored total when a student of this section goes during a search. The list must
  // still hold the student when it is asked, so this stands before the merge that takes the row
  // out.
  useObservable(changes, ({ classroomID, student, delete: gone }) => {
    if (!isWhole && gone && sameId(classroomID, id) && list.holds(student.id)) setAll((held) => held - 1)
  })
  useMerge(list, changes, {
    // Events for all sections come through the same observable, so those of other sections are
    // passed over here.
    mine: ({ classroomID }) => sameId(classroomID, id),
    record: ({ student }) => student,
    unknown: 'end',
  })
  return (
    <View style={styles.page}>
      <AddRow
        verb="Add"
        noun="Students"
        style={styles.add}
        onPress={() => moves.goTo('AddStudentsClgClassroom', { collegeClassroomID: id })}
      />
      {count > 0 && <Text style={styles.count}>Students : {count}</Text>}
      <SearchBox value={typed} onChange={search} style={styles.search} />
      <PagedFlatList
        list={list}
        row={(student) => <Student student={student} clgClassroomId={id} />}
        empty="No Students"
      />
    </View>
  )
}

/**
 * Draws one row and supplies what archiving and removing need. Both requests take the section's id
 * before the student's, and the texts say that the section's courses are affected too.
 */
function Student({ student, clgClassroomId: classroomID }: { student: PersonRecord; clgClassroomId: Id }) {
  const institution = useInstitution()
  // The phone number is passed on only for a student without an email address; one who has both is
  // shown without the number.
  const { id, email, phone } = student
  const { clg_classroom_small } = useWords()
  return (
    <ManagedStudent
      student={{ ...student, phone: email ? undefined : phone }}
      hasProfile={!institution.features?.disableProfileNavigation}
      manage={{
        extend: `To extend ${fullName(student)}’s access, please `,
        from: `this ${clg_classroom_small} and all courses under this ${clg_classroom_small}`,
        archive: (archiveTime) => archiveStudentInClgClassroomApi(classroomID, id, { archiveTime }),
        remove: () => removeStudentsFromClgClassroomApi(classroomID, id),
        removed: 'Student removed successfully',
        // This event reaches the two subscriptions of the list above: one corrects the stored
        // total, the other updates the rows.
        gone: () => sections.triggerClgClassroomStudentsObservable({ classroomID, delete: true, student }),
      }}
    />
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.surface },
  add: { paddingHorizontal: space.l },
  count: { ...text.small, textAlign: 'center', paddingBottom: space.s },
  search: { marginHorizontal: space.l, marginVertical: space.s },
})
