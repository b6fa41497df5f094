/*
 * Lists the courses of the university that came with the route, page by page, with a picker above
 * that narrows them to a category. The chosen category is the one piece of state: it goes into
 * both the key and the request of the paged list. A press passes the course record on to
 * UniversityCoursesSubject.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { categoryNamesApi, getAllUniversityCourseApi } from '@/api/questionBank'
import type { Id } from '@/records/common'
import { useLoad } from '@/ui/data/useLoad'
import { pageSize, usePagedList } from '@/ui/data/usePagedList'
import { inColumn, space } from '@/ui/design'
import { Field } from '@/ui/Field'
import { useMoves } from '@/ui/navigation/useMoves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { RNPicker, RNPickerItem } from '@/ui/RNPicker'
import { Screen } from '@/ui/Screen'
import { ListHead, NumberedRow } from './NumberedRow'

/** The courses of a university or board of which there are papers. */
export function UniversityCourses({ route }: ScreenProps<'UniversityCourses'>) {
  const moves = useMoves()
  const { id, name } = route.params.university
  // Starts with the same empty id as the "All" entry put in front of the loaded categories, so the
  // picker has a matching item from the first render. Until the categories arrive, or if they
  // don't, "All" is the one choice.
  const [category, setCategory] = useState<Id>('')
  const categories = useLoad(['questionBankCategories'], categoryNamesApi)
  // Each category needs a key of its own, or the courses of one would be shown under another.
  const list = usePagedList({
    key: ['universityCourses', id, category],
    load: (index, size) => getAllUniversityCourseApi(id, index, size, category),
    size: pageSize(15, 30),
  })
  return (
    <Screen title={name}>
      <View style={styles.choice}>
        <Field label="Category">
          <RNPicker title="Category" value={category} onValueChange={setCategory}>
            {[{ id: '', name: 'All' }, ...(categories.data ?? [])].map((each) => (
              <RNPickerItem key={each.id} label={each.name ?? ''} value={each.id} />
            ))}
          </RNPicker>
        </Field>
      </View>
      <ListHead name="Course" />
      <PagedFlatList
        list={list}
        empty="No Data Found"
        threshold={0.2}
        row={(course, place) => (
          <NumberedRow
            place={place}
            name={course.name}
            onPress={() => moves.push('UniversityCoursesSubject', { course })}
          />
        )}
      />
    </Screen>
  )
}

const styles = StyleSheet.create({ choice: { ...inColumn, padding: space.l } })
