import { useState } from 'react'
import { View } from 'react-native'
import { getLanguage } from '@/core/words'
import { ClassroomItem } from '@/navigation/cards/ClassroomItem'
import type { ClassroomRecord } from '@/records/classroom'
import type { PagedListView } from '@/ui/data/usePagedList'
import { Grid } from './Grid'
import { ListHeader } from './ListHeader'
import { PinnedClassrooms } from './PinnedClassrooms'

/** Classrooms as cards, the pinned ones above them. */
export function ClassroomGrid({ list }: { list: PagedListView<ClassroomRecord> }) {
  const [{ classroom }] = useState(getLanguage)
  return (
    <View style={{ flex: 1 }}>
      <ListHeader course={false} count={list.count} />
      <Grid
        list={list}
        head={<PinnedClassrooms />}
        row={(item) => <ClassroomItem classroom={item} />}
        empty={`No ${classroom}s`}
      />
    </View>
  )
}
