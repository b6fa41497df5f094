/*
 * Serves users their notifications about tutors' leave and lets the person asked approve or reject
 * it. A request has type 0; an answer sets its status and adds a second notification, of type 1,
 * for the tutor on leave. Routes that act on a single notification get it through open, and notify
 * sends its changed or deleted state to its owner.
 */
import type { Call } from '../kernel/call'
import { page } from '../kernel/paging'
import { tell } from '../kernel/realtime'
import { refuse } from '../kernel/refusal'
import { service } from '../kernel/router'
import type { World } from '../kernel/world'
import { classrooms } from '../seed/classrooms'
import { notifications, type Notification } from '../seed/notifications'
import { nameOf } from '../shared/people'

/**
 * Nests the flat record under data and looks up the names on the way. The tutor goes out twice,
 * also as leaveAnnouncedTutor.
 */
function view(world: World, notification: Notification) {
  const { id, type, seen, time, tutor, substitute, classroomID, leaveDate, start, status, hod } = notification
  return {
    id,
    type,
    seen,
    time,
    data: {
      leaveDate,
      start,
      status,
      hod: !!hod,
      leaveAnnouncedTutor: tutor,
      leaveAnnouncedTutorName: nameOf(world, tutor),
      tutor,
      tutorName: nameOf(world, tutor),
      substitute,
      substituteName: nameOf(world, substitute),
      classroomID,
      classroomName: classrooms(world).get(classroomID)?.name,
    },
  }
}

const mine = ({ world, user }: Call) =>
  notifications(world)
    .where((one) => one.user === user.id)
    .toSorted((a, b) => b.time.localeCompare(a.time))

/**
 * An unknown id and somebody else's notification are told apart: the first is not found, the
 * second gives 403.
 */
function open({ world, user }: Call, id: number): Notification {
  const notification = notifications(world).need(id, 'Notification not found')
  return notification.user === user.id ? notification : refuse(403, 'Access denied')
}

function notify(world: World, notification: Notification, gone = false) {
  tell(world, [notification.user], 'notification', () => ({
    notification: view(world, notification),
    delete: gone,
  }))
}

/** The tutor on leave learns what the colleague has answered. */
const answer =
  (status: 0 | 1) =>
  (call: Call, { id }: { id: number }) => {
    const { world } = call
    const asked = open(call, id)
    // Approval is status 0, so the test must be for undefined; a test for a falsy value would let
    // an approved request be answered again.
    if (asked.type !== 0 || asked.status !== undefined) refuse(400, 'Already answered')
    asked.status = status
    notify(world, asked)
    // The copy is taken after the status is set, and the later fields override the request's:
    // without them the answer would keep its id, its owner and perhaps its seen mark.
    const told: Notification = {
      ...asked,
      id: world.newId(),
      user: asked.tutor,
      type: 1,
      status,
      seen: false,
      time: world.time(),
    }
    notify(world, notifications(world).add(told))
    return { message: 'Ok' }
  }

service('classroom-service', {
  'GET /v1/enterprise/{enterprise}/notification/:index/:size': (call, at) =>
    page(mine(call), at, (one) => view(call.world, one)),
  'GET /v1/enterprise/{enterprise}/notification/unseen': (call) => ({
    count: mine(call).filter(({ seen }) => !seen).length,
  }),
  'GET /v1/enterprise/{enterprise}/notification/seen': (call) => {
    for (const one of mine(call)) one.seen = true
    return { message: 'Ok' }
  },
  'GET /v1/enterprise/notification/:id/leave/approve': answer(0),
  'GET /v1/enterprise/notification/:id/leave/reject': answer(1),
  'DELETE /v1/enterprise/notification/:id': (call, { id }) => {
    const notification = open(call, id)
    notifications(call.world).delete(id)
    // The record from open still serves after the deletion, since view reads it directly and not
    // from the store.
    notify(call.world, notification, true)
    return { message: 'Deleted successfully' }
  },
})
