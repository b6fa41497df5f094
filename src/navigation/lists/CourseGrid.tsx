/*
 * Puts the header above a grid of course cards, with the pinned courses as the grid's head. The
 * caller owns the list and its loading.
 */
import { View } from 'react-native'
import { useWords } from '@/core/user/me'
import { CourseItem } from '@/navigation/cards/CourseItem'
import type { CourseRecord } from '@/records/course'
import type { PagedListView } from '@/ui/data/usePagedList'
import { Notice } from '@/ui/Notice'
import { Grid } from './Grid'
import { ListHeader } from './ListHeader'
import { PinnedCourses } from './PinnedCourses'

/** Courses as cards, the pinned ones above them. */
export function CourseGrid({ list }: { list: PagedListView<CourseRecord> }) {
  const { courses } = useWords()
  // No row height is passed here, so the grid's placeholders fall back to 190 less the gap of 10,
  // which is 180.
  return (
    <View style={{ flex: 1 }}>
      <ListHeader course count={list.count} isOld={list.fromDevice} />
      <Grid
        list={list}
        head={<PinnedCourses loads={list.generation} />}
        row={(item) => <CourseItem course={item} />}
        empty={<Notice icon="book-outline" text={`No ${courses}`} />}
      />
    </View>
  )
}
