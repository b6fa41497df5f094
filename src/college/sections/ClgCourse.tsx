/*
 * Lists the courses taught to one section page by page, searched when something is typed. Courses
 * added, changed or removed elsewhere arrive through the general classroom observable, and this
 * list picks out those that belong to its section. Opening one leads to the ordinary classroom
 * page.
 */
import { useState } from 'react'
import { getCourseUnderClgClassroomsApi, searchCourseUnderClgClassroomsApi } from '@/api/collegeClassrooms'
import { observables } from '@/core/hubs/observables'
import { sameId } from '@/core/common/ids'
import type { ClassroomRecord } from '@/records/classroom'
import type { ClgClassroomRecord } from '@/records/college'
import { useMerge } from '@/ui/data/useMerge'
import { pageSize, usePagedList } from '@/ui/data/usePagedList'
import { useMoves } from '@/ui/navigation/useMoves'
import { TileList } from './TileList'

/** The subjects that are taught to a section, each a classroom of its own. */
export function ClgCourse({ clgClassroom }: { clgClassroom: ClgClassroomRecord }) {
  const { id } = clgClassroom
  const moves = useMoves()
  const [typed, setTyped] = useState('')
  const list = usePagedList<ClassroomRecord>({
    key: ['sectionCourses', id],
    search: typed,
    kind: 'classroom',
    load: (index, size) =>
      typed
        ? searchCourseUnderClgClassroomsApi(id, typed, index, size)
        : getCourseUnderClgClassroomsApi(id, index, size),
    size: pageSize(10, 30),
    settle: 100,
  })
  useMerge(list, observables.getClassroomObservables, {
    // The section's id may stand on the event itself or only within the classroom it carries, and
    // the event's own comes first. An event marked with section 7 counts for section 7 even if its
    // channel has no such id.
    mine: ({ collegeClassroomID, channel }) => sameId(collegeClassroomID ?? channel.collegeClassroomID, id),
    record: ({ channel }) => channel,
  })
  return (
    <TileList
      verb="Add"
      noun="Course"
      onAdd={() => moves.goTo('AddClgCourse', { clgClassroom })}
      typed={typed}
      onType={setTyped}
      list={list}
      onOpen={({ id: classroom }) => moves.push('Classroom', { classroom, fromPage: 'ClgClassroom' })}
      empty="No Courses"
    />
  )
}
