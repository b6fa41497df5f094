/*
 * Puts the header with the count above a grid of classroom cards. The header stands outside the
 * grid, while the pinned classrooms are its head and belong to the list's own content.
 */
import { View } from 'react-native'
import { useWords } from '@/core/user/me'
import { ClassroomItem } from '@/navigation/cards/ClassroomItem'
import { classroomTileHeight } from '@/navigation/cards/ClassroomTile'
import type { ClassroomRecord } from '@/records/classroom'
import type { PagedListView } from '@/ui/data/usePagedList'
import { Notice } from '@/ui/Notice'
import { Grid, gridGap } from './Grid'
import { ListHeader } from './ListHeader'
import { PinnedClassrooms } from './PinnedClassrooms'

/** Classrooms as cards, the pinned ones above them. */
export function ClassroomGrid({ list }: { list: PagedListView<ClassroomRecord> }) {
  const { classroom } = useWords()
  // The row height includes the gap. Grid takes the gap off again for its placeholders, so a tile
  // of 200 is passed as 210 and drawn as 200.
  return (
    <View style={{ flex: 1 }}>
      <ListHeader course={false} count={list.count} isOld={list.fromDevice} />
      <Grid
        list={list}
        head={<PinnedClassrooms loads={list.generation} />}
        row={(item) => <ClassroomItem classroom={item} />}
        rowHeight={classroomTileHeight + gridGap}
        empty={<Notice icon="easel-outline" text={`No ${classroom}s`} />}
      />
    </View>
  )
}
