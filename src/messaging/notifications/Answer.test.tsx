/*
 * Checks, with request and confirmation mocked, that an accepted request still counts as answered
 * after its row was unmounted and mounted again.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { Answer } from './Answer'

jest.mock('@/api/notifications', () => ({ acceptNotificationApi: async () => undefined }))
// Each question is confirmed at once, so a press leads straight to the request.
jest.mock('@/ui/ask', () => ({ useAsk: () => async () => true }))

test('a request that was answered asks no more when its row is drawn again', async () => {
  // A service may say 0, which means accepted, before there is an answer.
  const page = render(<Answer id={7} status={0} />)
  fireEvent.press(screen.getByText('Yes'))
  await screen.findByText('Accepted')
  page.unmount()
  render(<Answer id={7} status={0} />)
  expect(screen.queryByText('Yes')).toBeNull()
})
