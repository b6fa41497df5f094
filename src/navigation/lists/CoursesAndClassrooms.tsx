import { useLayoutEffect, useState } from 'react'
import { getStudentJoindClassroomsApi, getStudentJoindCoursesApi } from '@/api/joined'
import { sameId } from '@/core/ids'
import { auth } from '@/core/session'
import { getLanguage } from '@/core/words'
import type { Id } from '@/records/common'
import { pageSize } from '@/ui/data/usePagedList'
import type { ScreenProps } from '@/ui/navigation/routes'
import { TabPages } from '@/ui/TabPages'
import { ClassroomGrid } from './ClassroomGrid'
import { CourseGrid } from './CourseGrid'
import { useClassroomList } from './useClassroomList'
import { useCourseList } from './useCourseList'
import { useOfflineUpkeep } from './useOfflineUpkeep'

/** What one user has joined: one's own, or somebody else's from that person's profile. */
export function CoursesAndClassrooms({ navigation, route }: ScreenProps<'CoursesAndClassrooms'>) {
  const { userId } = route.params
  const [words] = useState(getLanguage)
  useLayoutEffect(
    () => navigation.setOptions({ title: `${words.courses} and ${words.classroom}s` }),
    [navigation, words],
  )
  return (
    <TabPages
      place="bottom"
      back="history"
      first="Courses"
      tabs={[
        {
          route: 'Courses',
          label: words.courses,
          icon: ['book', 'book-outline'],
          draw: () => <Courses userId={userId} />,
        },
        {
          route: 'Classrooms',
          label: `${words.classroom}s`,
          icon: ['easel', 'easel-outline'],
          draw: () => <Classrooms userId={userId} />,
        },
      ]}
    />
  )
}

function Courses({ userId }: { userId: Id }) {
  const list = useCourseList({
    own: sameId(userId, auth.id),
    key: [userId],
    load: (index, size) => getStudentJoindCoursesApi(userId, index, size),
    size: pageSize(10, 30),
  })
  return <CourseGrid list={list} />
}

function Classrooms({ userId }: { userId: Id }) {
  useOfflineUpkeep()
  const list = useClassroomList({
    own: sameId(userId, auth.id),
    key: [userId],
    load: (index, size) => getStudentJoindClassroomsApi(userId, index, size),
    size: pageSize(20, 40),
  })
  return <ClassroomGrid list={list} />
}
