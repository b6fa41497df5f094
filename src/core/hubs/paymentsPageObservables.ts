import type { Id } from '@/records/common'
import { pair, signal } from '@/core/hub'

type CardRecord = { id: Id; [more: string]: unknown }

/** The events of the payer's payment pages. */
export const paymentsPageObservables = {
  ...pair<boolean>()('getLoaderObservable', 'triggerLoaderObservable'),
  ...signal('getReloadPaymentMethodsObservable', 'triggerReloadPaymentMethodsObservable'),
  ...pair<{ paymentMethod: CardRecord; delete?: boolean }>()(
    'getStripePaymentMethodObservable',
    'triggerStripePaymentMethodObservable',
  ),
  ...pair<{ subscription: CardRecord; delete?: boolean }>()(
    'getStripeSubscriptionObservable',
    'triggerStripeSubscriptionObservable',
  ),
  ...pair<{ subscriptionID: Id; invoice: CardRecord; delete?: boolean }>()(
    'getStripeInvoiceObservable',
    'triggerStripeInvoiceObservable',
  ),
}
