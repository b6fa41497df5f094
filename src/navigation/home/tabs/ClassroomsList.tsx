import { ClassroomGrid } from '@/navigation/lists/ClassroomGrid'
import { useClassroomList } from '@/navigation/lists/useClassroomList'
import { myClassrooms } from './myClassrooms'

/** The classrooms of the institution that the user may see. */
export function ClassroomsList() {
  const list = useClassroomList({ ...myClassrooms, own: true, nextWhile: 'beyond' })
  return <ClassroomGrid list={list} />
}
