// What the app finds when it starts: timers, events, and the native modules that the other files here fill in.
import type { Host } from '../app'

export const { host } = globalThis as unknown as { host: Host }
export const { node } = host
export const ios = host.os === 'ios'

/** Errors of the app, and what a phone does without a word. */
export const problems: string[] = []

/** The packages say what each call is given. */
type Call = (...given: any[]) => unknown
/** React Native's own. */
declare const ErrorUtils: { reportFatalError: Call }

/** React Native's modules and Expo's; what stands in none of them answers with nothing. */
export const modules: Record<string, Record<string, Call>> = {}
export const expo: Record<string, Record<string, Call | string | object>> = {}

// ---- Time
let ahead = 0
export const now = () => node.performance.now() + ahead
/** Lets time pass at once. */
export const pass = (ms: number) => void (ahead += ms)

let isOff = false
export const turnOff = () => void (isOff = true)
function start(timer: typeof node.setTimeout | typeof node.setInterval, act: Call, ms?: number) {
  const id = Number(
    timer(() => {
      if (isOff) return node.clearTimeout(id)
      try {
        act()
      } catch (error) {
        ErrorUtils.reportFatalError(error)
      }
    }, ms),
  )
  return id
}
export const soon = (act: Call, ms?: number) => void start(node.setTimeout, act, ms)
export const wait = (ms: number) => new Promise<void>((done) => soon(done, ms))

// ---- Events
const callable = new Map<string, () => { emit: Call }>()
export const emit = (event: string, ...data: unknown[]) =>
  soon(() => callable.get('RCTDeviceEventEmitter')!().emit(event, ...data))

/** How often the app has begun anew by itself. */
export const starts = { count: 0 }

// ---- Modules
/** The packages ask for them, and do without. */
const absent =
  /^(EXDevLauncher|Expo.*|NativeIntersectionObserverCxx|NativeMutationObserverCxx|PlatformLocalStorage|RNC_AsyncSQLiteDBStorage)$/

const granted = { granted: true, status: 'granted', canAskAgain: true }
/** What is in none of `known` answers with nothing. */
export const played = <T extends object>(known: T) =>
  new Proxy(known, {
    has: () => true,
    get(_, name) {
      if (typeof name === 'symbol' || name in known || /^([A-Z_$]{2}|then$|toJSON$)/.test(name))
        return Reflect.get(known, name)
      if (/^[A-Z]/.test(name)) return SharedObject
      if (name.endsWith('PermissionsAsync')) return async () => granted
      return name.endsWith('Async') ? async () => null : () => undefined
    },
  })
class EventEmitter {
  addListener() {
    return { remove() {} }
  }
}
Object.setPrototypeOf(EventEmitter.prototype, played({}))
export class SharedObject extends EventEmitter {}

/** Of web views. */
const viewMethods = { injectJavaScript: async () => undefined }
const expoModule = (name: string) =>
  Object.assign(
    new EventEmitter(),
    { __expo_module_name__: name, ViewPrototypes: { [name]: viewMethods } },
    expo[name],
  )

Object.assign(globalThis, {
  setTimeout: (act: Call, ms: number, ...given: unknown[]) => start(node.setTimeout, () => act(...given), ms),
  setInterval: (act: Call, ms: number, ...given: unknown[]) =>
    start(node.setInterval, () => act(...given), ms),
  requestAnimationFrame: (act: Call) => start(node.setTimeout, () => act(now()), 16),
  clearTimeout: node.clearTimeout,
  clearInterval: node.clearTimeout,
  cancelAnimationFrame: node.clearTimeout,
  atob: node.atob,
  btoa: node.btoa,
  TextEncoder: node.TextEncoder,
  HermesInternal: { hasPromise: () => true },
  nativePerformanceNow: now,
  nativeLoggingHook() {},
  RN$Bridgeless: true,
  RN$registerCallableModule: (name: string, make: () => { emit: Call }) => callable.set(name, make),
  RN$handleException: ({ stack, message }: Error) =>
    problems.push((stack ?? message).split('\n').slice(0, 4).join('\n')),
  nativeModuleProxy: new Proxy(modules, {
    get: (_, name: string) =>
      absent.test(name) ? null : played({ getConstants: () => ({}), ...modules[name] }),
  }),
  expo: {
    ...{ EventEmitter, SharedObject, SharedRef: SharedObject, NativeModule: EventEmitter },
    modules: new Proxy(expo, {
      get: (_, name: string) => (name === 'ExpoObserve' ? undefined : expoModule(name)),
    }),
    getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
    reloadAppAsync: async () => void starts.count++,
    uuidv4: () => node.crypto.randomUUID(),
  },
})
