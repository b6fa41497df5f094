import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { getClgClassroomsInBatchApi, searchClgClassroomsUnderBatchApi } from '@/api/collegeClassrooms'
import { apiLoaderObservables } from '@/core/hubs/collegeClassroomObservables'
import { sameId } from '@/core/ids'
import { getLanguage } from '@/core/words'
import type { ClgClassroomRecord } from '@/records/college'
import type { Id } from '@/records/common'
import { AddRow } from '@/ui/AddRow'
import { useMerge } from '@/ui/data/useMerge'
import { pageSize, usePagedList } from '@/ui/data/usePagedList'
import { colors, space } from '@/ui/design'
import { goTo } from '@/ui/navigation/moves'
import type { AppNavigation } from '@/ui/navigation/routes'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { SearchBox } from '@/ui/SearchBox'
import { TileRow } from './TileRow'

/** The sections of a batch, a tab of its page for the staff. */
export function ClgClassrooms({ batchId }: { batchId: Id }) {
  const navigation = useNavigation<AppNavigation>()
  const [{ clg_classroom, clg_classrooms_small }] = useState(getLanguage)
  const [typed, setTyped] = useState('')
  const list = usePagedList<ClgClassroomRecord>({
    key: [batchId, typed],
    load: (index, size) =>
      typed
        ? searchClgClassroomsUnderBatchApi(batchId, typed, index, size)
        : getClgClassroomsInBatchApi(batchId, index, size),
    size: pageSize(10, 30),
    settle: 100,
  })
  useMerge(list, apiLoaderObservables.getClgClassroomObservable, {
    mine: ({ batchID }) => sameId(batchID, batchId),
    record: ({ classroom }) => classroom,
    known: (old, next) => ({ ...old, ...next }),
  })
  return (
    <View style={styles.page}>
      <AddRow
        verb="Create"
        noun={clg_classroom}
        style={styles.add}
        onPress={() => goTo(navigation, 'CreateClgClassroom', { batchId, isEdit: false })}
      />
      <SearchBox value={typed} onChange={setTyped} style={styles.search} />
      <PagedFlatList
        list={list}
        gap={space.s}
        contentStyle={styles.rows}
        row={(clgClassroom) => (
          <TileRow
            name={clgClassroom.name}
            time={clgClassroom.time}
            onPress={() => goTo(navigation, 'ClgClassroom', { clgClassroom, batchId })}
          />
        )}
        empty={`No ${clg_classrooms_small}`}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.surface },
  add: { paddingHorizontal: space.l },
  search: { marginHorizontal: space.l, marginVertical: space.s },
  rows: { paddingHorizontal: space.l, paddingTop: space.s },
})
