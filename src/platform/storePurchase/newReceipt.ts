interface Store {
  getReceiptDataIOS(): Promise<string | null>
  requestReceiptRefreshIOS(): Promise<string>
}

/** An iPhone may not have written its receipt yet when the first purchase is through. No failure undoes a purchase. */
export const newReceipt = async (store: Store): Promise<string | null | undefined> =>
  (await store.getReceiptDataIOS().catch(() => undefined)) ||
  store.requestReceiptRefreshIOS().catch(() => undefined)
