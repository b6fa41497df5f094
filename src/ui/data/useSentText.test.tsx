import { act, renderHook } from '@testing-library/react-native'
import { storage } from '@/core/kept/storage'
import { endSession, setAuth } from '@/core/user/session'
import { useSentText } from './useSentText'

const settled = () => act(async () => void (await new Promise((done) => setTimeout(done))))

async function open({ typed = '', there = [] as string[] | null } = {}) {
  const restore = jest.fn()
  const stored = async () => there ?? Promise.reject({ status: 403 })
  const form = renderHook(() => useSentText({ place: 'notice', text: typed, restore, stored }))
  await settled()
  return { ...form, restored: restore.mock.calls.flat() }
}
const visit = async (...how: Parameters<typeof open>) => {
  const { restored, unmount } = await open(...how)
  unmount()
  return restored
}

/** Sends a text, which is answered when the result is called. */
function send(form: Awaited<ReturnType<typeof open>>, text: string) {
  let answer = (_reply?: string) => {}
  const sent = form.result.current(text, () => new Promise<string | undefined>((done) => (answer = done)))
  return async (reply?: string) => {
    answer(reply)
    await sent
  }
}

beforeEach(async () => {
  await storage.remove('sentTexts')
  setAuth({ id: 1 })
})

test.each<[string, ends: (leave: () => void) => void, reply: string | undefined, back: string[]]>([
  ['has arrived', (leave) => leave(), 'stored', []],
  ['fails before its writer', () => undefined, undefined, []],
  ['fails after its writer has left', (leave) => leave(), undefined, ['A text']],
  ['is refused with the session', () => endSession({ isRefused: true }), undefined, ['A text']],
])('a text that %s', async (_, ends, reply, back) => {
  const form = await open()
  const answer = send(form, 'A text')
  ends(form.unmount)
  // Nobody should send it twice.
  expect(await visit()).toEqual([])
  await answer(reply)
  form.unmount()
  setAuth({ id: 1 })
  expect(await visit({ typed: 'Another' })).toEqual([])
  // While nobody says whether it has arrived, it might be sent twice.
  expect(await visit({ there: null })).toEqual([])
  expect(await visit()).toEqual(back)
  // From then on it is its writer's.
  expect(await visit()).toEqual([])
})

test('each text is kept by itself, unless the service has it', async () => {
  const form = await open()
  const [first, second] = [send(form, 'One'), send(form, 'Two')]
  form.unmount()
  await second('stored')
  await first()
  expect(await visit({ there: ['Zero', 'One'] })).toEqual([])
  expect(await visit()).toEqual([])
})
