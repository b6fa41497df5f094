import { CourseRole } from '@/core/common/enums'
import type { Id } from '@/records/common'

interface Sold {
  id: string
  productId: string
  appAccountToken: string
}

/** What outlives the app: the device's memory, the phone's store and the services. */
const texts = new Map<string, string>()
let pending: Sold[] = []
let sold = 0
let isSheetLeftOpen = false
let isAnswerLost = false
let isConfirmationLost = false
let receipt = 'receipt'
const counted = new Map<string, Id>()

/** Each start of the app is another run. What an earlier one still does reaches nobody. */
let run = 0
let step = 0
/** At this one of the changes the app is closed. */
let last = Infinity

const state = () => JSON.stringify([[...texts], pending, [...counted]])

/** A call that leaves the app. Where it has changed something there, the app may be closed before the answer. */
const outside = <A extends unknown[], R>(act: (...args: A) => R) => {
  const mine = run
  const gone = () => mine !== run && new Promise<never>(() => undefined)
  return async (...args: A): Promise<Awaited<R>> => {
    await gone()
    const before = state()
    const reply = await act(...args)
    if (mine === run && state() !== before && ++step === last) run++
    await gone()
    return reply
  }
}

const memory = () => {
  const getItem = outside((key: string) => texts.get(key) ?? null)
  const setItem = outside((key: string, text: string) => void texts.set(key, text))
  const removeItem = outside((key: string) => void texts.delete(key))
  return { getItem, setItem, removeItem }
}

/** Does what the library does on an iPhone. */
function store() {
  let isConnected = false
  const listeners = new Set<(purchase: Sold) => void>()
  /** Each is reported once while the connection lasts. */
  const reported = new Set<string>()
  const report = (purchase: Sold) => {
    if (reported.has(purchase.id)) return
    reported.add(purchase.id)
    for (const listener of listeners) listener(purchase)
  }
  const connected = <A extends unknown[], R>(act: (...args: A) => R) =>
    outside((...args: A) => {
      if (!isConnected) throw Object.assign(new Error('Not prepared'), { code: 'not-prepared' })
      return act(...args)
    })
  return {
    initConnection: outside(() => (isConnected = true)),
    endConnection: outside(() => {
      isConnected = false
      reported.clear()
    }),
    fetchProducts: connected(() => []),
    getReceiptDataIOS: connected(() => receipt),
    requestReceiptRefreshIOS: connected(() => 'receipt'),
    purchaseErrorListener: () => ({ remove() {} }),
    purchaseUpdatedListener(listener: (purchase: Sold) => void) {
      listeners.add(listener)
      return { remove: () => listeners.delete(listener) }
    },
    requestPurchase: connected(({ request: { apple } }: { request: { apple: Record<string, string> } }) => {
      if (isSheetLeftOpen) return new Promise<never>(() => undefined)
      let purchase = pending.find(({ productId }) => productId === apple.sku)
      if (!purchase) {
        purchase = {
          id: String(++sold),
          productId: apple.sku!,
          appAccountToken: apple.appAccountToken!.toUpperCase(),
        }
        pending.push(purchase)
      }
      if (isAnswerLost) {
        setTimeout(report, 1000, purchase)
        throw Object.assign(new Error('Network error'), { code: 'network-error' })
      }
      report(purchase)
      return purchase
    }),
    getPendingTransactionsIOS: connected(() => [...pending]),
    finishTransaction: connected(({ purchase }: { purchase: Sold }) => {
      pending = pending.filter(({ id }) => id !== purchase.id)
    }),
  }
}

const settle = (time = 0) => jest.advanceTimersByTimeAsync(time)

