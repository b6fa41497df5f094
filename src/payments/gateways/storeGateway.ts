import { confirmInAppPurchaseApi } from '@/api/coursePurchase'
import { getCourse } from '@/core/kept/cache'
import { isRefusal } from '@/core/services/failure'
import { errand } from '@/core/services/outbox'
import { paidState, settle } from '@/payments/road/settle'
import { buy, finish, unfinished, type StorePurchase } from '@/platform/storePurchase'
import type { Id } from '@/records/common'
import type { ModuleFeeTreeRecord } from '@/records/learningPath'
import type { Gateway } from './gateway'

interface Proof {
  /** By which the store's purchases are known again. */
  order: string
  product: string
  /** What the course showed before. */
  before: string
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

interface Sold {
  purchase: StorePurchase
  /** The services have refused it, perhaps because it counts already: the course tells. */
  refused?: { course: Id; before: string; time: number }
}

const day = 24 * 3_600_000

/** Purchases that are dealt with. The store hands each out again until it is finished, in place of the next one. */
const dealtWith = errand<Sold>('storePurchase', {
  secret: true,
  async send({ purchase, refused }) {
    if (refused && Math.abs(Date.now() - refused.time) < day) {
      const { course, before } = refused
      if (!(await settle(course, before))) throw { status: 503 }
    }
    await finish(purchase)
  },
})

/** The phone's own store. */
export const storeGateway: Gateway<Proof> = {
  async take({ course, fee, modules }, { former, keep, begin }) {
    begin()
    // It may have been paid when the app was closed: nobody buys it again.
    const paid = former && (await find(former).catch(() => undefined))
    if (paid) return paid
    const asked: Proof = {
      order: former?.order ?? newOrder(),
      product: fee.inAppProductID!,
      before: paidState(getCourse(course.id) ?? course),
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
    const request = { purchase, ...(lpFeeCalculateReq && { lpFeeCalculateReq }) }
    await confirmInAppPurchaseApi(course, request).catch((failure: unknown) => {
      const refused = { course, before: proof.before, time: Date.now() }
      if (isRefusal(failure)) void dealtWith.post(purchase.id, { purchase, refused }).catch(() => undefined)
      throw failure
    })
    await dealtWith.keep(purchase.id, { purchase })
    return true
  },
  finish({ purchase }) {
    // The store may be long in taking it, which concerns no payer.
    if (purchase) void dealtWith.post(purchase.id, { purchase }).catch(() => undefined)
  },
}
