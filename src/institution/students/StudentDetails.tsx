import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { getLanguage } from '@/core/common/words'
import { EntryCard } from '@/institution/registers/EntryCard'
import { LinkRow } from '@/institution/registers/LinkRow'
import { useOpenClassroom } from '@/institution/registers/useOpenClassroom'
import type { Id } from '@/records/common'
import type { StudentRegisterRecord } from '@/records/register'
import { space, text } from '@/ui/design'
import { placeText } from '@/ui/LeadingRow'
import { push } from '@/ui/navigation/moves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Notice } from '@/ui/Notice'
import { fullName } from '@/ui/people/PersonRow'
import { Screen } from '@/ui/Screen'

/** One student of the register, with the courses and classrooms that they belong to. */
export function StudentDetails({ navigation, route }: ScreenProps<'StudentDetails'>) {
  const { student } = route.params
  const { courses = [] } = student
  const [words] = useState(getLanguage)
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
            open={() => push(navigation, 'Course', { course: course.id })}
          />
        ))}
        {!courses.length && <Notice text={`No ${words.courses} Available`} />}
      </View>
    </Screen>
  )
}

interface ItemProps {
  course: NonNullable<StudentRegisterRecord['courses']>[number]
  place: number
  open(): void
}

function CourseItem({ course: { name, classrooms = [] }, place, open }: ItemProps) {
  const [{ course, classroom }] = useState(getLanguage)
  const [isExpanded, setIsExpanded] = useState(false)
  const { open: openClassroom, opening } = useOpenClassroom()
  if (!classrooms.length) return <LinkRow number={placeText(place)} title={name} onPress={open} />
  return (
    <View>
      <LinkRow
        number={placeText(place)}
        title={name}
        note={`${classroom}s - ${classrooms.length}`}
        icon={isExpanded ? 'chevron-up' : 'chevron-down'}
        expanded={isExpanded}
        onPress={() => setIsExpanded(!isExpanded)}
      />
      {isExpanded && (
        <View style={styles.inner}>
          <LinkRow title={`Go To ${course}`} onPress={open} />
          <Text style={text.note}>{classroom}s</Text>
          {classrooms.map(({ id, name: title }: { id: Id; name?: string }) => (
            <LinkRow key={id} title={title} busy={opening === id} onPress={() => openClassroom(id)} />
          ))}
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({ inner: { paddingLeft: space.xxl, paddingBottom: space.s } })
