/** What the order gateway's checkout is opened with. */
export interface CheckoutOptions {
  description: string
  currency: string
  amount: number
  key: string
  name: string
  order_id: string
  prefill: { email?: string; contact?: string; name: string }
}

export interface CheckoutResult {
  razorpay_payment_id: string
  razorpay_signature: string
}
