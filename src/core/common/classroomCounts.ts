import type { Id } from '@/records/common'
import { ClassroomPageObservables } from '@/core/hubs/classroomPageObservables'
import { onNewUser } from '@/core/user/session'

const resources = new Map<string, number>()
const assessments = new Map<string, number>()
const unseenMessages = new Map<string, number>()
onNewUser(() => [resources, assessments, unseenMessages].forEach((counts) => counts.clear()))

const publish = (classroomID: Id) =>
  ClassroomPageObservables.triggerCountsObservable({
    classroomID,
    totalResources: resources.get(String(classroomID)),
    totalAssessments: assessments.get(String(classroomID)),
  })

const setter = (counts: Map<string, number>) => (classroomID: Id, count: number) => {
  counts.set(String(classroomID), count)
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

export const setTotalUnseenClassroomMessages = (classroomID: Id, count: number) =>
  void unseenMessages.set(String(classroomID), count)
export const getTotalUnseenClassroomMessages = (classroomID: Id) => unseenMessages.get(String(classroomID))
