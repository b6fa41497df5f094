import { ActionSheetIOS } from 'react-native'
import { pickDocuments } from './index'

const mockPhone = { os: 'ios' }
jest.mock('@/platform/os', () => ({
  get os() {
    return mockPhone.os
  },
}))
const mockAsset = { uri: 'file:///cache/1.jpg', name: 'Report.pdf', fileName: 'IMG_1.jpg', fileSize: 9 }
jest.mock('expo-document-picker', () => ({ getDocumentAsync: async () => ({ assets: [mockAsset] }) }))
jest.mock('expo-image-picker', () => ({
  UIImagePickerPreferredAssetRepresentationMode: {},
  VideoExportPreset: {},
  launchImageLibraryAsync: async ({ mediaTypes }: { mediaTypes: string[] }) => ({
    assets: [{ ...mockAsset, fileName: `${mediaTypes.join()}.jpg` }],
  }),
}))

test.each([
  ['ios', ['image/*'], undefined, ['images.jpg']],
  ['ios', ['application/pdf', 'image/*', 'video/*'], 0, ['images,videos.jpg']],
  ['ios', ['application/pdf', 'image/*'], 1, ['Report.pdf']],
  ['ios', ['application/pdf', 'image/*'], 2, []],
  ['ios', ['application/pdf'], undefined, ['Report.pdf']],
  ['android', ['image/*'], undefined, ['Report.pdf']],
])('on %s, %j with the answer %p come from where people have them', async (os, types, answer, names) => {
  mockPhone.os = os
  jest
    .spyOn(ActionSheetIOS, 'showActionSheetWithOptions')
    .mockImplementation((_options, choose) => choose(answer!))
  expect((await pickDocuments({ types })).map(({ name }) => name)).toEqual(names)
})
