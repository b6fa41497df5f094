import { saveCopy } from './index'

const mockFile = Buffer.from(Uint8Array.from({ length: 7_000_001 }, (_, at) => (at * 7) % 251))
const mockCopies = new Map<string, Buffer>()
let mockLongest = 0
jest.mock('@/platform/files', () => ({ files: { size: async () => mockFile.length } }))
jest.mock('expo-file-system/legacy', () => ({
  StorageAccessFramework: { createFileAsync: async (folder: string, name: string) => `${folder}/${name}` },
  async readAsStringAsync(_file: string, { position = 0, length = mockFile.length }) {
    mockLongest = Math.max(mockLongest, length)
    return mockFile.subarray(position, position + length).toString('base64')
  },
  async writeAsStringAsync(file: string, text: string, { append = false }) {
    const held = append ? mockCopies.get(file)! : Buffer.alloc(0)
    mockCopies.set(file, Buffer.concat([held, Buffer.from(text, 'base64')]))
  },
}))

test('a long file is copied whole, though never held whole', async () => {
  expect(await saveCopy('/cache/a.mp4', 'Lesson.mp4', 'content://tree')).toBe('content://tree/Lesson.mp4')
  expect(mockCopies.get('content://tree/Lesson.mp4')!.equals(mockFile)).toBe(true)
  expect(mockLongest).toBeLessThan(4_000_000)
})
