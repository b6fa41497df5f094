/** Where each kind of errand is defined: one that an earlier run has left is sent before anybody opens its pages. */
export const errandHomes: Record<string, () => Promise<unknown>> = {
  assessment: () => import('@/assessments/attempts/handIn'),
  classEnd: () => import('@/liveclass/conference/classEnds'),
  download: () => import('@/resources/offline/downloads'),
  tokenEnd: () => import('@/api/sessionTokens'),
  payment: () => import('@/payments/road/proofs'),
  cardIntent: () => import('@/payments/card/cardIntents'),
  storeOrder: () => import('@/payments/gateways/storeOrders'),
  watchEnd: () => import('@/courses/player/watchEnds'),
}
