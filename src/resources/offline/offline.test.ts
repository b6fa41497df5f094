/*
 * Runs the download store with its upkeep, clean-up and download queue against a fake disk in
 * memory and a mocked classroom API. Before each test the same two users are set up: `mine` holds
 * classrooms 7 and 8, while `sibling` shares resource 71 and the icon of classroom 7. The tests
 * then compare the copies that each user holds, the names left on the fake disk and what the
 * storage keys contain. `files.receive` stands for the network, and tests replace it to decide
 * when and how a transfer ends.
 */
import { getAllResourcesOfClassroomApi } from '@/api/classrooms'
import { setAuth } from '@/core/user/session'
import { storage } from '@/core/kept/storage'
import { files, held } from '@/platform/files/fake'
import type { OfflineResourcesRecord } from '@/records/offline'
import { deleteVanishedDownloads } from './cleanUp'
import { ResourceDownloadModule } from './downloads'
import { saveClassIconToInternalStorage } from './icons'
import { keptDownloads } from './kept'
import { setOfflineResources, updateOfflineResourcesJSON } from './noted'
import { getClassroomOfflineResources, initOfflineClassroomResources } from './store'
import { deleteOfflineStorageResourceData, FunctionType, updateOrDeleteOfflineStorageData } from './upkeep'

// jest lifts this call above the imports, so the factory requires the fake itself. The code under
// test then works on the same `files` and `held` as the tests.
jest.mock('@/platform/files', () => require('@/platform/files/fake'))
jest.mock('@/platform/folder', () => ({ savedFilesFolder: () => '/Downloads' }))
jest.mock('@/api/classrooms', () => ({ getAllResourcesOfClassroomApi: jest.fn() }))

/**
 * The default path has the form that `deleteFromInternalStorage` accepts. Another path tests what
 * it refuses.
 */
const copy = (id: number, originalFile = `/Resources/resource_${id}.pdf`) => ({
  id,
  user: null,
  availableForOffline: true,
  file: { originalFile },
})
const iconOf = (name: string) => `/Resources/Classrooms/class_${name}.png`
const classroom = (id: number, ...ids: number[]) => ({
  classroom: { id, name: `Class ${id}`, icon: iconOf(`old${id}`), time: '' },
  resources: ids.map((resource) => copy(resource)),
})

/** Starts from these downloads, with every file that they name and one that is the user's own. */
async function begin(store: OfflineResourcesRecord[]) {
  // `held` is shared by the whole run, and a test may call `begin` a second time, so earlier files
  // have to go first.
  held.clear()
  const classrooms = store.flatMap(({ downloads }) => downloads)
  const named = classrooms.flatMap((each) => [
    each.classroom.icon,
    ...each.resources.map(({ file }) => file?.originalFile),
  ])
  // The store names files without the folder, the disk with it. Files that both users name are one
  // entry: the default start gives 70, 71, 80, old7, old8 and own.
  for (const path of [...named, '/own.pdf']) held.set(`/Downloads${path}`, new Blob(['file']))
  await storage.set('offlineResources', store)
  await storage.set(
    'classIcon',
    classrooms.map((each) => ({ id: each.classroom.id, path: each.classroom.icon! })),
  )
  // The store module lives on between tests, so it must read the key again to forget the previous
  // test's downloads.
  await initOfflineClassroomResources()
}
/**
 * Keeps what stands between the last slash or underscore and the extension: resource_70.pdf gives
 * 70, class_old7.png gives old7. Digits sort before letters.
 */
const onDisk = () =>
  [...held.keys()].map((path) => /([^/_]+)\.\w+$/.exec(path)![1]!).sort((a, b) => (a < b ? -1 : 1))
/** The copies that a user holds, as "classroom: resources". */
const copiesOf = (userId: number) =>
  getClassroomOfflineResources()
    .find((each) => each.userId === userId)
    ?.downloads.map((each) => `${each.classroom.id}: ${each.resources.map(({ id }) => id).join()}`)

