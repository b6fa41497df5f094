/*
 * Runs the JSON client, address building and repeated writes against a mocked fetch and fake
 * timers. Before each test the fetch is reset to answer 200 with an empty object, and user 1 is
 * signed in with a token. A test then chooses its own replies, sends through `http` or `deliver`,
 * moves the clock by hand and looks at the outcome, the recorded fetch calls or the session.
 * Session, stored report, gateway flag and reachability are shared module state, so what a test
 * changes there can reach the next one.
 */
import { classroomService, HttpParams, query } from './address'
import { deliver } from './attempt'
import { environmentsProd, errorReportWebhookUrl } from './env'
import { shouldRetryApiCall } from './failure'
import { http } from './http'
import { observables } from '@/core/hubs/observables'
import { formDataHeader } from './send'
import { auth, setAuth, setGatewayHealthApiCalled } from '@/core/user/session'
import { storage } from '@/core/kept/storage'

const own = `${environmentsProd.classroomServiceUrl}/v1/x`
const outside = 'http://127.0.0.1:4000/outside?host=localhost'
const offline = { message: 'Network request failed' }

const fetched = jest.fn<Promise<unknown>, [url: string, init: RequestInit]>()
const reply = (status: number, text: string) => ({ status, text: async () => text })
/**
 * Moving the clock by nothing still runs pending promise callbacks, so work that a request started
 * without waiting for it, such as a report, gets done.
 */
const settle = () => jest.advanceTimersByTimeAsync(0)

beforeEach(() => {
  jest.useFakeTimers()
  global.fetch = fetched.mockReset().mockResolvedValue(reply(200, '{}')) as never
  setAuth({ id: 1, token: 'Bearer a' })
})

// Both texts resolve to null. `list` turns that into an empty array, and `page` takes its length
// from the empty body, which gives 0.
test.each(['', 'null'])('a reply of %j has no rows', async (text) => {
  fetched.mockResolvedValue(reply(200, text))
  expect(await http.list(own)).toEqual([])
  expect(await http.page(own)).toEqual({ body: [], length: 0 })
})

// Columns are title, status, reply text, outcome and address, which is an own host unless given. A
// status in the error body wins over the real one, so 400 with 409 inside rejects with 409. HTML
// with a 200 counts as no reply from an own host, but as null from another.
test.each<[string, number, string, unknown, string?]>([
  ['data', 200, '{"id":1}', { id: 1 }],
  ['nothing', 204, '', null],
  ['a page of somebody else, from an own host', 200, '<html>', offline],
  ['a bare word', 200, 'Ok', null],
  ['a page, from another host', 200, '<html>', null, outside],
  ['a refusal', 400, '{"message":"No"}', { status: 400, message: 'No' }],
  [
    "a refusal with the server's own status",
    400,
    '{"status":409,"message":"No"}',
    { status: 409, message: 'No' },
  ],
  ['a page of a proxy', 502, '<html>', { status: 502 }],
])('%s', async (_, status, text, outcome, url = own) => {
  fetched.mockResolvedValue(reply(status, text))
  // Catching turns a rejection into a value, so one comparison serves the rows that resolve and
  // those that reject.
  expect(await http.get(url).catch((error: unknown) => error)).toEqual(outcome)
})

// Only a DELETE with neither `SecretKey` nor `ends` takes a 404 for success and resolves with
// null. The three requests in the loop each miss one of these conditions and must reject.
test('a record that is gone already was deleted; a password, and what must end, hear the answer', async () => {
  fetched.mockResolvedValue(reply(404, '{"message":"Not found"}'))
  expect(await http.delete(own)).toBeNull()
  for (const request of [
    http.get(own),
    http.delete(own, { SecretKey: 'a' }),
    http.delete(own, { ends: true }),
  ])
    await expect(request).rejects.toEqual({ status: 404, message: 'Not found' })
})

test.each([
  ["the browser's own words", () => Promise.reject(new TypeError('Failed to fetch'))],
  [
    'a reply that breaks off',
    async () => ({ status: 200, text: () => Promise.reject(new Error('aborted')) }),
  ],
])('%s mean that no reply arrived', async (_, answer) => {
  fetched.mockImplementation(answer)
  await expect(http.get(own)).rejects.toEqual(offline)
})

