/** The store's own record of a purchase; the services check its receipt. */
export interface StorePurchase {
  id: string
  transactionReceipt?: string
  originalJson?: string
  [more: string]: unknown
}

/** The payer closed the store's sheet. */
export class PurchaseCancelled extends Error {}
