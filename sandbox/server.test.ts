/** @jest-environment node */
import { request, type Server } from 'node:http'
import type { AddressInfo } from 'node:net'
import { start } from './kernel/server'
import { Connection } from './kernel/realtime'
import { worldOf } from './kernel/world'

let server: Server
beforeAll(async () => {
  // Port 0 lets the system pick a free port, so parallel runs do not collide; `ask` reads the real
  // one from the server each time.
  server = await start(0)
})
afterAll(() => server.close())

interface Reply {
  status: number
  body: Record<string, unknown>
}

/** Asks the institution of one test. */
const institution = (name: string) => {
  // Resolves for every status, since refusals are what many tests look for; only a failed
  // connection rejects.
  const ask = (method: string, path: string, { token = '', body }: { token?: string; body?: unknown } = {}) =>
    new Promise<Reply>((done, failed) => {
      const { port } = server.address() as AddressInfo
      // The connection goes to this machine whatever the name; the host header alone picks the
      // institution. Giving each test its own name keeps faults, revoked tokens and a moved clock
      // out of the others.
      const headers = { host: `${name}.localhost:${port}`, authorization: token }
      const sent = request({ port, method, path, headers }, (reply) => {
        let text = ''
        reply.on('data', (part: Buffer) => (text += part.toString()))
        reply.on('end', () => done({ status: reply.statusCode ?? 0, body: JSON.parse(text) }))
      })
      sent.on('error', failed)
      sent.end(body === undefined ? undefined : JSON.stringify(body))
    })
  const login = (username: string, password = 'sandbox1') =>
    ask('POST', '/user-service/public/v1/enterprise/GREENRIDGE/login/email', {
      body: { username: `${username}@greenridge.example`, password },
    })
  const tokenOf = async (username: string) => {
    const { auth } = (await login(username)).body
    return (auth as { token: string }).token
  }
  return { ask, login, tokenOf }
}

const messages = '/classroom-service/v1/classroom/501/message/0/1'
const say = '/classroom-service/v1/classroom/501/message'

test('members only, in the roles that may, and nobody without a valid token', async () => {
  const { ask, login, tokenOf } = institution('rights')
  expect((await ask('GET', messages)).status).toBe(401)
  expect(await ask('GET', messages, { token: await tokenOf('aarav.kapoor') })).toMatchObject({
    status: 200,
    body: { length: 65 },
  })
  expect((await ask('GET', messages, { token: await tokenOf('sara.thomas') })).status).toBe(403)
  expect((await ask('GET', messages, { token: await tokenOf('neha.pillai') })).status).toBe(403)
  const analyst = await tokenOf('farah.siddiqui')
  // The same token may read but not write, so the 403 below comes from the role and not from the
  // login.
  expect((await ask('GET', messages, { token: analyst })).status).toBe(200)
  expect((await ask('POST', say, { token: analyst, body: { message: 'Hi' } })).status).toBe(403)

  const owner = await tokenOf('meera.krishnan')
  // The owner sends no password along, and gets 400 instead of 401 or 403: the token is accepted,
  // the confirmation is missing.
  const unconfirmed = await ask('DELETE', '/classroom-service/v2/classroom/501', { token: owner })
  expect(unconfirmed).toMatchObject({ status: 400, body: { message: 'Incorrect Password' } })

  // This token read the messages with 200 above, so the 401 that follows is due to the revocation.
  // It has to come before the clock is moved, because afterwards an expired token would give the
  // same answer.
  await ask('POST', '/__test/revoke', { body: { user: 103 } })
  expect((await ask('GET', messages, { token: analyst })).status).toBe(401)
  await ask('POST', '/__test/clock', { body: { forward: 31 * 24 * 60 * 60_000 } })
  expect((await ask('GET', messages, { token: owner })).status).toBe(401)
  // A 401 would sign people out.
  expect(await login('farah.siddiqui', 'wrong')).toEqual({
    status: 400,
    body: { status: 400, message: 'Incorrect Password' },
  })
})

test('the next requests that match fail, as many as wanted, and only in that institution', async () => {
  const { ask } = institution('faults')
  await ask('POST', '/__test/fail', { body: { match: 'GET /actuator', times: 2, status: 503 } })
  const health = async (name: string) => (await institution(name).ask('GET', '/actuator/health')).status
  // Asked first, to show that a request to another institution neither fails nor uses up one of
  // the two faults.
  expect(await health('elsewhere')).toBe(200)
  // The awaits in the array run one after another, so the third call is the one that finds the
  // faults spent.
  expect([await health('faults'), await health('faults'), await health('faults')]).toEqual([503, 503, 200])
})

test('an address that nobody has built is refused by name and remembered', async () => {
  jest.spyOn(console, 'warn').mockImplementation()
  const { ask, tokenOf } = institution('unbuilt')
  const missing = 'not built: PUT /classroom-service/v1/nothing'
  const token = await tokenOf('arjun.menon')
  expect(await ask('PUT', '/classroom-service/v1/nothing', { token })).toMatchObject({
    status: 501,
    body: { message: missing },
  })
  expect((await ask('GET', '/__test')).body.notBuilt).toEqual([missing])
})

test('one hears only one’s own topic, and the record as one sees it', async () => {
  const { ask, tokenOf } = institution('frames')
  // The name without a port must lead to the same world as the host header of `ask`; otherwise the
  // message posted below would never reach these connections.
  const world = worldOf('frames.localhost')
  const listen = async (name: string, topic: number) => {
    const heard: string[] = []
    // Stands in for a real socket by noting down what is written. `push` returns the new length,
    // so both functions give true.
    const socket = { write: (text: string) => heard.push(text) > 0, close: () => heard.push('closed') > 0 }
    const connection = new Connection(world, 'http://here', socket)
    world.connections.add(connection)
    connection.receive(`CONNECT\nAuthorization:${await tokenOf(name)}\n\n\0`)
    connection.receive(`SUBSCRIBE\nid:1\ndestination:/topic/updates_${topic}\n\n\0`)
    return heard
  }
  // Signs in as one user but subscribes to the topic of another, 108, and so must end up closed.
  const spy = await listen('ishaan.verma', 108)
  const student = await listen('aarav.kapoor', 108)
  const tutor = await listen('arjun.menon', 104)
  await ask('POST', say, { token: await tokenOf('arjun.menon'), body: { message: 'Hello', replyTo: '' } })

  expect(spy.at(-1)).toBe('closed')
  // Cuts the JSON out of each frame: from the first brace up to, but not including, the closing
  // null character.
  const frames = (heard: string[]) =>
    heard
      .filter((text) => text.startsWith('MESSAGE'))
      .map((text) => JSON.parse(text.slice(text.indexOf('{'), -1)))
  // Arrays must match in length too: the sender hears just the message, while the student also
  // gets a classroom record with one unseen message.
  expect(frames(tutor)).toMatchObject([
    { type: 'classroom_message', data: { message: { body: { message: 'Hello' } } } },
  ])
  expect(frames(student)).toMatchObject([
    { type: 'classroom_message' },
    { type: 'classrooms', data: { channel: { role: 'FOLLOWER', unseenMessages: 1 } } },
  ])
})
