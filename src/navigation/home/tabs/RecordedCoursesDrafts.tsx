/*
 * Lists the drafts page by page, with a row above them for starting a new course if the user may
 * create one. Each card deletes its own draft and announces it through the drafts hub; this page
 * listens there and updates its list, so the two share no callback.
 */
import { StyleSheet, View } from 'react-native'
import { getDraftedCoursesApi } from '@/api/courseDrafts'
import { observables } from '@/core/hubs/observables'
import { useInstitution, useMe, useWords } from '@/core/user/me'
import { AddRow } from '@/ui/AddRow'
import { showCreateOption } from '@/navigation/lists/listRights'
import type { CourseRecord } from '@/records/course'
import { useMerge } from '@/ui/data/useMerge'
import { pageSize, usePagedList } from '@/ui/data/usePagedList'
import { colors, inColumn, space } from '@/ui/design'
import { useMoves } from '@/ui/navigation/useMoves'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { DraftedItem } from './DraftedItem'

/** Recorded courses that are being written and not published yet. */
export function RecordedCoursesDrafts() {
  const words = useWords()
  const moves = useMoves()
  const me = useMe()
  // Depends on both the user and the institution. Without the right, the row is left out but the
  // drafts stay visible.
  const mayCreate = showCreateOption(me, useInstitution())
  const list = usePagedList<CourseRecord>({
    key: ['courseDrafts'],
    load: getDraftedCoursesApi,
    size: pageSize(10, 30),
  })
  // Takes part in every draft event, including the one that a card sends after deleting.
  useMerge(list, observables.getDraftedCourseObservable, {
    // Events about a published course don't belong in this list; a deleted draft is announced as
    // unpublished and so passes.
    mine: ({ isCoursePublished }) => !isCoursePublished,
    record: ({ course }) => course,
  })
  return (
    <View style={styles.page}>
      {mayCreate && (
        <View style={styles.head}>
          <AddRow
            verb="Create"
            noun={words.course}
            onPress={() => moves.goTo('CreateCourse', { organizationID: me.organizationID })}
          />
        </View>
      )}
      <PagedFlatList
        list={list}
        gap={space.m}
        contentStyle={styles.edges}
        row={(course) => <DraftedItem course={course} />}
        empty="No Drafts"
      />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.ground },
  head: { ...inColumn, paddingHorizontal: space.m },
  edges: { padding: space.m },
})
