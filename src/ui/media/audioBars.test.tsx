/*
 * Tests the inline audio bars with the platform's player replaced by a stub that draws nothing.
 * The stub records its latest props by address, so a test plays the part of the device by calling
 * their callbacks and reads paused to learn what would sound. Seeks land in one shared mock. Both
 * records are emptied before each test.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { assessmentFunctions } from '@/core/common/assessmentFunctions'
import { observables } from '@/core/hubs/observables'
import type { PlayerProps } from '@/platform/audio/types'
import { MiniAudioPlayer } from './MiniAudioPlayer'
import { PreviewAudioPlayer } from './PreviewAudioPlayer'

/**
 * The mock prefix lets the hoisted jest.mock factory refer to these variables.
 */
const mockPlayers: Record<string, PlayerProps> = {}
const mockSeek = jest.fn()
jest.mock('@/platform/audio', () => {
  // The factory runs before ordinary imports can be relied on, so it requires React itself.
  const { useImperativeHandle } = jest.requireActual('react')
  return {
    Audio(props: PlayerProps) {
      mockPlayers[props.uri!] = props
      useImperativeHandle(props.ref, () => ({ seek: (to: number) => mockSeek(props.uri, to) }))
      return null
    },
  }
})

/**
 * The order is that in which the players were first rendered, not that in which they were started.
 */
const plays = () => Object.keys(mockPlayers).filter((uri) => !mockPlayers[uri]!.paused)
const press = (at: number) => fireEvent.press(screen.getAllByRole('button', { name: /Play|Pause/ })[at]!)
const load = (uri: string) => act(() => mockPlayers[uri]!.onLoad({ duration: 75, width: 0, height: 0 }))

beforeEach(() => {
  for (const uri of Object.keys(mockPlayers)) delete mockPlayers[uri]
  mockSeek.mockClear()
})

test('the bar that starts pauses the last one, unless both are the same file', () => {
  render(
    <>
      <MiniAudioPlayer id={1} fileName="a" fileSource="http://a" />
      <PreviewAudioPlayer id="2" fileName="b" fileSource="http://b" />
      <PreviewAudioPlayer id={2} fileName="b" fileSource="http://b2" />
    </>,
  )
  press(0)
  expect(plays()).toEqual(['http://a'])
  press(1)
  expect(plays()).toEqual(['http://b'])
  press(2)
  expect(plays()).toEqual(['http://b', 'http://b2'])
  // Only the bar started last is remembered, here the one of b2. So this press stops b2, and b
  // plays on.
  press(0)
  expect(plays()).toEqual(['http://a', 'http://b'])
})

test('at its end a bar keeps its time, and plays from the start', () => {
  render(<MiniAudioPlayer id={1} fileName="a" fileSource="http://a" />)
  load('http://a')
  press(0)
  // The end sets the position to the full length of 75 seconds, hence 1:15, and pauses.
  act(() => mockPlayers['http://a']!.onEnd())
  expect(plays()).toEqual([])
  screen.getByText('1:15')
  press(0)
  expect(mockSeek).toHaveBeenLastCalledWith('http://a', 0)
  expect(plays()).toEqual(['http://a'])
})

test('a sound that was lost with the network is asked for again, and plays on where it was', () => {
  render(<MiniAudioPlayer id={1} fileName="a" fileSource="http://a" />)
  load('http://a')
  press(0)
  act(() => mockPlayers['http://a']!.onTime(42))
  const player = mockPlayers['http://a']!
  act(() => player.onFailed!())
  // With the old entry gone, a new one can only appear if the address is given to the player
  // again.
  delete mockPlayers['http://a']
  act(() => observables.triggerInternetReachableObservable(true))
  expect(mockPlayers['http://a']!.paused).toBe(false)
  // A load normally resets to paused here, but after a failure the earlier choice is kept.
  act(() => mockPlayers['http://a']!.onLoadStart())
  load('http://a')
  expect(mockSeek).toHaveBeenLastCalledWith('http://a', 42)

  act(() => mockPlayers['http://a']!.onFailed!())
  delete mockPlayers['http://a']
  // While the sound is lost, a press asks for it again and plays; a plain toggle would have paused
  // it.
  press(0)
  expect(mockPlayers['http://a']!.paused).toBe(false)
})

test('the document picker pauses a bar, which shows 0:00 until it reports again', () => {
  render(<MiniAudioPlayer id={1} fileName="a" fileSource="http://a" />)
  load('http://a')
  press(0)
  act(() => mockPlayers['http://a']!.onTime(42))
  screen.getByText('0:42')
  act(() => assessmentFunctions.triggerfileSelectedObservable(true))
  expect(plays()).toEqual([])
  screen.getByText('0:00')
  act(() => mockPlayers['http://a']!.onTime(42))
  screen.getByText('0:42')
  // Only the label went to zero; the player itself was never moved.
  expect(mockSeek).not.toHaveBeenCalled()
})
