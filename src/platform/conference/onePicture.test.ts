/*
 * Plays one camera and three screens through onePicture and compares the order of swaps with what
 * is expected. The fake room logs each swap it accepts and reports the track that was taken out,
 * so the events that bring the camera back run as well.
 */
import { onePicture } from './onePicture'
import type { Conference, ConferenceTrack } from './types'

const picture = (kind: 'camera' | 'desktop') => {
  const heard: (() => void)[] = []
  let isMuted = false
  const track = {
    getType: () => 'video',
    getVideoType: () => kind,
    isMuted: () => isMuted,
    addEventListener: (_event: string, listener: () => void) => void heard.push(listener),
    end() {
      isMuted = true
      heard.forEach((tell) => tell())
    },
  }
  return track as unknown as ConferenceTrack & { end(): void }
}

/** A room that holds one picture, and puts tracks in and out as the library does. */
function makeRoom() {
  const log: unknown[][] = []
  let onRemoved: (track: ConferenceTrack) => void = () => undefined
  // The first call fails before it is logged, so insist has to try again.
  let refusals = 1
  const room = {
    // Looked up when called, so it reaches the replaceTrack that onePicture has put there, with
    // null as the old track.
    addTrack: (track: ConferenceTrack): Promise<unknown> => room.replaceTrack(null, track),
    async replaceTrack(old: ConferenceTrack | null, track: ConferenceTrack | null) {
      if (refusals-- > 0) throw new Error('not stable')
      log.push([old, track])
      if (old) onRemoved(old)
    },
    leave: async () => undefined,
    addEventListener: (_event: string, listener: typeof onRemoved) => void (onRemoved = listener),
  }
  return { room: onePicture(room as unknown as Conference), log }
}

test('one picture is sent at a time, and what is refused while the other side changes goes out a moment later', async () => {
  jest.useFakeTimers()
  const { room, log } = makeRoom()
  const camera = picture('camera')
  const [screen, second, third] = [picture('desktop'), picture('desktop'), picture('desktop')]

  const sending = room.addTrack(camera)
  // The one refusal costs a wait of 1 × 400 ms, which this covers.
  await jest.advanceTimersByTimeAsync(1000)
  await sending
  await room.addTrack(screen)
  screen.end()
  await jest.advanceTimersByTimeAsync(0)
  await room.addTrack(second)
  // Its owner closes it: the library takes it out.
  await room.replaceTrack(second, null)
  await jest.advanceTimersByTimeAsync(0)
  // A camera that is turned off meanwhile stays off.
  await room.addTrack(third)
  camera.end()
  // The camera is muted by now, so showCamera sends nothing and the log ends with the third
  // screen.
  third.end()
  await jest.advanceTimersByTimeAsync(0)
  expect(log).toEqual([
    [null, camera],
    [camera, screen],
    [screen, camera],
    [camera, second],
    [second, null],
    [null, camera],
    [camera, third],
  ])
})
