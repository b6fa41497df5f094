import { StyleSheet, View } from 'react-native'
import type { Id } from '@/records/common'
import { AddRow } from '@/ui/AddRow'
import type { PagedListView } from '@/ui/data/usePagedList'
import { colors, space } from '@/ui/design'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { SearchBox } from '@/ui/SearchBox'
import { TileRow } from './TileRow'

interface Props<T> {
  verb: string
  noun: string
  onAdd(): void
  typed: string
  onType(text: string): void
  list: PagedListView<T>
  onOpen(row: T): void
  empty: string
}

/** Sections or subjects that can be searched, opened and added to. */
export const TileList = <T extends { id: Id; name?: string; time?: string }>(props: Props<T>) => (
  <View style={styles.page}>
    <AddRow verb={props.verb} noun={props.noun} style={styles.add} onPress={props.onAdd} />
    <SearchBox value={props.typed} onChange={props.onType} style={styles.search} />
    <PagedFlatList
      list={props.list}
      gap={space.s}
      contentStyle={styles.rows}
      row={(row) => <TileRow name={row.name} time={row.time} onPress={() => props.onOpen(row)} />}
      empty={props.empty}
    />
  </View>
)

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.surface },
  add: { paddingHorizontal: space.l },
  search: { marginHorizontal: space.l, marginVertical: space.s },
  rows: { paddingHorizontal: space.l, paddingTop: space.s },
})
