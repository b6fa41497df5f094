/*
 * Draws a heading and a horizontal row of picture cards for a list of pins that the caller has
 * already set up. `PinnedStrip` reads the list's rows and state, shows a loader in place of the
 * cards during a refresh, and hands the list on to `Pinned`, which looks up the record of its row.
 * A press goes back to the caller through `open`, while "View All" moves to the page named in
 * `page`.
 */
import { LinearGradient } from 'expo-linear-gradient'
import type { ReactNode } from 'react'
import { FlatList, StyleSheet, Text, View } from 'react-native'
import { CardPicture } from '@/navigation/cards/CardPicture'
import { onPicture } from '@/navigation/cards/onPicture'
import type { FileRefRecord, Id } from '@/records/common'
import { CircularLoader } from '@/ui/CircularLoader'
import { useEndOfList } from '@/ui/data/useEndOfList'
import { useRow, type PagedListView } from '@/ui/data/usePagedList'
import { colors, radius, shadow, space, text, touch } from '@/ui/design'
import { DrawnIcon } from '@/ui/DrawnIcon'
import { Icon } from '@/ui/Icon'
import { useMoves } from '@/ui/navigation/useMoves'
import { Touchable } from '@/ui/Touchable'

/**
 * The least a record needs for a card. Only `id` is required, as it becomes the row's key; a name,
 * time or icon may be missing.
 */
interface Item {
  id: Id
  name?: string
  time?: string
  icon?: FileRefRecord
}

interface Props<T extends Item> {
  list: PagedListView<T>
  /** What is pinned, such as "Classrooms". */
  noun: string
  /**
   * Only routes without params fit here, since `goTo` is called with the name alone.
   */
  page: 'PinnedSinglePageClassroom' | 'PinnedSinglePageCourse'
  open(item: T): void
}

/** The first pinned things over a list; nothing at all while there are none. */
export function PinnedStrip<T extends Item>({ list, noun, page, open }: Props<T>): ReactNode {
  const moves = useMoves()
  // `generation` is the key of the FlatList: a new value mounts a new list, which begins at its
  // start again. "View All" needs more than five rows, so 5 show no link and 6 show "View All
  // (6)".
  const { rows, refreshing, generation } = list
  const end = useEndOfList(list, 0.5, true)
  // This must stay below the hooks: the rows go from none to some, and React needs the same hooks
  // on every render.
  if (!rows.length) return null
  return (
    <View style={styles.strip}>
      <View style={styles.heading}>
        <DrawnIcon name="pin" size={18} color={colors.accent} />
        <Text style={[text.small, styles.title]} accessibilityRole="header">
          Pinned <Text style={styles.noun}>{noun}</Text>
        </Text>
        {rows.length > 5 && !refreshing && (
          <Touchable style={styles.all} onPress={() => moves.goTo(page)}>
            <Text style={styles.allText}>{`View All (${rows.length})`}</Text>
            <Icon name="chevron-forward" size={16} color={colors.accent} />
          </Touchable>
        )}
      </View>
      {refreshing ? (
        <CircularLoader size={20} style={styles.loading} />
      ) : (
        <FlatList
          key={generation}
          horizontal
          showsHorizontalScrollIndicator={false}
          data={rows}
          initialNumToRender={5}
          keyExtractor={({ id }) => String(id)}
          {...end}
          contentContainerStyle={styles.items}
          renderItem={({ item }) => <Pinned list={list} row={item} open={open} />}
        />
      )}
    </View>
  )
}

/**
 * One colour for each of the three `locations`, so both arrays must keep the same length. The
 * black grows denser towards the bottom, where the name stands.
 */
const veil = ['rgba(0,0,0,0.2)', 'rgba(0,0,0,0.5)', 'rgba(0,0,0,0.6)'] as const

function Pinned<T extends Item>({ list, row, open }: Pick<Props<T>, 'list' | 'open'> & { row: T }) {
  // The card draws and opens what `useRow` returns, not the `row` passed in, so both use the same
  // record.
  const item = useRow(list.kind, row)
  return (
    <Touchable style={styles.item} onPress={() => open(item)} accessibilityLabel={item.name}>
      <CardPicture icon={item.icon} name={item.name} time={item.time} letterSize={36} foot={20} fade={1000} />
      <LinearGradient colors={veil} locations={[0.3, 0.6, 1]} style={StyleSheet.absoluteFill} />
      <Text style={styles.name} numberOfLines={2}>
        {item.name}
      </Text>
    </Touchable>
  )
}

/**
 * The strip reaches `space.m` beyond its parent on both sides, and `heading` and `items` add the
 * same padding back. Cards can so scroll to the edge while the first one lines up with the
 * heading.
 */
const styles = StyleSheet.create({
  strip: { marginHorizontal: -space.m, paddingBottom: space.m },
  heading: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    gap: 6,
    minHeight: touch,
    paddingHorizontal: space.m,
  },
  title: { flexGrow: 1, flexShrink: 1 },
  noun: { fontWeight: 'bold', color: colors.ink },
  all: { flexDirection: 'row', alignItems: 'center', minHeight: touch },
  allText: { ...text.small, fontWeight: '600', color: colors.accent },
  loading: { height: 60 },
  items: { gap: 8, paddingHorizontal: space.m },
  item: { width: 80, height: 100, borderRadius: radius.m, overflow: 'hidden', ...shadow.card },
  name: {
    position: 'absolute',
    left: 6,
    right: 6,
    bottom: 6,
    fontSize: 12,
    lineHeight: 15,
    fontWeight: 'bold',
    ...onPicture,
  },
})
