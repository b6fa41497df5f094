import { act, render } from '@testing-library/react-native'
import type { PdfProps as PhoneProps } from 'react-native-pdf'
import { PdfDocument } from './index'

let mockShown: PhoneProps
jest.mock('react-native-pdf', () => ({
  __esModule: true,
  default(props: PhoneProps) {
    mockShown = props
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
  expect(mockShown.source).toMatchObject({ cache: false })
  fail('not a PDF')
  expect(onError).toHaveBeenCalledWith('unreadable')
})

test('a protected document asks for its password', () => {
  const onError = open('file:///a.pdf')
  fail('Password required or incorrect password.')
  expect(onError).toHaveBeenCalledWith('password')
})
