/*
 * Lists the classes of a day in the order the load gives them, with pull to refresh. It asks for
 * nothing itself: the screen passes its load in, and failure, waiting and emptiness are told apart
 * from that.
 */
import { FlatList, StyleSheet } from 'react-native'
import { RefreshControl } from '@/platform/refresh'
import type { Day } from '@/schedules/calendar/month'
import { colors, inColumn, space } from '@/ui/design'
import { FailedNotice, Notice } from '@/ui/Notice'
import { RoomForFloating } from '@/ui/RoomForFloating'
import { EventItem } from './EventItem'
import { getInfoText } from './leaveTexts'
import type { useDaySchedules } from './useDay'

interface Props {
  date: Day
  load: ReturnType<typeof useDaySchedules>
}

export function TimetableEvents({ date, load }: Props) {
  const { schedules, loading, failed, refresh } = load
  // Depends on the date alone, so one text serves the whole list.
  const away = getInfoText(date)
  // Failure is tested before loading, since with no classes held loading stays true after a
  // failure; the other order would leave the list blank without a retry. The spinner stops on
  // failure for the same reason.
  return (
    <FlatList
      ListFooterComponent={RoomForFloating}
      style={styles.list}
      contentContainerStyle={styles.content}
      data={schedules}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => <EventItem schedule={item} away={away} />}
      ListEmptyComponent={
        failed ? (
          <FailedNotice error={failed} retry={refresh} />
        ) : loading ? null : (
          <Notice icon="time-outline" text="No Live Classes Available" />
        )
      }
      refreshControl={
        <RefreshControl
          refreshing={loading && !failed}
          onRefresh={refresh}
          colors={[colors.primary]}
          tintColor={colors.primary}
        />
      }
    />
  )
}

const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: colors.ground },
  content: { ...inColumn, flexGrow: 1, gap: space.m, padding: space.l },
})
