/*
 * Lists the schedules of a classroom in one piece and keeps the list current in two ways: it
 * reloads when the screen gains focus, and it merges in schedule events of this classroom. isAdmin
 * is only passed on to the rows.
 */
import { StyleSheet } from 'react-native'
import { getLiveClassScheduleApi } from '@/api/schedules'
import { observables } from '@/core/hubs/observables'
import { sameId } from '@/core/common/ids'
import type { Id } from '@/records/common'
import { useMerge } from '@/ui/data/useMerge'
import { useReloadOnFocus } from '@/ui/data/useReloadOnFocus'
import { usePagedList, wholeList } from '@/ui/data/usePagedList'
import { colors, space } from '@/ui/design'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { ScheduleItem } from './ScheduleItem'

export function AllSchedules({ classroomID, isAdmin }: { classroomID: Id; isAdmin: boolean }) {
  const list = usePagedList({
    key: ['allSchedules', classroomID],
    // The reply wraps the schedules, so they are unwrapped here; the whole list is asked for as a
    // single page.
    load: async () => (await getLiveClassScheduleApi(classroomID)).schedules,
    size: wholeList,
  })
  // Who is on leave changes with the day.
  useReloadOnFocus(() => list.reload())
  // A schedule that is not listed yet goes to the end. For one already listed, known returns the
  // old entry, so the event's copy does not overwrite what was loaded.
  useMerge(list, observables.getClassroomScheduleObservable, {
    mine: (event) => sameId(event.classroomID, classroomID),
    record: ({ schedule }) => schedule,
    unknown: 'end',
    known: (old) => old,
  })
  return (
    <PagedFlatList
      list={list}
      gap={space.m}
      style={styles.list}
      contentStyle={styles.content}
      empty="No Schedules Found"
      row={(schedule) => <ScheduleItem schedule={schedule} classroomID={classroomID} isAdmin={isAdmin} />}
    />
  )
}

const styles = StyleSheet.create({
  list: { backgroundColor: colors.ground },
  content: { padding: space.l },
})
