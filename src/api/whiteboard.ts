/*
 * Draws, reads and erases the strokes of a broadcast's whiteboard on the server. The id of a
 * stroke comes from a request of its own, which names no broadcast.
 */
import { whiteboardService } from '@/core/services/address'
import { http } from '@/core/services/http'
import type { Id } from '@/records/common'
import type { WhiteboardPathRecord } from '@/records/liveClass'

/** The id for the next stroke. */
export const getCanvasPathIdApi = () => http.get<{ pathID: Id }>(whiteboardService`/v1/whiteboard/path-id`)

export const addCanvasPathApi = (broadcastId: Id, stroke: WhiteboardPathRecord) =>
  http.put(whiteboardService`/v1/broadcast/${broadcastId}/whiteboard/path/draw`, stroke)

/**
 * The same PUT as for a stroke, but without a body.
 */
export const updateCanvasApi = (broadcastId: Id) =>
  http.put(whiteboardService`/v1/broadcast/${broadcastId}/whiteboard/path/draw`)

export const getAllCanvasDataApi = (broadcastId: Id) =>
  http.list<WhiteboardPathRecord>(whiteboardService`/v1/broadcast/${broadcastId}/whiteboard/all`)

export const deleteCanvasPathApi = (broadcastId: Id, pathId: Id) =>
  http.delete(whiteboardService`/v1/broadcast/${broadcastId}/whiteboard/path/${pathId}`)

/**
 * Drops the whole whiteboard of the broadcast, where the request above takes one path.
 */
export const clearAllCanvasDataApi = (broadcastId: Id) =>
  http.delete(whiteboardService`/v1/broadcast/${broadcastId}/whiteboard`)
