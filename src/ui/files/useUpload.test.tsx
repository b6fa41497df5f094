/*
 * Drives `useUpload` with a mocked `upload`, so each test decides when a form is stored, refused
 * or left waiting. What the user reads is caught by a subscription to the real toasts. The tests
 * cover another try after a failure, a cancel at two moments, a page that is left, and the
 * progress over two forms.
 */
import { act, renderHook } from '@testing-library/react-native'
import { getToasts } from '@/core/common/toast'
import { upload, type UploadOptions } from '@/core/services/upload'
import { useUpload } from './useUpload'

jest.mock('@/core/services/upload', () => ({ upload: jest.fn() }))
const server = jest.mocked(upload)
const toast = jest.fn()
getToasts().subscribe(({ message }) => toast(message))

beforeEach(() => jest.clearAllMocks())

test('photos that are stored are not sent again after a failure', async () => {
  const { result } = renderHook(() => useUpload('photo'))
  // Both tries must pass the same objects: the hook remembers replies by the identity of `record`,
  // not by its content.
  const photos = [{ name: 'a' }, { name: 'b' }, { name: 'c' }]
  const send = () =>
    act(() =>
      result.current.run(async (uploading) => {
        const replies = []
        for (const record of photos)
          replies.push(await uploading.send<string>(`/${record.name}`, [], { record }))
        return replies
      }, photos.length),
    )
  server.mockImplementation(async (url: string) => {
    if (url === '/b') throw { message: 'Too large' }
    return url
  })
  expect(await send()).toBeUndefined()
  expect(toast).toHaveBeenCalledWith('Too large')
  server.mockImplementation(async (url: string) => url)
  expect(await send()).toEqual(['/a', '/b', '/c'])
  // The first try stops at /b, so /c isn't reached; the second takes the reply for /a from memory
  // and sends /b and /c.
  expect(server.mock.calls.map(([url]) => url)).toEqual(['/a', '/b', '/b', '/c'])
  expect(result.current).toMatchObject({ running: false })
})

test('a cancel ends the preparation and the sending without a word', async () => {
  const { result } = renderHook(() => useUpload('photo'))
  const started = { resize: 0, send: 0 }
  const cancelled = (during: 'resize' | 'send') =>
    act(async () => {
      server.mockImplementation(async (_url, _fields, { signal }: UploadOptions = {}) => {
        started.send++
        if (during === 'send') result.current.cancel?.()
        // An undefined reply is how `upload` tells of an abort; the hook turns it into its own
        // silent cancel.
        return signal?.aborted ? undefined : 'stored'
      })
      return result.current.run(async ({ send }) => {
        started.resize++
        if (during === 'resize') result.current.cancel?.()
        return send('/a', [])
      })
    })
  expect(await cancelled('resize')).toBeUndefined()
  // The job still calls `send` after the cancel, but the aborted signal makes it throw before
  // `upload` is reached.
  expect(started).toEqual({ resize: 1, send: 0 })
  expect(await cancelled('send')).toBeUndefined()
  expect(started).toEqual({ resize: 2, send: 1 })
  expect(toast).not.toHaveBeenCalled()
})

test('whoever has left the page hears of a failure, and what it was', async () => {
  const { result, unmount } = renderHook(() => useUpload('photo'))
  let fail = (_error: object) => {}
  server.mockImplementation(() => new Promise((_, refuse) => (fail = refuse)))
  await act(async () => void result.current.run(({ send }) => send('/a', [])))
  unmount()
  await act(async () => fail({ message: 'Network request failed' }))
  expect(toast).toHaveBeenCalledWith('Not sent: photo. Network request failed')
})

test('one percentage runs over all forms, a second press does nothing, and what is sent is not cancelled', async () => {
  const { result } = renderHook(() => useUpload('photo'))
  let goOn = () => {}
  // Each form halts twice, at 50 and at 100, until `goOn` is called, so the loop below can read
  // the state in between.
  server.mockImplementation(async (_url, _fields, { onProgress }: UploadOptions = {}) => {
    onProgress?.(50)
    await new Promise<void>((done) => (goOn = done))
    onProgress?.(100)
    await new Promise<void>((done) => (goOn = done))
    return 'stored'
  })
  const job = jest.fn(async ({ send }) => [await send('/a', []), await send('/b', [])])
  let run: Promise<unknown>
  await act(async () => {
    run = result.current.run(job, 2)
    // The first call sets its controller before it awaits anything, so this one returns at once,
    // even within the same `act`.
    void result.current.run(job, 2)
  })
  expect(job).toHaveBeenCalledTimes(1)
  const steps = []
  for (let step = 0; step < 4; step++) {
    const { percent, cancel } = result.current
    // With two forms, half of the second gives (1 * 100 + 50) / 2 = 75. At 100 there is no
    // `cancel` any more, although the last reply is still awaited.
    steps.push([percent, !!cancel])
    await act(async () => goOn())
  }
  expect(steps).toEqual([
    [25, true],
    [50, true],
    [75, true],
    [100, false],
  ])
  expect(await run!).toEqual(['stored', 'stored'])
})
