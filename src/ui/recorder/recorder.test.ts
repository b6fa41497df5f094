/*
 * Tests what is left of a recording and in which shape it is passed on, with disk, encoder and
 * microphone replaced by fakes.
 */
import { held } from '@/platform/files/fake'
import { recordedAudio } from './recordedAudio'
import { recordSound } from './recordSound'
import { toRate } from './toRate'

jest.mock('@/platform/files', () => require('@/platform/files/fake'))
// With no samples coming in, `flush` is the only encoder method that gets called.
jest.mock('@breezystack/lamejs', () => ({
  Mp3Encoder: function () {
    return { flush: () => new Uint8Array() }
  },
}))
// Jest lifts mocks above the imports, so the factory requires `held` itself.
jest.mock('@/platform/recorder', () => ({
  listen: async () => () => undefined,
  async saveSound(name: string) {
    const { held: disk } = require('@/platform/files/fake')
    disk.set(name, new Blob())
    return name
  },
}))

test('a recording leaves a file only when somebody keeps it', async () => {
  await recordSound('left').close()
  const kept = recordSound('kept')
  kept.keep()
  await kept.close()
  // The file of 'left' was saved as well, and `close` removed it because `keep` was never called.
  expect([...held.keys()]).toEqual([expect.stringMatching(/^kept_/)])
})

// The form's name loses 'assessment_', and 12.6 seconds become '12' in `duration` but stay '12.6'
// in `size`.
test('a chat gets a recording, a form a picked file', () => {
  const path = '/documents/assessment_1700000000000.mp3'
  expect(recordedAudio('messages', path, 12.6)).toEqual({
    audioFile: path,
    duration: 12.6,
    uri: `file://${path}`,
  })
  expect(recordedAudio('assessment', path, 12.6)).toEqual({
    fileCopyUri: `file://${path}`,
    name: '1700000000000.mp3',
    duration: '12',
    size: '12.6',
    type: 'audio/mpeg',
    normalAudio: true,
    uri: `file://${path}`,
  })
})

test('a phone that records at its own rate gives as many seconds', () => {
  const second = Int16Array.from({ length: 44_100 }, (_, at) =>
    Math.round(1000 * Math.sin((2 * Math.PI * 100 * at) / 44_100)),
  )
  const fewer = toRate(second, 44_100, 16_000)
  expect(fewer).toHaveLength(16_000)
  // A 100 Hz wave takes 160 samples at 16,000 a second, so its peak is at 40 and its trough at
  // 120.
  expect(fewer[40]).toBeGreaterThan(980)
  expect(fewer[120]).toBeLessThan(-980)
  expect(toRate(second, 16_000, 16_000)).toBe(second)
})
