import { stripePublishableKey } from '@/core/services/env'
import { getEnterprise } from '@/core/user/session'

/** The key for the card provider; an institution may have an account of its own. */
export function publishableKey() {
  const { individualStripeGateway, stripeKey = '' } = getEnterprise()
  return individualStripeGateway ? stripeKey : stripePublishableKey
}
