import { loadScript } from '@/platform/browserScript'
import type { CheckoutOptions, CheckoutResult } from './types'

export type { CheckoutOptions, CheckoutResult } from './types'

interface Gateway {
  open(): void
}
interface Options extends CheckoutOptions {
  handler(result: CheckoutResult): void
  modal: { ondismiss(): void }
}
declare global {
  interface Window {
    Razorpay?: new (options: Options) => Gateway
  }
}

/** Opens the order gateway's checkout; it fails when the payer gives up. */
export async function openCheckout(options: CheckoutOptions, script: string): Promise<CheckoutResult> {
  await loadScript(script)
  return new Promise((handler, reject) => {
    const ondismiss = () => reject(new Error('Payment cancelled'))
    const checkout = new window.Razorpay!({ ...options, handler, modal: { ondismiss } })
    checkout.open()
  })
}
