/*
 * Lists either the published batches of a program or its drafts, page by page. The isDraft flag
 * decides the loader, the list's key, which hub events are taken and what a press does. A
 * published batch opens directly, while a draft first needs its program fetched and then continues
 * in the creation form.
 */
import { StyleSheet, Text, View } from 'react-native'
import { getProgramById, loadBatchesApi, loadDraftBatchesApi } from '@/api/departments'
import { observables } from '@/core/hubs/observables'
import { sameId } from '@/core/common/ids'
import { getFullDateAndTime } from '@/core/common/times'
import type { Id } from '@/records/common'
import type { CourseRecord } from '@/records/course'
import { useAction } from '@/ui/data/useAction'
import { useMerge } from '@/ui/data/useMerge'
import { pageSize, usePagedList } from '@/ui/data/usePagedList'
import { colors, space, text } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { useMoves } from '@/ui/navigation/useMoves'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { Touchable } from '@/ui/Touchable'

interface Props {
  programId: Id
  isDraft: boolean
}

/** The published batches of a program, or its drafts. */
export function BatchList({ programId, isDraft }: Props) {
  const moves = useMoves()
  const list = usePagedList<CourseRecord>({
    key: ['batches', programId, isDraft],
    // A draft's changes come through a hub of their own.
    kind: isDraft ? undefined : 'course',
    // Both loaders take the same arguments, so the flag only has to choose between them. Unlike
    // the lists of departments and programs, this one is fetched in pages.
    load: (index, size) => (isDraft ? loadDraftBatchesApi : loadBatchesApi)(programId, index, size),
    size: pageSize(15, 30),
  })
  // Hooks can't be called conditionally, so both merges are set up for either kind of list, and
  // each 'mine' test begins with the flag that turns the other kind away.
  useMerge(list, observables.getCourseObservables, {
    // Only events that name the program tell of a batch that is new here.
    mine: ({ programID, course }) => !isDraft && (sameId(programID, programId) || list.holds(course.id)),
    record: ({ course }) => course,
  })
  useMerge(list, observables.getDraftedCourseObservable, {
    // A draft belongs here if it names this program or is already in the list, so an update that
    // leaves out the program still reaches the row it is about.
    mine: ({ course, isCoursePublished }) =>
      isDraft && !isCoursePublished && (sameId(course.programID, programId) || list.holds(course.id)),
    record: ({ course }) => course,
  })
  const continuing = useAction((_draft: CourseRecord) => getProgramById(programId), {
    cover: true,
    // The second argument is the draft that was given to start: the action fetches the program,
    // but the form also needs to know which course to continue.
    opens: (program, { id: courseId }) =>
      moves.push('CreateCourse', { courseId, programId, program, loadCourseData: true }),
  })
  const open = (batch: CourseRecord) => {
    if (isDraft) continuing.start(batch)
    else moves.goTo('Course', { course: batch.id, programId })
  }
  return (
    <PagedFlatList
      list={list}
      row={(batch) => (
        <Touchable pressed="shade" style={styles.row} onPress={() => open(batch)}>
          <View style={styles.texts}>
            <Text style={text.strong} numberOfLines={2}>
              {batch.name}
            </Text>
            {!!batch.time && (
              <Text style={text.note} numberOfLines={1}>
                Created On : {getFullDateAndTime(batch.time)}
              </Text>
            )}
          </View>
          <Icon name="chevron-forward" size={20} color={colors.faint} />
        </Touchable>
      )}
      empty={isDraft ? 'No Drafts' : 'No Batches'}
    />
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: 68,
    paddingHorizontal: space.l,
    paddingVertical: space.s,
  },
  texts: { flex: 1, gap: 2 },
})
