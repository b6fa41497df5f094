/*
 * Lists the classrooms that have downloads, each leading to the page of its resources. The rows
 * come from `keptDownloads` by way of `useLoad`, not from the offline store directly; the store
 * serves as the signal to load again. A loaded but empty list gives way to a notice. Pressing a
 * row hands its whole record to the next page as route data, so that page starts without a load of
 * its own.
 */
import { useEffect, useEffectEvent } from 'react'
import { FlatList, StyleSheet, Text, View } from 'react-native'
import { useWords } from '@/core/user/me'
import { auth } from '@/core/user/session'
import type { OfflineClassroomRecord } from '@/records/offline'
import { keptDownloads } from '@/resources/offline/kept'
import { getFullFilePath } from '@/resources/offline/localFiles'
import { downloadsOf, useOfflineStore } from '@/resources/offline/store'
import { Avatar } from '@/ui/Avatar'
import { useLoad } from '@/ui/data/useLoad'
import { colors, inColumn, radius, space, text } from '@/ui/design'
import { useFileAddress } from '@/ui/files/useFileAddress'
import { Icon } from '@/ui/Icon'
import { Loaded } from '@/ui/Loaded'
import { useMoves } from '@/ui/navigation/useMoves'
import { Notice } from '@/ui/Notice'
import { RoomForFloating } from '@/ui/RoomForFloating'
import { Screen } from '@/ui/Screen'
import { Touchable } from '@/ui/Touchable'

/** The classrooms of which the device holds something for times without a connection. */
export function Downloads() {
  // `Loaded` below takes this whole object and calls its child with the classrooms once there are
  // some to judge, so the check for an empty list sits inside that child.
  const load = useLoad(['downloads'], keptDownloads)
  // One may arrive while the page is open, or go from the page of its classroom.
  const noted = useOfflineStore(() => downloadsOf(auth.id))
  // Wrapped as an effect event so that the effect calls the latest `reload` without depending on
  // it. As a dependency, a `reload` that changed its identity between renders would start the
  // effect again each time.
  const reload = useEffectEvent(load.reload)
  // Runs after the first render too, then whenever the store gives another value for this user.
  // `noted` is used for nothing but this: the rows themselves come from the load.
  useEffect(() => reload(), [noted])
  const words = useWords()
  return (
    <Screen title="Downloads">
      <Loaded load={load}>
        {(classrooms) =>
          classrooms.length ? (
            <FlatList
              ListFooterComponent={RoomForFloating}
              contentContainerStyle={inColumn}
              data={classrooms}
              keyExtractor={({ classroom }) => String(classroom.id)}
              ListHeaderComponent={<Text style={styles.heading}>{`${words.classroom}s`}</Text>}
              renderItem={({ item }) => <ClassroomRow downloads={item} />}
            />
          ) : (
            <View style={styles.middle}>
              <Notice icon="download-outline" text="No Downloads" />
            </View>
          )
        }
      </Loaded>
    </Screen>
  )
}

/**
 * One classroom with its icon, name and number of resources. The count is that of the loaded
 * record, so it follows a deletion only after the list has been loaded again.
 */
function ClassroomRow({ downloads }: { downloads: OfflineClassroomRecord }) {
  const moves = useMoves()
  const { classroom, resources } = downloads
  const { name, time, icon } = classroom
  // The icon is kept as a relative path and may be null. Without one the hook gets undefined, as
  // the hook has to be called on each render and can't be skipped.
  const picture = useFileAddress(icon ? getFullFilePath(icon) : undefined)
  return (
    <Touchable
      style={styles.row}
      pressed="shade"
      onPress={() => moves.push('DownloadedResources', { data: downloads })}
    >
      <Avatar uri={picture} name={name} time={time} size={56} corner={radius.m} />
      <View style={styles.texts}>
        <Text style={text.strong} numberOfLines={2}>
          {name}
        </Text>
        <View style={styles.line}>
          <Icon name="folder-outline" size={16} color={colors.soft} />
          <Text style={text.small}>{`Resources : ${resources.length}`}</Text>
        </View>
      </View>
      <Icon name="chevron-forward" size={20} color={colors.faint} />
    </Touchable>
  )
}

/**
 * The bottom padding in `middle` lifts the notice a little above the true centre. A row is at
 * least 76 high, which leaves 20 around the avatar of 56, and it can grow when a name takes two
 * lines; `flex: 1` on `texts` keeps a long name from pushing the chevron out.
 */
const styles = StyleSheet.create({
  middle: { flex: 1, justifyContent: 'center', paddingBottom: '15%' },
  heading: { ...text.heading, paddingHorizontal: space.l, paddingTop: space.l, paddingBottom: space.s },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: 76,
    paddingHorizontal: space.l,
    paddingVertical: space.s,
  },
  texts: { flex: 1, gap: 2 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
})
