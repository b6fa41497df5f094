import { onePicture } from './onePicture'
import type { Conference, ConferenceTrack } from './types'

const picture = (kind: 'camera' | 'desktop') => {
  const heard: (() => void)[] = []
  let isMuted = false
  return {
    getType: () => 'video',
    getVideoType: () => kind,
    isMuted: () => isMuted,
    addEventListener: (_event: string, listener: () => void) => void heard.push(listener),
    end() {
      isMuted = true
      heard.forEach((tell) => tell())
    },
  }
}

test('one picture is sent at a time, and what is refused while the other side changes goes out a moment later', async () => {
  jest.useFakeTimers()
  const refused = jest.fn(async () => undefined).mockRejectedValueOnce(new Error('not stable'))
  const replaceTrack = jest.fn(async () => undefined)
  const room = onePicture({
    addTrack: refused,
    replaceTrack,
    addEventListener() {},
  } as unknown as Conference)
  const [camera, screen] = [picture('camera'), picture('desktop')]

  const sending = room.addTrack(camera as unknown as ConferenceTrack)
  await jest.advanceTimersByTimeAsync(1000)
  await sending
  expect(refused).toHaveBeenCalledTimes(2)

  await room.addTrack(screen as unknown as ConferenceTrack)
  screen.end()
  expect(replaceTrack.mock.calls).toEqual([
    [camera, screen],
    [screen, camera],
  ])
})
