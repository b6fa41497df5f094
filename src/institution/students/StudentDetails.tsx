/*
 * Shows one student's entry and courses from the record that came with the route. A course without
 * classrooms is a plain link to its page; one with classrooms unfolds to show a link to the course
 * and one for each classroom. Classroom taps from all courses go through a single
 * `useOpenClassroom`, which reports back the id being opened so that its row can look busy.
 */
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { useWords } from '@/core/user/me'
import { EntryCard } from '@/institution/registers/EntryCard'
import { LinkRow } from '@/institution/registers/LinkRow'
import { useOpenClassroom } from '@/institution/registers/useOpenClassroom'
import type { Id } from '@/records/common'
import type { StudentRegisterRecord } from '@/records/register'
import { space, text } from '@/ui/design'
import { placeText } from '@/ui/LeadingRow'
import { useMoves } from '@/ui/navigation/useMoves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Notice } from '@/ui/Notice'
import { fullName } from '@/ui/people/PersonRow'
import { Screen } from '@/ui/Screen'

/** One student of the register, with the courses and classrooms that they belong to. */
export function StudentDetails({ route }: ScreenProps<'StudentDetails'>) {
  const moves = useMoves()
  // ManageStudents passes the whole row along, so the courses are as fresh as the list was when
  // the row was pressed.
  const { student } = route.params
  const { courses = [] } = student
  const words = useWords()
  // Called once for the page and spread into each CourseItem. With one per course, taps in two
  // courses would run side by side and could both open a page.
  const classrooms = useOpenClassroom()
  return (
    <Screen scroll title={fullName(student)}>
      <EntryCard person={student} />
      <View>
        <Text style={text.heading} accessibilityRole="header">
          {words.courses}
        </Text>
        {courses.map((course, place) => (
          <CourseItem
            key={course.id}
            course={course}
            place={place}
            {...classrooms}
            openCourse={() => moves.push('Course', { course: course.id })}
          />
        ))}
        {!courses.length && <Notice text={`No ${words.courses} Available`} />}
      </View>
    </Screen>
  )
}

interface ItemProps {
  course: NonNullable<StudentRegisterRecord['courses']>[number]
  /**
   * Counts from 0, as the index in the list of courses.
   */
  place: number
  openCourse(): void
  /** Opens a classroom. */
  open(id: Id): void
  /**
   * The classroom being fetched, or undefined when none is. A classroom that stands under two
   * courses looks busy in both.
   */
  opening: Id | undefined
}

function CourseItem({ course, place, openCourse, open, opening }: ItemProps) {
  const { name, classrooms = [] } = course
  const words = useWords()
  // Each course has its own, so several can be unfolded at once.
  const [isExpanded, setIsExpanded] = useState(false)
  // This early return has to stay below the hooks, which must run in the same order on each render
  // even if a course gains or loses its classrooms.
  if (!classrooms.length) return <LinkRow number={placeText(place)} title={name} onPress={openCourse} />
  return (
    <View>
      <LinkRow
        number={placeText(place)}
        title={name}
        note={`${words.classroom}s - ${classrooms.length}`}
        icon={isExpanded ? 'chevron-up' : 'chevron-down'}
        expanded={isExpanded}
        onPress={() => setIsExpanded(!isExpanded)}
      />
      {isExpanded && (
        <View style={styles.inner}>
          <LinkRow title={`Go To ${words.course}`} onPress={openCourse} />
          <Text style={text.note}>{words.classroom}s</Text>
          {classrooms.map(({ id, name: title }: { id: Id; name?: string }) => (
            <LinkRow key={id} title={title} busy={opening === id} onPress={() => open(id)} />
          ))}
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({ inner: { paddingLeft: space.xxl, paddingBottom: space.s } })
