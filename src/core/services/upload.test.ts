/*
 * Drives `upload` through a hand-made XMLHttpRequest, so a test decides when bytes move, a reply
 * comes or the connection fails. `start` begins an upload and hands back its promise with the
 * request it opened; the test then calls that request's handlers. The session is set anew before
 * each test, because the outcome depends on who is signed in when the reply arrives.
 */
import { observables } from '@/core/hubs/observables'
import { auth, setAuth } from '@/core/user/session'
import { upload } from './upload'

class Request {
  static last: Request
  upload: { onprogress?: (event: { loaded: number; total: number }) => void } = {}
  headers: Record<string, string> = {}
  status = 0
  responseText = ''
  onload?: () => void
  onerror?: () => void
  onabort?: () => void
  onloadend?: () => void
  open = jest.fn()
  form?: { getParts(): { headers: Record<string, string>; uri?: string }[] }
  send(form: never) {
    this.form = form
    Request.last = this
  }
  setRequestHeader(name: string, value: string) {
    this.headers[name] = value
  }
  /**
   * As in a browser, the end of loading follows the abort. That is where `sendForm` clears its
   * timer and drops its listener.
   */
  abort() {
    this.onabort?.()
    this.onloadend?.()
  }
  answer(status: number, text: string) {
    Object.assign(this, { status, responseText: text })
    this.onload?.()
    this.onloadend?.()
  }
}
const url = 'http://localhost:4000/classroom-service/v1/classroom/1/message/file/image'

const file = { uri: '/cache/ab 1.pdf', name: 'Übung "1".pdf', type: 'application/pdf' }
const fields = [
  { name: 'description', text: 'A hill' },
  { name: 'file', file },
]

async function start(options?: Parameters<typeof upload>[2]) {
  const run = upload(url, fields, options)
  // `upload` awaits its form before it opens a request, so `Request.last` is the new one only
  // after this pause. The promise is returned inside an object, since an async function that
  // returned it bare would wait for the upload to end.
  await Promise.resolve()
  return { run, request: Request.last }
}

beforeEach(() => {
  // Node has a form of its own; phones have this one.
  globalThis.FormData = jest.requireActual('react-native/Libraries/Network/FormData').default
  // `sendForm` looks the class up when it is called, so replacing the global is enough.
  globalThis.XMLHttpRequest = Request as never
  setAuth({ id: 7, token: 'mine' })
})

test('sends what the services want, and leaves the type of the form to the client', async () => {
  const onProgress = jest.fn()
  const { run, request } = await start({ onProgress })
  // The comparison is exact: a Content-Type set by our code would fail it.
  expect(request.headers).toEqual({
    Authorization: 'mine',
    Accept: 'application/json',
    TimeZone: expect.any(String),
    currency: '',
  })
  expect(request.form?.getParts()).toMatchObject([
    { headers: { 'content-disposition': 'form-data; name="description"' } },
    {
      uri: 'file:///cache/ab%201.pdf',
      headers: {
        'content-disposition': 'form-data; name="file"; filename="Übung %221%22.pdf"',
        'content-type': 'application/pdf',
      },
    },
  ])
  request.upload.onprogress?.({ loaded: 1, total: 3 })
  expect(onProgress).toHaveBeenLastCalledWith(33)
  request.answer(200, '{"messageID":3}')
  expect(await run).toEqual({ messageID: 3 })
})

// Only status 200 is a success, so even 201 rejects. An unreadable body counts as a lost
// connection with 200, but keeps its status with 413.
test.each([
  [201, '{"message":"Queued"}', { status: 201, message: 'Queued' }],
  [400, '{"message":"Too large"}', { status: 400, message: 'Too large' }],
  [413, '<html>', { status: 413, message: 'Something went wrong, Try again later' }],
  [200, '<html>', { message: 'Network request failed' }],
])('a reply %i with %s is no success', async (status, text, failure) => {
  const { run, request } = await start()
  request.answer(status, text)
  await expect(run).rejects.toEqual(failure)
})

// Each step is a wait in seconds and the bytes then sent, of 3; the last number is when the upload
// must fail. The limit is 30 seconds after the start or a partial report, and 60 once all is sent:
// 20 + 30 = 50, and 20 + 25 + 25 + 60 = 130.
test.each([
  ['never moves', [], 30],
  ['stands still', [[20, 1]], 50],
  [
    'moves slowly, and gets no answer',
    [
      [20, 1],
      [25, 2],
      [25, 3],
    ],
    130,
  ],
])('a form that %s fails by itself', async (_, steps, seconds) => {
  jest.useFakeTimers()
  const { run, request } = await start()
  const ended = jest.fn()
  run.catch(ended)
  let left = seconds
  for (const [wait, loaded] of steps as [number, number][]) {
    await jest.advanceTimersByTimeAsync(wait * 1000)
    request.upload.onprogress?.({ loaded, total: 3 })
    left -= wait
  }
  // One millisecond short of the limit nothing may have failed, so a limit that is too short is
  // noticed as well.
  await jest.advanceTimersByTimeAsync(left * 1000 - 1)
  expect(ended).not.toHaveBeenCalled()
  await jest.advanceTimersByTimeAsync(1)
  expect(ended).toHaveBeenCalledWith({ message: 'Network request failed' })
  jest.useRealTimers()
})

test('a refused token signs out', async () => {
  const heard = jest.fn()
  const subscription = observables.getAppLoginState().subscribe(heard)
  const { run, request } = await start()
  request.answer(401, '{"message":"Unauthorized"}')
  // The refusal ends the session before the error is thrown. It still reaches the caller, because
  // silence needs another user to be signed in.
  await expect(run).rejects.toEqual({ status: 401, message: 'Unauthorized' })
  subscription.unsubscribe()
  expect(auth).toEqual({})
  expect(heard).toHaveBeenCalledTimes(1)
})

test('a cancelled upload, and one of a user who has left, end without a word', async () => {
  const stop = new AbortController()
  const cancelled = await start({ signal: stop.signal })
  stop.abort()
  expect(await cancelled.run).toBeUndefined()

  const left = await start()
  setAuth({ id: 8, token: 'other' })
  left.request.answer(200, '{"messageID":3}')
  expect(await left.run).toBeUndefined()
})

test('a loss is told to whoever was signed out meanwhile, but not to the next user', async () => {
  const ends: unknown[] = []
  // The first round leaves nobody signed in and the second another user. Both change the session,
  // so only the second loss is swallowed.
  for (const next of [{}, { id: 8, token: 'other' }]) {
    setAuth({ id: 7, token: 'mine' })
    const { run, request } = await start()
    setAuth(next)
    request.onerror?.()
    ends.push(await run.catch((error: unknown) => error))
  }
  expect(ends).toEqual([{ message: 'Network request failed' }, undefined])
})
