/*
 * Types into the hook by rerendering it with new text, and answers the recorded requests by hand,
 * so that replies can come in the wrong order. The fake clock decides whether a text stood still
 * for the 600 ms after which the hook asks.
 */
import { act, renderHook } from '@testing-library/react-native'
import { urlInfoApi } from '@/api/account'
import type { UrlInfoRecord } from '@/records/chat'
import { useLinkPreview } from './useLinkPreview'

jest.mock('@/api/account', () => ({ urlInfoApi: jest.fn() }))

const asked: { url: string; answer: (info: UrlInfoRecord) => Promise<void> }[] = []
jest.mocked(urlInfoApi).mockImplementation(
  ({ url }) =>
    new Promise((resolve) => {
      asked.push({ url, answer: (info) => act(async () => resolve(info)) })
    }),
)

test('a preview shows only while its link stands in the text', async () => {
  jest.useFakeTimers()
  const field = renderHook(useLinkPreview, { initialProps: '' })
  const shown = () => field.result.current.shown?.urlInfo.title
  const type = (text: string, pause = 600) => {
    field.rerender(text)
    act(() => jest.advanceTimersByTime(pause))
  }
  // After 500 ms the next text clears the timer, so this address is not asked for.
  type('www.a.example', 500)
  type('www.ab.example')
  type('www.abc.example')
  expect(asked.map(({ url }) => url)).toEqual(['http://www.ab.example', 'http://www.abc.example'])
  await asked[1]!.answer({ title: 'ABC' })
  // The late answer is stored too, but its link no longer stands in the text, so ABC stays.
  await asked[0]!.answer({ title: 'AB' })
  expect(shown()).toBe('ABC')
  type('', 0)
  type('Good morning', 0)
  expect(shown()).toBeUndefined()
  // A text that could not be sent comes back.
  type('See www.abc.example.', 0)
  expect(shown()).toBe('ABC')
  act(() => field.result.current.drop())
  expect(shown()).toBeUndefined()
})
