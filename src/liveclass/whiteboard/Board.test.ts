/*
 * Runs a real Board against a mocked whiteboard service and the real hub, under fake timers.
 * Requests are answered by the mocks, while messages from other participants are played by
 * triggering the hub. Most tests open a board, draw or tell it something, let promises settle and
 * then compare the path ids in drawing order. Ids count up from 71, so the first stroke drawn in a
 * test is 71 and the low numbers belong to others.
 */
import {
  addCanvasPathApi,
  clearAllCanvasDataApi,
  deleteCanvasPathApi,
  getAllCanvasDataApi,
  getCanvasPathIdApi,
} from '@/api/whiteboard'
import { ClassroomPageObservables as hub } from '@/core/hubs/classroomPageObservables'
import { deviceMarker } from '@/liveclass/state/deviceMarker'
import { Board, canUndo } from './Board'
import type { Stroke } from './strokes'

jest.mock('@/api/whiteboard')

const size = { width: 390, height: 219 }
const pen = { color: '#111011', width: 4 }
/**
 * Comes from another device by default; pass deviceMarker to play the echo of a stroke drawn here.
 */
const stroke = (id: number, deviceToken = 'theirs', data = ['1,1']): Stroke => ({
  author: {},
  deviceToken,
  path: { id, color: '#f63f31', width: 2, data },
  size,
})
const tell = (canvas: Stroke, broadcastID = 9) =>
  hub.triggerWhiteboardCanvasDataObservable({ broadcastID, canvas })
/**
 * The async form also lets promise callbacks run between timers, which the board's queue of
 * requests depends on.
 */
const settled = () => jest.advanceTimersByTimeAsync(5)
const drawn = (board: Board) => board.get().strokes.map(({ path }) => path.id)

/**
 * The hub outlives a single test, so a board left open would go on reacting to the messages of the
 * next one.
 */
let close: () => void
async function opened(held: Stroke[] = []) {
  jest.mocked(getAllCanvasDataApi).mockResolvedValueOnce(held)
  const board = new Board(9)
  close = board.open()
  await settled()
  return board
}
/**
 * Even without further points this leaves a stroke, made of its starting point.
 */
function line(board: Board, ...points: string[]) {
  board.begin('0,0', pen, size)
  points.forEach((point) => board.move(point))
  board.end()
}

beforeEach(() => {
  jest.useFakeTimers()
  // Clears recorded calls but keeps implementations, so those that a test replaced are set again
  // below.
  jest.clearAllMocks()
  let id = 70
  jest.mocked(getCanvasPathIdApi).mockImplementation(async () => ({ pathID: ++id }))
  for (const api of [addCanvasPathApi, deleteCanvasPathApi, clearAllCanvasDataApi])
    jest.mocked<(...values: never[]) => Promise<unknown>>(api).mockResolvedValue({})
})
afterEach(() => close())

test('a stroke ends at the others as it ended here, whoever answers how slowly', async () => {
  const board = await opened()
  const sent: string[][] = []
  let running = 0
  jest.mocked(addCanvasPathApi).mockImplementation(async (_, { path }) => {
    // Would be 2 if a second request started before the first was answered.
    expect(++running).toBe(1)
    await new Promise((done) => setTimeout(done, 5))
    sent.push(path.data)
    running--
  })
  line(board, '1,1', '2,2')
  await jest.advanceTimersByTimeAsync(40)
  // Requests in between may show fewer points, but the last one has to carry the finished line.
  expect(sent.at(-1)).toEqual(['0,0', '1,1', '2,2'])
  expect(drawn(board)).toEqual([71])
})

