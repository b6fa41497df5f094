import { fireEvent, render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { getAssignment, queryClient, saveAssignment } from '@/core/kept/cache'
import type { AssignmentRecord } from '@/records/assignment'
import { handleError } from './crashReports'
import { lazyScreen } from './lazyScreen'

jest.mock('./crashReports')
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({ canGoBack: () => false }),
}))

test('a page that breaks is reported, and tried again without what it had loaded, but with the shared records', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => undefined)
  let isSound = false
  const Screen = lazyScreen(async () => () => {
    if (!isSound) throw new Error('no such fee')
    return <Text>Fees</Text>
  })
  queryClient.setQueryData(['fees'], [null])
  saveAssignment({ id: 7, title: 'A leaf' } as AssignmentRecord)
  render(<Screen />)
  const again = await screen.findByText('Try again')
  expect(handleError).toHaveBeenCalledWith(new Error('no such fee'), true)
  isSound = true
  fireEvent.press(again)
  expect(await screen.findByText('Fees')).toBeVisible()
  expect([queryClient.getQueryData(['fees']), getAssignment(7)?.title]).toEqual([undefined, 'A leaf'])
})
