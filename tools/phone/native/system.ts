// What the app asks of the phone itself.
import { expo, host, ios, modules, now, soon } from './runtime'

const { plain, secret } = host
const reply = (done: (error: null, value: unknown) => void, value: unknown) => soon(() => done(null, value))

/** Animations of the other thread never run; those of React Native end at once. */
const worklets = new Proxy(
  {},
  {
    has: () => true,
    get: (_, name: string) =>
      name === 'getStaticFeatureFlag'
        ? () => false
        : (value: unknown) => ({ value, __serializableRef: true }),
  },
)
const viewConfig = {
  NativeProps: {},
  Constants: {},
  Commands: {},
  bubblingEventTypes: {},
  directEventTypes: {},
}
Object.assign(globalThis, {
  RN$LegacyInterop_UIManager_getConstants: () => ({}),
  RN$LegacyInterop_UIManager_getConstantsForViewManager: () => viewConfig,
  RN$LegacyInterop_UIManager_getDefaultEventTypes: () => viewConfig,
})
const reactNativeVersion = { major: 0, minor: 86, patch: 3 }
const connection = { type: 'cellular', isConnected: true, isInternetReachable: true, details: {} }
Object.assign(modules, {
  PlatformConstants: { getConstants: () => ({ reactNativeVersion, Version: 34, osVersion: '17.5' }) },
  NativeMicrotasksCxx: { queueMicrotask: (act) => void Promise.resolve().then(act) },
  NativePerformanceCxx: { now },
  SourceCode: {
    getConstants: () => ({ scriptURL: ios ? 'file:///main.jsbundle' : 'assets://index.bundle' }),
  },
  AppState: { getConstants: () => ({ initialAppState: 'active' }) },
  RNCAsyncStorage: {
    multiGet: (keys: string[], done) =>
      reply(
        done,
        keys.map((key) => [key, plain.get(key) ?? null]),
      ),
    multiSet: (pairs: [string, string][], done) =>
      reply(
        done,
        pairs.forEach((pair) => plain.set(...pair)),
      ),
    multiRemove: (keys: string[], done) =>
      reply(
        done,
        keys.forEach((key) => plain.delete(key)),
      ),
  },
  RNCNetInfo: { getCurrentState: async () => connection },
  WorkletsModule: {
    installTurboModule: () => Object.assign(globalThis, { __workletsModuleProxy: worklets }),
  },
  ReanimatedModule: {
    installTurboModule: () => Object.assign(globalThis, { __reanimatedModuleProxy: worklets }),
  },
  NativeAnimatedModule: {
    startAnimatingNode: (_id, _node, { toValue, frames }, done) =>
      soon(() => done({ finished: true, value: toValue ?? frames?.at(-1) })),
    getValue: (_node, done) => done(0),
  },
  LinkingManager: { getInitialURL: async () => null },
  IntentAndroid: { getInitialURL: async () => null },
} satisfies typeof modules)
modules.NativeAnimatedTurboModule = modules.NativeAnimatedModule!
Object.assign(expo, {
  ExponentConstants: { manifest: '' },
  ExpoApplication: { applicationId: 'org.example.client', nativeApplicationVersion: '1.0.0' },
  // Apple's store.
  ExpoIap: { fetchProducts: async () => [] },
  ExpoSecureStore: {
    getValueWithKeyAsync: async (key) => secret.get(key) ?? null,
    setValueWithKeyAsync: async (value, key) => void secret.set(key, value),
    deleteValueWithKeyAsync: async (key) => void secret.delete(key),
  },
} satisfies typeof expo)
