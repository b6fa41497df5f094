/*
 * Shows a paged list of one course's students with a search box, a fee filter and, for those who
 * may manage the course, a way to add or invite. The search text, the filter and the waiting time
 * sit in one state object, so each change hands the list a matching set of all three. The list
 * loads through one of two calls, depending on whether a name is typed. After that, events from
 * the hub either patch single rows or make the whole list load again.
 */
import { mayInCourse } from '@/core/user/rights'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { loadCourseSubscribersApi, searchCourseSubscribersApi } from '@/api/courseStudents'
import { getClassroom, useRecord } from '@/core/kept/cache'
import { ClassroomPackage, CourseTypes } from '@/core/common/enums'
import { ClassroomPageObservables } from '@/core/hubs/classroomPageObservables'
import { useObservable } from '@/core/hubs/hub'
import { sameId } from '@/core/common/ids'
import type { Id } from '@/records/common'
import type { CourseSubscriberRecord } from '@/records/course'
import { useMerge } from '@/ui/data/useMerge'
import { pageSize, usePagedList } from '@/ui/data/usePagedList'
import { colors, inColumn, space, text, touch } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Notice } from '@/ui/Notice'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { SearchBox } from '@/ui/SearchBox'
import { Touchable } from '@/ui/Touchable'
import { AddOrInvite } from './AddOrInvite'
import { ApplyFilter } from './ApplyFilter'
import { SubscriberListItem } from './SubscriberListItem'

/**
 * Equals no value that ApplyFilter offers, so no tick is checked. It is passed to both load calls
 * like any other filter.
 */
const all = -1

/** The students of a course, a tab of its page for the staff. */
export function CourseStudents({ course: id }: { course: Id }) {
  // Without a record only the id is known. Role and course type are then undefined, so the filter
  // button stays away until the record is there.
  const course = useRecord('course', id) ?? { id }
  const { role, courseType, paymentPlan } = course
  // Typing settles before it is searched for; a filter is chosen at once.
  const [{ searchName, filterValue, settle }, ask] = useState({ searchName: '', filterValue: all, settle: 0 })
  const [showFilterScreen, setShowFilterScreen] = useState(false)
  // A keystroke keeps the chosen filter and asks for a wait of 800; the filter and the add button
  // ask for 0. AddOrInvite also empties the search but leaves the filter as it is.
  const search = (typed: string) => ask({ searchName: typed, filterValue, settle: 800 })
  const filter = (value: number) => ask({ searchName, filterValue: value, settle: 0 })
  const isFiltered = filterValue !== all

  // The filter is part of the key and the search text is not; that goes in on its own, next to the
  // settle time that belongs to it.
  const list = usePagedList<CourseSubscriberRecord>({
    key: ['courseStudents', id, filterValue],
    search: searchName,
    // An empty name takes the plain call, a typed one the search call. Both get the filter, so
    // searching stays within the filtered students.
    load: (index, size) =>
      searchName
        ? searchCourseSubscribersApi(id, searchName, index, size, filterValue)
        : loadCourseSubscribersApi(id, index, size, filterValue),
    size: pageSize(10, 30),
    settle,
  })
  useMerge(list, ClassroomPageObservables.getCourseSubscriberObservable, {
    // Events about other courses must not touch this list.
    mine: ({ courseID }) => sameId(courseID, id),
    record: ({ user }) => user,
    // The merge is shallow: a field that the event does not carry, such as the classroom count,
    // keeps its old value in the row.
    known: (old, next) => ({ ...old, ...next }),
    // Whether a new student fits a filter is for the server to say.
    unknown: ({ archive }) => (archive || isFiltered ? 'ignore' : 'top'),
  })
  // Each row tells in how many classrooms its student is.
  useObservable(ClassroomPageObservables.getSubscriberFromRequestObservable, ({ channelID }) => {
    // The handler reads only a channel id, so the course is found through the cached classroom.
    // The event brings no new count here, hence the reload instead of a patch.
    if (sameId(getClassroom(channelID)?.courseID, id)) list.reload()
  })
  const canAdd = mayInCourse(role, 'manage')
  // A live course whose payment plan is undefined counts as one with fees, since only FREE is
  // ruled out.
  const hasFees = courseType === CourseTypes.LIVE && paymentPlan !== ClassroomPackage.FREE
  return (
    <View style={styles.page}>
      {canAdd && <AddOrInvite courseId={id} onAdd={() => ask({ searchName: '', filterValue, settle: 0 })} />}
      {list.count > 0 && <Text style={styles.count}>Students : {list.count}</Text>}
      <View style={styles.bar}>
        <SearchBox value={searchName} onChange={search} style={styles.search} />
        {hasFees && (
          <Touchable
            style={[styles.filter, showFilterScreen && styles.open, isFiltered && styles.applied]}
            onPress={() => {
              // The filter is cleared on opening and on closing alike, so closing the panel cannot
              // leave a hidden filter at work. With 3 chosen, a press on the button sets -1 and
              // folds the panel.
              filter(all)
              setShowFilterScreen(!showFilterScreen)
            }}
            accessibilityLabel="Filter"
            accessibilityState={{ expanded: showFilterScreen, selected: isFiltered }}
          >
            <Icon name="filter" color={isFiltered ? '#fff' : colors.accent} />
          </Touchable>
        )}
      </View>
      {hasFees && showFilterScreen && (
        <View style={inColumn}>
          <ApplyFilter value={filterValue} onApplyFilter={filter} />
        </View>
      )}
      <PagedFlatList
        list={list}
        threshold={1}
        row={(subscriber) => <SubscriberListItem subscriber={subscriber} course={course} />}
        empty={<Notice icon="people-outline" text="No subscribers" />}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.surface },
  count: { ...text.small, paddingTop: space.s, textAlign: 'center' },
  bar: {
    ...inColumn,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingHorizontal: space.l,
    paddingVertical: space.s,
  },
  search: { flex: 1 },
  filter: {
    width: touch,
    height: touch,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: 'transparent',
    borderRadius: touch / 2,
    backgroundColor: colors.tint,
  },
  open: { borderColor: colors.primary },
  applied: { backgroundColor: colors.primary },
})
