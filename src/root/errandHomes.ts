import { arriving } from '@/platform/arriving'

/** Where each kind of errand is defined: one that an earlier run has left is sent before anybody opens its pages. */
export const errandHomes: Record<string, () => Promise<unknown>> = {
  assessment: () => arriving(() => import('@/assessments/attempts/handIn')),
  classEnd: () => arriving(() => import('@/liveclass/conference/classEnds')),
  download: () => arriving(() => import('@/resources/offline/downloads')),
  tokenEnd: () => arriving(() => import('@/api/sessionTokens')),
  payment: () => arriving(() => import('@/payments/road/proofs')),
  unseenPayment: () => arriving(() => import('@/payments/road/unseen')),
  cardIntent: () => arriving(() => import('@/payments/card/cardIntents')),
  order: () => arriving(() => import('@/payments/road/orders')),
  checkout: () => arriving(() => import('@/payments/gateways/orderGateway')),
  storePurchase: () => arriving(() => import('@/payments/gateways/storeGateway')),
  subscription: () => arriving(() => import('@/payments/method/owed')),
  watchEnd: () => arriving(() => import('@/courses/player/watchEnds')),
}
