/*
 * Checks what `httpClient` puts on an XMLHttpRequest and how it hands back the answer. A fake
 * class takes the browser's place, keeps the headers and body it is given, and answers at once
 * from inside `send`. The tests read the latest instance after each call, with user 1 signed in
 * anew before each.
 */
import { environmentsProd } from './env'
import { httpClient } from './httpClient'
import { formDataHeader } from './send'
import { isSignedIn, setAuth } from '@/core/user/session'

const own = `${environmentsProd.userServiceUrl}/v1/video`

/** Answers 200 or, at an address that ends in "refused", 401. */
class FakeRequest {
  /**
   * The client creates the request itself, so `open` leaves the instance here for the tests to
   * find.
   */
  static last: FakeRequest
  headers: Record<string, string> = {}
  body: unknown
  status = 200
  responseText = '{"message":"Said"}'
  upload: { onprogress?: (event: { loaded: number; total: number }) => void } = {}
  onload = () => undefined as void
  open(_method: string, url: string) {
    FakeRequest.last = this
    if (url.endsWith('refused')) this.status = 401
  }
  setRequestHeader(name: string, value: string) {
    this.headers[name] = value
  }
  /**
   * The closing line break leaves an empty piece after the split, which the client must drop.
   * Names come back in lower case.
   */
  getAllResponseHeaders = () => 'Content-Type: application/json\r\n'
  /**
   * Progress and answer fire before `send` returns, so handlers attached later would miss them.
   */
  send(body: unknown) {
    this.body = body
    this.upload.onprogress?.({ loaded: 1, total: 2 })
    this.onload()
  }
}
beforeAll(() => void (globalThis.XMLHttpRequest = FakeRequest as unknown as typeof XMLHttpRequest))
beforeEach(() => setAuth({ id: 1, token: 'Bearer t' }))

const form = new FormData()
const accept = { Accept: 'application/json' }
const json = { 'Content-Type': 'application/json', ...accept }
// A missing body goes out as an empty object. The form gets no Content-Type in spite of its
// options, and the foreign host no Authorization.
test.each([
  [
    'a form without a type of its own',
    own,
    form,
    formDataHeader,
    { ...accept, Authorization: 'Bearer t' },
    form,
  ],
  ['a record as JSON', own, undefined, undefined, { ...json, Authorization: 'Bearer t' }, '{}'],
  ['no token to other hosts', 'https://elsewhere.example/x', { a: 1 }, undefined, json, '{"a":1}'],
])('sends %s', async (_what, url, body, options, headers, sent) => {
  const progress = jest.fn()
  const reply = await httpClient.post(url, body, options, progress)
  expect(FakeRequest.last.headers).toEqual(headers)
  // For the form this demands the very same object, not a copy.
  expect(FakeRequest.last.body).toBe(sent)
  expect(progress).toHaveBeenCalledWith({ loaded: 1, total: 2 })
  expect(reply).toEqual({
    status: 200,
    headers: { 'content-type': 'application/json' },
    data: { message: 'Said' },
  })
})

test('a refusal reaches only the caller', async () => {
  await expect(httpClient.put(`${own}/refused`)).rejects.toMatchObject({
    status: 401,
    message: 'Said',
    response: { data: { message: 'Said' } },
  })
  // Through `http` a 401 to the current token would end the session; here it must survive.
  expect(isSignedIn()).toBe(true)
})
