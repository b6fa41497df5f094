/*
 * Shares a whiteboard among the members of a classroom while its class is running. Each request on
 * a board goes through enter, which finds the classroom by its broadcast id and returns the
 * strokes with a function to tell the members. Changes are stored first and announced afterwards.
 */
import type { Call } from '../kernel/call'
import { tell } from '../kernel/realtime'
import { refuse } from '../kernel/refusal'
import { service } from '../kernel/router'
import { classrooms } from '../seed/classrooms'
import { boardOf, type Stroke } from '../seed/whiteboard'
import { enterClassroom, membersOf } from '../shared/classroom'

/** The board of a running class, for members of its classroom. */
function enter(call: Call, broadcastID: number) {
  // The address names a broadcast, not a classroom, so the classroom is searched for; once no
  // classroom carries that broadcast, the board answers 404.
  const [running] = classrooms(call.world).where(({ broadcast }) => broadcast?.broadcastID === broadcastID)
  const classroom = enterClassroom(call, running?.id ?? refuse(404, 'Live class not found'))
  return {
    strokes: boardOf(call.world, broadcastID),
    tellAll: (type: string, data: object) =>
      tell(call.world, membersOf(call.world, classroom), type, () => ({ broadcastID, ...data })),
  }
}

service('websocket-service', {
  'GET /v1/whiteboard/path-id': ({ world }) => ({ pathID: world.newId() }),
  'GET /v1/broadcast/:id/whiteboard/all': (call, { id }) => [...enter(call, id).strokes.values()],
  'PUT /v1/broadcast/:id/whiteboard/path/draw': (call, { id }) => {
    const { strokes, tellAll } = enter(call, id)
    const canvas = call.body as Stroke
    // The cast checks nothing at run time, so the id is tested here; optional chaining covers an
    // empty body.
    if (!Number.isInteger(canvas?.path?.id)) refuse(400, 'path is required')
    // Sending a known id again replaces that stroke.
    strokes.set(canvas.path.id, canvas)
    tellAll('whiteboard_paths', { canvas })
    return { message: 'Ok' }
  },
  'DELETE /v1/broadcast/:id/whiteboard/path/:path': (call, { id, path }) => {
    const { strokes, tellAll } = enter(call, id)
    strokes.delete(path)
    tellAll('whiteboard_clear', { pathID: path })
    return { message: 'Ok' }
  },
  'DELETE /v1/broadcast/:id/whiteboard': (call, { id }) => {
    const { strokes, tellAll } = enter(call, id)
    strokes.clear()
    tellAll('whiteboard_clear_all', {})
    return { message: 'Ok' }
  },
})
