/*
 * Offers people who can be added to a section, searching when something is typed and listing them
 * page by page otherwise. The chosen students go to the server in one request as a list of ids,
 * and once saved they are announced one by one. Then the page closes.
 */
import {
  addSubscriberToClgClassroomApi,
  getAllClassroomFollowersApi,
  searchAllClassroomFollowersApi,
} from '@/api/collegeClassrooms'
import { AddCandidates } from '@/classroom'
import { apiLoaderObservables as sections } from '@/core/hubs/collegeClassroomObservables'
import { pageSize } from '@/ui/data/usePagedList'
import { useMoves } from '@/ui/navigation/useMoves'
import type { ScreenProps } from '@/ui/navigation/routes'

/** Adds students to a section. */
export function AddStudentsClgClassroom({ route }: ScreenProps<'AddStudentsClgClassroom'>) {
  const moves = useMoves()
  // The same id serves the requests and the announcements, where it is called classroomID. The
  // student list of the section compares it with its own id, so both must name the same section.
  const { collegeClassroomID: id } = route.params
  return (
    <AddCandidates
      load={(typed, index, size) =>
        typed
          ? searchAllClassroomFollowersApi(id, typed, index, size)
          : getAllClassroomFollowersApi(id, index, size)
      }
      size={pageSize(15, 30)}
      settle={0}
      add={(students) => addSubscriberToClgClassroomApi(id, { students: students.map((one) => one.id) })}
      saved={(_, students) =>
        students.forEach((student) =>
          sections.triggerClgClassroomStudentsObservable({
            classroomID: id,
            delete: false,
            student,
          }),
        )
      }
      done={() => moves.close()}
    />
  )
}
