export interface BillingDetails {
  name: string
  email: string
  phone: string
  address?: { city?: string; country?: string; state?: string; postalCode?: string; line1?: string }
}

/** The card provider: it alone sees the card that was typed into `CardField`. Refusals carry its own words. */
export interface Cards {
  createPaymentMethod(billing: BillingDetails): Promise<{ id: string }>
  /** Charges the card, under the secret of a payment; resolves with whether it is paid. */
  confirmPayment(clientSecret: string, billing: BillingDetails): Promise<boolean>
}

export interface CardFieldProps {
  /** Whether a whole card has been typed. */
  onChange(complete: boolean): void
  /** Called once the card can be used. */
  onReady(cards: Cards): void
  publishableKey: string
  /** The address of the provider's script for browsers. */
  script: string
}