const received = { status: 200, type: 'image/png' }
const mine = 1
const sibling = 2
beforeEach(async () => {
  setAuth({ id: mine, token: 'mine' })
  // By default a file arrives at once.
  files.receive = async ({ path }) => {
    held.set(path, new Blob(['icon']))
    return received
  }
  await begin([
    { userId: mine, downloads: [classroom(7, 70, 71), classroom(8, 80)] },
    { userId: sibling, downloads: [classroom(7, 71)] },
  ])
})

/**
 * The query holds a slash on purpose: new8 must still end up as class_new8.png, with nothing of
 * the query in the name.
 */
const icon = (name: string) => ({ originalFile: `https://example.org/${name}?signed=a/b` })
const { DELETE_CLASS, UPDATE_DETAILS } = FunctionType

// Each row gives the action, the copies that `mine` has left and the files left on disk. Deleting
// 71 takes it from `mine` alone, as `sibling` still names the file; its ids are text to show that
// '71' matches 71. Deleting 80 empties classroom 8, so old8 goes too. Resource 70 isn't in
// classroom 8, so that row changes nothing.
test.each([
  ['one of two', () => deleteOfflineStorageResourceData(7, 70), ['7: 71', '8: 80'], '71 80 old7 old8 own'],
  ['the last one', () => deleteOfflineStorageResourceData(8, 80), ['7: 70,71'], '70 71 old7 own'],
  [
    'one that the sibling has too',
    () => deleteOfflineStorageResourceData('7', '71'),
    ['7: 70', '8: 80'],
    '70 71 80 old7 old8 own',
  ],
  [
    'one that nobody has',
    () => deleteOfflineStorageResourceData(8, 70),
    ['7: 70,71', '8: 80'],
    '70 71 80 old7 old8 own',
  ],
  [
    'a classroom',
    () => updateOrDeleteOfflineStorageData({ id: 8, icon: icon('old8') }, DELETE_CLASS),
    ['7: 70,71'],
    '70 71 old7 own',
  ],
  [
    'a classroom that the sibling has too',
    () => updateOrDeleteOfflineStorageData({ id: 7 }, DELETE_CLASS),
    ['8: 80'],
    '71 80 old7 old8 own',
  ],
  [
    'an icon',
    () => updateOrDeleteOfflineStorageData({ id: 8 }, UPDATE_DETAILS),
    ['7: 70,71', '8: 80'],
    '70 71 80 old7 own',
  ],
])('deleting %s leaves the rest', async (_, remove, copies, left) => {
  await remove()
  expect(copiesOf(mine)).toEqual(copies)
  expect(copiesOf(sibling)).toEqual(['7: 71'])
  expect(onDisk().join(' ')).toBe(left)
  // The change must have reached the key as well as the memory.
  expect(await storage.get('offlineResources')).toEqual(getClassroomOfflineResources())
})

test('an address from the server never chooses the file that is deleted', async () => {
  // The last path begins like one of the app's own, but the slashes after resource_1 rule it out.
  const outside = ['/own.pdf', '/Resources/../own.pdf', '/Resources/resource_1/../../own.pdf']
  await begin([
    { userId: mine, downloads: [{ ...classroom(7), resources: outside.map((path, at) => copy(at, path)) }] },
  ])
  const before = onDisk()
  for (const at of outside.keys()) await deleteOfflineStorageResourceData(7, at)
  expect(copiesOf(mine)).toEqual([])
  // The copies leave the list although their files stay. Only old7 goes, with the classroom's last
  // copy.
  expect(onDisk()).toEqual(before.filter((name) => name !== 'old7'))
})

/**
 * Gives work that nobody awaits, such as an icon's download, time to finish. It needs the real
 * clock.
 */
const settled = () => new Promise((resolve) => setTimeout(resolve, 20))
const summary = (id: number) =>
  getClassroomOfflineResources()[0]!.downloads.find((each) => each.classroom.id === id)!.classroom