test('only own hosts get the token, and every address of ours is whole', async () => {
  await http.get(outside)
  await http.put(own)
  // An Authorization given by the caller replaces the session's token. The null body is sent as
  // the text null, because a default value steps in only for undefined. The é fits in a header,
  // whose characters can't go beyond code 255.
  await http.post(own, null, { Authorization: 'Bearer parent', SecretKey: 'é' })
  const sent = fetched.mock.calls.map(([, { headers, body }]) => [
    (headers as Record<string, string>).Authorization,
    body,
  ])
  expect(sent).toEqual([
    [undefined, undefined],
    ['Bearer a', '{}'],
    ['Bearer parent', 'null'],
  ])
  // An empty or missing value would shorten the path, and dots would be resolved to another one,
  // so such addresses must fail before they are sent. The Hindi password fails too, as a header
  // can't carry its letters.
  const refused = ['', '..', '.', undefined].map((text) => http.get(classroomService`/v1/${text}`))
  refused.push(http.delete(own, { SecretKey: 'पासवर्ड' }))
  for (const request of refused) {
    await expect(request).rejects.toEqual({ message: 'Something went wrong, Try again later' })
  }
  // These are the three requests from the top of the test: none of the five refused ones got as
  // far as fetch.
  expect(fetched).toHaveBeenCalledTimes(3)
})

test('values stay one segment, and a query keeps its order', () => {
  // The slash in the first value becomes %2F and so starts no new segment. Half of a surrogate
  // pair, on which encodeURIComponent would throw, becomes the replacement character %EF%BF%BD. In
  // the query an empty text and 0 stay, while undefined is left out.
  const address = classroomService`/v1/${'a/b ?é'}/${'\ud83c'}${query({ currency: '', none: undefined, n: 0 })}`
  expect(address).toBe(`${environmentsProd.classroomServiceUrl}/v1/a%2Fb%20%3F%C3%A9/%EF%BF%BD?currency=&n=0`)
  // Appending a name again replaces its value but keeps its first place, so `a` still comes before
  // `b`.
  expect(new HttpParams().append('a', 1).append('b', 2).append('a', '&').toString()).toBe('?a=%26&b=2')
})

// A 401 ends the session only if the token it was sent with is still the current one. A late
// answer to an old token must not sign out whoever is signed in by then.
test.each<[string, Record<string, string>, () => void, boolean]>([
  ['of this session', {}, () => undefined, true],
  ['of another token', { Authorization: 'Bearer parent' }, () => undefined, false],
  ['of a token renewed meanwhile', {}, () => setAuth({ id: 1, token: 'Bearer b' }), false],
  ['of an account that was left', {}, () => setAuth({ id: 2, token: 'Bearer c' }), false],
])('a 401 %s', async (_, options, meanwhile, signsOut) => {
  fetched.mockResolvedValue(reply(401, '{}'))
  const request = http.get(own, options).catch(() => undefined)
  // Nothing has been awaited yet, so the session changes after the request was started and before
  // its reply is handled.
  meanwhile()
  await request
  expect(auth.id === undefined).toBe(signsOut)
})

test('a 401 of a visitor or of an outside service signs nobody out', async () => {
  fetched.mockResolvedValue(reply(401, '{}'))
  await http.get(outside).catch(() => undefined)
  expect(auth.id).toBe(1)
})

test('a 500 is reported without what people wrote, kept while offline, and brings the alert when the gateway is down', async () => {
  const alert = jest.fn()
  observables.getShowGatewayDownDialogObservable().subscribe(alert)
  // The report can't be delivered and must be stored, the probe hangs until its time limit, and
  // all other addresses answer 500.
  fetched.mockImplementation(async (url) => {
    if (url === errorReportWebhookUrl) throw new TypeError()
    // The health probe never answers.
    return url === environmentsProd.apiGatewayUrl
      ? new Promise(() => undefined)
      : reply(500, '{"message":"Oops"}')
  })
  const address = classroomService`/v1/users/${7}/email/${'asha@mail.example'}/otp/${'1234'}${query({ name: 'Asha' })}`
  const body = {
    when: new Date(0),
    people: [{ newPassword: 'p1', bank: { accountNumber: 'n1', name: 'Asha' } }],
  }
  await http.post(address, body).catch(() => undefined)
  await settle()
  const report = await storage.get('crashReport')
  const { url, request } = JSON.parse(report!.attachments[0]!.text)
  expect(url).toBe(`${environmentsProd.classroomServiceUrl}/v1/users/7/email/***/otp/***`)
  // Field names decide first: `newPassword` and `accountNumber` are masked whatever they hold.
  // `bank` is no such name, so its fields are looked at in turn, and the four letters of Asha
  // leave only their length.
  expect(request).toEqual({
    when: 'date',
    people: [{ newPassword: '***', bank: { accountNumber: '***', name: 'text of 4' } }],
  })
  // The hanging probe has to be given up within this time, or no alert would come.
  await jest.advanceTimersByTimeAsync(15_500)
  expect(alert).toHaveBeenCalledWith(true)
  // The flag outlives the test, so it is put back for those that follow.
  setGatewayHealthApiCalled(false)
})

