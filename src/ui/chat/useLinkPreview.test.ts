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

test('only the newest text has a preview, and a text that was sent leaves none behind', async () => {
  jest.useFakeTimers()
  const field = renderHook(() => useLinkPreview())
  const shown = () => field.result.current.urlInfo?.title
  const type = (text: string, pause = 600) => {
    act(() => field.result.current.onChange(text))
    act(() => jest.advanceTimersByTime(pause))
  }
  type('www.a.example', 500)
  type('www.ab.example')
  type('www.abc.example')
  expect(asked.map(({ url }) => url)).toEqual(['http://www.ab.example', 'http://www.abc.example'])
  await asked[1]!.answer({ title: 'ABC' })
  await asked[0]!.answer({ title: 'AB' })
  expect(shown()).toBe('ABC')

  type('www.abc.example and www.d.example')
  act(() => void field.result.current.take())
  await asked[2]!.answer({ title: 'ABC' })
  expect(shown()).toBeUndefined()
})
