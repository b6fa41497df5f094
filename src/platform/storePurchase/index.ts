import { arriving } from '@/platform/arriving'
import { os } from '@/platform/os'
import { newReceipt } from './newReceipt'
import { PurchaseCancelled, type StorePurchase } from './types'

export * from './types'

/** Only the iOS app sells through its store. */
export const sellsInStore = os === 'ios'

const load = () => arriving(() => import('expo-iap'))
type Purchase = Parameters<Awaited<ReturnType<typeof load>>['finishTransaction']>[0]['purchase']

let users = 0
let connected: Promise<void> | undefined

/** A connection that failed is made anew by the next caller. */
const connect = () =>
  (connected ??= load()
    .then(async (store) => void (await store.initConnection()))
    .catch((error: unknown) => {
      connected = undefined
      throw error
    }))

/** Connects to the store and looks up what is for sale. Each caller for whom that succeeds closes it again. */
export async function openStore(products: string[]): Promise<void> {
  users++
  try {
    await connect()
    await (await load()).fetchProducts({ skus: products, type: 'in-app' })
  } catch (error) {
    await closeStore().catch(() => undefined)
    throw error
  }
}

export async function closeStore(): Promise<void> {
  if (--users) return
  connected = undefined
  await (await load()).endConnection()
}

const withReceipt = (purchase: Purchase, receipt?: string | null): StorePurchase => ({
  ...purchase,
  transactionReceipt: receipt || undefined,
})

/** Several courses may be sold as one product: only the id of its order tells whose a purchase is. */
const isFor = (order: string, purchase: object) =>
  // The store gives it back in capitals.
  'appAccountToken' in purchase && String(purchase.appAccountToken).toLowerCase() === order.toLowerCase()

/** Resolves with the purchase of this very order, a UUID, whatever else the store reports meanwhile. */
export async function buy(product: string, order: string): Promise<StorePurchase> {
  const store = await load()
  return new Promise((resolve, reject) => {
    let isSold = false
    const take = (purchase: Purchase) => {
      if (isSold || !isFor(order, purchase)) return
      isSold = true
      end()
      void newReceipt(store).then((receipt) => resolve(withReceipt(purchase, receipt)))
    }
    const updates = store.purchaseUpdatedListener(take)
    const failures = store.purchaseErrorListener((error) => fail(error))
    const end = () => {
      updates.remove()
      failures.remove()
    }
    const fail = (error: unknown) => {
      end()
      const { code, message = '' } = error as { code?: string; message?: string }
      reject(code === 'user-cancelled' ? new PurchaseCancelled() : new Error(message))
    }
    store
      .requestPurchase({ request: { apple: { sku: product, appAccountToken: order } }, type: 'in-app' })
      .then((reply) => {
        const sold = [reply ?? []].flat()
        // A purchase that it hands out again is reported to no listener.
        sold.forEach(take)
        // In place of another one it may hand out what was bought before and isn't finished yet.
        if (sold.some((purchase) => !isFor(order, purchase)))
          fail(new Error('An earlier purchase is still being processed'))
      })
      .catch(fail)
  })
}

/** What the store has sold and nobody has finished: the app was closed, or a parent has agreed only now. */
export async function unfinished(order: string): Promise<StorePurchase | undefined> {
  const store = await load()
  await connect()
  const found = (await store.getPendingTransactionsIOS()).find((purchase) => isFor(order, purchase))
  return found && withReceipt(found, await store.getReceiptDataIOS())
}

/** Tells the store that the buyer has what was paid for; once is enough. */
export async function finish({ id }: StorePurchase): Promise<void> {
  const store = await load()
  // The page that bought it may have closed the store.
  await connect()
  const purchase = (await store.getPendingTransactionsIOS()).find((pending) => pending.id === id)
  if (purchase) await store.finishTransaction({ purchase, isConsumable: true })
}
