import { act, render, screen } from '@testing-library/react-native'
import { Modal, Text } from 'react-native'
import { dialogsHaveGone, pickerHasGone } from './leaving'

const { PlatformModal } = jest.requireActual<typeof import('./index')>('./index')

jest.mock('@/platform/appState', () => ({ currentAppState: () => 'active' }))

beforeEach(() => jest.useFakeTimers())
afterEach(() => void jest.runAllTimers())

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

test('what the device opens waits for the dialog that was closed for it, not for one that stays', async () => {
  const opened: string[] = []
  render(dialogs({ first: true, inner: true }))
  void dialogsHaveGone().then(() => opened.push('over the dialog'))
  await act(() => jest.advanceTimersByTimeAsync(50))
  expect(opened).toEqual(['over the dialog'])

  void dialogsHaveGone().then(() => opened.push('instead of it'))
  screen.rerender(dialogs({}))
  await act(() => jest.advanceTimersByTimeAsync(600))
  expect(opened).toHaveLength(1)
  await act(() => jest.advanceTimersByTimeAsync(200))
  expect(opened).toHaveLength(2)
})

test('a dialog that iOS has refused lines up again until it appears, and then stays', async () => {
  const isOpen = () => screen.queryByTestId('first')?.props.visible === true
  const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms))
  render(dialogs({ first: true }))
  for (let times = 0; times < 3; times++) {
    expect(isOpen()).toBe(true)
    await pass(1000)
    expect(isOpen()).toBe(false)
    await pass(700)
  }
  // The picker that was in its way has answered: it isn't kept waiting for another turn.
  void pickerHasGone()
  await pass(200)
  expect(isOpen()).toBe(false)
  await pass(700)
  expect(isOpen()).toBe(true)
  void act(() => screen.getByTestId('first').props.onOrientationChange())
  await pass(60_000)
  expect(isOpen()).toBe(true)

  // Closed in the meantime, it leaves its place to others, and no empty view over the page.
  screen.rerender(dialogs({ second: true }))
  await pass(700)
  expect(screen.UNSAFE_queryAllByType(Modal)).toHaveLength(2)
  screen.rerender(dialogs({}))
  expect(screen.UNSAFE_queryAllByType(Modal)).toHaveLength(1)
  await pass(60_000)
  expect(shown()).toEqual([])
})
