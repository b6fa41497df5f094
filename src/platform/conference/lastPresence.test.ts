import { lastPresence } from './lastPresence'
import type { Conference } from './types'

test('whoever comes later gets all that holds, and nothing that was taken back', async () => {
  // As the library has it: a command sends the whole presence, taking one back waits for the next.
  const kept = new Map<string, unknown>()
  let presence: string[] = []
  let times = 0
  let onAdded: (track: object) => void = () => undefined
  const library = {
    sendCommand(name: string, { value }: { value: unknown }) {
      if (kept.get(name) === value) return
      kept.set(name, value)
      presence = [...kept.keys()]
      times++
    },
    sendCommandOnce(name: string, command: { value: string }) {
      this.sendCommand(name, command)
      this.removeCommand(name)
    },
    removeCommand: (name: string) => void kept.delete(name),
    addEventListener: (_event: string, listener: typeof onAdded) => void (onAdded = listener),
  }
  const room = lastPresence(library as unknown as Conference)

  room.sendCommand('user_info', { value: 'me' })
  room.sendCommandOnce('unmute_all_mic', { value: 'unmute_all_mic' })
  await Promise.resolve()
  expect(presence).toEqual(['user_info', 'changes'])
  // Everybody takes back what a host's order replaces, and most have never sent it.
  const before = times
  room.removeCommand('presenter')
  await Promise.resolve()
  expect(times).toBe(before)

  // A screen that is shared before anybody else is there.
  onAdded({
    isLocal: () => true,
    getType: () => 'video',
    getVideoType: () => 'desktop',
    isMuted: () => false,
  })
  expect([kept.get('videoType'), kept.get('videomuted')]).toEqual(['desktop', 'false'])
})