test('a new name and a new icon replace the old ones, which stay while the new icon can’t be loaded', async () => {
  const changed = { id: 8, name: 'Physics', icon: icon('new8') }
  files.receive = async () => ({ status: 503, type: '' })
  // The fake clock lets ten seconds of waiting pass at once. The real one must be back before
  // `settled` is used.
  jest.useFakeTimers()
  await updateOrDeleteOfflineStorageData(changed, UPDATE_DETAILS)
  await jest.advanceTimersByTimeAsync(10_000)
  jest.useRealTimers()
  // The name doesn't wait for the icon, so it is new already.
  expect(summary(8)).toMatchObject({ name: 'Physics', icon: iconOf('old8') })
  expect(onDisk()).toContain('old8')

  files.receive = async ({ path }) => (held.set(path, new Blob(['icon'])), received)
  await updateOrDeleteOfflineStorageData(changed, UPDATE_DETAILS)
  await settled()
  expect(summary(8).icon).toBe(iconOf('new8'))
  expect(onDisk().join(' ')).toBe('70 71 80 new8 old7 own')
})

test('of two icons under way only the newer counts, in whatever order they arrive', async () => {
  // Holds the function that lets each icon arrive. There is one per name, so a repeated request
  // for the same icon would replace the earlier entry.
  const arrive: Record<string, () => void> = {}
  files.receive = async ({ url, path }) => {
    await new Promise<void>((resolve) => (arrive[url.includes('first') ? 'first' : 'second'] = resolve))
    held.set(path, new Blob(['icon']))
    return received
  }
  for (const name of ['first', 'second', 'second']) saveClassIconToInternalStorage(8, icon(name).originalFile)
  await settled()
  // The newer icon arrives first. If arrival decided, the late `first` would replace it.
  for (const name of ['second', 'first']) {
    arrive[name]!()
    await settled()
  }
  expect(summary(8).icon).toBe(iconOf('second'))
  // The older file was written when it arrived, so it has to be removed again, not just ignored.
  expect(onDisk()).not.toContain('first')
})

const reply = jest.mocked(getAllResourcesOfClassroomApi)
const newOne = { id: 72, file: { originalFile: 'https://example.org/72' } }
// Each row gives the API's answer and the copies that `mine` should keep. An empty list counts as
// an answer and removes the copies; a rejection, with or without a status, keeps those of its
// classroom.
test.each([
  ['ids as text', async () => ['70', '71', '80'], ['7: 70,71', '8: 80']],
  ['one gone', async () => [71, 80], ['7: 71', '8: 80']],
  ['none left', async () => [], []],
  ['no answer', () => Promise.reject({ message: 'Network request failed' }), ['7: 70,71', '8: 80']],
  [
    'a classroom that has gone',
    async (id: number) => (id === 7 ? Promise.reject({ status: 404 }) : []),
    ['7: 70,71'],
  ],
  [
    'a download begun meanwhile',
    async () => {
      // Resource 72 is noted after the question was asked, so its absence from the answer mustn't
      // remove it. Noting it again for the next classroom replaces the copy and adds no second
      // one.
      await setOfflineResources('/Resources/resource_72.pdf', false, { id: 7 }, newOne)
      return [70, 71, 80]
    },
    ['7: 70,71,72', '8: 80'],
  ],
  [
    'another user meanwhile',
    async () => {
      // The empty list answers a question asked for `mine`, and by now it may delete neither
      // user's copies.
      setAuth({ id: sibling, token: 'sibling' })
      return []
    },
    ['7: 70,71', '8: 80'],
  ],
])('the clean-up with %s', async (_, answer, copies) => {
  reply.mockImplementation(answer as typeof getAllResourcesOfClassroomApi)
  // The clean-up may reject in some rows; what counts is the store it leaves.
  await deleteVanishedDownloads().catch(() => undefined)
  expect(copiesOf(mine)).toEqual(copies)
  expect(copiesOf(sibling)).toEqual(['7: 71'])
})

