import { confirmInAppPurchaseApi } from '@/api/coursePurchase'
import { errand } from '@/core/services/outbox'
import { finish, unfinished } from '@/platform/storePurchase'
import type { Id } from '@/records/common'
import type { ModuleFeeTreeRecord } from '@/records/learningPath'

interface StoreOrder {
  course: Id
  product: string
  lpFeeCalculateReq?: ModuleFeeTreeRecord
}

/** Purchases that the app was closed over, or that a parent approves later: asked for again at each start. */
export const storeOrders = errand<StoreOrder>('storeOrder', {
  async send({ course, product, ...request }) {
    const purchase = await unfinished(product)
    // Nobody knows yet; it is looked at again, ever more rarely.
    if (!purchase?.transactionReceipt) throw { status: 503 }
    await confirmInAppPurchaseApi(course, { purchase, ...request })
    await finish(purchase)
  },
})
