/*
 * Lists the rows of a loaded report with hairlines between them, or a notice when it has none.
 * `Loaded` stands around the list and gets the skeleton and the text for missing data. How a row
 * looks is left to the caller's `row`.
 */
import type { ReactElement } from 'react'
import { FlatList, StyleSheet, View } from 'react-native'
import { RefreshControl } from '@/platform/refresh'
import type { Load } from '@/ui/data/useLoad'
import { colors, inColumn, space } from '@/ui/design'
import { Loaded } from '@/ui/Loaded'
import { Notice } from '@/ui/Notice'
import { RoomForFloating } from '@/ui/RoomForFloating'
import { SkeletonRows } from '@/ui/SkeletonRows'

interface Props<T> {
  /**
   * The refresh spinner turns while this is neither current nor failed, so a failed reload stops
   * it as well.
   */
  load: Load<readonly T[]>
  /**
   * Rows are keyed by position, as nothing is known of `T` that could identify one.
   */
  row(item: T): ReactElement
}

/** A report, which comes as a whole; pulling it down loads it anew. */
export const ReportRows = <T,>({ load, row }: Props<T>) => (
  <Loaded load={load} skeleton={<SkeletonRows picture={false} />} missing="No Data Available">
    {(rows) => (
      <FlatList
        ListFooterComponent={RoomForFloating}
        style={styles.list}
        contentContainerStyle={styles.content}
        data={rows}
        keyExtractor={(_, at) => String(at)}
        renderItem={({ item }) => row(item)}
        ItemSeparatorComponent={Hairline}
        ListEmptyComponent={<Notice text="No Data Available" />}
        refreshControl={
          <RefreshControl
            refreshing={!load.current && !load.failed}
            onRefresh={load.reload}
            colors={[colors.primary]}
            tintColor={colors.primary}
          />
        }
      />
    )}
  </Loaded>
)

/**
 * Defined once outside the list: a component created during render would be a new type each time,
 * and every separator would be mounted again.
 */
const Hairline = () => <View style={styles.hairline} />

const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { ...inColumn, flexGrow: 1, paddingBottom: space.xl },
  hairline: { height: StyleSheet.hairlineWidth, backgroundColor: colors.line },
})
