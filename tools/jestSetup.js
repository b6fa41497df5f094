jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
)
jest.mock('@react-native-community/netinfo', () =>
  require('@react-native-community/netinfo/jest/netinfo-mock'),
)
jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default)
jest.mock('expo-secure-store', () => {
  const held = new Map()
  return {
    getItemAsync: async (key) => held.get(key) ?? null,
    setItemAsync: async (key, text) => void held.set(key, text),
    deleteItemAsync: async (key) => void held.delete(key),
  }
})
jest.mock('react-native-blob-util', () => ({
  fs: { dirs: { DocumentDir: '/documents', LegacyDownloadDir: '/downloads' } },
}))
// Icons would draw themselves once more when their font has come.
jest.mock('expo-font', () => ({ ...jest.requireActual('expo-font'), isLoaded: () => true }))
// Dialogs go at once, without fading out.
jest.mock('@/platform/modal', () => ({ PlatformModal: require('react-native').Modal }))
