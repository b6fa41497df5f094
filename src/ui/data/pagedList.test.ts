/*
 * Runs PagedList against a small server in memory whose rows and failures each test changes as it
 * goes. Most tests open a list, alter the server, tell the list through change() or leave it to
 * find out, let the fake clock run, and then compare the rows, the count and the pages asked for.
 * Replies and retries arrive while a test awaits settle(), so whatever is called between two such
 * waits happens during the same load.
 */
import { setAuth } from '@/core/user/session'
import { PagedList, type LoadPage, type PagedRules } from './pagedList'
import { merged } from './useMerge'

interface Row {
  id: number
  name?: string
}
const offline = { message: 'Network request failed' }
/**
 * Both ends are included: rowsOf(4, 12) gives nine rows.
 */
const rowsOf = (from: number, to: number): Row[] =>
  Array.from({ length: to - from + 1 }, (_, i) => ({ id: from + i }))

/** A server whose list changes, and whose requests can fail. */
function serve(last: number) {
  // The load function takes failures from this very array, so tests must push to it or empty it in
  // place; replacing server.failures would have no effect. The rows are read through server at
  // each request and may be replaced.
  const failures: unknown[] = []
  const server: {
    rows: Row[]
    /** What the next requests fail with; undefined lets one through. */
    failures: unknown[]
    load: jest.MockedFunction<LoadPage<Row>>
    pages(): number[]
  } = {
    rows: rowsOf(1, last),
    failures,
    load: jest.fn(async (index, size) => {
      const failure = failures.shift()
      if (failure) throw failure
      // The length is the total, not the size of the page: of 25 rows, page 2 with size 10 holds
      // five and still reports 25.
      return { body: server.rows.slice(index * size, (index + 1) * size), length: server.rows.length }
    }),
    // Failed requests are listed too, since the mock records a call before its outcome is known.
    pages: () => server.load.mock.calls.map(([index]) => index),
  }
  return server
}

const listOf = (rules: Partial<PagedRules<Row>> = {}) =>
  new PagedList<Row>({
    size: 10,
    id: ({ id }) => id,
    nextWhile: 'upTo',
    onRefresh: 'keep',
    retry: true,
    ...rules,
  })

const ids = (list: PagedList<Row>) => list.state.rows.map(({ id }) => id)
/**
 * With 0 the clock stands still, but replies that are ready get through.
 */
const settle = (ms = 0) => jest.advanceTimersByTimeAsync(ms)
/**
 * A row whose id is known is replaced where it stands, and an unknown one goes on top. The true in
 * drop below makes merged remove the row instead.
 */
const add = (row: Row) => (rows: readonly Row[]) => merged(rows, row, false, ({ id }) => id)
const drop = (id: number) => (rows: readonly Row[]) => merged(rows, { id }, true, (row) => row.id)

beforeEach(() => jest.useFakeTimers())

/**
 * The first page is loaded when this returns, so pages() already begins with 0.
 */
async function opened(last: number, rules?: Partial<PagedRules<Row>>) {
  const server = serve(last)
  const list = listOf(rules)
  list.open(server.load)
  await settle()
  return { server, list }
}

test('the newest search wins, whichever reply comes first', async () => {
  const list = listOf()
  const answers: ((rows: Row[]) => void)[] = []
  const search = () => new Promise<Row[]>((resolve) => answers.push(resolve))
  list.open(search)
  list.open(search)
  // The second search is answered first; the reply to the first comes later and must not replace
  // it.
  answers[1]!([{ id: 2 }])
  await settle()
  answers[0]!([{ id: 1 }])
  await settle()
  expect(ids(list)).toEqual([2])
})

test.each([403, 500])(
  'a key that is refused with %i shows why, and no rows of the key before',
  async (status) => {
    const { server, list } = await opened(25)
    list.open(async () => {
      throw { status }
    })
    // The old rows stay until the refusal is there. After that they are gone, and more() must not
    // fall back on the loader of the key before.
    expect(ids(list).length).toBe(10)
    await settle()
    expect(list.state).toMatchObject({
      refreshing: false,
      loaded: false,
      failed: { status },
      count: 0,
      rows: [],
    })
    list.more()
    await settle()
    expect(server.pages()).toEqual([0])
  },
)

test('a reload that nobody asked for changes the rows where they stand', async () => {
  const { server, list } = await opened(80)
  for (let i = 0; i < 6; i++) {
    list.more()
    await settle()
  }
  const gone = [4, 62, 70]
  // Seven pages, 70 rows, are loaded by now. One row comes and three go, which leaves 78, and the
  // reload covers them with two pages of 50 instead of seven of 10. The unchanged generation shows
  // that the list was not started anew.
  server.rows = [{ id: 100 }, ...server.rows.filter(({ id }) => !gone.includes(id))]
  server.load.mockClear()
  const { generation } = list.state
  list.reload()
  expect(list.state.refreshing).toBe(false)
  await settle()
  expect([ids(list), list.state.generation]).toEqual([server.rows.map(({ id }) => id), generation])
  expect(server.load.mock.calls).toEqual([
    [0, 50],
    [1, 50],
  ])
})

