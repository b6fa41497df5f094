/*
 * Handles who takes part in a running live class: joining, leaving, and adding or removing hosts.
 * `running` ties a request to the broadcast it names, so one meant for an earlier class does not
 * touch the present one. Changes are made on the classroom's broadcast and told through
 * `tellLive`; a class left by its last host goes to `away`, where a later start looks for it.
 */
import type { Call } from '../kernel/call'
import { members } from '../kernel/members'
import { refuse } from '../kernel/refusal'
import { service } from '../kernel/router'
import type { Broadcast, Classroom } from '../seed/classrooms'
import { enterClassroom } from '../shared/classroom'
import { away, isHost, tellLive } from './liveClass'

function running(call: Call, id: number, broadcast: number): [Classroom, Broadcast] {
  const classroom = enterClassroom(call, id)
  // One test covers both cases: with no class the left side is undefined, and with a newer class
  // the ids differ.
  if (classroom.broadcast?.broadcastID !== broadcast)
    return refuse(400, 'This channel is not started a broadcasting yet')
  return [classroom, classroom.broadcast]
}

/** Hosts choose who else is one. */
function changeHosts(
  call: Call,
  id: number,
  change: (hosts: Broadcast['liveClassHosts'], user: number) => void,
) {
  const [classroom, broadcast] = running(call, id, Number(call.field('broadcastID')))
  if (!isHost(call, classroom)) refuse(403, 'Access denied')
  const user = Number(call.field('userID'))
  // Holds for removal as well as for adding, so a host who is no longer in the classroom cannot be
  // named here.
  if (!members(call.world).get('classroom', id, user)) refuse(404, 'User not found')
  // `change` alters the list of the running broadcast in place or refuses, so `tellLive` then sees
  // the new hosts.
  change(broadcast.liveClassHosts, user)
  return tellLive(call, classroom)
}

service('classroom-service', {
  'POST /v1/channel/:id/broadcast/:broadcast/participant/join': (call, { id, broadcast }) => {
    running(call, id, broadcast)
    return { message: 'Ok' }
  },
  'POST /v1/classroom/:id/broadcast/:broadcast/participant/left': (call, { id }) => {
    // The broadcast id is not compared, so leaving works even after the class has ended.
    enterClassroom(call, id)
    return { message: 'Ok' }
  },
  'POST /v1/classroom/:id/broadcast/:broadcast/live-class/host/exit': (call, { id, broadcast }) => {
    const [classroom, live] = running(call, id, broadcast)
    if (!isHost(call, classroom)) refuse(403, 'Access denied')
    const others = live.liveClassHosts.filter(({ userID }) => userID !== call.user.id)
    // While others remain the class goes on without this host, and its `broadcastingAdminID` stays
    // as it was.
    if (others.length) {
      classroom.broadcast = { ...live, liveClassHosts: others }
      tellLive(call, classroom)
    } else {
      // The others wait a while for the host.
      tellLive(call, classroom, true, true)
      // Keeps the broadcast with its id and the leaving host, so that a restart can resume it. It
      // is stored after the members were told and before the classroom lets go of it.
      away(call.world).set(id, live)
      classroom.broadcast = undefined
    }
    return { message: 'Ok' }
  },
  'POST /v1/classroom/:id/live-class/host/add': (call, { id }) =>
    changeHosts(call, id, (hosts, userID) => {
      if (hosts.some((host) => host.userID === userID)) refuse(400, 'This user is host already')
      hosts.push({ userID })
    }),
  'POST /v1/classroom/:id/live-class/host/remove': (call, { id }) =>
    changeHosts(call, id, (hosts, user) => {
      const at = hosts.findIndex(({ userID }) => userID === user)
      // The last host cannot be removed, so a class does not run on without one: of hosts 7 and 8,
      // removing 8 works and removing 7 after that is refused. The last one leaves by the exit
      // route.
      if (at < 0 || hosts.length === 1) refuse(400, 'This user cannot be removed')
      hosts.splice(at, 1)
    }),
})
