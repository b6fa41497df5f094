/*
 * Searches people by name and enrols the chosen ones in a course, within the seat limit that comes
 * with the route. A press on a row passes through the limit check before it reaches the choice,
 * and Continue sends the ids of the whole choice in one request. The users in the reply are then
 * announced on the shared classroom hub, and the page closes through `done`. While the search box
 * is empty a hint takes the place of the list.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { addSubscriberToCourseApi, findStudentsApi } from '@/api/courseEnrolment'
import { CourseRole } from '@/core/common/enums'
import { ClassroomPageObservables } from '@/core/hubs/classroomPageObservables'
import { showToast } from '@/core/common/toast'
import { useWords } from '@/core/user/me'
import type { CoursePersonRecord } from '@/records/people'
import { Button } from '@/ui/Button'
import { useAction } from '@/ui/data/useAction'
import { usePagedList } from '@/ui/data/usePagedList'
import { space } from '@/ui/design'
import { useMoves } from '@/ui/navigation/useMoves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Notice } from '@/ui/Notice'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { ChosenPeople } from '@/ui/people/ChosenPeople'
import { useChosen } from '@/ui/people/useChosen'
import { Screen } from '@/ui/Screen'
import { SearchBox } from '@/ui/SearchBox'
import { StudentItem } from './StudentItem'

/** What a person already is in the course; undefined for those who can be added. */
export const roleInCourse = ({ role }: CoursePersonRecord): string | undefined =>
  !role || role === CourseRole.GUEST ? undefined : role === CourseRole.SUBSCRIBER ? 'Student' : role

/** Finds people and adds them to a course as students, as far as it has seats. */
export function AddCourseStudents({ route }: ScreenProps<'AddCourseStudents'>) {
  const moves = useMoves()
  // The seat limit is taken from the route as it was handed over; this page doesn't ask the
  // service for it again.
  const { courseID, maxAllowedStudents } = route.params
  const [searchName, setSearchName] = useState('')
  const { course_small } = useWords()
  const list = usePagedList<CoursePersonRecord>({
    key: ['people', courseID],
    search: searchName,
    fresh: true,
    load: (index, size) => findStudentsApi(courseID, searchName, index, size),
    size: 10,
    when: searchName !== '',
    settle: 800,
  })
  // The choice isn't tied to the search text: nothing here clears it when another name is typed.
  // That is why the footer also stays while the box is empty but somebody is chosen.
  const { chosen, has, toggle, remove } = useChosen<CoursePersonRecord>()
  // Takes no argument, since the ids are read from `chosen` itself. Only ids are sent, not the
  // records.
  const adding = useAction(
    () => addSubscriberToCourseApi(courseID, { userIDs: chosen.map(({ id }) => id) }),
    {
      // Announces the users of the reply, not the chosen records, with one event for each: a reply
      // with three users triggers three events.
      saved: (added) =>
        added.forEach((user) =>
          ClassroomPageObservables.triggerCourseSubscriberObservable({ courseID, delete: false, user }),
        ),
      done: () => moves.close(),
    },
  )
  // The limit holds back only new ticks. `has` is tested first so that a chosen person can still
  // be unticked when the choice is full. With a limit of 2 and two people chosen, a press on a
  // third shows the toast, while a press on either of the two takes that one out and frees a
  // place.
  const press = (person: CoursePersonRecord) => {
    if (has(person) || chosen.length < maxAllowedStudents) toggle(person)
    else showToast(`Maximum number of students for this ${course_small} has been reached.`, true)
  }
  return (
    <Screen
      title="Add Students"
      footer={
        (chosen.length > 0 || searchName !== '') && (
          <>
            <ChosenPeople
              title="Selected Students"
              people={chosen}
              onRemove={remove}
              disabled={adding.busy}
            />
            <Button
              title="Continue"
              disabled={!chosen.length}
              busy={adding.busy}
              onPress={() => adding.start()}
            />
          </>
        )
      }
    >
      <SearchBox
        value={searchName}
        onChange={setSearchName}
        placeholder="Search Students"
        autoFocus
        style={styles.search}
      />
      {searchName ? (
        <PagedFlatList
          list={list}
          row={(person) => (
            <StudentItem
              student={person}
              already={roleInCourse(person)}
              isIn
              checked={has(person)}
              disabled={adding.busy}
              onPress={() => press(person)}
            />
          )}
          empty="No Students Found"
        />
      ) : (
        <View style={styles.middle}>
          <Notice icon="search" text="Find Students" />
        </View>
      )}
    </Screen>
  )
}

const styles = StyleSheet.create({
  search: { marginHorizontal: space.l, marginVertical: space.s },
  middle: { flex: 1, justifyContent: 'center' },
})