test('a row that was added at the end of what is loaded stays there, and is there once when its page comes', async () => {
  const { server, list } = await opened(35)
  server.rows.push({ id: 99 })
  list.change((rows) => merged(rows, { id: 99 }, false, ({ id }) => id, { unknown: 'end' }))
  expect(ids(list).slice(-2)).toEqual([10, 99])
  list.reload()
  await settle()
  // Eleven rows were loaded, so the reload reaches into the second page and brings 11 to 20, while
  // 99 keeps its place behind them.
  expect(ids(list).slice(-2)).toEqual([20, 99])
  await list.all()
  expect([...ids(list)].sort((a, b) => a - b)).toEqual(server.rows.map(({ id }) => id))
})

test('a row that was added at the end, though the service has it at the top, goes like any other', async () => {
  const { server, list } = await opened(35)
  server.rows.unshift({ id: 99 })
  list.change((rows) => merged(rows, { id: 99 }, false, ({ id }) => id, { unknown: 'end' }))
  // In the first round the server has 99 at the top and the list must show it once; in the second
  // it is gone from the server, and the reload must drop it.
  for (const there of [true, false]) {
    if (!there) server.rows.shift()
    list.reload()
    await settle()
    expect(ids(list).filter((id) => id === 99)).toEqual(there ? [99] : [])
  }
})

test('a row that moves up before anybody tells why is not missed', async () => {
  const { server, list } = await opened(14)
  // Without row 1, row 11 moves from index 10 to index 9, so page 1 now starts with row 12. The
  // list learns the reason only afterwards and must still get row 11.
  server.rows.shift()
  list.more()
  await settle()
  list.change(drop(1))
  await settle()
  expect([ids(list), list.state.count]).toEqual([rowsOf(2, 14).map(({ id }) => id), 13])
})

test.each([
  ['a status that allows it is tried again after 5 seconds', { status: 500 }, [0, 1], [0, 1, 1]],
  ['a refusal waits for the user', { status: 403 }, [0, 1], [0, 1]],
  ['a lost connection waits for its return', offline, [0, 1, 1], [0, 1, 1]],
])('a failed page neither skips nor doubles: %s', async (_, failure, whenBack, later) => {
  const { server, list } = await opened(25)
  server.failures.push(failure)
  list.more()
  // One millisecond short of the retry after 5 seconds, so a third request seen right after
  // resume() comes from resume() and not from the timer.
  await settle(4999)
  list.resume()
  await settle()
  expect(server.pages()).toEqual(whenBack)
  await settle(60_000)
  expect(server.pages()).toEqual(later)
  for (let i = 0; i < 3; i++) {
    list.more()
    await settle()
  }
  expect(ids(list)).toEqual(rowsOf(1, 25).map(({ id }) => id))
})

test('a refresh during the wait for a retry takes its place', async () => {
  const { server, list } = await opened(25)
  server.failures.push({ status: 500 })
  list.more()
  await settle(1000)
  list.refresh()
  await settle(60_000)
  // The minute is long enough for the retry of page 1 to show itself if the refresh had left it
  // waiting.
  expect([ids(list).length, server.pages()]).toEqual([10, [0, 1, 0]])
})

test('a connection that came back before the request knew is used at once', async () => {
  const list = listOf()
  let fail: (error: unknown) => void = () => undefined
  const load = jest
    .fn(async () => [{ id: 1 }])
    .mockImplementationOnce(() => new Promise((_, reject) => (fail = reject)))
  list.open(load)
  // The connection is reported back while the first request still hangs. When that request then
  // fails, the list must try again without another resume().
  list.resume()
  fail(offline)
  await settle()
  expect(ids(list)).toEqual([1])
})

test.each([['before the next page is asked for'], ['while it is on its way']])(
  'the next page fills the gap of rows that went %s',
  async (when) => {
    const { server, list } = await opened(35)
    list.more()
    await settle()
    // Twenty rows are loaded, and without 1 to 5 the server's index 20 holds row 26. Asking simply
    // for page 2 would therefore skip 21 to 25.
    const remove = () => {
      server.rows = server.rows.filter(({ id }) => id > 5)
      rowsOf(1, 5).forEach(({ id }) => list.change(drop(id)))
    }
    if (when.startsWith('before')) remove()
    list.more()
    if (when.startsWith('while')) remove()
    for (let i = 0; i < 4; i++) {
      await settle()
      list.more()
    }
    await settle()
    expect(ids(list)).toEqual(rowsOf(6, 35).map(({ id }) => id))
    expect(list.state.count).toBe(30)
  },
)

