/*
 * Tries both kinds of file storage: the browser's on a Map of blobs, the phone's on a mocked disk.
 * The phone's modules are replaced by functions over `mockDisk`, which maps each path to its text,
 * to "folder", or to a mark for files that another installation owns.
 */
import type { PickedFileRecord } from '@/records/common'
import { files as browserFiles, held } from './fake'
import { files as phoneFiles } from './index'

// What an earlier installation has left on Android.
const mockForeign = 'foreign'
const mockDisk = new Map<string, string>()
/**
 * Such a file is still listed by `exists`, but reading, overwriting or deleting it throws.
 */
const mockChange = (path: string) => {
  if (mockDisk.get(path) === mockForeign) throw new Error('Permission denied')
}
jest.mock('@/platform/os', () => ({ os: 'android' }))
jest.mock('expo-file-system/legacy', () => ({
  readAsStringAsync: async (address: string) =>
    mockChange(decodeURIComponent(address.slice('file://'.length))),
}))
jest.mock('react-native-blob-util', () => ({
  fs: {
    dirs: {
      DocumentDir: '/new-container/Documents',
      CacheDir: '/new-container/Caches',
      LegacyDownloadDir: '/Downloads',
    },
    exists: async (path: string) => mockDisk.has(path),
    isDir: async (path: string) => mockDisk.get(path) === 'folder',
    mkdir: async (path: string) => void mockDisk.set(path, 'folder'),
    async unlink(path: string) {
      mockChange(path)
      mockDisk.delete(path)
    },
    async cp(from: string, to: string) {
      mockChange(to)
      mockDisk.set(to, mockDisk.get(from)!)
    },
  },
}))

const throughJson = (record: PickedFileRecord) => JSON.parse(JSON.stringify(record)) as PickedFileRecord

test('a file that is held outlives its source, JSON and a restart in the browser', async () => {
  held.set('/Cache/still', new Blob(['still']))
  const picked = {
    uri: 'blob:gone-after-a-reload',
    name: 'Essay 1.pdf',
    type: 'application/pdf',
    thumbnail: '/Cache/still',
    blob: new Blob(['essay']),
  }
  const record = throughJson(await browserFiles.hold(picked))
  // The thumbnail's source goes, so the later read can only succeed from the copy that `hold`
  // made.
  held.delete('/Cache/still')
  expect(record).toMatchObject({ name: 'Essay 1.pdf', type: 'application/pdf' })
  expect(record.uri).toMatch(/^\/held-files\/[^/]+\.pdf$/)
  expect(await (await browserFiles.blob(record)).text()).toBe('essay')
  expect(await (await browserFiles.blob(record.thumbnail!)).text()).toBe('still')
  await browserFiles.remove(record.uri)
  expect(await browserFiles.exists(record.uri)).toBe(false)
})

test('a phone finds what it holds again after an update has moved the app’s folders', async () => {
  mockDisk.set('/cache/Essay 1.pdf', 'essay')
  const { uri } = throughJson(
    await phoneFiles.hold({
      uri: 'file:///cache/Essay%201.pdf',
      name: 'Essay 1.pdf',
      type: 'application/pdf',
    }),
  )
  expect(uri).toMatch(/^file:\/\/\/new-container\/Documents\/held-files\//)
  // Imitates an address saved before the move: the same file under a container that no longer
  // exists. It must be found, and `address` must give the present one.
  const before = uri.replace('new-container', 'old-container')
  expect(await phoneFiles.exists(before)).toBe(true)
  expect(await phoneFiles.address(before)).toBe(uri)
})

test('only plain files are removed', async () => {
  mockDisk.set('/Downloads', 'folder')
  mockDisk.set('/Downloads/a b.pdf', 'text')
  // A folder and a missing file are both passed over without an error. Only the last call deletes
  // something, after its "%20" is decoded to a space.
  await phoneFiles.remove('/Downloads')
  await phoneFiles.remove('/Downloads/none.pdf')
  await phoneFiles.remove('file:///Downloads/a%20b.pdf')
  expect([...mockDisk.keys()].filter((path) => path.startsWith('/Downloads'))).toEqual(['/Downloads'])
})

test('a document that an earlier installation has downloaded is absent, and can be downloaded again', async () => {
  const path = '/Downloads/Resources/resource_5.pdf'
  mockDisk.set(path, mockForeign).set('/cache/new', 'whole')
  expect(await phoneFiles.exists(path)).toBe(false)
  // The foreign file can't be replaced, so the copy lands beside it as "resource_5 (2).pdf".
  // Callers keep using the original path, and `exists`, `address` and `remove` follow it to the
  // copy.
  await phoneFiles.copy('/cache/new', path)
  expect(await phoneFiles.exists(path)).toBe(true)
  expect(await phoneFiles.address(path)).toBe('file:///Downloads/Resources/resource_5%20(2).pdf')
  await phoneFiles.remove(path)
  expect(await phoneFiles.exists(path)).toBe(false)
})
