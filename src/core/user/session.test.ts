/*
 * Runs the session module together with the storage it writes to: what is kept after a sign-in,
 * which of two overlapping calls wins, what a sign-out removes, and when memory held for a user is
 * cleared. The tests share one live session and one list of published login states, so each begins
 * signed out and with that list emptied. The last test leaves sessions aside and checks how a hub
 * delivers values when listeners publish or throw.
 */
import { secretStore } from '@/platform/store'
import { LoginState } from '@/core/common/enums'
import { held } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import * as session from './session'
import { storage } from '@/core/kept/storage'

/**
 * Tokens differ by account, `t4` for 4, because the session module knows its own stored sign-in by
 * the token.
 */
const login = (id: number) => ({ auth: { id, token: `t${id}` }, user: { id, firstName: `User ${id}` } })
const stored = async () => [
  await storage.get('auth'),
  await storage.get('user'),
  await storage.get('parentData'),
]
const states: LoginState[] = []
observables.getAppLoginState().subscribe((state) => states.push(state))

beforeEach(async () => {
  session.endSession()
  await stored()
  // Emptied in place, as the subscriber above pushes into this very array, and only after the
  // sign-out, whose own `need_login` must not be counted.
  states.length = 0
})

test('whoever signs in is kept, and an earlier parent forgotten unless the account is a child of it', async () => {
  const parent = login(1)
  await session.startSession(login(2), { parent })
  expect(await stored()).toEqual([login(2).auth, login(2).user, parent])
  expect(await session.startSession(login(3))).toBe(true)
  expect([await storage.get('parentData'), session.getParentData(), session.user.id]).toEqual([
    undefined,
    undefined,
    3,
  ])
})

test.each([
  ['a sign-out', () => void session.endSession(), [undefined, undefined, undefined], undefined],
  [
    'another sign-in',
    () => void session.startSession(login(5)),
    [login(5).auth, login(5).user, undefined],
    5,
  ],
])('%s overtakes a sign-in that is still being stored', async (_, overtake, left, id) => {
  const late = session.startSession(login(4))
  // A sign-in takes several steps; it may be overtaken at any of them.
  await Promise.resolve()
  // Raises the turn while the first sign-in still waits, so that one resolves with false before it
  // touches memory or publishes a state; hence the single entry in `states`.
  overtake()
  expect(await late).toBe(false)
  expect([await stored(), session.auth.id]).toEqual([left, id])
  expect(states).toEqual([id ? LoginState.loggedIn : LoginState.need_login])
})

test.each([
  ['stay for an owner who was refused', { isRefused: true }, 1, true],
  ['go with whoever signs out', {}, 1, false],
  ['stay for nobody else', { isRefused: true }, 2, false],
])('texts on their way %s', async (_, how, next, stay) => {
  await session.startSession(login(1))
  await storage.set('sentTexts', { owner: 1, chats: {} })
  session.endSession(how)
  await session.startSession(login(next))
  expect(!!(await storage.get('sentTexts'))).toBe(stay)
})

test('a sign-in that can not be stored holds for this run, and leaves no half of it', async () => {
  jest.spyOn(secretStore, 'setItem').mockRejectedValueOnce(new Error('locked'))
  expect(await session.startSession(login(4), { parent: login(1) })).toBe(true)
  // With nothing stored under "auth", the token comparison in these three calls fails, so they
  // change memory only.
  session.keepAuth({ id: 4, token: 'renewed' })
  session.keepUser({ id: 4, firstName: 'Asha' })
  session.keepParent(login(1))
  expect([await stored(), session.auth.id]).toEqual([[undefined, undefined, undefined], 4])
})

test('what was started in a session ends with it; a renewed token does not end it', async () => {
  await session.startSession(login(1))
  const run = jest.fn()
  const later = session.inThisSession(run)
  // The id is still 1, so the session number stays and `later` runs; the sign-out raises it, and
  // the second `later` does nothing.
  session.setAuth({ id: 1, token: 'renewed' })
  later()
  session.endSession()
  later()
  expect(run).toHaveBeenCalledTimes(1)
})

test('what is kept of a user goes before the next one comes, and before a visitor looks', async () => {
  jest.useFakeTimers()
  // Returns the user id found at the moment of the call, which lets the last assertion prove that
  // 1 was still in memory when 2 signed in.
  const forget = jest.fn(() => session.user.id)
  session.onNewUser(forget)
  const signIn = async (id: number) => {
    const done = session.startSession(login(id))
    await jest.advanceTimersByTimeAsync(0)
    await done
    forget.mockClear()
  }
  await signIn(1)
  session.endSession()
  expect(forget).not.toHaveBeenCalled()
  await jest.advanceTimersByTimeAsync(0)
  expect(forget).toHaveBeenCalledTimes(1)
  await signIn(1)
  void session.startSession(login(2))
  await jest.advanceTimersByTimeAsync(0)
  expect(forget.mock.results).toEqual([{ type: 'return', value: 1 }])
})

test('a listener that publishes leaves everybody with the newest value, and one that throws stops nobody', () => {
  jest.useFakeTimers()
  const hub = held(0)('getNumber', 'triggerNumber')
  const last = jest.fn()
  hub.getNumber().subscribe((n) => {
    // Publishes 2 while 1 is still being delivered; the later subscriber must nevertheless end on
    // 2.
    if (n === 1) hub.triggerNumber(2)
  })
  hub.getNumber().subscribe(() => {
    throw new Error('mine')
  })
  hub.getNumber().subscribe(last)
  hub.triggerNumber(1)
  expect(last).toHaveBeenLastCalledWith(2)
  expect(() => jest.runAllTimers()).toThrow('mine')
})
