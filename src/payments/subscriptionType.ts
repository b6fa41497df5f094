/** What the page for cards and bank accounts is opened for. */
export const SubscriptionType = { ADD_PAYMENT_METHOD: 0, SUBSCRIBE_TO_PAYMENT: 1, PAY_INVOICE: 2 } as const
