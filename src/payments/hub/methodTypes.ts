export const PaymentMethodTypes = { CARD: 'card', US_BANK_ACCOUNT: 'us_bank_account' } as const
export type PaymentMethodType = (typeof PaymentMethodTypes)[keyof typeof PaymentMethodTypes]
export const SetupIntentStatus = { VERIFIED: 0, REQUIRES_ACTION: 1 } as const
