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
  const { result } = renderHook(() => useUpload())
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
  expect(server.mock.calls.map(([url]) => url)).toEqual(['/a', '/b', '/b', '/c'])
  expect(result.current).toMatchObject({ running: false })
})

test('a cancel ends the preparation and the sending without a word', async () => {
  const { result } = renderHook(() => useUpload())
  const started = { resize: 0, send: 0 }
  const cancelled = (during: 'resize' | 'send') =>
    act(async () => {
      server.mockImplementation(async (_url, _fields, { signal }: UploadOptions = {}) => {
        started.send++
        if (during === 'send') result.current.cancel()
        return signal?.aborted ? undefined : 'stored'
      })
      return result.current.run(async ({ send }) => {
        started.resize++
        if (during === 'resize') result.current.cancel()
        return send('/a', [])
      })
    })
  expect(await cancelled('resize')).toBeUndefined()
  expect(started).toEqual({ resize: 1, send: 0 })
  expect(await cancelled('send')).toBeUndefined()
  expect(started).toEqual({ resize: 2, send: 1 })
  expect(toast).not.toHaveBeenCalled()
})

test('one percentage runs over all forms, and a second press does nothing', async () => {
  const { result } = renderHook(() => useUpload())
  let goOn = () => {}
  server.mockImplementation(async (_url, _fields, { onProgress }: UploadOptions = {}) => {
    onProgress?.(50)
    await new Promise<void>((done) => (goOn = done))
    return 'stored'
  })
  const job = jest.fn(async ({ send }) => [await send('/a', []), await send('/b', [])])
  let run: Promise<unknown>
  await act(async () => {
    run = result.current.run(job, 2)
    void result.current.run(job, 2)
  })
  expect(job).toHaveBeenCalledTimes(1)
  expect(result.current).toMatchObject({ running: true, percent: 25 })
  await act(async () => goOn())
  expect(result.current.percent).toBe(75)
  await act(async () => goOn())
  expect(await run!).toEqual(['stored', 'stored'])
})
