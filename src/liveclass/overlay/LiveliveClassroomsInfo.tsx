/*
 * Loads the live classes of the user and keeps that list current from two observables: one tells
 * of classes that begin or end, the other of classrooms that are deleted. While the list has
 * entries and isn't hidden, a small card with overlapping avatars shows, and a press on it opens
 * the full sheet. The card, its avatars and the sheet draw from the same list, so they change
 * together.
 */
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { getMyLiveClassesApi } from '@/api/liveClass'
import { sameId } from '@/core/common/ids'
import { useObservable } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import { Avatar } from '@/ui/Avatar'
import { useLoad } from '@/ui/data/useLoad'
import { colors, radius, shadow, touch } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'
import { withLiveClass, type LiveClass } from './liveClasses'
import { LiveClassesSheet } from './LiveClassesSheet'

/** Shows that classes of the user are live, until the user has seen enough of it. */
export function LiveliveClassroomsInfo() {
  // `data` is undefined until the first answer, which the code below tells apart from an empty
  // list.
  const live = useLoad<LiveClass[]>(['liveClasses'], getMyLiveClassesApi)
  const [isHidden, setHidden] = useState(false)
  const [isOpen, setOpen] = useState(false)
  const list = live.data ?? []
  useObservable(observables.getLiveClassroomObservable, (record) => {
    const next = withLiveClass(list, record)
    // `withLiveClass` hands back the very same array when a record changes nothing, so comparing
    // identity is enough to stop here.
    if (next === list) return
    // The change is worked out again from `old`, the loaded data at that moment, and not from the
    // `list` of this render. Without data there is nothing to amend, so the whole list is asked
    // for.
    if (live.data) live.change((old) => withLiveClass(old, record))
    else live.reload()
    // Only a longer list brings a hidden card back. From two classes to three it returns; from
    // three to two it stays hidden.
    if (next.length > list.length) setHidden(false)
  })
  // A deleted classroom leaves the list even if no record tells that its live class ended.
  useObservable(observables.getClassroomObservables, ({ channel, delete: gone }) => {
    if (gone) live.change((old) => old.filter(({ id }) => !sameId(id, channel.id)))
  })
  // It must not rise by itself when the next class begins.
  if (isOpen && !list.length) setOpen(false)
  // The sheet is drawn inside the card, so hiding the card takes the sheet away too.
  if (!list.length || isHidden) return null
  return (
    <View style={styles.room}>
      <Touchable style={styles.close} accessibilityLabel="Hide live classes" onPress={() => setHidden(true)}>
        <View style={styles.cross}>
          <Icon name="close-circle" size={20} color={colors.soft} />
        </View>
      </Touchable>
      <Touchable style={styles.card} accessibilityLabel="Live now" onPress={() => setOpen(true)}>
        <AvatarList list={list} />
        <Text style={styles.live}>{'Live\nNow!'}</Text>
      </Touchable>
      <LiveClassesSheet
        visible={isOpen}
        list={list}
        refreshing={live.loading}
        onRefresh={live.reload}
        onClose={() => setOpen(false)}
      />
    </View>
  )
}

/**
 * Three places at the most. With five classes and no thumbnail for the third, two avatars and "+3"
 * appear, since the counter stands for the third as well. A third class that has a thumbnail is
 * drawn as an avatar, however long the list is.
 */
function AvatarList({ list }: { list: readonly LiveClass[] }) {
  return (
    <View style={styles.avatars}>
      {list.slice(0, 3).map(({ id, name, icon, time }, at) => (
        <View key={id} style={[styles.avatar, at > 0 && styles.over]}>
          {at === 2 && !icon?.thumbnail ? (
            <View style={styles.more}>
              <Text style={styles.count}>+{list.length - 2}</Text>
            </View>
          ) : (
            <Avatar uri={icon?.thumbnail} name={name ?? ''} time={time} size={24} />
          )}
        </View>
      ))}
    </View>
  )
}

/**
 * The right margin of `room` takes back its padding: 70 for the card, plus 10, minus 10, leaves 70
 * in the layout, while the close button can reach past the card.
 */
const styles = StyleSheet.create({
  /** Android takes no touch outside of it. */
  room: { paddingTop: 22, paddingRight: 10, marginRight: -10, pointerEvents: 'box-none' },
  close: {
    position: 'absolute',
    zIndex: 1,
    top: 0,
    right: 0,
    width: touch,
    height: touch,
    alignItems: 'flex-end',
    paddingRight: 6,
    justifyContent: 'center',
  },
  cross: { borderRadius: 10, backgroundColor: colors.surface },
  card: {
    width: 70,
    alignItems: 'center',
    gap: 4,
    paddingVertical: 8,
    borderRadius: radius.m,
    backgroundColor: colors.surface,
    ...shadow.raised,
  },
  avatars: { flexDirection: 'row' },
  avatar: { borderWidth: 1, borderColor: colors.surface, borderRadius: 14 },
  over: { marginLeft: -10 },
  more: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: colors.accent,
  },
  count: { fontSize: 11, fontWeight: 'bold', color: '#fff' },
  live: { fontSize: 12, lineHeight: 14, fontWeight: 'bold', textAlign: 'center', color: colors.danger },
})
