/*
 * Runs receiveOutliving against a disk and a downloader that exist only in memory. A test puts a
 * task in mockKnown or lets the code create one, waits with settled until the handlers are
 * attached, then fires them by hand. mockStarted records what was started or resumed, and mockDisk
 * shows which files are left.
 */
import { receiveOutliving } from './outliving'

type Handler = (event: object) => void
interface Task {
  id: string
  state: string
  on: Record<string, Handler>
}
/** The files and their lengths. */
const mockDisk = new Map<string, number>()
let mockKnown: Task[] = []
let mockStarted: string[] = []
const mockTask = (id: string, state: string) => {
  const on: Record<string, Handler> = {}
  const task: Record<string, unknown> = { id, state, on, stop: async () => undefined }
  // Each registration gives back the task, because receiveOutliving chains them in one expression.
  // The handler stays in `on`, where a test can call it.
  for (const name of ['begin', 'progress', 'done', 'error'])
    task[name] = (handler: Handler) => ((on[name] = handler), task)
  task.start = () => mockStarted.push(id)
  task.resume = async () => void mockStarted.push(`${id} again`)
  return task as unknown as Task
}
jest.mock('react-native-blob-util', () => ({
  fs: {
    exists: async (path: string) => mockDisk.has(path),
    stat: async (path: string) => ({ size: mockDisk.get(path) }),
    unlink: async (path: string) => void mockDisk.delete(path),
    async mv(from: string, to: string) {
      mockDisk.set(to, mockDisk.get(from)!)
      mockDisk.delete(from)
    },
  },
}))
jest.mock('@kesha-antonov/react-native-background-downloader', () => ({
  completeHandler: () => undefined,
  getExistingDownloadTasks: async () => mockKnown,
  createDownloadTask({ id }: { id: string }) {
    // The new task replaces a failed one, so that mockKnown[0] is the task whose handlers are
    // attached.
    mockKnown = [mockTask(id, 'PENDING')]
    return mockKnown[0]
  },
}))

const receive = () => {
  const stop = new AbortController()
  const incoming = { url: 'https://example.org/a', method: 'GET', headers: {}, path: '/a.part' } as const
  return receiveOutliving({ ...incoming, onBytes: () => undefined, signal: stop.signal }, 'a')
}
/**
 * A timer fires after the promise callbacks that are already queued, which lets receiveOutliving
 * get through its awaits.
 */
const settled = () => new Promise((resolve) => setTimeout(resolve))
beforeEach(() => {
  mockDisk.clear()
  mockKnown = []
  mockStarted = []
})

test.each([
  ['begins', undefined, ['a']],
  ['is followed, when an earlier run has begun it', 'DOWNLOADING', []],
  ['goes on, when the system has paused it', 'PAUSED', ['a again']],
  ['begins anew after a failure', 'FAILED', ['a']],
])('a download %s', async (_, state, started) => {
  if (state) mockKnown = [mockTask('a', state)]
  const received = receive()
  await settled()
  expect(mockStarted).toEqual(started)
  // The download lands beside its target, under `.whole`, and `done` moves it; without this entry
  // there would be nothing to move.
  mockDisk.set('/a.part.whole', 900)
  mockKnown[0]!.on.begin!({ headers: { 'content-type': 'text/html' }, expectedBytes: 900 })
  mockKnown[0]!.on.done!({})
  expect(await received).toEqual({ status: 200, type: 'text/html' })
  expect([...mockDisk.keys()]).toEqual(['/a.part'])
})

test.each([
  ['isn’t fetched again', 900, [], ['/a.part']],
  ['is, when it had broken off', 400, ['a'], []],
])('what has ended while the app was closed %s', async (_, length, started, left) => {
  void receive()
  await settled()
  // This stores 900 as the expected length. The second call compares it with the file's size: 900
  // matches, so the file is moved; 400 doesn't, so it is deleted and the download starts anew.
  mockKnown[0]!.on.begin!({ headers: {}, expectedBytes: 900 })
  // The system has forgotten the task by the next start.
  mockKnown = []
  mockStarted = []
  mockDisk.set('/a.part.whole', length)
  void receive()
  await settled()
  expect([mockStarted, [...mockDisk.keys()]]).toEqual([started, left])
})

test.each([
  [
    { errorCode: 404, error: 'HTTP error' },
    { status: 404, type: '' },
  ],
  [{ errorCode: -1009, error: 'Offline' }, new Error('Offline')],
])('%j ends it', async (error, end) => {
  // A rejection becomes a plain value, so that one comparison serves both rows: 404 resolves as a
  // status, -1009 rejects with its message.
  const received = receive().catch((failure: unknown) => failure)
  await settled()
  mockDisk.set('/a.part.whole', 400)
  mockKnown[0]!.on.error!(error)
  expect(await received).toEqual(end)
  expect([...mockDisk]).toEqual([])
})
