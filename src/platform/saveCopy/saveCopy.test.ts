import { saveCopy } from './index'

const mockFile = Uint8Array.from({ length: 7_000_001 }, (_, at) => (at * 7) % 251)
const mockCopies = new Map<string, Uint8Array[]>()
let mockLongest = 0
jest.mock('expo-file-system', () => ({
  FileMode: {},
  File: function () {
    let at = 0
    return {
      open: () => ({
        readBytes(length: number) {
          mockLongest = Math.max(mockLongest, length)
          return mockFile.slice(at, (at += length))
        },
        close() {},
      }),
    }
  },
  Directory: function (folder: string) {
    return {
      createFile(name: string) {
        const parts: Uint8Array[] = []
        mockCopies.set(`${folder}/${name}`, parts)
        return {
          uri: `${folder}/${name}`,
          write(part: Uint8Array, { append = false } = {}) {
            if (!append) parts.length = 0
            parts.push(part)
          },
        }
      },
    }
  },
}))

test('a long file is copied whole, though never held whole', async () => {
  expect(await saveCopy('/cache/a.mp4', 'Lesson.mp4', 'content://tree')).toBe('content://tree/Lesson.mp4')
  expect(Buffer.concat(mockCopies.get('content://tree/Lesson.mp4')!).equals(mockFile)).toBe(true)
  expect(mockLongest).toBeLessThan(4_000_000)
})
