/*
 * Checks what the app asks of the device: storage permission, a folder for saved files, redrawn
 * pictures and a countdown. The folder, permission and resize modules of the platform are mocked,
 * so each test decides what the device answers and can look at what it was asked.
 */
import * as folder from '@/platform/folder'
import * as permission from '@/platform/storagePermission'
import * as resize from '@/platform/resizeImage'
import { countDown } from '@/core/common/clock'
import { compressImage } from '@/core/common/compressImage'
import { observables } from '@/core/hubs/observables'
import { storage } from './storage'
import { requestAndroidStoragePermissionGranted } from './storagePermission'
import { getStorageSettings } from './storageSettings'

jest.mock('@/platform/folder', () => ({ pickFolder: jest.fn() }))
jest.mock('@/platform/storagePermission', () => ({ androidVersion: jest.fn(), askPermissions: jest.fn() }))
jest.mock('@/platform/resizeImage', () => ({ resizeImage: jest.fn() }))

// At level 32 reading alone is enough and writing alone isn't; at 0 and 33 the answer is yes with
// nothing granted.
test.each([
  [0, [], true],
  [32, ['READ_EXTERNAL_STORAGE'], true],
  [32, ['WRITE_EXTERNAL_STORAGE'], false],
  [33, [], true],
])('on Android level %i with %j granted, files may be touched: %p', async (version, granted, may) => {
  jest.mocked(permission.androidVersion).mockReturnValue(version)
  // Grants go by the part after the last dot, so the table can leave out whatever prefix a
  // permission's name has.
  jest
    .mocked(permission.askPermissions)
    .mockImplementation(async (names) =>
      Object.fromEntries(
        names.map((name) => [name, granted.includes(name.split('.').pop()!) ? 'granted' : 'denied']),
      ),
    )
  expect(await requestAndroidStoragePermissionGranted()).toBe(may)
})

test('the folder for saved files is asked for until one is chosen, and never twice at once', async () => {
  // Only the first call is cancelled; the answer set further down serves every later one.
  const pick = jest.mocked(folder.pickFolder).mockRejectedValueOnce(new Error('cancelled'))
  await expect(getStorageSettings()).rejects.toThrow('cancelled')
  expect(await storage.get('storageSettings')).toBeUndefined()
  pick.mockResolvedValue('content://tree/notes')
  const settings = { location: 'content://tree/notes', askWhereToSave: false }
  expect(await Promise.all([getStorageSettings(), getStorageSettings()])).toEqual([settings, settings])
  expect(await storage.get('storageSettings')).toEqual(settings)
  // One call was cancelled and one was shared by the two simultaneous requests; a third would mean
  // that both had opened the picker.
  expect(pick).toHaveBeenCalledTimes(2)
})

// A width of 600 stays as it is, while 1600 is halved to 800 and 901 / 2 = 450.5 comes out as 451.
test.each([
  [
    { width: 600, height: 300, mime: 'image/jpg' },
    { width: 600, height: 300, format: 'jpeg' },
  ],
  [
    { width: 1600, height: 901, mime: 'image/webp' },
    { width: 800, height: 451, format: 'png' },
  ],
])('a picked image of %j is drawn anew as %j', async (image, to) => {
  await compressImage({ path: 'file:///a', ...image })
  expect(resize.resizeImage).toHaveBeenLastCalledWith('file:///a', { ...to, rotation: 0 })
})

test('a countdown ignores the clock that anybody can set, and leaves out the seconds of a pause', () => {
  jest.useFakeTimers()
  const left: number[] = []
  countDown(600, (seconds) => left.push(seconds))
  jest.advanceTimersByTime(1000)
  // Only the date moves, an hour back; the next tick must still be 598.
  jest.setSystemTime(Date.now() - 3600_000)
  jest.advanceTimersByTime(1000)
  observables.triggerAppStateObservable('background')
  jest.setSystemTime(Date.now() + 7200_000)
  observables.triggerAppStateObservable('active')
  jest.advanceTimersByTime(1000)
  expect(left).toEqual([599, 598, 597])
  // Bound before the spy is set, or the mock would call itself without end.
  const now = performance.now.bind(performance)
  jest.spyOn(performance, 'now').mockImplementation(() => now() + 595_000)
  jest.advanceTimersByTime(5000)
  // Three seconds have run, so the next tick stands at 4 + 595 = 599 of 600 and leaves 1. The one
  // after leaves 0, and the three seconds that remain add nothing.
  expect(left.slice(3)).toEqual([1, 0])
})
