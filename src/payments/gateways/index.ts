import type { PaymentGateway } from '@/records/fee'
import { freeGateway } from './freeGateway'
import type { Gateway } from './gateway'
import { orderGateway } from './orderGateway'
import { storeGateway } from './storeGateway'

/** Every name that the services give a way of paying. Cards have a page of their own, and some pay outside the app. */
export const gateways: Record<PaymentGateway, Gateway | 'card page' | 'outside'> = {
  RAZORPAY: orderGateway,
  SKIP_GATEWAY: freeGateway,
  IOS_IN_APP_PURCHASE: storeGateway,
  STRIPE: 'card page',
  NONE: 'outside',
}