test('ink drawn before the service has named it is sent under its name', async () => {
  let name: (reply: { pathID: number }) => void = () => undefined
  // Has to be in place before the board opens, since opening already orders ids ahead.
  jest.mocked(getCanvasPathIdApi).mockImplementation(() => new Promise((given) => (name = given)))
  const board = await opened()
  line(board)
  await settled()
  expect(addCanvasPathApi).not.toHaveBeenCalled()
  name({ pathID: 5 })
  await settled()
  expect(drawn(board)).toEqual([5])
  expect(jest.mocked(addCanvasPathApi).mock.calls[0]?.[1].path.id).toBe(5)
  board.undoCanvasData()
  await settled()
  // The stroke was put on the undo list under its draft id; the name has to reach it there too, or
  // nothing could be deleted at the service.
  expect(deleteCanvasPathApi).toHaveBeenCalledWith(9, 5)
})

test('strokes of others grow in place; those of other classes and late echoes of wiped ones stay away', async () => {
  const board = await opened([stroke(1), stroke(2)])
  tell(stroke(1, 'theirs', ['1,1', '5,5']))
  tell(stroke(3), 8)
  expect(drawn(board)).toEqual([1, 2])
  expect(board.get().strokes[0]?.path.data).toHaveLength(2)

  line(board)
  await settled()
  board.undoCanvasData()
  // Stroke 71 is no longer on the board, so it can't be recognised as an echo by looking there;
  // the mark left by taking it back keeps it away.
  tell(stroke(71, deviceMarker))
  expect(drawn(board)).toEqual([1, 2])
})

test('taking back goes through strokes and the wiping of the board, and a new stroke ends the way forward', async () => {
  const board = await opened([stroke(1)])
  line(board)
  await settled()
  board.clearCanvas()
  expect(drawn(board)).toEqual([])
  await settled()
  board.undoCanvasData()
  expect(drawn(board)).toEqual([1, 71])
  await settled()
  // Restored strokes are sent from the bottom up and keep the device that drew them.
  expect(
    jest
      .mocked(addCanvasPathApi)
      .mock.calls.slice(-2)
      .map(([, { deviceToken }]) => deviceToken),
  ).toEqual(['theirs', deviceMarker])
  board.undoCanvasData()
  expect(drawn(board)).toEqual([1])
  // Stroke 1 is still there but was not drawn here, so there is nothing to take back.
  expect(canUndo(board.get())).toBe(false)
  // The first step forward brings 71 back, the second wipes the board again.
  board.redoCanvasPath()
  board.redoCanvasPath()
  expect(drawn(board)).toEqual([])
  board.undoCanvasData()
  line(board)
  expect(board.get().redo).toEqual([])
})

test('one whose strokes were wiped gets them back when somebody else takes that back', async () => {
  const board = await opened()
  line(board)
  await settled()
  hub.triggerWhiteboardCanvasClearAllDataObservable({ broadcastID: 9 })
  // The action is still on the undo list, but its stroke is gone from the board.
  expect(canUndo(board.get())).toBe(false)
  // Carries this device's marker and is accepted all the same: a wipe told by the hub leaves no
  // marks against late echoes.
  tell(stroke(71, deviceMarker))
  expect(drawn(board)).toEqual([71])
})

test('what happens during a load outlives its reply', async () => {
  let answer: (reply: Stroke[]) => void = () => undefined
  jest.mocked(getAllCanvasDataApi).mockImplementationOnce(() => new Promise((given) => (answer = given)))
  const board = new Board(9)
  close = board.open()
  await settled()
  tell(stroke(2))
  hub.triggerWhiteboardCanvasClearDataObservable({ broadcastID: 9, pathID: 1 })
  // The reply is older than both messages. They are replayed on it: 1, 4 gains 2 at the end and
  // then loses 1.
  answer([stroke(1), stroke(4)])
  await settled()
  expect(drawn(board)).toEqual([4, 2])
})

test('a board that could not be wiped shows its strokes again', async () => {
  const board = await opened([stroke(1)])
  // Refuses just once, so a repeated request would succeed and leave the board empty.
  jest.mocked(clearAllCanvasDataApi).mockRejectedValueOnce({ status: 403 })
  board.clearCanvas()
  await settled()
  expect(drawn(board)).toEqual([1])
  // The failed wipe must also leave the undo list, or taking it back would restore strokes that
  // never went away.
  expect(canUndo(board.get())).toBe(false)
})
