import { getClassroom } from '@/core/kept/cache'
import { observables } from '@/core/hubs/observables'
import type { ClassroomRecord } from '@/records/classroom'

/** Tells all pages of a change that this user has just made to the classroom. */
export const tellClassroom = (classroom: ClassroomRecord, change: Partial<ClassroomRecord>) =>
  observables.triggerClassroomObservables({
    channel: { ...(getClassroom(classroom.id) ?? classroom), ...change },
    delete: false,
  })
