import { FlatList, StyleSheet, useWindowDimensions, View } from 'react-native'
import { useObservable } from '@/core/hubs/hub'
import { ClassroomPageObservables } from '@/core/hubs/classroomPageObservables'
import type { LiveClassView } from '@/liveclass/screen/views'
import { broadcastObservables } from '@/liveclass/state/broadcastObservables'
import { useParticipants } from '@/liveclass/state/hooks'
import { tell } from '@/liveclass/state/running'
import { Participant } from './Participant'
import { shownParticipants } from './shownParticipants'

const speech = 0.2

/** Everybody in the class at once. */
export function GridViewParticipants({
  broadcast,
  classroom,
  fullScreenLiveRoom,
  isPortrait,
}: LiveClassView) {
  const { width, height } = useWindowDimensions()
  const shown = shownParticipants(useParticipants(), broadcast)
  const visible = !isPortrait ? 8 : fullScreenLiveRoom ? 6 : 3
  useObservable(broadcastObservables.getRemoteAudioLevelObservable, ({ userID, audioLevel }) => {
    if (audioLevel < speech) return
    // The user, and the screen that the user shares, stay in front.
    const front = broadcast.screenSharing ? 2 : 1
    tell({ type: 'spoke', id: userID, visible, front })
  })
  const all = { broadcast, classroom }
  const onTouchEnd = ClassroomPageObservables.triggerLiveClassScreenTouchObserver
  if (shown.length <= 2) {
    const isStacked = isPortrait && fullScreenLiveRoom
    const alone = fullScreenLiveRoom ? styles.aloneUpright : styles.aloneLying
    return (
      <View
        style={[styles.few, !isStacked && styles.row, shown.length === 1 && isPortrait && alone]}
        onTouchEnd={() => onTouchEnd()}
      >
        {shown.map((user) => (
          <Participant
            key={user.jitsiUserID}
            {...all}
            user={user}
            look="large"
            avatar={fullScreenLiveRoom ? 150 : 100}
            style={[styles.large, { marginHorizontal: fullScreenLiveRoom ? 10 : 5 }]}
          />
        ))}
      </View>
    )
  }
  const columns = isPortrait ? 2 : 4
  const size = isPortrait
    ? { width: width / 2 - 10, height: height / 4 }
    : { width: width / 5, height: height / 3 }
  return (
    <FlatList
      key={columns}
      data={shown}
      keyExtractor={({ jitsiUserID }) => jitsiUserID}
      numColumns={columns}
      style={styles.grid}
      contentContainerStyle={styles.tiles}
      onTouchEnd={() => onTouchEnd()}
      renderItem={({ item }) => (
        <Participant
          {...all}
          user={item}
          look="grid"
          avatar={isPortrait ? 100 : 80}
          style={[size, styles.tile]}
        />
      )}
    />
  )
}

const styles = StyleSheet.create({
  few: { flex: 1 },
  row: { flexDirection: 'row' },
  aloneUpright: { paddingVertical: 150 },
  aloneLying: { paddingHorizontal: 100 },
  large: { flex: 1, marginVertical: 5 },
  grid: { flex: 1 },
  tiles: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  tile: { margin: 2 },
})
