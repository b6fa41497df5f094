import type { RecordKind, Records } from './cache'
import { assignmentObservables } from '@/core/hubs/assignmentObservables'
import { apiLoaderObservables as sections } from '@/core/hubs/collegeClassroomObservables'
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
  clgClassroom: told(sections.getClgClassroomObservable, ({ classroom }) => classroom),
  userChat: told(personalChatObervables.getPersonalUserChatObservable, ({ chat }) => chat),
} satisfies { [K in keyof Records]?: () => Observable<Told<Records[K]>> }

type Kind = RecordKind | 'assessment'

/**
 * What a student is told of itself, by its own lists and replies alone. The channel sends everybody the same record:
 * there these fields say nothing.
 */
const ownFields: Partial<Record<Kind, readonly string[]>> = {
  assignment: ['submitted', 'submission', 'absent', 'evaluated', 'evaluation', 'resubmit'],
  assessment: ['participated', 'absent', 'result'],
}

const pick = (record: object, wanted: (name: string) => boolean) =>
  Object.fromEntries(Object.entries(record).filter(([name]) => wanted(name)))

/** A record of the channel, as far as it counts. */
export const fromChannel = <R extends object>(kind: Kind, record: R): R =>
  pick(record, (name) => !ownFields[kind]?.includes(name)) as R

/** A record that is told is the whole: what it lacks is empty, but for the reader's own fields, which stay. */
export function renewed<R extends object>(kind: Kind, held: R | undefined, next: R): R {
  const own = ownFields[kind]
  return own && held ? { ...(pick(held, (name) => own.includes(name)) as R), ...next } : next
}
