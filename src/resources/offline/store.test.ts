/*
 * Tests how the store loads, writes and shares its key when things overlap or fail. `started`
 * loads fresh modules that use the same `storage`, so each result has its own memory over one
 * common key, like a restarted app or a second window. Failures are made by letting a single call
 * of `plainStore` reject.
 */
import { setAuth } from '@/core/user/session'
import { storage } from '@/core/kept/storage'
import { plainStore } from '@/platform/store'

jest.mock('@/platform/files', () => require('@/platform/files/fake'))

const classroom = { id: 7, name: 'Biology', time: '' }
const copy = (id: number) => ({ id, user: null, availableForOffline: true })
const earlier = [
  { userId: 1, downloads: [{ classroom: { ...classroom, icon: null }, resources: [copy(70)] }] },
]

/** The store as the app finds it after a start. */
const started = (): typeof import('./store') & typeof import('./noted') => {
  let modules = {}
  // Own modules mean an empty `store`, no `pending` edits and `loaded` still false.
  jest.isolateModules(() => {
    jest.doMock('@/core/kept/storage', () => ({ storage }))
    jest.doMock('@/core/user/session', () => ({ auth: { id: 1 } }))
    modules = { ...require('./store'), ...require('./noted') }
  })
  return modules as ReturnType<typeof started>
}
const ids = (store: ReturnType<typeof started>) =>
  store.getClassroomOfflineResources()[0]?.downloads.flatMap(({ resources }) => resources.map(({ id }) => id))

beforeEach(() => {
  setAuth({ id: 1 })
  return storage.set('offlineResources', earlier)
})

test('a download that begins before or while the store loads keeps the earlier ones', async () => {
  const store = started()
  const loading = store.initOfflineClassroomResources()
  // Both edits are made while the key is being read. They are applied again to what is found, so
  // 70 stays in front of 71 and 72.
  await Promise.all([71, 72].map((id) => store.setOfflineResources('/Resources/a', false, classroom, { id })))
  await loading
  expect(ids(store)).toEqual([70, 71, 72])
  const again = store.initOfflineClassroomResources()
  await store.setOfflineResources('/Resources/a', false, classroom, { id: 73 })
  await again
  expect(ids(store)).toEqual([70, 71, 72, 73])
  expect(await storage.get('offlineResources')).toEqual(store.getClassroomOfflineResources())
})

test('what couldn’t be written outlasts a return to the foreground and goes with the next change', async () => {
  const store = started()
  // The edit for 71 stays pending. The reload finds only 70 and applies it again, and the write
  // for 72 then stores both.
  jest.spyOn(plainStore, 'setItem').mockRejectedValueOnce(new Error('disk full'))
  await store.setOfflineResources('/Resources/a', false, classroom, { id: 71 })
  await store.initOfflineClassroomResources()
  await store.setOfflineResources('/Resources/a', false, classroom, { id: 72 })
  expect(await storage.get('offlineResources')).toEqual(store.getClassroomOfflineResources())
  expect(ids(store)).toEqual([70, 71, 72])
})

test('while the key can’t be read, nothing is written over it', async () => {
  const store = started()
  jest.spyOn(plainStore, 'getItem').mockRejectedValueOnce(new Error('locked'))
  // Called directly, since `setOfflineResources` loads the store first and would spend the one
  // failing read before its change.
  await store.putInOfflineResources(1, { ...classroom, icon: null }, copy(71))
  expect(await storage.get('offlineResources')).toEqual(earlier)
  await store.putInOfflineResources(1, { ...classroom, icon: null }, copy(72))
  expect(ids(store)).toEqual([70, 71, 72])
})

test('two windows keep each other’s downloads', async () => {
  const [one, other] = [started(), started()]
  for (const window of [one, other]) await window.initOfflineClassroomResources()
  await one.setOfflineResources('/Resources/a', false, classroom, { id: 71 })
  await other.setOfflineResources('/Resources/a', false, classroom, { id: 72 })
  // `one` last saw 70 and 71, but its change starts from what the key holds, which includes 72 by
  // then.
  await one.setOfflineResources('/Resources/a', false, classroom, { id: 73 })
  expect(ids(one)).toEqual([70, 71, 72, 73])
})

// No key, broken JSON and JSON that isn't a list.
test.each([[undefined], ['{"userId":1'], ['{}']])('a key that holds %s is an empty store', async (text) => {
  await storage.remove('offlineResources')
  if (text) await plainStore.setItem('offlineResources', text)
  const store = started()
  await store.initOfflineClassroomResources()
  expect(store.getClassroomOfflineResources()).toEqual([])
})
