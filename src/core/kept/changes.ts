import type { Records } from './cache'
import { assignmentObservables } from '@/core/hubs/assignmentObservables'
import { apiLoaderObservables } from '@/core/hubs/collegeClassroomObservables'
import { departmentObservable } from '@/core/hubs/departmentObservable'
import type { Observable } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import { personalChatObervables } from '@/core/hubs/personalChatObervables'

export interface Told<R> {
  record: R
  gone: boolean
}

const told =
  <E extends { delete?: boolean }, R>(hub: () => Observable<E>, record: (event: E) => R) =>
  (): Observable<Told<R>> => ({
    subscribe: (call) => hub().subscribe((event) => call({ record: record(event), gone: !!event.delete })),
  })

/** Where each kind of record is told to have changed or gone. */
export const changesOf = {
  classroom: told(observables.getClassroomObservables, ({ channel }) => channel),
  course: told(observables.getCourseObservables, ({ course }) => course),
  assignment: told(assignmentObservables.getAssignmentObservable, ({ assignment }) => assignment),
  organization: told(observables.getOrganizationObservable, ({ organization }) => organization),
  department: told(departmentObservable.getDepartmentObservable, ({ department }) => department),
  program: told(departmentObservable.getProgramObservable, ({ program }) => program),
  clgClassroom: told(apiLoaderObservables.getClgClassroomObservable, ({ classroom }) => classroom),
  userChat: told(personalChatObervables.getPersonalUserChatObservable, ({ chat }) => chat),
} satisfies { [K in keyof Records]?: () => Observable<Told<Records[K]>> }
