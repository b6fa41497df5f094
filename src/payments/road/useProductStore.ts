import { useEffect, useState } from 'react'
import { getInAppProductsApi } from '@/api/coursePurchase'
import { closeStore, openStore, sellsInStore } from '@/platform/storePurchase'

/** Whether paying can begin: the iOS app first has to know what its store sells. */
export function useProductStore(readyWithoutProducts = false): boolean {
  const [ready, setReady] = useState(!sellsInStore)
  useEffect(() => {
    if (!sellsInStore) return
    let isOpen = true
    let connected = false
    async function prepare() {
      const products = (await getInAppProductsApi())?.ios ?? []
      if (products.length) {
        await openStore(products)
        connected = true
        if (!isOpen) return closeStore()
      } else if (!readyWithoutProducts) return
      if (isOpen) setReady(true)
    }
    prepare().catch((error: unknown) => console.warn('The store is not available', error))
    return () => {
      isOpen = false
      if (connected) void closeStore()
    }
  }, [readyWithoutProducts])
  return ready
}
