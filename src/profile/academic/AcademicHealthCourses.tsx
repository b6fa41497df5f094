/*
 * Lists a student's courses with a grade for each and leads from a course to its detailed result.
 * The list is loaded as a whole from one of two requests, chosen by `screenName`. Each row works
 * out its grade from the course's total and the institution's grade table. The same `screenName`
 * and `userId` are passed on, so the next page makes the same choice of source.
 */
import { StyleSheet, Text } from 'react-native'
import { getPerformanceUnderCourseApi, getPerformanceUnderCourseForAdminApi } from '@/api/performance'
import { useInstitution, useWords } from '@/core/user/me'
import type { CoursePerformanceItemRecord } from '@/records/performance'
import { usePagedList, wholeList } from '@/ui/data/usePagedList'
import { colors, space, text } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { useMoves } from '@/ui/navigation/useMoves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { Screen } from '@/ui/Screen'
import { Touchable } from '@/ui/Touchable'
import { getGradeByObtainedTotalMark, gradeTableOf } from './grades'

/** A student's courses, each with the grade so far. */
export function AcademicHealthCourses({ route }: ScreenProps<'AcademicHealthCourses'>) {
  const moves = useMoves()
  const { screenName, userId } = route.params
  const { courses } = useWords()
  // `screenName` is part of the key because it picks the request: the same user id may be answered
  // from either one.
  const list = usePagedList<CoursePerformanceItemRecord>({
    key: ['coursePerformance', userId, screenName],
    // 'profile' asks for the signed-in user's own courses and needs no id; any other value asks
    // for those of `userId`.
    load: () =>
      screenName === 'profile'
        ? getPerformanceUnderCourseApi()
        : getPerformanceUnderCourseForAdminApi(userId),
    size: wholeList,
    onRefresh: 'empty',
  })
  // The heading appears only with rows, so it doesn't stand above the text for an empty list.
  return (
    <Screen title="Academic Health">
      <PagedFlatList
        list={list}
        head={list.rows.length ? <Text style={styles.heading}>{courses}</Text> : undefined}
        empty={`No ${courses} Found`}
        row={(course) => (
          <CourseItem
            course={course}
            onPress={() => moves.goTo('AcademicHealth', { userId, screenName, courseId: course.id })}
          />
        )}
      />
    </Screen>
  )
}

function CourseItem({ course, onPress }: { course: CoursePerformanceItemRecord; onPress(): void }) {
  // The table depends on the institution, so the same total can give another grade elsewhere.
  const table = gradeTableOf(useInstitution())
  const { name, performance } = course
  // Undefined when the course has no performance yet. That and a total of 0 both show '-', but
  // they differ in the press: only a row without performance is disabled.
  const total = performance?.total
  // The total is rounded before the lookup, so 84.6 is graded as 85. A disabled row also gets a
  // paler chevron.
  return (
    <Touchable
      style={styles.row}
      pressed="shade"
      disabled={!performance}
      onPress={onPress}
      android_ripple={{ color: colors.primary }}
    >
      <Text style={styles.name}>{name}</Text>
      <Text style={styles.grade}>{total ? getGradeByObtainedTotalMark(Math.round(total), table) : '-'}</Text>
      <Icon name="chevron-forward" size={20} color={performance ? colors.faint : colors.edge} />
    </Touchable>
  )
}

const styles = StyleSheet.create({
  heading: { ...text.heading, paddingHorizontal: space.l, paddingTop: space.l, paddingBottom: space.s },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: 60,
    paddingHorizontal: space.l,
    paddingVertical: space.m,
  },
  name: { ...text.body, flex: 1 },
  grade: { ...text.heading, color: colors.accent },
})
