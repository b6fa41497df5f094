import { files, held } from '@/platform/files/fake'
import { BgDownloadModule, fetchFile, isHere, stopFetching } from './deviceFiles'

jest.mock('@/platform/files', () => require('@/platform/files/fake'))

const target = '/Messages/Documents/essay.docx'
const request = { url: 'https://example.org/essay', target }
/**
 * A real timer, so that the promises before it have run and the download has reached `receive`.
 */
const settled = () => new Promise((resolve) => setTimeout(resolve, 5))

/** Each download ends when its turn is called. */
function serve() {
  const ends: (() => void)[] = []
  files.receive = async ({ path, signal }) => {
    // Taken before the push below, so the first download writes "0" and the second "1".
    const text = String(ends.length)
    await new Promise<void>((resolve, reject) => {
      ends.push(resolve)
      signal.addEventListener('abort', reject)
    })
    held.set(path, new Blob([text]))
    return { status: 200, type: '' }
  }
  return ends
}
beforeEach(() => held.clear())

test('whoever asks for a file that is on its way gets the same', async () => {
  const ends = serve()
  const both = [fetchFile(request), fetchFile(request)]
  await settled()
  expect([ends.length, await isHere(target), await BgDownloadModule.isDownloadActive()]).toEqual([
    1,
    false,
    true,
  ])
  ends[0]!()
  expect(await Promise.all(both)).toEqual([target, target])
  expect([await isHere(target), await BgDownloadModule.isDownloadActive()]).toEqual([true, false])
})

test('a download that was stopped, with all others of its folder, can begin again at once', async () => {
  const ends = serve()
  const first = fetchFile(request)
  await settled()
  stopFetching('/Messages/Documents/')
  // Stopping has already dropped the first arrival, so this starts a new download instead of
  // joining the old one.
  const second = fetchFile(request)
  expect(await first).toBeUndefined()
  await settled()
  ends[1]!()
  expect(await second).toBe(target)
  // "1" proves that the file came from the second download.
  expect(await held.get(target)!.text()).toBe('1')
})