test('a failure that goes on is reported once, until its address has answered', async () => {
  let status = 500
  fetched.mockImplementation(async (url) =>
    url === errorReportWebhookUrl || url === environmentsProd.apiGatewayUrl
      ? reply(200, '{"status":"UP"}')
      : reply(status, '{"message":"Oops"}'),
  )
  const reports = async (next: number) => {
    status = next
    // Unlike mockReset, mockClear keeps the implementation and drops only the calls, so each round
    // counts its own reports.
    fetched.mockClear()
    for (const id of [1, 1, 2]) await http.get(classroomService`/v1/course/${id}`).catch(() => undefined)
    await settle()
    return fetched.mock.calls.filter(([url]) => url === errorReportWebhookUrl).length
  }
  // Three requests go to two addresses, hence 2 reports. The second round adds none, the round of
  // 200s makes both addresses count as answered, and the next failures are reported anew.
  expect([await reports(500), await reports(500), await reports(200), await reports(500)]).toEqual([
    2, 0, 0, 2,
  ])
})

test('while an address goes on failing, the gateway is looked at again', async () => {
  const probes = () => fetched.mock.calls.filter(([url]) => url === environmentsProd.apiGatewayUrl).length
  fetched.mockImplementation(async (url) =>
    url === environmentsProd.apiGatewayUrl ? reply(200, '{"status":"UP"}') : reply(500, '{}'),
  )
  const ask = () => http.get(classroomService`/v1/course/${77}`).catch(() => undefined)
  // Twenty failures, five seconds apart, span 95 seconds. Two probes in that time show that the
  // gateway is neither asked at each failure nor only once.
  for (let tries = 0; tries < 20; tries++) {
    await ask()
    await jest.advanceTimersByTimeAsync(5000)
  }
  expect(probes()).toBe(2)
})

test('a form goes out as it is, with a type that the client writes', async () => {
  const sent: unknown[] = []
  class Request {
    status = 200
    responseText = '{"id":1}'
    upload = {}
    onload = () => undefined
    open = (...to: unknown[]) => sent.push(to)
    setRequestHeader = (name: string) => sent.push(name)
    /**
     * The answer comes inside `send`, so `onload` has to be set before it.
     */
    send(body: unknown) {
      sent.push(body)
      this.onload()
    }
  }
  global.XMLHttpRequest = Request as never
  const form = new FormData()
  expect(await http.put(own, form, formDataHeader)).toEqual({ id: 1 })
  // No Content-Type is among the headers: the browser must write it, because it names the boundary
  // between the form's parts.
  expect(sent).toEqual([['PUT', own], 'Authorization', 'Accept', 'Timezone', 'currency', form])
})

// This is wider than the opposite of `isRefusal`: a 400 or 404 is a refusal, yet a load is tried
// again after it.
test.each([
  [400, true],
  [404, true],
  [500, true],
  [401, false],
  [402, false],
  [403, false],
  [0, false],
  [undefined, false],
])('after status %p a load is tried again: %p', (status, again) => {
  expect(shouldRetryApiCall(status)).toBe(again)
})

// The last column counts the sends within six seconds, of which only the first fails. Without a
// network the second try is held back, not given up.
test.each([
  ['a status that allows it', { status: 500 }, true, 2],
  ['a lost reply', offline, true, 2],
  ['a refusal', { status: 403 }, true, 1],
  ['no network', offline, false, 1],
])('a write that must arrive, after %s', async (_, error, reachable, sent) => {
  observables.triggerInternetReachableObservable(reachable)
  const send = jest.fn(async () => 'there').mockRejectedValueOnce(error)
  const done = deliver(send)
  await jest.advanceTimersByTimeAsync(6000)
  expect(send).toHaveBeenCalledTimes(sent)
  // A write that waited for the network goes out now, so the last row still ends with its answer
  // after one send so far.
  observables.triggerInternetReachableObservable(true)
  expect(await done).toBe(sent === 1 && reachable ? undefined : 'there')
})

test('a write ends with its session, and after as many tries as were allowed', async () => {
  const send = jest.fn().mockRejectedValue({ status: 500 })
  const three = deliver(send, 3)
  await jest.advanceTimersByTimeAsync(60_000)
  expect([await three, send.mock.calls.length]).toEqual([undefined, 3])
  const ended = deliver(send)
  // Lets the first try fail before the account changes. The count then stays at 3 + 1 = 4,
  // although a minute was enough for three tries before.
  await settle()
  setAuth({ id: 2 })
  await jest.advanceTimersByTimeAsync(60_000)
  expect([await ended, send.mock.calls.length]).toEqual([undefined, 4])
})
