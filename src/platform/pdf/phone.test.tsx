/*
 * Renders the phones' PdfDocument over a mock of react-native-pdf. The mock keeps its latest
 * props, so that a test can fire the library's events by calling them, and reports the given page
 * again when the scale changes, as if the document were opened anew.
 */
import { act, render } from '@testing-library/react-native'
import type { PdfProps as PhoneProps } from 'react-native-pdf'
import { PdfDocument } from './index'

/**
 * Jest lets the factory of a mock use outer variables only if their names begin with "mock".
 */
let mockShown: PhoneProps
let mockScale: number | undefined = 1
jest.mock('react-native-pdf', () => ({
  __esModule: true,
  default(props: PhoneProps) {
    mockShown = props
    // Put off to a microtask, because the callback sets state, which must not happen while the
    // mock renders.
    if (mockScale !== props.scale) queueMicrotask(() => props.onPageChanged?.(props.page ?? 1, 9))
    mockScale = props.scale
    return null
  },
}))

const open = (uri: string) => {
  const onError = jest.fn()
  const tell = { onProgress() {}, onLoad() {}, onPage() {}, onLink() {}, onError }
  render(<PdfDocument uri={uri} scale={1} password="" onePage={false} {...tell} />)
  return onError
}
const fail = (message: string) => act(() => mockShown.onError?.(new Error(message)))

test('a damaged copy is fetched anew before the document counts as unreadable', () => {
  const onError = open('https://x/a.pdf')
  fail('not a PDF')
  expect(onError).not.toHaveBeenCalled()
  // The first failure only switched the cache off; the second one is reported.
  expect(mockShown.source).toMatchObject({ cache: false })
  fail('not a PDF')
  expect(onError).toHaveBeenCalledWith('unreadable')
})

test('a protected document asks for its password', () => {
  const onError = open('file:///a.pdf')
  fail('Password required or incorrect password.')
  expect(onError).toHaveBeenCalledWith('password')
})

test('the page in view stays when the document is made larger', async () => {
  const onPage = jest.fn()
  const tell = { onProgress() {}, onLoad() {}, onPage, onLink() {}, onError() {} }
  const at = (scale: number) => (
    <PdfDocument uri="file:///a.pdf" scale={scale} password="" onePage={false} {...tell} />
  )
  const shown = render(at(1))
  await act(async () => mockShown.onPageChanged?.(5, 9))
  shown.rerender(at(1.5))
  // Lets the queued report of the mock arrive.
  await act(async () => undefined)
  // One call comes from the reader's move to page 5, the other from the reopening, which would
  // tell 1 if the page were lost.
  expect(onPage).toHaveBeenCalledTimes(2)
  expect(onPage).toHaveBeenLastCalledWith(5)
})