const download = {
  id: 72,
  userId: mine,
  classroomId: 7,
  url: 'https://example.org/72',
  title: 'Notes',
  contentType: 'application/pdf',
  fileLocation: '/Resources/resource_72.pdf',
  folder: '',
}
/** Answers the next download when it is told to. */
function serve() {
  // Does nothing until a request has come in, so a test must let the download start before it
  // answers.
  let answer = (_status: number) => undefined as void
  files.receive = async ({ path, signal }) => {
    const status = await new Promise<number>((resolve, reject) => {
      answer = resolve
      // An abort ends the request before the file is written, and a later answer then has no
      // effect.
      signal.addEventListener('abort', reject)
    })
    held.set(path, new Blob(['file']))
    return { status, type: 'application/pdf' }
  }
  // Looks `answer` up at the time of the call. Returning `answer` itself would hand out the empty
  // function from the start.
  return (status: number) => answer(status)
}
/**
 * The first user's classroom 7 starts with 70 and 71, so a newly noted 72 is at index 2.
 */
const noted = () => getClassroomOfflineResources()[0]!.downloads[0]!.resources[2]

test('a download counts for whoever asked for it, whoever is signed in when it arrives', async () => {
  const answer = serve()
  await setOfflineResources(download.fileLocation, false, { id: 7 }, { ...newOne, user: { id: 5 } })
  ResourceDownloadModule.startDownload(download)
  await settled()
  // The `user` passed in is dropped, and the copy isn't marked as available before its file is
  // there.
  expect(noted()).toMatchObject({ id: 72, user: null, availableForOffline: false })
  expect(await storage.get('errands')).toMatchObject([{ data: download }])
  // The download carries its own `userId`, so the copy of `mine` is completed although `sibling`
  // is now signed in.
  setAuth({ id: sibling, token: 'sibling' })
  answer(200)
  await settled()
  expect(noted()).toMatchObject({
    availableForOffline: true,
    file: { originalFile: '/Resources/resource_72.pdf' },
  })
  expect(copiesOf(sibling)).toEqual(['7: 71'])
  expect(await storage.get('errands')).toEqual([])
})

test('a resource that is deleted while it comes leaves nothing', async () => {
  const answer = serve()
  await setOfflineResources(download.fileLocation, false, { id: 7 }, newOne)
  ResourceDownloadModule.startDownload(download)
  await settled()
  // The deletion cancels the download before it looks for the copy, so the answer that follows
  // finds nobody waiting.
  await deleteOfflineStorageResourceData(7, 72)
  answer(200)
  await settled()
  expect(copiesOf(mine)).toEqual(['7: 70,71', '8: 80'])
  expect(onDisk()).not.toContain('72')
  expect(await storage.get('errands')).toEqual([])
})

test('a device without room for a file doesn’t try for ever', async () => {
  // A full device ends the errand. Any other error, like the `reset` below, keeps it for another
  // try until it is cancelled.
  files.receive = () => Promise.reject(Object.assign(new Error(), { name: 'QuotaExceededError' }))
  ResourceDownloadModule.startDownload(download)
  await settled()
  expect(await storage.get('errands')).toEqual([])
  files.receive = () => Promise.reject(new Error('reset'))
  ResourceDownloadModule.startDownload(download)
  await settled()
  expect(await storage.get('errands')).toHaveLength(1)
  await ResourceDownloadModule.cancelDownload(download.id)
  expect(await storage.get('errands')).toEqual([])
})

test('a file that can’t be deleted stays in the list', async () => {
  // The file is deleted before its copy is taken off the list, so this failure leaves 70 noted and
  // a second try can find it.
  jest.spyOn(files, 'remove').mockRejectedValueOnce(new Error('busy'))
  await expect(deleteOfflineStorageResourceData(7, 70)).rejects.toThrow('busy')
  expect(copiesOf(mine)).toEqual(['7: 70,71', '8: 80'])
})

test('only what is still on the device is listed', async () => {
  // 70 is still noted but its file is gone, and 80 has its file but isn't kept for offline use.
  // Classroom 8 is thus left out altogether.
  held.delete('/Downloads/Resources/resource_70.pdf')
  await updateOfflineResourcesJSON(80, false, 8)
  expect((await keptDownloads()).map((each) => each.resources.map(({ id }) => id))).toEqual([[71]])
})
