import type { FileRefRecord, Id } from './common'

/** A card or bank account kept at the card provider. */
export interface PaymentMethodRecord {
  id?: string
  type?: 'card' | 'us_bank_account'
  card?: { last4?: string; expMonth?: number; expYear?: number; brand?: string }
  usBankAccount?: { bankName?: string; last4?: string; routingNumber?: string }
  billingDetails?: { name?: string; email?: string; phone?: string }
  /** 0 when it can be used, 1 while the payer still has to verify it. */
  setupIntentStatus?: number
  nextAction?: { verifyWithMicrodeposits?: { hostedVerificationUrl?: string } }
}

export interface CardSubscriptionRecord {
  id: Id
  status?: string
  time?: string
  cancelOn?: string
  currentPeriodStart?: string
  currentPeriodEnd?: string
  plan?: {
    productID?: Id
    course?: { name?: string; time?: string; icon?: FileRefRecord }
    amount?: number
    currency?: string
    interval?: string
    intervalCount?: number
  }
  paymentMethod?: PaymentMethodRecord
}

export interface InvoiceRecord {
  id: Id
  status?: string
  currency?: string
  amountDue?: number
  amountPaid?: number
  time?: string
  periodStart?: string
  periodEnd?: string
}

/** One payment of the user's history. */
export interface PaymentOrderRecord {
  order_id: string
  status?: 'paid' | 'created' | 'cancelled' | 'failed'
  gateway?: string
  amount?: number
  currency?: string
  writeOffAmount?: number
  offline?: boolean
  created_at?: string
  classroom?: { name?: string; time?: string; icon?: FileRefRecord }
}

/** An order made at the order gateway; its checkout takes these as they are. */
export interface OrderRecord {
  orderID: string
  amount: number
  currency: string
}