test('rows that events put on top do not end the scrolling', async () => {
  const { server, list } = await opened(25)
  // Twelve new rows on top make 22 loaded. The page from index 20 holds rows 9 to 18, of which 9
  // and 10 are known, so eight are added and the list has 30.
  for (const row of rowsOf(101, 112)) {
    server.rows.unshift(row)
    list.change(add(row))
  }
  list.more()
  await settle()
  expect(ids(list).length).toBe(30)
  expect(new Set(ids(list)).size).toBe(30)
})

test('the service says how many there are, while a row may be new or stand further down', async () => {
  const { server, list } = await opened(25)
  // Gives the count right after the event and again once the recount has had a second to be
  // answered.
  const told = async (happens: () => void) => {
    happens()
    list.recount()
    const before = list.state.count
    await settle(1000)
    return [before, list.state.count]
  }
  // Row 20 exists on the server but is not loaded, so the list can't tell whether it is new and
  // leaves the count at 25 until the server answers.
  expect(await told(() => list.change(add({ id: 20 })))).toEqual([25, 25])
  expect(await told(() => void server.rows.pop())).toEqual([25, 24])
  // A recount asks for a single row, since the total comes with any page.
  expect(server.load.mock.calls).toEqual([
    [0, 10],
    [0, 1],
    [0, 1],
  ])
  await list.all()
  // Everything is loaded now, so an unknown row must be new, and the count goes from 24 to 25
  // without asking.
  list.change(add({ id: 99 }))
  expect(list.state.count).toBe(25)
})

test('whatever happens meanwhile, in the end every row is there once', async () => {
  for (let seed = 1; seed <= 200; seed++) {
    // All chance comes from the seed, so the same seed repeats the same run; the seed stands in
    // the compared values to name the run that failed. upTo(n) gives 0 to n - 1.
    let random = seed
    const upTo = (limit: number) => (random = (random * 48271) % 2147483647) % limit
    const server = serve(20 + upTo(40))
    const list = listOf()
    list.open(async (index, size) => {
      // Replies take up to 49 ms while events follow each other within 29 ms, so events fall into
      // running loads. The rows are read after the wait, as they are at that moment.
      await new Promise((resolve) => setTimeout(resolve, upTo(50)))
      return server.load(index, size)
    })
    await settle(100)
    for (let step = 0; step < 60; step++) {
      const some = server.rows[upTo(server.rows.length)]!
      const fresh = { id: 1000 + step }
      const events = [
        () => list.more(),
        () => list.resume(),
        () => void server.failures.push(upTo(2) ? offline : { status: 500 }),
        () => list.change(add(some)),
        () => {
          server.rows = [fresh, ...server.rows]
          list.change(add(fresh))
        },
        () => {
          server.rows = [...server.rows, fresh]
          list.change((rows) => merged(rows, fresh, false, ({ id }) => id, { unknown: 'end' }))
        },
        () => list.reload(),
        () => {
          server.rows = server.rows.filter((row) => row !== some)
          list.change(drop(some.id))
        },
      ]
      events[upTo(events.length)]!()
      await settle(upTo(30))
    }
    server.failures.length = 0
    for (let i = 0; i < 20; i++) {
      // Each round outlasts the 5 seconds before a retry, resume() helps after a lost connection,
      // and more() asks for what is still to come.
      await settle(5100)
      list.resume()
      list.more()
    }
    const { length } = server.rows
    const isThere = new Set(ids(list))
    expect([seed, server.rows.filter(({ id }) => !isThere.has(id))]).toEqual([seed, []])
    // With no row missing, equal lengths also rule out doubles and rows that the server no longer
    // has.
    expect([seed, ids(list).length, list.state.count]).toEqual([seed, length, length])
  }
})

test('what happens during a load is applied to its reply', async () => {
  const server = serve(12)
  const list = listOf()
  // Taken before the changes, so the reply knows nothing of them. Dropping 3 and adding 13 cancel
  // out in the total of 12, and row 4 is merely replaced.
  const before = await server.load(0, 10)
  list.open(() => Promise.resolve(before))
  list.change(drop(3))
  list.change(add({ id: 4, name: 'new' }))
  list.change(add({ id: 13 }))
  await settle()
  expect(ids(list)).toEqual([13, 1, 2, 4, 5, 6, 7, 8, 9, 10])
  expect(list.state.rows[3]).toEqual({ id: 4, name: 'new' })
  expect(list.state.count).toBe(12)
})

