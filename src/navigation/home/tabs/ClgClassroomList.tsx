/*
 * Pages through the user's college classrooms and shows them as cards in a grid, with their count
 * above. What the college hub announces is merged into the same list, so a change made on another
 * page can show up here without a new load.
 */
import { getClgClassroosApi } from '@/api/classrooms'
import { apiLoaderObservables as sections } from '@/core/hubs/collegeClassroomObservables'
import { useWords } from '@/core/user/me'
import { CountLine } from '@/navigation/lists/CountLine'
import { Grid } from '@/navigation/lists/Grid'
import type { ClgClassroomRecord } from '@/records/college'
import { useMerge } from '@/ui/data/useMerge'
import { pageSize, usePagedList } from '@/ui/data/usePagedList'
import { ClgClassroomItem } from './ClgClassroomItem'

/** The sections of a college that the user belongs to. */
export function ClgClassroomList() {
  const words = useWords()
  const list = usePagedList<ClgClassroomRecord>({
    key: ['mySections'],
    kind: 'clgClassroom',
    load: getClgClassroosApi,
    size: pageSize(10, 40),
  })
  // The hub's event wraps the classroom, so the record is taken out of it before it is merged.
  useMerge(list, sections.getClgClassroomObservable, { record: ({ classroom }) => classroom })
  return (
    <Grid
      list={list}
      head={
        <CountLine count={list.count} one={words.clg_classroom_small} many={words.clg_classrooms_small} />
      }
      row={(classroom) => <ClgClassroomItem classroom={classroom} />}
      empty={`No ${words.clg_classrooms}`}
    />
  )
}
