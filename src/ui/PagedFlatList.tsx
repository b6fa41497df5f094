import { useEffect, useRef, type ReactElement } from 'react'
import { FlatList, StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native'
import { isOffline } from '@/core/services/failure'
import { useHeld } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import { RefreshControl } from '@/platform/refresh'
import { CircularLoader } from './CircularLoader'
import { useEndOfList } from './data/useEndOfList'
import { useRow, type PagedListView } from './data/usePagedList'
import { colors, inColumn, space, text } from './design'
import { useRoomForFloating } from './navigation/foot'
import { FailedNotice, Notice } from './Notice'
import { SkeletonRows } from './SkeletonRows'

interface Props<T> {
  list: PagedListView<T>
  row(item: T, place: number): ReactElement | null
  /** What is said when there are no rows. */
  empty: string | ReactElement
  /** Drawn above the rows; it scrolls with them and stays when they are loaded anew. */
  head?: ReactElement
  columns?: number
  /** How many screens before its end the next page is asked for. */
  threshold?: number
  /** What the first load shows. */
  skeleton?: ReactElement
  /** Space between rows; a hairline when left out. */
  gap?: number
  /** Rows that are all equally high, gap included, need no measuring. */
  rowHeight?: number
  /** Scrolls to this row; another object does it again. */
  reveal?: { at: number }
  /** What the foot says without a connection. */
  offline?: ReactElement
  style?: StyleProp<ViewStyle>
  contentStyle?: StyleProp<ViewStyle>
}

/** Draws a row as its record now stands. */
function Newest<T>({ list, row, item, place }: Pick<Props<T>, 'list' | 'row'> & { item: T; place: number }) {
  return row(useRow(list.kind, item), place)
}

const Hairline = () => <View style={styles.hairline} />

/** Draws a `usePagedList`: its rows, and whatever is to be said in their place. Only rows near the window exist. */
export function PagedFlatList<T>(props: Props<T>) {
  const { list, row, empty, head, columns = 1, threshold = 0.5, gap, rowHeight, reveal } = props
  const { rows, generation, loaded, refreshing, loadingMore, failed, fromDevice } = list
  const view = useRef<FlatList<T>>(null)
  const end = useEndOfList(list, threshold)
  const room = useRoomForFloating()
  const cell = gap !== undefined && {
    ...(columns > 1 && { flex: 1, maxWidth: `${100 / columns}%` as const, paddingHorizontal: gap / 2 }),
    paddingBottom: gap,
  }
  useEffect(() => {
    if (generation > 1) view.current?.scrollToOffset({ offset: 0, animated: false })
  }, [generation])
  const show = (index: number) => view.current?.scrollToIndex({ index, viewPosition: 0.5, viewOffset: 10 })
  useEffect(() => {
    if (reveal) show(reveal.at)
  }, [reveal])

  const first = refreshing && !rows.length && !loaded
  const why =
    failed && !loaded ? (
      <FailedNotice error={failed} retry={list.refresh} />
    ) : typeof empty === 'string' ? (
      <Notice icon="file-tray-outline" text={empty} />
    ) : (
      empty
    )
  const nothing = first ? (
    (props.skeleton ?? <SkeletonRows />)
  ) : refreshing ? null : (
    <View style={styles.why}>{why}</View>
  )
  const reachable = useHeld(observables.getInternetReachableObservable)
  const isCut = rows.length > 0 && (fromDevice || isOffline(failed) || reachable === false)
  return (
    <FlatList
      ref={view}
      style={[styles.list, props.style]}
      contentContainerStyle={[
        styles.content,
        columns === 1 && inColumn,
        props.contentStyle,
        room > 0 && { paddingBottom: space.xl + room },
      ]}
      data={rows as T[]}
      // Another generation is another list: its rows are made anew, while the head keeps what is typed there.
      keyExtractor={(item) => `${generation}:${list.idOf(item)}`}
      renderItem={({ item, index }) => {
        const drawn = list.kind ? (
          <Newest list={list} row={row} item={item} place={index} />
        ) : (
          row(item, index)
        )
        return cell ? <View style={cell}>{drawn}</View> : drawn
      }}
      getItemLayout={
        rowHeight ? (_rows, index) => ({ length: rowHeight, offset: rowHeight * index, index }) : undefined
      }
      key={columns}
      numColumns={columns}
      columnWrapperStyle={columns > 1 && gap ? { marginHorizontal: -gap / 2 } : undefined}
      ItemSeparatorComponent={gap === undefined ? Hairline : undefined}
      ListHeaderComponent={head}
      ListEmptyComponent={nothing}
      ListFooterComponent={
        loadingMore ? (
          <CircularLoader size={20} style={styles.more} />
        ) : isCut ? (
          (props.offline ?? <OfflineLine />)
        ) : null
      }
      ListFooterComponentStyle={isCut && styles.foot}
      refreshControl={
        <RefreshControl
          refreshing={refreshing && !first}
          onRefresh={list.refresh}
          colors={[colors.primary]}
          tintColor={colors.primary}
        />
      }
      // Rows that were never drawn have no place yet: first to about where it should be.
      onScrollToIndexFailed={({ index, averageItemLength }) => {
        view.current?.scrollToOffset({ offset: averageItemLength * index, animated: false })
        setTimeout(() => show(index), 100)
      }}
      {...end}
      initialNumToRender={12}
      maxToRenderPerBatch={12}
      windowSize={9}
      keyboardShouldPersistTaps="handled"
    />
  )
}

const OfflineLine = () => (
  <Text style={styles.offline} accessibilityRole="alert">
    No Internet! Check your connection.
  </Text>
)

const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { flexGrow: 1, paddingBottom: space.xl },
  foot: { flexGrow: 1, justifyContent: 'flex-end' },
  why: { flexGrow: 1, justifyContent: 'center', paddingBottom: '15%' },
  hairline: { height: StyleSheet.hairlineWidth, backgroundColor: colors.line },
  more: { padding: 10 },
  offline: { ...text.small, padding: space.l, textAlign: 'center', color: colors.danger },
})
