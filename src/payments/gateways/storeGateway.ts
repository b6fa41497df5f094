import { confirmInAppPurchaseApi } from '@/api/coursePurchase'
import { errand } from '@/core/services/outbox'
import { buy, finish, unfinished, type StorePurchase } from '@/platform/storePurchase'
import type { ModuleFeeTreeRecord } from '@/records/learningPath'
import type { Gateway } from './gateway'

interface Proof {
  /** By which the store's purchases are known again. */
  order: string
  product: string
  /** None while nobody has paid. */
  purchase?: StorePurchase
  lpFeeCalculateReq?: ModuleFeeTreeRecord
}

/** The store takes nothing but a UUID. */
const newOrder = () =>
  'xxxxxxxx-xxxx-4xxx-8xxx-xxxxxxxxxxxx'.replace(/x/g, () => Math.floor(Math.random() * 16).toString(16))

async function find(asked: Proof): Promise<Proof | undefined> {
  const purchase = await unfinished(asked.order)
  return purchase?.transactionReceipt ? { ...asked, purchase } : undefined
}

/** Purchases that count. The store hands each out again until it is finished, in place of the next one. */
const counted = errand<StorePurchase>('storePurchase', { secret: true, send: finish })

/** The phone's own store. */
export const storeGateway: Gateway<Proof> = {
  async take({ fee, modules }, { former, keep, begin }) {
    begin()
    // It may have been paid when the app was closed: nobody buys it again.
    const paid = former && (await find(former).catch(() => undefined))
    if (paid) return paid
    const asked: Proof = {
      order: former?.order ?? newOrder(),
      product: fee.inAppProductID!,
      ...(modules && { lpFeeCalculateReq: modules }),
    }
    // It may still be paid after any failure: the store's answer got lost, or a parent agrees later.
    await keep(asked)
    return { ...asked, purchase: await buy(asked.product, asked.order) }
  },
  find,
  async confirm(proof, course) {
    // The phone may have written the receipt only after the purchase.
    const { purchase, lpFeeCalculateReq } = proof.purchase?.transactionReceipt
      ? proof
      : ((await find(proof)) ?? {})
    if (!purchase) throw { status: 503 }
    await confirmInAppPurchaseApi(course, { purchase, ...(lpFeeCalculateReq && { lpFeeCalculateReq }) })
    await counted.keep(purchase.id, purchase)
    return true
  },
  finish({ purchase }) {
    // The store may be long in taking it, which concerns no payer.
    if (purchase) void counted.post(purchase.id, purchase).catch(() => undefined)
  },
}