test('a refresh that fails brings the rows back, with what happened meanwhile', async () => {
  const { server, list } = await opened(3, { onRefresh: 'empty' })
  // One failure is for the refresh and one for the reload, which gives three requests for page 0
  // together with the opening. Row 4 arrives while the list is empty and must survive the return
  // of the old rows.
  server.failures.push(offline, offline)
  list.refresh()
  list.reload(true)
  expect(ids(list)).toEqual([])
  list.change(add({ id: 4 }))
  await settle()
  expect([ids(list), list.state.count, server.pages()]).toEqual([[4, 1, 2, 3], 4, [0, 0, 0]])
})

test('a list that events have emptied fetches what follows', async () => {
  const { list, server } = await opened(12)
  server.rows = server.rows.slice(3)
  rowsOf(1, 3).forEach(({ id }) => list.change(drop(id)))
  // Nobody calls more() here: seven of the ten loaded rows are left, and the list fetches 11 and
  // 12 by itself.
  await settle()
  expect(ids(list)).toEqual(rowsOf(4, 12).map(({ id }) => id))
})

test.each([
  ['all pages', 35, 35, false],
  ['all pages, also when asked during the first load', 35, 35, true],
  ['what there is when the total promises more', 15, 1000, false],
])('all() brings %s', async (_, last, promised, early) => {
  const list = listOf()
  // In the last case the total promises 1000 but the pages end after 15 rows; all() must stop
  // there instead of asking on.
  list.open(async (index, size) => ({
    body: rowsOf(1, last).slice(index * size, (index + 1) * size),
    length: promised,
  }))
  if (!early) await settle()
  expect((await list.all())?.length).toBe(last)
})

test('all() rejects when a page is refused, goes on after other failures, and ends with its list', async () => {
  const { server, list } = await opened(35)
  // The undefined lets the first further page through, so the refusal meets the one after it.
  server.failures.push(undefined, { status: 403 })
  await expect(list.all()).rejects.toEqual({ status: 403 })
  server.failures.push({ status: 500 })
  const all = list.all()
  await settle()
  // The list is brought up to date while the page waits for its next try.
  list.reload(true)
  await settle()
  expect((await all)?.length).toBe(35)

  server.rows = rowsOf(1, 50)
  list.reload()
  await settle()
  server.failures.push({ status: 500 })
  const other = list.all()
  await settle()
  // Opening the list for something else ends the wait of all() with undefined, not with the rows
  // of the new list.
  list.open(async () => [{ id: 99 }])
  expect(await other).toBeUndefined()
  expect(ids(list)).toEqual([99])
})

test('without a connection the first page comes from the device, and all() does not take it for the list', async () => {
  const write = jest.fn()
  const { server, list } = await opened(0, { copy: { read: async () => rowsOf(1, 2), write } })
  expect(write).toHaveBeenCalledWith([])
  // The refresh uses up the first failure and shows the copy; all() meets the second and rejects,
  // although rows are on show.
  server.failures.push(offline, offline)
  list.refresh()
  await settle()
  expect(list.state).toMatchObject({ fromDevice: true, rows: rowsOf(1, 2), failed: offline })
  await expect(list.all()).rejects.toEqual(offline)
  server.rows = rowsOf(1, 3)
  list.resume()
  await settle()
  expect(list.state).toMatchObject({ fromDevice: false, rows: rowsOf(1, 3) })
})

test('a reply and a retry of a former session do nothing', async () => {
  setAuth({ id: 1 })
  const { server, list } = await opened(15)
  server.failures.push({ status: 500 })
  list.refresh()
  await settle()
  // The retry after status 500 is still waiting when the user changes. A minute later no third
  // request may have gone out.
  setAuth({ id: 2 })
  await settle(60_000)
  expect(server.pages()).toEqual([0, 0])
})

// Twenty rows are complete after pages 0 and 1, yet 'upTo' asks for one more page and 'beyond' for
// two. With 'below' a list of 30 ends at page 2, as soon as the total is reached.
test.each([
  ['upTo', 20, [0, 1, 2]],
  ['below', 30, [0, 1, 2]],
  ['beyond', 20, [0, 1, 2, 3]],
] as const)('with the rule "%s" a list of %i asks for the pages %j', async (nextWhile, last, pages) => {
  const { server, list } = await opened(last, { nextWhile })
  // Only the first page has to tell the total.
  server.load.mockImplementation(async (index, size) => {
    // Later pages report just their own length, so a list that took it for the total would stop
    // too early.
    const body = server.rows.slice(index * size, (index + 1) * size)
    return { body, length: index ? body.length : last }
  })
  // Five calls are more than any of the three rules needs, so the list itself must be what ends
  // the requests.
  for (let i = 0; i < 5; i++) {
    list.more()
    await settle()
  }
  expect(server.pages()).toEqual(pages)
})
