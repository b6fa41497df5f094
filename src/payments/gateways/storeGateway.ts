import { confirmInAppPurchaseApi } from '@/api/coursePurchase'
import { buy, finish, PurchaseDeferred, unfinished, type StorePurchase } from '@/platform/storePurchase'
import type { ModuleFeeTreeRecord } from '@/records/learningPath'
import type { Gateway } from './gateway'
import { storeOrders } from './storeOrders'

interface Proof {
  purchase: StorePurchase
  lpFeeCalculateReq?: ModuleFeeTreeRecord
}

/** The phone's own store. What was bought there belongs to a course only by what is noted here beforehand. */
export const storeGateway: Gateway<Proof> = {
  async take({ course, fee, modules }) {
    const product = fee.inAppProductID!
    const request = modules && { lpFeeCalculateReq: modules }
    // It may have been paid when the app was closed: nobody buys it again.
    const isAsked = storeOrders.waiting(course.id)?.product === product
    const paid = isAsked && (await unfinished(product).catch(() => undefined))
    if (paid) return { purchase: paid, ...request }
    await storeOrders.keep(course.id, { course: course.id, product, ...request })
    try {
      return { purchase: await buy(product), ...request }
    } catch (error) {
      // What a parent was asked for may still be paid, whatever becomes of another try.
      if (!isAsked && !(error instanceof PurchaseDeferred)) await storeOrders.drop(course.id)
      throw error
    }
  },
  async confirm(proof, course) {
    await confirmInAppPurchaseApi(course, proof)
    return true
  },
  async finish({ purchase }, course) {
    // The store hands it out again until it is finished; a failure here takes nothing back.
    await finish(purchase).catch(() => undefined)
    await storeOrders.drop(course)
  },
}
