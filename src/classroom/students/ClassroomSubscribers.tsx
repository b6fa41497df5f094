/*
 * Shows a classroom's students page by page and lets those who may run it go on to add more. The
 * classroom comes from the kept records by its id, while the students come from the service,
 * through the search endpoint once a name is typed. Additions and removals made elsewhere reach
 * the list as events on the classroom hub, so AddStudents and SubscriberListItem needn't know of
 * this list.
 */
import { mayInClassroom } from '@/core/user/rights'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { loadSubscribersApi, searchSubscribersApi } from '@/api/classroomMembers'
import { useRecord } from '@/core/kept/cache'
import { ClassroomPageObservables } from '@/core/hubs/classroomPageObservables'
import { sameId } from '@/core/common/ids'
import type { Id } from '@/records/common'
import type { ClassroomSubscriberRecord } from '@/records/people'
import { AddRow } from '@/ui/AddRow'
import { useMerge } from '@/ui/data/useMerge'
import { pageSize, usePagedList } from '@/ui/data/usePagedList'
import { colors, space, text } from '@/ui/design'
import { useMoves } from '@/ui/navigation/useMoves'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { SearchBox } from '@/ui/SearchBox'
import { SubscriberListItem } from './SubscriberListItem'

/** The students of a classroom, a tab of its page for the staff. */
export function ClassroomSubscribers({ classroom: id }: { classroom: Id }) {
  const moves = useMoves()
  // Without a kept record only the id is known. That is enough to load the students; the role is
  // then undefined when the rights are checked.
  const classroom = useRecord('classroom', id) ?? { id }
  const { courseID, collegeClassroomID } = classroom
  const [searchName, setSearchName] = useState('')
  const list = usePagedList<ClassroomSubscriberRecord>({
    key: ['subscribers', id],
    search: searchName,
    // An empty search box means the full listing, not a search for an empty name.
    load: (index, size) =>
      searchName ? searchSubscribersApi(id, searchName, index, size) : loadSubscribersApi(id, index, size),
    size: pageSize(10, 30),
    settle: 800,
  })
  // AddStudents triggers this event with `delete: false`, and SubscriberListItem with `delete:
  // true` once a student is removed or archived.
  useMerge(list, ClassroomPageObservables.getSubscriberFromRequestObservable, {
    // The hub is shared by all classrooms, so events about others must be left out here, or their
    // students would turn up in this list.
    mine: ({ channelID }) => sameId(channelID, id),
    record: ({ user }) => user,
    refill: true,
  })
  const isAdmin = mayInClassroom(classroom.role, 'run')
  return (
    <View style={styles.page}>
      {isAdmin && (
        <AddRow
          verb="Add"
          noun="Students"
          style={styles.add}
          onPress={() => moves.goTo('AddStudents', { classroomID: id, courseID, collegeClassroomID })}
        />
      )}
      {isAdmin && list.count > 0 && <Text style={styles.count}>Subscribers : {list.count}</Text>}
      <SearchBox value={searchName} onChange={setSearchName} style={styles.search} />
      <PagedFlatList
        list={list}
        row={(subscriber) => <SubscriberListItem subscriber={subscriber} classroom={classroom} />}
        empty="No subscribers"
        threshold={1}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.surface },
  add: { paddingHorizontal: space.l },
  count: { ...text.small, textAlign: 'center', paddingBottom: space.s },
  search: { marginHorizontal: space.l, marginVertical: space.s },
})
