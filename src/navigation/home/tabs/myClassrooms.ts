import { getClassroomsApi, getPinnedClassroomsApi } from '@/api/classrooms'
import { askAhead } from '@/ui/data/lists'
import { pageSize } from '@/ui/data/usePagedList'

/** The first list that tutors and staff see. */
export const myClassrooms = {
  key: ['myClassrooms'] as const,
  load: getClassroomsApi,
  size: pageSize(10, 30),
}

/** The home takes its time to be drawn: its classrooms come meanwhile, and the pinned ones don't push them down later. */
export function askForHome() {
  askAhead(myClassrooms.key, () => myClassrooms.load(0, myClassrooms.size))
  askAhead(['pinnedClassrooms', 1], () => getPinnedClassroomsApi(0, 10))
}
