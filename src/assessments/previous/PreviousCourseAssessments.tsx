/*
 * Loads the published courses as one whole list, narrows it by what is typed, and opens a second
 * page for the course that is tapped. That page answers with an assessment, and this one passes it
 * on to the form that opened it, so one choice travels back through two questions: the inner
 * `askPage` made here and the outer `ask` from the route. The search runs on the device over rows
 * already loaded.
 */
import { useMemo, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { getAllPublishedRecordedCoursesApi } from '@/api/assessments'
import { useWords } from '@/core/user/me'
import type { CourseRecord } from '@/records/course'
import type { AssessmentRecord } from '@/records/work'
import { usePagedList, wholeList } from '@/ui/data/usePagedList'
import { colors, inColumn, space, text } from '@/ui/design'
import { useMoves } from '@/ui/navigation/useMoves'
import { askPage, useAnswer } from '@/ui/navigation/answers'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Notice } from '@/ui/Notice'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { Screen } from '@/ui/Screen'
import { SearchBox } from '@/ui/SearchBox'
import { ChoiceRow } from './ChoiceRow'

/** Chooses a published course, and then one of its assessments for the form that asked. */
export function PreviousCourseAssessments({ route }: ScreenProps<'PreviousCourseAssessments'>) {
  const moves = useMoves()
  const answer = useAnswer(route.params.ask)
  const { course, courses } = useWords()
  const [typed, setTyped] = useState('')
  const list = usePagedList<CourseRecord>({
    key: ['publishedRecordedCourses'],
    load: getAllPublishedRecordedCoursesApi,
    size: wholeList,
  })
  // Only the beginning of a name counts, in either case: "ma" keeps "Maths" but not "Advanced
  // Maths". Nothing typed keeps every course, as each string starts with an empty one, and a
  // course without a name is left only then.
  const wanted = typed.toLowerCase()
  const rows = useMemo(
    () => list.rows.filter(({ name = '' }) => name.toLowerCase().startsWith(wanted)),
    [list.rows, wanted],
  )
  async function open({ id, name = '' }: CourseRecord) {
    // `ask` ties the pushed page to this promise, so the function waits here until that page has
    // been answered or left.
    const chosen = await askPage<AssessmentRecord>((ask) =>
      moves.push('CourseAssessments', { courseID: id, courseName: name, ask }),
    )
    // Without a choice this page stays open, and another course can be tried.
    if (!chosen) return
    answer(chosen)
    moves.close()
  }
  return (
    <Screen title="Create Assessment" ground={colors.ground}>
      <View style={styles.head}>
        <Text style={text.heading}>Select {course}</Text>
        <SearchBox value={typed} onChange={setTyped} placeholder="Search" />
      </View>
      <PagedFlatList
        list={{ ...list, rows }}
        row={(one) => (
          <ChoiceRow
            title={one.name ?? ''}
            label="Subscribers:"
            value={Number(one.subscribers ?? 0)}
            onPress={() => void open(one)}
          />
        )}
        empty={<Notice icon="search" text={`No ${courses} Found`} />}
        gap={space.s}
        contentStyle={styles.list}
      />
    </Screen>
  )
}

const styles = StyleSheet.create({
  head: { ...inColumn, gap: space.m, padding: space.l, backgroundColor: colors.surface },
  list: { padding: space.l },
})
