/*
 * Lists small tiles as a row or as a column, leaving out whoever fills the large video.
 * Participants pass through the filter for the large user first and then through
 * shownParticipants, which drops the nameless and may put the user first. In the inverted column
 * the first entry stands at the bottom, so that is where the user's own tile is found.
 */
import { useMemo } from 'react'
import { FlatList, StyleSheet } from 'react-native'
import type { LiveClassView } from '@/liveclass/screen/views'
import { useLargeVideoUser, useParticipants } from '@/liveclass/state/hooks'
import { Participant } from './Participant'
import { shownParticipants } from './shownParticipants'

type Props = Pick<LiveClassView, 'broadcast' | 'classroom' | 'whiteboardScreen' | 'isPortrait'> & {
  /** From the bottom up; otherwise a row. */
  verticalList?: boolean
}

/** The participants beside whom the large video shows. */
export function VerticalParticipantView({ verticalList = false, ...view }: Props) {
  const { broadcast, classroom, whiteboardScreen, isPortrait } = view
  const large = useLargeVideoUser()
  // Kept between renders so that the memoised tiles can skip drawing when the list changes
  // elsewhere.
  const tile = useMemo(
    () => [isPortrait ? styles.upright : styles.lying, verticalList ? styles.below : styles.beside],
    [isPortrait, verticalList],
  )
  const all = useParticipants()
  // With the whiteboard on, nobody is left out, the large video user included.
  const beside = whiteboardScreen ? all : all.filter(({ jitsiUserID }) => jitsiUserID !== large)
  return (
    <FlatList
      data={shownParticipants(beside, broadcast)}
      keyExtractor={({ jitsiUserID }) => jitsiUserID}
      horizontal={!verticalList}
      inverted={verticalList}
      showsHorizontalScrollIndicator={false}
      showsVerticalScrollIndicator={false}
      style={styles.list}
      contentContainerStyle={verticalList ? styles.column : styles.row}
      renderItem={({ item }) => (
        <Participant
          user={item}
          broadcast={broadcast}
          classroom={classroom}
          look={verticalList ? 'column' : 'row'}
          avatar={verticalList ? 25 : 50}
          style={tile}
        />
      )}
    />
  )
}

/**
 * A row that is not full still grows to the list's width, so its few tiles stand at the right end.
 */
const styles = StyleSheet.create({
  list: { flexGrow: 0 },
  row: { flexGrow: 1, justifyContent: 'flex-end' },
  column: { justifyContent: 'flex-end' },
  upright: { width: 100, height: 120 },
  lying: { width: 70, height: 90 },
  beside: { marginRight: 1 },
  below: { marginBottom: 1 },
})
