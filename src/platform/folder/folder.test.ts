/*
 * Checks that pickFolder and documentPath fit together: the picked address loses its last slash,
 * and `primary%3ASchool` is named /shared/School.
 */
import { documentPath } from '@/platform/filePaths/documentPath'
import { pickFolder } from './index'

const mockUri = 'content://com.android.externalstorage.documents/tree/primary%3ASchool/'
jest.mock('expo-file-system', () => ({ Directory: { pickDirectoryAsync: async () => ({ uri: mockUri }) } }))

test('a folder that was picked can be named to its user', async () =>
  expect(documentPath(await pickFolder(), '/shared')).toBe('/shared/School'))
