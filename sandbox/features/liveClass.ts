/*
 * Starts and ends live classes, in the app or at an outside address, and tells the members of the
 * classroom. `classroom.broadcast` is the running class, and undefined means there is none. A
 * class whose last host stepped out is moved to `away`, from where a new start may take it up
 * again. Since the news is built from the classroom as it stands, the end of a class is told
 * before `broadcast` is cleared.
 */
import type { Call } from '../kernel/call'
import { members } from '../kernel/members'
import { tell } from '../kernel/realtime'
import { refuse } from '../kernel/refusal'
import { service } from '../kernel/router'
import { perWorld } from '../kernel/world'
import { classrooms, type Broadcast, type Classroom } from '../seed/classrooms'
import { enterClassroom, membersOf, tellClassroom, viewClassroom } from '../shared/classroom'

/**
 * Renames the general fields of the classroom to channel fields and keeps of the rest just what
 * concerns the broadcast.
 */
function viewLive({ world, user }: Call, classroom: Classroom) {
  const { id, name, icon, time, ...rest } = viewClassroom(world, classroom, user)
  const { broadcastID, broadcastingAdminID, jitsiBroadcasterID, liveClassHosts } = rest
  return {
    channelID: id,
    channelName: name,
    channelIcon: icon,
    channelCreatedTime: time,
    broadcastID,
    broadcastingAdminID,
    jitsiBroadcasterID,
    liveClassHosts,
  }
}

/** Tells all members how the live class stands: running, over, or left by its host for a while. */
export function tellLive(call: Call, classroom: Classroom, gone = false, waitForHost = false) {
  // Built once, from the caller's view, and sent unchanged to each member, so nothing that differs
  // by recipient may go into it.
  const record = { ...viewLive(call, classroom), delete: gone, waitForHost }
  tell(call.world, membersOf(call.world, classroom), 'live_class', () => record)
  return record
}

/** The classes whose only host has left without ending them. */
export const away = perWorld(() => new Map<number, Broadcast>())

/**
 * Gives false when no class is running, so callers need not check that first.
 */
export const isHost = ({ user }: Call, { broadcast }: Classroom) =>
  !!broadcast?.liveClassHosts.some(({ userID }) => userID === user.id)

service('classroom-service', {
  'POST /v1/channel/:id/broadcast': (call, { id }) => {
    const classroom = enterClassroom(call, id, 'ADMIN', 'BROADCASTER')
    const broadcaster = call.text('broadcasterID')
    // Whoever starts a class that already runs takes part in it as one more host; who comes back goes on with it.
    const left = away(call.world).get(id)
    // Whoever starts, the waiting class is used up here: it is either resumed below or given up.
    away(call.world).delete(id)
    // A running class comes first, then the waiting one if the caller is its
    // `broadcastingAdminID`, else a new one. If user 7 has class 50 waiting, a start by 7 goes on
    // with 50, while a start by 8 gets a new id and no earlier hosts.
    const { broadcastID = call.world.newId(), liveClassHosts = [] } =
      classroom.broadcast ?? (left?.broadcastingAdminID === call.user.id ? left : {})
    // The caller is filtered out before being added, so starting twice does not list the same host
    // twice. The caller also becomes `broadcastingAdminID`, even when joining a class begun by
    // someone else.
    classroom.broadcast = {
      broadcastID,
      broadcastingAdminID: call.user.id,
      jitsiBroadcasterID: broadcaster,
      liveClassHosts: [
        ...liveClassHosts.filter(({ userID }) => userID !== call.user.id),
        { userID: call.user.id },
      ],
    }
    return tellLive(call, classroom)
  },
  'DELETE /v2/classroom/:id/broadcast': (call, { id }) => {
    const classroom = enterClassroom(call, id)
    // A host may end the class without holding either role, since hosts can be chosen among all
    // members. Anyone else needs one of them.
    if (!isHost(call, classroom)) enterClassroom(call, id, 'ADMIN', 'BROADCASTER')
    if (!classroom.broadcast) refuse(400, 'This channel is not started a broadcasting yet')
    // Goes out while `broadcast` is still set, so that the record can still name the class that
    // ends.
    tellLive(call, classroom, true)
    classroom.broadcast = undefined
    return { message: 'Ok' }
  },
  'GET /v1/classroom/:id/broadcast/status': (call, { id }) => ({
    broadcasting: !!enterClassroom(call, id).broadcast,
  }),

  // A classroom that meets at an address outside the app.
  'POST /v1/users/:me/classroom/:id/live-class/urls': (call, { id }) => {
    const classroom = enterClassroom(call, id, 'ADMIN', 'BROADCASTER')
    classroom.liveClassUrl = call.text('url')
    tellClassroom(call.world, classroom)
    return { message: 'Live class url added successfully' }
  },
  'DELETE /v1/users/:me/classroom/:id/live-class/url': (call, { id }) => {
    const classroom = enterClassroom(call, id, 'ADMIN', 'BROADCASTER')
    classroom.liveClassUrl = ''
    tellClassroom(call.world, classroom)
    return { message: 'Live class url removed successfully' }
  },
  'POST /v1/classroom/:id/broadcast/thirdparty': (call, { id }) => {
    const classroom = enterClassroom(call, id, 'ADMIN', 'BROADCASTER')
    // An empty address, as left by the route that removes it, counts as none.
    if (!classroom.liveClassUrl) refuse(400, 'Add the url of the live class first')
    // With no hosts in the list `isHost` is false for everyone, so the requests reserved for hosts
    // are refused for such a class. It has its own route to end it, which goes by role alone.
    classroom.broadcast = {
      broadcastID: call.world.newId(),
      broadcastingAdminID: call.user.id,
      jitsiBroadcasterID: '',
      liveClassHosts: [],
    }
    return tellLive(call, classroom)
  },
  'DELETE /v1/classroom/:id/broadcast/thirdparty': (call, { id }) => {
    const classroom = enterClassroom(call, id, 'ADMIN', 'BROADCASTER')
    tellLive(call, classroom, true)
    classroom.broadcast = undefined
    return { message: 'Ok' }
  },

  'GET /v1/enterprise/{enterprise}/live-classes': ({ world, user }) =>
    classrooms(world)
      .where(({ id, broadcast }) => !!broadcast && !!members(world).get('classroom', id, user.id))
      .map((classroom) => viewClassroom(world, classroom, user)),
})
