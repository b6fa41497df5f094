/*
 * Lays out the named people of a live class and moves a speaker forward. One or two people share
 * the area without scrolling; from three on, a scrolling grid mounts real tiles near the window
 * and bare boxes of the same size elsewhere. Audio levels go to the class state as 'spoke', and
 * the new order comes back through useParticipants. Touches anywhere in the area are also passed
 * on to the classroom page.
 */
import { useMemo, useState } from 'react'
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native'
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
  // People without a first name are dropped here, so the choice between the large layout and the
  // grid counts named people.
  const shown = shownParticipants(useParticipants(), broadcast)
  const visible = !isPortrait ? 8 : fullScreenLiveRoom ? 6 : 3
  useObservable(broadcastObservables.getRemoteAudioLevelObservable, ({ userID, audioLevel }) => {
    // A level of exactly 0.2 still counts as speech.
    if (audioLevel < speech) return
    // The user, and the screen that the user shares, stay in front.
    const front = broadcast.screenSharing ? 2 : 1
    tell({ type: 'spoke', id: userID, visible, front })
  })
  const all = { broadcast, classroom }
  const onTouchEnd = ClassroomPageObservables.triggerLiveClassScreenTouchObserver
  if (shown.length <= 2) {
    // Two people stand one above the other when upright in full screen, and otherwise side by
    // side.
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
  // Turning the device mounts a new grid: the first row in sight and the scroll position belong to
  // the old number of columns and the old row height.
  return <Tiles key={String(isPortrait)} people={shown} isPortrait={isPortrait} {...all} />
}

interface TilesProps extends Pick<LiveClassView, 'broadcast' | 'classroom' | 'isPortrait'> {
  people: ReturnType<typeof shownParticipants>
}

/**
 * Each tile is itself wherever it stands: lists of several columns name their rows by all that is in them, so that
 * one who moves to the front would make every picture anew. Only those near the window are drawn.
 */
function Tiles({ people, isPortrait, ...all }: TilesProps) {
  const window = useWindowDimensions()
  const columns = isPortrait ? 2 : 4
  // Upright at 390 points: 185 a tile, 189 with margins, so two columns and the spare point take
  // 379.
  const width = isPortrait ? window.width / 2 - 10 : window.width / 5
  const height = isPortrait ? window.height / 4 : window.height / 3
  // Participant is memoised; a fresh style object at each scroll step would draw the tiles again.
  const tile = useMemo(() => ({ width, height, margin }), [width, height])
  const rowHeight = height + 2 * margin
  const [top, setTop] = useState(0)
  // One row above the window stays mounted as well. Upright at height 800 a row takes 204, so with
  // row 5 on top, rows 4 to 9 are real.
  const isNear = (row: number) => row >= top - 1 && row <= top + Math.ceil(window.height / rowHeight)
  return (
    <ScrollView
      style={styles.grid}
      contentContainerStyle={styles.tiles}
      scrollEventThrottle={50}
      onScroll={({ nativeEvent }) => setTop(Math.floor(nativeEvent.contentOffset.y / rowHeight))}
      onTouchEnd={() => ClassroomPageObservables.triggerLiveClassScreenTouchObserver()}
    >
      <View style={[styles.rows, { width: columns * (width + 2 * margin) + 1 }]}>
        {people.map((user, at) =>
          isNear(Math.floor(at / columns)) ? (
            <Participant
              key={user.jitsiUserID}
              {...all}
              user={user}
              look="grid"
              avatar={isPortrait ? 100 : 80}
              style={tile}
            />
          ) : (
            <View key={user.jitsiUserID} style={tile} />
          ),
        )}
      </View>
    </ScrollView>
  )
}

/**
 * Row height and row width add this twice per tile; a margin changed in the tile style alone would
 * shift the rows that count as near.
 */
const margin = 2
const styles = StyleSheet.create({
  few: { flex: 1 },
  row: { flexDirection: 'row' },
  aloneUpright: { paddingVertical: 150 },
  aloneLying: { paddingHorizontal: 100 },
  large: { flex: 1, marginVertical: 5 },
  grid: { flex: 1 },
  tiles: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  rows: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
})
