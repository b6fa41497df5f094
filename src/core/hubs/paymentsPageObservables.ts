import type { Id } from '@/records/common'
import type { CardSubscriptionRecord, InvoiceRecord, PaymentMethodRecord } from '@/records/payment'
import type { BankAccountRecord } from '@/records/user'
import { pair, signal } from './hub'

/** Each bank account that was saved. */
export const { getBankDetailsObservable, triggerBankDetailsObservable } = pair<BankAccountRecord>()(
  'getBankDetailsObservable',
  'triggerBankDetailsObservable',
)

/** The events of the payer's payment pages. */
export const paymentsPageObservables = {
  ...pair<boolean>()('getLoaderObservable', 'triggerLoaderObservable'),
  ...signal('getReloadPaymentMethodsObservable', 'triggerReloadPaymentMethodsObservable'),
  ...pair<{ paymentMethod: PaymentMethodRecord; delete?: boolean }>()(
    'getStripePaymentMethodObservable',
    'triggerStripePaymentMethodObservable',
  ),
  ...pair<{ subscription: CardSubscriptionRecord; delete?: boolean }>()(
    'getStripeSubscriptionObservable',
    'triggerStripeSubscriptionObservable',
  ),
  ...pair<{ subscriptionID: Id; invoice: InvoiceRecord; delete?: boolean }>()(
    'getStripeInvoiceObservable',
    'triggerStripeInvoiceObservable',
  ),
}
