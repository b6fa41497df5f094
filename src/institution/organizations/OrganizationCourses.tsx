/*
 * Lists an organisation's courses in a grid, filtered by a category picker, both as a screen of
 * its own and as a part that the organisation page draws in a tab. The picked category and the
 * viewer's role in the organisation are part of the list's key, so a change of either leads to
 * another list. Course events are merged in, with new courses placed according to the filter.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { getOrganizationCoursesApi } from '@/api/courses'
import { useRecord } from '@/core/kept/cache'
import { mayInOrganization } from '@/core/user/rights'
import { observables } from '@/core/hubs/observables'
import { sameId } from '@/core/common/ids'
import { useInstitution, useMe, useWords } from '@/core/user/me'
import { categoryList, Grid } from '@/navigation'
import type { Id } from '@/records/common'
import type { CourseRecord } from '@/records/course'
import { AddRow } from '@/ui/AddRow'
import { useLeaveWhenGone } from '@/ui/data/useLeaveWhenGone'
import { useMerge } from '@/ui/data/useMerge'
import { pageSize, usePagedList } from '@/ui/data/usePagedList'
import { colors, space } from '@/ui/design'
import { useMoves } from '@/ui/navigation/useMoves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Notice } from '@/ui/Notice'
import { RNPicker, RNPickerItem } from '@/ui/RNPicker'
import { Screen } from '@/ui/Screen'
import { OrganizationCourseItem } from './OrganizationCourseItem'

export function OrganizationCourses({ route }: ScreenProps<'OrganizationCourses'>) {
  const { id } = route.params
  const { courses } = useWords()
  useLeaveWhenGone({ organization: id })
  return (
    <Screen title={courses} ground={colors.ground}>
      <CoursesOf id={id} />
    </Screen>
  )
}

/**
 * The first category stands for no filter. The picker starts with it, so the list of available
 * categories below has to contain it as well.
 */
const [all = ''] = categoryList()

/** What an organisation teaches, by category. */
export function CoursesOf({ id }: { id: Id }) {
  const institution = useInstitution()
  const moves = useMoves()
  const words = useWords()
  const viewer = useMe()
  // Read from the kept record, so both are undefined until that organisation is known.
  const { role, availableCourseCategories } = useRecord('organization', id) ?? {}
  const [chosen, choose] = useState(all)
  // The service gets an empty category for the unfiltered list, not the label that the picker
  // shows.
  const category = chosen === all ? '' : chosen
  const list = usePagedList<CourseRecord>({
    key: ['organizationCourses', id, role, category],
    kind: 'course',
    load: (index, size) => getOrganizationCoursesApi(role, id, index, size, category),
    size: pageSize(20, 40),
    settle: 100,
  })
  // An event counts if the course belongs to this organisation or is already in the list.
  useMerge(list, observables.getCourseObservables, {
    // One that is gone is told by its id alone.
    mine: ({ course }) => sameId(course.organization?.id, id) || list.holds(course.id),
    record: ({ course }) => course,
    // Keeps the filter true for new courses: with 'Music' picked, a new 'Music' course goes to the
    // top and an 'Art' course is left out. Without a filter each new one goes to the top.
    unknown: (course) => (!category || course.category === category ? 'top' : 'ignore'),
  })
  // Even those who run the organisation get no Create row where the institution has its college
  // hierarchy switched on.
  const canCreate = mayInOrganization(viewer, 'run', id) && !institution.features?.enableCollegeHierarchy
  return (
    <View style={styles.page}>
      <Grid
        list={list}
        head={
          <View style={styles.head}>
            {canCreate && (
              <AddRow
                verb="Create"
                noun={words.course}
                style={styles.add}
                onPress={() => moves.goTo('CreateCourse', { organizationID: id })}
              />
            )}
            <RNPicker title="Category" value={chosen} onValueChange={choose}>
              {categoryList(availableCourseCategories).map((name) => (
                <RNPickerItem key={name} label={name} value={name} />
              ))}
            </RNPicker>
          </View>
        }
        row={(course) => <OrganizationCourseItem course={course} />}
        empty={<Notice icon="book-outline" text={`No ${words.courses}`} />}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  /** Cards stand further out than the rest of an organisation's page. */
  page: { flex: 1, paddingHorizontal: space.l - space.m, backgroundColor: colors.ground },
  add: { maxWidth: '100%' },
  head: { gap: space.m, paddingVertical: space.m },
})
