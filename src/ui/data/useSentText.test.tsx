import { act, renderHook } from '@testing-library/react-native'
import { endSession, setAuth } from '@/core/user/session'
import { useSentText } from './useSentText'

const settled = () => act(async () => void (await new Promise((done) => setTimeout(done))))

async function open() {
  const restore = jest.fn()
  const form = renderHook(() => useSentText('notice', restore))
  await settled()
  return { ...form, restored: restore.mock.calls.flat() }
}

test.each<[string, ends: (leave: () => void) => void, reply: string | undefined, back: string[]]>([
  ['has arrived', (leave) => leave(), 'stored', []],
  ['fails before its writer', () => undefined, undefined, []],
  ['fails after its writer has left', (leave) => leave(), undefined, ['A text']],
  ['is refused with the session', () => endSession({ isRefused: true }), undefined, ['A text']],
])('a text that %s', async (_, ends, reply, back) => {
  setAuth({ id: 1 })
  const { result, unmount } = await open()
  let answer = (_reply?: string) => {}
  const sent = result.current('A text', () => new Promise<string | undefined>((done) => (answer = done)))
  ends(unmount)
  // Nobody should send it twice.
  expect((await open()).restored).toEqual([])
  answer(reply)
  await sent
  unmount()
  setAuth({ id: 1 })
  const again = await open()
  expect(again.restored).toEqual(back)
  await again.result.current('', async () => 'stored')
})
