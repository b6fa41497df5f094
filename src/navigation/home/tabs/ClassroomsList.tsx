import { getClassroomsApi } from '@/api/classrooms'
import { ClassroomGrid } from '@/navigation/lists/ClassroomGrid'
import { useClassroomList } from '@/navigation/lists/useClassroomList'
import { pageSize } from '@/ui/data/usePagedList'

/** The classrooms of the institution that the user may see. */
export function ClassroomsList() {
  const list = useClassroomList({
    own: true,
    key: ['myClassrooms'],
    load: getClassroomsApi,
    size: pageSize(10, 30),
    nextWhile: 'beyond',
  })
  return <ClassroomGrid list={list} />
}
