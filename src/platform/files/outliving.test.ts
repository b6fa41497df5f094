import { receiveOutliving } from './outliving'

type Handler = (event: object) => void
interface Task {
  id: string
  state: string
  on: Record<string, Handler>
}
const mockDisk = new Set<string>()
let mockKnown: Task[] = []
let mockStarted: string[] = []
const mockTask = (id: string, state: string) => {
  const on: Record<string, Handler> = {}
  const task: Record<string, unknown> = { id, state, on, stop: async () => undefined }
  for (const name of ['begin', 'progress', 'done', 'error'])
    task[name] = (handler: Handler) => ((on[name] = handler), task)
  task.start = () => mockStarted.push(id)
  task.resume = async () => void mockStarted.push(`${id} again`)
  return task as unknown as Task
}
jest.mock('react-native-blob-util', () => ({
  fs: {
    exists: async (path: string) => mockDisk.has(path),
    mv: async (from: string, to: string) => void (mockDisk.delete(from) && mockDisk.add(to)),
  },
}))
jest.mock('@kesha-antonov/react-native-background-downloader', () => ({
  completeHandler: () => undefined,
  getExistingDownloadTasks: async () => mockKnown,
  createDownloadTask({ id }: { id: string }) {
    mockKnown = [mockTask(id, 'PENDING')]
    return mockKnown[0]
  },
}))

const receive = () => {
  const stop = new AbortController()
  const incoming = { url: 'https://example.org/a', method: 'GET', headers: {}, path: '/a.part' } as const
  return receiveOutliving({ ...incoming, onBytes: () => undefined, signal: stop.signal }, 'a')
}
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
  mockDisk.add('/a.part.whole')
  mockKnown[0]!.on.begin!({ headers: { 'content-type': 'text/html' } })
  mockKnown[0]!.on.done!({})
  expect(await received).toEqual({ status: 200, type: 'text/html' })
  expect([...mockDisk]).toEqual(['/a.part'])
})

test('what has ended while the app was closed isn’t fetched again', async () => {
  mockDisk.add('/a.part.whole')
  expect(await receive()).toEqual({ status: 200, type: '' })
  expect([mockStarted, [...mockDisk]]).toEqual([[], ['/a.part']])
})

test.each([
  [
    { errorCode: 404, error: 'HTTP error' },
    { status: 404, type: '' },
  ],
  [{ errorCode: -1009, error: 'Offline' }, new Error('Offline')],
])('%j ends it', async (error, end) => {
  const received = receive().catch((failure: unknown) => failure)
  await settled()
  mockKnown[0]!.on.error!(error)
  expect(await received).toEqual(end)
})
