/*
 * Two full pages of pins, one for classrooms and one for courses, which the strip's "View All"
 * leads to. Each makes its own paged list with new pins going on top, unlike the strip, and gives
 * that one list both to the hook that may close the page and to the flat list that draws it.
 */
import { StyleSheet } from 'react-native'
import { useWords } from '@/core/user/me'
import { PinnedClassroomRow, PinnedCourseRow } from '@/navigation/cards/PinnedRow'
import { pageSize } from '@/ui/data/usePagedList'
import { colors, space } from '@/ui/design'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { Screen } from '@/ui/Screen'
import { useCloseWhenEmptied } from './useCloseWhenEmptied'
import { usePinnedClassrooms, usePinnedCourses } from './usePinned'

export function PinnedSinglePageClassroom() {
  const { classroom } = useWords()
  const list = usePinnedClassrooms({ size: pageSize(10, 30), place: 'top' })
  // Unpinning the last row closes the page, while a load that finds nothing leaves it open with
  // the `empty` text.
  useCloseWhenEmptied(list)
  return (
    <Screen title={`Pinned ${classroom}s`} ground={colors.ground}>
      <PagedFlatList
        list={list}
        gap={2}
        contentStyle={styles.edges}
        row={(item) => <PinnedClassroomRow classroom={item} />}
        empty={`No ${classroom}s`}
      />
    </Screen>
  )
}

export function PinnedSinglePageCourse() {
  const { courses } = useWords()
  const list = usePinnedCourses({ size: pageSize(10, 30), place: 'top' })
  useCloseWhenEmptied(list)
  return (
    <Screen title={`Pinned ${courses}`} ground={colors.ground}>
      <PagedFlatList
        list={list}
        gap={2}
        contentStyle={styles.edges}
        row={(item) => <PinnedCourseRow course={item} />}
        empty={`No ${courses}`}
      />
    </Screen>
  )
}

const styles = StyleSheet.create({ edges: { padding: space.s } })
