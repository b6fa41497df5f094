/*
 * Runs the in-app downloads against fake files held in memory. Each test replaces `files.receive`
 * to play the server, then compares the events heard and the files left behind. Listeners are
 * added once, so `heard` must be emptied before each test.
 */
import { files, held } from '@/platform/files/fake'
import { addListener } from './events'
import { inAppDownloads } from './inApp'

jest.mock('@/platform/files', () => require('@/platform/files/fake'))
jest.mock('@/platform/folder', () => ({ savedFilesFolder: () => '/Downloads' }))
jest.mock('@/platform/saveCopy', () => ({ saveCopy: jest.fn() }))

const heard: unknown[] = []
addListener('bgDownloadProgress', ({ progress }) => heard.push(progress))
addListener('bgDownloadStatus', ({ status }) => heard.push(status))

const start = () =>
  inAppDownloads.startDownload(
    5,
    'https://example.org/5',
    'Notes',
    'resource_5.pdf',
    true,
    7,
    false,
    '',
    'application/pdf',
  )
const settled = () => new Promise((resolve) => setTimeout(resolve, 10))
const contents = async () =>
  Promise.all([...held].map(async ([path, blob]) => `${path}: ${await blob.text()}`))

beforeEach(() => {
  heard.length = 0
  held.clear()
  // An older copy lies at the target, so the tests can see whether a failed download spoils it.
  held.set('/Downloads/Resources/resource_5.pdf', new Blob(['old']))
})

// Status 0 stands for a connection that breaks: the fake throws and the result is an error instead
// of a failure.
test.each([
  [200, 'new', [50, 'STATUS_SUCCESSFUL']],
  [404, 'old', [50, 'STATUS_FAILED']],
  [0, 'old', [50, 'STATUS_ERROR']],
])('a reply of status %i leaves the %s file', async (status, file, events) => {
  files.receive = async ({ path, onBytes }) => {
    // 1 of 2 bytes is 50 percent; the second, equal report must not be told again.
    onBytes(1, 2)
    onBytes(1, 2)
    held.set(path, new Blob(['new']))
    if (!status) throw new Error('reset')
    return status
  }
  start()
  expect(await inAppDownloads.isDownloadInProgress(5)).toBe(true)
  await settled()
  expect(heard).toEqual(events)
  // The exact list also proves that no partial file stays behind.
  expect(await contents()).toEqual([`/Downloads/Resources/resource_5.pdf: ${file}`])
  expect(await inAppDownloads.isDownloadInProgress(5)).toBe(false)
})

test('a cancelled download changes nothing, also when the next one has begun', async () => {
  const ends: (() => void)[] = []
  // Ignores the abort signal and ends only when told, so the cancelled download can finish after
  // its successor has begun.
  files.receive = async ({ path }) => {
    const text = ends.length ? 'second' : 'first'
    await new Promise<void>((resolve) => ends.push(resolve))
    held.set(path, new Blob([text]))
    return 200
  }
  start()
  inAppDownloads.cancelDownload(5)
  start()
  await settled()
  // The first download now ends with status 200, yet it must neither replace the old file nor send
  // an event.
  ends[0]!()
  await settled()
  expect(heard).toEqual(['STATUS_CANCEL'])
  expect(await contents()).toEqual(['/Downloads/Resources/resource_5.pdf: old'])
  ends[1]!()
  await settled()
  expect(heard).toEqual(['STATUS_CANCEL', 'STATUS_SUCCESSFUL'])
  expect(await contents()).toEqual(['/Downloads/Resources/resource_5.pdf: second'])
})
