/*
 * Makes a stored classroom match the form by a chain of awaited calls: students, tutors, lesson
 * plan, resources and at last the classroom's own fields. A call that rejects ends the chain, with
 * the earlier changes already made. Members are compared with what is stored, while resources are
 * deleted and imported again.
 */
import {
  addBroadCasterApi,
  addSubscriberToClassroomApi,
  getAllFollowersOfClassroomApi,
  loadBroadcastersApi,
  removeBroadCasterApi,
  removeSubscriberFromClassroomApi,
} from '@/api/classroomMembers'
import { deleteResourceFileApi, loadResourcesApi } from '@/api/classroomResources'
import { modifyEnterpriseClassroomApi } from '@/api/classrooms'
import { onImportResourcesFromCourseApi } from '@/api/courseResources'
import { updateClassroomLessonPlanApi } from '@/api/lessonPlans'
import { bring } from '@/core/common/bring'
import { sameId } from '@/core/common/ids'
import { maker } from '@/core/services/maker'
import { auth } from '@/core/user/session'
import type { ClassroomRecord } from '@/records/classroom'
import { changedClassroomBody, type ClassroomValues } from './classroomForm'

/** Brings a classroom that an earlier try has made to what its form holds now. It can't go to another course. */
export async function bringClassroom({ id, courseID }: ClassroomRecord, wanted: ClassroomValues) {
  // Comes before any call, so a classroom of another course is left untouched and the caller gets
  // undefined.
  if (!sameId(courseID, wanted.course?.id)) return undefined
  await bring(await getAllFollowersOfClassroomApi(id), wanted.students, {
    add: (userIDs) => addSubscriberToClassroomApi(id, { userIDs }),
    remove: (student) => removeSubscriberFromClassroomApi(id, student),
  })
  // Broadcasters carry their user as `userID`; it is renamed so that both lists given to `bring`
  // have an `id`.
  const tutors = (await loadBroadcastersApi(id, 0, 100)).body.map(({ userID }) => ({ id: userID }))
  // The signed-in user is left out of the current tutors, so that `bring` doesn't take them for
  // one to remove.
  await bring(
    tutors.filter((tutor) => !sameId(tutor.id, auth.id)),
    wanted.tutors,
    {
      // One call per tutor, all at once; students above go in a single call.
      add: (missing) => Promise.all(missing.map((tutor) => addBroadCasterApi(id, tutor))),
      remove: (tutor) => removeBroadCasterApi(id, tutor),
    },
  )
  if (wanted.lessonPlan) await updateClassroomLessonPlanApi(id, { syllabusID: wanted.lessonPlan.id })
  // Copies don't tell which resource of the course they are of.
  const copies = () => loadResourcesApi(id, 0, 100, null)
  for (const copy of (await copies()).body) await deleteResourceFileApi(id, copy.id)
  if (wanted.resources.length)
    await maker()(onImportResourcesFromCourseApi(id, undefined, { resources: wanted.resources }), {
      list: copies,
      // An empty list means that nothing has been imported yet.
      find: (made) => (made.length ? made : undefined),
      remove: null,
    })
  return modifyEnterpriseClassroomApi(id, changedClassroomBody(wanted))
}
