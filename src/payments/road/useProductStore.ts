import { useEffect, useState } from 'react'
import { getInAppProductsApi } from '@/api/coursePurchase'
import { attempt } from '@/core/services/attempt'
import { isSignedIn } from '@/core/user/session'
import { closeStore, openStore, sellsInStore } from '@/platform/storePurchase'

/** Whether paying can begin: the iOS app first has to know what its store sells. */
export function useProductStore(readyWithoutProducts = false): boolean {
  // A visitor signs in before anything is bought.
  const needsStore = sellsInStore && isSignedIn()
  const [ready, setReady] = useState(!needsStore)
  useEffect(() => {
    if (!needsStore) return
    const leaving = new AbortController()
    let isOpen = true
    let connected = false
    async function prepare() {
      const products = (await attempt(getInAppProductsApi, { signal: leaving.signal }))?.ios ?? []
      const open = async () => {
        await openStore(products)
        connected = true
        if (!isOpen) await closeStore()
      }
      if (products.length) {
        // The phone's store has its bad moments, too.
        await attempt(open, { signal: leaving.signal, final: () => false })
      } else if (!readyWithoutProducts) return
      if (isOpen) setReady(true)
    }
    prepare().catch((error: unknown) => console.warn('The store is not available', error))
    return () => {
      isOpen = false
      leaving.abort()
      if (connected) void closeStore()
    }
  }, [needsStore, readyWithoutProducts])
  return ready
}
