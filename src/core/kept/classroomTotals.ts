import type { Id } from '@/records/common'
import { ClassroomPageObservables } from '@/core/hubs/classroomPageObservables'
import { onNewUser } from '@/core/user/session'
import { changeRecord, getClassroom } from './cache'

const resources = new Map<string, number>()
const assessments = new Map<string, number>()

const publish = (classroomID: Id) =>
  ClassroomPageObservables.triggerCountsObservable({
    classroomID,
    totalResources: resources.get(String(classroomID)),
    totalAssessments: assessments.get(String(classroomID)),
  })

/** Whose count is a real one, not the 0 that a first read leaves. */
const counted = new Map([resources, assessments].map((counts) => [counts, new Set<string>()]))

const setter = (counts: Map<string, number>) => (classroomID: Id, count: number) => {
  counts.set(String(classroomID), count)
  counted.get(counts)?.add(String(classroomID))
  publish(classroomID)
}

const getter = (counts: Map<string, number>) => (classroomID: Id) => {
  const count = counts.get(String(classroomID))
  if (count !== undefined) return count
  counts.set(String(classroomID), 0)
  // Later, because a component may be reading this while it is drawn.
  queueMicrotask(() => publish(classroomID))
  return 0
}

export const setTotalResources = setter(resources)
export const setTotalAssessments = setter(assessments)
export const getTotalResources = getter(resources)
export const getTotalAssessments = getter(assessments)

/** The counts of a classroom; undefined where nobody has counted yet. */
export function knownCounts(classroomID: Id) {
  const known = (counts: Map<string, number>) =>
    counted.get(counts)?.has(String(classroomID)) ? counts.get(String(classroomID)) : undefined
  return { resources: known(resources), assessments: known(assessments) }
}

onNewUser(() => [resources, assessments, ...counted.values()].forEach((held) => held.clear()))

/** The classroom's record counts them, for every badge alike. */
export const setTotalUnseenClassroomMessages = (classroomID: Id, unseenMessages: number) =>
  changeRecord('classroom', classroomID, (old) => ({ ...old, unseenMessages }))
export const getTotalUnseenClassroomMessages = (classroomID: Id) => getClassroom(classroomID)?.unseenMessages
