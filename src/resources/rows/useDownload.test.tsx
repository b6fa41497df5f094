/*
 * Runs useDownload against a fake file system and a mocked download module, so no file is ever
 * fetched. Each test plays the platform's part: it calls open, hold or cancel, lets the pending
 * promises finish with settled, and then sends the status event itself through ended. The first
 * test follows a file from opening to holding to removal; the second follows the choice of a
 * folder.
 */
import { act, renderHook } from '@testing-library/react-native'
import { ResourceType } from '@/core/common/enums'
import { resourceBgDownloadObservables } from '@/core/hubs/resourceBgDownloadObservables'
import { setAuth } from '@/core/user/session'
import { storage } from '@/core/kept/storage'
import { setStorageSettings } from '@/core/kept/storageSettings'
import { ResourceDownloadModule } from '@/platform/bgDownload'
import type { DownloadStatusEvent } from '@/platform/bgDownload/types'
import { held } from '@/platform/files/fake'
import { pickFolder } from '@/platform/folder'
import { getClassroomOfflineResources } from '@/resources/offline/store'
import { useDownload } from './useDownload'

jest.mock('@/platform/files', () => require('@/platform/files/fake'))
// Android and not a browser, the case in which a shared file goes through the folder choice even
// when it is just opened.
jest.mock('@/platform/os', () => ({ os: 'android', isWeb: false }))
jest.mock('@/platform/folder', () => ({ savedFilesFolder: () => '/Downloads', pickFolder: jest.fn() }))
jest.mock('@/platform/bgDownload', () => ({
  ResourceDownloadModule: {
    startDownload: jest.fn(),
    cancelDownload: jest.fn(),
    // With no download under way, the hook starts out with running undefined.
    isDownloadInProgress: async () => false,
    removeDownloadedResourceFromPreference: async () => undefined,
  },
}))
const startDownload = jest.mocked(ResourceDownloadModule.startDownload)
const pick = jest.mocked(pickFolder)

/**
 * The folder of savedFilesFolder joined to the file's location; the hook must report this full
 * path, while the records keep the short one.
 */
const file = '/Downloads/Resources/resource_70.pdf'
const resource = (downloadAndShare: boolean) => ({
  id: 70,
  type: ResourceType.FILE,
  title: 'Notes',
  downloadAndShare,
  file: { originalFile: 'https://example.org/notes' },
  info: { contentType: 'application/pdf' },
})
/**
 * Waits in real time, inside act, so that the hook's chains of awaits and the state they set are
 * done before the test looks.
 */
const settled = () => act(() => new Promise((resolve) => setTimeout(resolve, 20)))
/**
 * Renders the hook and waits for its first look at the device, whose late answer would otherwise
 * overwrite what a test sets up.
 */
async function row(shared = false) {
  const { result } = renderHook(() => useDownload(resource(shared), { id: 7 }))
  await settled()
  return result
}
/**
 * Sends what the platform would report at the end of a download. The id must be that of the
 * resource, or the hook ignores the event.
 */
const ended = (status: DownloadStatusEvent['status'], saveToOfflineStorage: boolean) =>
  act(() =>
    resourceBgDownloadObservables.triggerResourceDownloadStatusObservable({
      id: 70,
      status,
      saveToOfflineStorage,
      classroomId: 7,
      contentType: 'application/pdf',
    }),
  )

// The fake files and the mocks are shared by the tests, so calls and files of one would show up in
// the next.
beforeEach(() => {
  jest.clearAllMocks()
  held.clear()
  setAuth({ id: 1, token: 'mine' })
  setStorageSettings('', true)
})

test('a file that was opened once is kept without another download', async () => {
  const result = await row()
  act(() => result.current.open())
  await settled()
  expect(result.current.running).toBe('open')
  // Arguments four to eight: file name, hold, classroom, downloadAndShare and folder. Hold is
  // false, since the file is just to be opened.
  expect(startDownload.mock.calls[0]!.slice(3, 8)).toEqual(['resource_70.pdf', false, 7, false, ''])
  expect(pick).not.toHaveBeenCalled()
  // The mocked module writes nothing, so the file and its stored path are put in place before
  // success is reported.
  held.set(file, new Blob(['notes']))
  await storage.set('file_70', '/Resources/resource_70.pdf')
  ended('STATUS_SUCCESSFUL', false)
  expect(result.current).toMatchObject({ running: undefined, local: { path: file, isHeld: false } })

  act(() => result.current.hold())
  await settled()
  // Still the one call from opening: hold found a local path and went through keep.
  expect(startDownload).toHaveBeenCalledTimes(1)
  expect(result.current.local.isHeld).toBe(true)
  expect(getClassroomOfflineResources()[0]!.downloads[0]!.resources[0]).toMatchObject({
    id: 70,
    availableForOffline: true,
    file: { originalFile: '/Resources/resource_70.pdf' },
  })

  // With the file gone, an end other than success makes the hook look at the device again and find
  // nothing.
  held.clear()
  ended('STATUS_CANCEL', true)
  await settled()
  expect(result.current.local).toEqual({})
})

test('a file that may be shared goes to the folder that is chosen, and nowhere without one', async () => {
  const result = await row(true)
  pick.mockRejectedValueOnce(new Error('dismissed'))
  act(() => result.current.hold())
  await settled()
  expect(result.current.running).toBeUndefined()

  // The promise hands its resolve to choose at once, which leaves the folder dialog open until the
  // test answers it.
  let choose = (_folder: string) => undefined as void
  pick.mockReturnValueOnce(new Promise((resolve) => (choose = resolve)))
  act(() => result.current.hold())
  await settled()
  // Cancelling raises the attempt count while the choice is pending, so the folder that arrives
  // afterwards belongs to an old attempt and starts nothing.
  act(() => result.current.cancel())
  choose('content://late')
  await settled()
  expect(startDownload).not.toHaveBeenCalled()

  pick.mockResolvedValueOnce('content://school')
  act(() => result.current.hold())
  await settled()
  expect(startDownload.mock.calls[0]![7]).toBe('content://school')
})
