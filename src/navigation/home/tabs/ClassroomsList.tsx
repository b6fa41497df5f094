import { getClassroomsApi } from '@/api/classrooms'
import { ClassroomGrid } from '@/navigation/lists/ClassroomGrid'
import { useClassroomList } from '@/navigation/lists/useClassroomList'
import { useOfflineUpkeep } from '@/navigation/lists/useOfflineUpkeep'
import { pageSize } from '@/ui/data/usePagedList'

/** The classrooms of the institution that the user may see. */
export function ClassroomsList() {
  useOfflineUpkeep()
  const list = useClassroomList({
    own: true,
    key: [],
    load: getClassroomsApi,
    size: pageSize(10, 30),
    nextWhile: 'beyond',
  })
  return <ClassroomGrid list={list} />
}
