/*
 * Calls the handlers that VideoSitePlayer gives its WebView, as an iPhone would, to see which
 * addresses load inside, which go to openLink and which messages count.
 */
import { render } from '@testing-library/react-native'
import { openLink } from '@/platform/links'
import { VideoSitePlayer } from './index'

interface View {
  onShouldStartLoadWithRequest(request: object): boolean
  onMessage(event: object): void
}
let mockView: View
// Keeps the props of the latest render, so that the test can call them, and draws nothing.
jest.mock('react-native-webview', () => ({ WebView: (props: View) => ((mockView = props), null) }))
jest.mock('@/platform/links', () => ({ openLink: jest.fn() }))
jest.mock('@/platform/os', () => ({ os: 'ios' }))

test('only the player loads in its place, and what it can’t mean is ignored', () => {
  const onReady = jest.fn()
  render(<VideoSitePlayer address="https://videos.example.org/embed/1" height={300} onReady={onReady} />)
  const asks = (url: string, isTopFrame: boolean, navigationType = 'other') =>
    mockView.onShouldStartLoadWithRequest({ url, isTopFrame, navigationType })
  // The first request of the top frame passes once per address; the same one is turned away below.
  expect(asks('https://videos.example.org/', true)).toBe(true)
  expect(asks('https://videos.example.org/embed/1', false)).toBe(true)
  expect(openLink).not.toHaveBeenCalled()
  for (const [url, isTop] of [
    ['https://videos.example.org/', true],
    ['https://videos.example.org/watch?v=2', false],
    ['intent://pay', true],
  ] as const) {
    // A click leads outside even from within a frame, where other requests load.
    expect(asks(url, isTop, 'click')).toBe(false)
    expect(openLink).toHaveBeenLastCalledWith(url)
  }
  // Text that isn't JSON and a JSON null must neither throw nor count; only the third message
  // reaches onReady.
  for (const data of ['hello', 'null', '{"ready":true}']) mockView.onMessage({ nativeEvent: { data } })
  expect(onReady).toHaveBeenCalledTimes(1)
})
