/*
 * Draws the searchable, paged list of a course's classrooms and opens the one that is pressed.
 * What is typed in the search box is kept apart from the name that is searched, and a new name
 * makes the list load through the search call instead of the plain one. Classroom records told
 * over the hub are merged into the same list, so it follows changes without a reload. A pressed
 * row first reads its classroom's record, and that record decides which page opens.
 */
import { mayInCourse } from '@/core/user/rights'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import {
  getClassroomByIDApi,
  getClassroomsInCourseApi,
  searchClassroomsUnderCourseApi,
} from '@/api/classrooms'
import { readRecord, useRecord } from '@/core/kept/cache'
import { CourseRole } from '@/core/common/enums'
import { observables } from '@/core/hubs/observables'
import { sameId } from '@/core/common/ids'
import { pageOf } from '@/core/user/access'
import { serverTime } from '@/core/common/times'
import { useWords } from '@/core/user/me'
import type { ClassroomRecord } from '@/records/classroom'
import type { Id } from '@/records/common'
import { AddRow } from '@/ui/AddRow'
import { Avatar } from '@/ui/Avatar'
import { CircularLoader } from '@/ui/CircularLoader'
import { useAction } from '@/ui/data/useAction'
import { useMerge } from '@/ui/data/useMerge'
import { pageSize, usePagedList } from '@/ui/data/usePagedList'
import { colors, inColumn, radius, space, text } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { useMoves } from '@/ui/navigation/useMoves'
import { Notice } from '@/ui/Notice'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { Problem } from '@/ui/Problem'
import { SearchBox } from '@/ui/SearchBox'
import { Touchable } from '@/ui/Touchable'

/** The classrooms of a course, a tab of its page. */
export function CourseClassrooms({ course: id }: { course: Id }) {
  const moves = useMoves()
  const course = useRecord('course', id)
  const { classroom: word } = useWords()
  // The box shows what is typed, while the list follows searchName, the last text without a slash.
  // Typing "a/b" leaves searchName at "a": the first letter passes, then "a/" and "a/b" only bring
  // up the notice, and the rows found for "a" stay.
  const [typed, setTyped] = useState('')
  const [searchName, setSearchName] = useState('')
  const isInvalid = typed.includes('/')
  const list = usePagedList<ClassroomRecord>({
    key: ['courseClassrooms', id],
    search: searchName,
    kind: 'classroom',
    // An empty name asks for all classrooms of the course, so clearing the box brings back the
    // plain list. Both calls take the same index and size, which lets the paging work alike for
    // either.
    load: (index, size) =>
      searchName
        ? searchClassroomsUnderCourseApi(id, searchName, index, size)
        : getClassroomsInCourseApi(id, index, size),
    size: pageSize(10, 30),
    settle: 300,
  })
  // The hub tells of classrooms of other courses too. One that the list doesn't hold is put on top
  // only if its courseID is this course's; a missing courseID is compared as an empty string.
  useMerge(list, observables.getClassroomObservables, {
    record: ({ channel }) => channel,
    unknown: (channel) => (sameId(channel.courseID ?? '', id) ? 'top' : 'ignore'),
  })
  return (
    <View style={styles.page}>
      {course && mayInCourse(course.role, 'manage') && (
        <AddRow
          verb="Create"
          noun={word}
          style={styles.add}
          onPress={() =>
            moves.goTo('CreateEnterpriseClassroom', { selectedCourse: course, classroomID: null })
          }
        />
      )}
      <SearchBox
        value={typed}
        onChange={(name) => {
          setTyped(name)
          // The box must take the slash all the same, or the typed character would vanish without
          // the reader learning why.
          if (!name.includes('/')) setSearchName(name)
        }}
        style={styles.search}
      />
      {isInvalid && (
        <View style={styles.problem}>
          <Problem>Invalid search</Problem>
        </View>
      )}
      <PagedFlatList
        list={list}
        row={(classroom) => (
          <ClassroomItem classroom={classroom} withCounts={course?.role !== CourseRole.SUBSCRIBER} />
        )}
        empty={<Notice icon="easel-outline" text={`No ${word}s`} />}
      />
    </View>
  )
}

/** From its course, a classroom is closed as soon as the student's plan has ended. */
function hasPlanEnded({ coursePlan }: ClassroomRecord): boolean {
  // Without an end the plan counts as running. The comparison is strict, so at the very moment of
  // the end the classroom still opens.
  const end = serverTime(coursePlan?.planEnd)
  return !!end && new Date() > end
}

/**
 * One row, which has its own opening action, so that only the pressed row shows a loader in place
 * of its arrow.
 */
function ClassroomItem({ classroom, withCounts }: { classroom: ClassroomRecord; withCounts: boolean }) {
  const moves = useMoves()
  // Counts come under several names, and the first that isn't zero or missing is shown. With
  // subscriber 0 and followers 12 the row says 12; with no tutor count and two entries in tutors
  // it says 2, and totalBroadcasters is asked only when both are empty.
  const { id, name, icon, time, subscriber, followers = 0, tutor, tutors = [], totalBroadcasters } = classroom
  const opening = useAction(() => readRecord('classroom', id, getClassroomByIDApi), {
    // The decision rests on the record that was read, not on the row's, which may lack the plan or
    // the role that the choice of page needs.
    opens: (record) =>
      moves.push(hasPlanEnded(record) ? 'ClassroomInfo' : pageOf(record), { classroom: record.id }),
  })
  return (
    <Touchable style={styles.row} pressed="shade" onPress={() => opening.start()}>
      <Avatar uri={icon?.originalFile} name={name} time={time} size={56} corner={radius.s} />
      <View style={styles.middle}>
        <Text style={text.strong} numberOfLines={1}>
          {name}
        </Text>
        {withCounts && (
          <Text style={text.small} numberOfLines={1}>
            Subscribers : {subscriber || followers} Tutors :{' '}
            {tutor || tutors.length || totalBroadcasters || 0}
          </Text>
        )}
      </View>
      {opening.busy ? <CircularLoader /> : <Icon name="chevron-forward" size={20} color={colors.faint} />}
    </Touchable>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.surface },
  add: { paddingHorizontal: space.l },
  problem: { ...inColumn, paddingHorizontal: space.l, paddingBottom: space.s },
  search: { marginHorizontal: space.l, marginVertical: space.s },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingHorizontal: space.l,
    paddingVertical: space.m,
  },
  middle: { flex: 1, gap: 2 },
})
