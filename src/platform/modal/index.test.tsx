import { act, render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'

const { PlatformModal } = jest.requireActual<typeof import('./index')>('./index')

beforeEach(() => jest.useFakeTimers())

const dialogs = (open: { first?: boolean; second?: boolean; inner?: boolean }) => (
  <>
    <PlatformModal visible={!!open.first} testID="first">
      <Text>first</Text>
      <PlatformModal visible={!!open.inner}>
        <Text>inner</Text>
      </PlatformModal>
    </PlatformModal>
    <PlatformModal visible={!!open.second}>
      <Text>second</Text>
    </PlatformModal>
  </>
)
const shown = () => ['first', 'inner', 'second'].filter((name) => screen.queryByText(name))

// Tests run the iOS side, where a dialog that opens while another one goes is lost.
test('a dialog waits until the one before it has gone, but may open another over itself', () => {
  render(dialogs({ first: true, inner: true }))
  expect(shown()).toEqual(['first', 'inner'])
  screen.rerender(dialogs({ second: true }))
  expect(shown()).toEqual([])
  act(() => jest.advanceTimersByTime(700))
  expect(shown()).toEqual(['second'])

  // It doesn't wait longer than it must.
  screen.rerender(dialogs({ first: true }))
  act(() => jest.advanceTimersByTime(700))
  const { onDismiss } = screen.getByTestId('first').props
  screen.rerender(dialogs({ second: true }))
  expect(shown()).toEqual([])
  void act(() => onDismiss())
  expect(shown()).toEqual(['second'])
})
