import { arriving } from '@/platform/arriving'
import type { CheckoutOptions, CheckoutResult } from './types'

export type { CheckoutOptions, CheckoutResult } from './types'

/** Opens the order gateway's checkout; it fails when the payer gives up. */
export async function openCheckout(options: CheckoutOptions, _script: string): Promise<CheckoutResult> {
  const { default: checkout } = await arriving(() => import('react-native-razorpay'))
  return checkout.open(options)
}
