import { fireEvent, render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { handleError } from './crashReports'
import { lazyScreen } from './lazyScreen'

jest.mock('./crashReports')
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({ canGoBack: () => false }),
}))

test('a page that breaks can be tried again, and is reported', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => undefined)
  let isSound = false
  const Screen = lazyScreen(async () => () => {
    if (!isSound) throw new Error('no such fee')
    return <Text>Fees</Text>
  })
  render(<Screen />)
  const again = await screen.findByText('Try again')
  expect(handleError).toHaveBeenCalledWith(new Error('no such fee'), true)
  isSound = true
  fireEvent.press(again)
  expect(await screen.findByText('Fees')).toBeVisible()
})