async function startApp() {
  run++
  jest.clearAllTimers()
  jest.resetModules()
  jest.doMock('@/platform/store', () => ({ plainStore: memory(), secretStore: memory() }))
  jest.doMock('expo-iap', store)
  jest.doMock('./sayProcessing', () => ({ sayProcessing() {} }))
  jest.doMock('@/platform/checkout', () => ({}))
  jest.doMock('@/core/kept/cache', () => ({
    readRecord: <T>(_kind: string, id: Id, read: (id: Id) => T) => read(id),
    getCourse: () => undefined,
    onRecord() {},
  }))
  jest.doMock('@/api/coursePurchase', () => ({
    confirmInAppPurchaseApi: outside((course: Id, { purchase }: { purchase: Sold }) => {
      if (counted.has(purchase.id)) throw { status: 400, message: 'Used already' }
      counted.set(purchase.id, course)
      if (isConfirmationLost) throw { message: 'Network request failed' }
    }),
  }))
  jest.doMock('@/api/courses', () => ({
    getCourseById: outside((id: Id) => ({
      id,
      role: [...counted.values()].includes(id) ? CourseRole.SUBSCRIBER : CourseRole.GUEST,
    })),
  }))
  const load = <T>(name: string) => jest.requireActual(name) as T
  const { setAuth } = load<typeof import('@/core/user/session')>('@/core/user/session')
  const { sendWaiting } = load<typeof import('@/core/services/outbox')>('@/core/services/outbox')
  const { errandHomes } = load<typeof import('@/root/errandHomes')>('@/root/errandHomes')
  const { closeStore, openStore } =
    load<typeof import('@/platform/storePurchase')>('@/platform/storePurchase')
  const { takeMoney } = load<typeof import('./orders')>('./orders')
  const { proofs } = load<typeof import('./proofs')>('./proofs')
  const { paidState } = load<typeof import('./settle')>('./settle')
  const { isUnderWay } = load<typeof import('./underWay')>('./underWay')
  setAuth({ id: 1, token: 't' })
  void sendWaiting(errandHomes)
  await settle()
  return async function pay(course: Id) {
    if (isUnderWay(course) || [...counted.values()].includes(course)) return
    await openStore(['monthly'])
    const before = paidState({ id: course, role: CourseRole.GUEST })
    const payment = { gateway: 'IOS_IN_APP_PURCHASE' as const, course, before, words: '' }
    const order = { course: { id: course }, fee: { inAppProductID: 'monthly' }, couponCode: '' }
    const taken = await takeMoney(payment, order, () => undefined)
    // The payer leaves the page.
    await closeStore()
    await proofs.post(course, taken)
  }
}

beforeEach(() => {
  jest.useFakeTimers()
  texts.clear()
  counted.clear()
  pending = []
  sold = 0
  last = Infinity
  isConfirmationLost = false
  receipt = 'receipt'
})

test.each([
  ['', false],
  [', though the answer that it counts is lost', true],
])(
  'wherever the app is closed over a purchase, its course is paid once, and no other of that price%s',
  async (_, isLost) => {
    // Nobody ever answers what the store asks for the first course.
    isSheetLeftOpen = true
    void (await startApp())(1)
    await settle(1000)
    isSheetLeftOpen = false
    const left = [...texts]
    isConfirmationLost = isLost

    step = 1
    for (let at = 1; at <= step; at++) {
      texts.clear()
      for (const [key, text] of left) texts.set(key, text)
      counted.clear()
      pending = []
      sold = 0
      last = Infinity
      let pay = await startApp()
      step = 0
      last = at
      const first = run
      void pay(2).catch(() => undefined)
      await settle(60_000)
      if (run !== first) pay = await startApp()
      void pay(2).catch(() => undefined)
      await settle(60_000)
      expect([at, sold, [...counted.values()], pending]).toEqual([at, 1, [2], []])
    }
  },
)

test.each([
  ['by itself', 'receipt', 0],
  ['with the next press, though no receipt is written yet', '', 1],
])(
  'a purchase that the store reports as failed, and that goes through, counts %s',
  async (_, written, presses) => {
    isAnswerLost = true
    receipt = written
    const pay = await startApp()
    await expect(pay(2)).rejects.toThrow('Network error')
    isAnswerLost = false
    await settle(2000)
    if (presses) void pay(2)
    await settle(10_000)
    expect([sold, [...counted.values()], pending]).toEqual([1, [2], []])
  },
)
