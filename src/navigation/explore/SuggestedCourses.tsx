/*
 * Shows the institution's courses in a paged grid under a category picker. The chosen category and
 * a counter of choices form part of the list's key, so each choice in the picker starts a new load
 * through getSuggestedCousresApi. Between loads, useMerge applies course news to the list: it
 * updates known courses and takes out those that no longer belong here. The grid shows a notice
 * when there is nothing to list.
 */
import { Image } from 'expo-image'
import { useState } from 'react'
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { getSuggestedCousresApi } from '@/api/courses'
import { getAppIcon } from '@/core/common/appIcon'
import { CourseRole } from '@/core/common/enums'
import { observables } from '@/core/hubs/observables'
import { manifest } from '@/core/user/manifest'
import { useInstitution, useWords } from '@/core/user/me'
import { Grid, useEdges } from '@/navigation/lists/Grid'
import type { CourseRecord } from '@/records/course'
import { useMerge } from '@/ui/data/useMerge'
import { pageSize, usePagedList } from '@/ui/data/usePagedList'
import { colors, space } from '@/ui/design'
import { Notice } from '@/ui/Notice'
import { RNPicker, RNPickerItem } from '@/ui/RNPicker'
import { SuggestedCourseItem } from './SuggestedCourseItem'

const all = 'All Courses'

/**
 * Makes sure that the entry for everything comes first without doubling it: ['Maths'] becomes
 * ['All Courses', 'Maths'], a list that already starts with 'All Courses' is returned as it is,
 * and no list at all gives just that one entry.
 */
export const categoryList = (categories: string[] = []): string[] =>
  categories[0] === all ? categories : [all, ...categories]

/** The institution's catalogue: what the user doesn't belong to yet. */
export function SuggestedCourses() {
  const institution = useInstitution()
  const { width, height } = useWindowDimensions()
  const { courses, courses_small } = useWords()
  // Worked out once on mount, so the choices stay put while the page is open, even if the
  // institution's record changes.
  const [categories] = useState(() => categoryList(institution.availableCourseCategories))
  const [chosen, choose] = useState(all)
  const [choices, setChoices] = useState(0)
  // 'All Courses' is a label for the picker and is not sent to the server as a category.
  const category = chosen === all ? '' : chosen
  const list = usePagedList<CourseRecord>({
    // Choosing the same category again loads it again.
    key: ['suggestedCourses', category, choices],
    kind: 'course',
    load: (index, size) => getSuggestedCousresApi(index, size, category),
    size: pageSize(10, 30),
    settle: 100,
    onRefresh: 'empty',
  })
  useMerge(list, observables.getCourseObservables, {
    record: ({ course }) => course,
    // A course leaves the list when it was deleted or when the user is no longer a GUEST in it,
    // for instance after joining.
    gone: ({ course, delete: gone }) => !!gone || course.role !== CourseRole.GUEST,
    unknown: 'ignore',
  })
  const edges = useEdges()
  // The square icon measures 85 upright and 50 sideways, where height is scarce; the header's
  // minimum height follows it.
  const isPortrait = width < height
  const side = isPortrait ? 85 : 50
  return (
    <View style={styles.page}>
      <View style={[styles.header, { minHeight: side, paddingLeft: edges.paddingLeft - space.m }]}>
        <Image
          source={getAppIcon(manifest.appName)}
          style={{ width: side, height: side }}
          accessible={false}
        />
        <Text style={styles.title} accessibilityRole="header">
          {`Explore Our${isPortrait ? '\n' : ' '}Best ${courses}!`}
        </Text>
      </View>
      <View style={[styles.picker, edges]}>
        <RNPicker
          title="Category"
          value={chosen}
          onValueChange={(value: string) => {
            // Both updates land in the same render, so the key changes once and one load starts,
            // not two.
            choose(value)
            setChoices(choices + 1)
          }}
        >
          {categories.map((name) => (
            <RNPickerItem key={name} label={name} value={name} />
          ))}
        </RNPicker>
      </View>
      <Grid
        list={list}
        row={(course) => <SuggestedCourseItem course={course} />}
        empty={<Notice icon="book-outline" text={`No ${courses_small}`} />}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.ground },
  header: { flexDirection: 'row', alignItems: 'center', gap: space.l, backgroundColor: colors.surface },
  title: { flexShrink: 1, fontSize: 24, lineHeight: 30, fontWeight: 'bold', color: colors.ink },
  picker: { paddingVertical: space.m },
})
