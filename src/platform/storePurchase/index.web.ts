/*
 * Offers the same functions as the phone's store, but opening, buying, finishing and looking up
 * reject.
 */
import type { StorePurchase } from './types'

export * from './types'

export const sellsInStore = false

const none = () => Promise.reject(new Error('There is no store in a browser'))

export const openStore: (products: string[]) => Promise<void> = none
/**
 * It resolves, so that cleaning up after a failed openStore adds no second error.
 */
export const closeStore: () => Promise<void> = () => Promise.resolve()
export const buy: (product: string, order: string) => Promise<StorePurchase> = none
export const finish: (purchase: StorePurchase) => Promise<void> = none
export const unfinished: (order: string) => Promise<StorePurchase | undefined> = none
