import {
  CardField as ProviderField,
  confirmPayment,
  createPaymentMethod,
  StripeProvider,
} from '@stripe/stripe-react-native'
import { useEffect, useEffectEvent, type ReactElement } from 'react'
import type { BillingDetails, CardFieldProps, Cards } from './types'

export type { BillingDetails, Cards } from './types'

/** Gives the pages inside the device's card payments, under the account that the key names. */
export const CardProvider = ({ children, ...rest }: { publishableKey: string; children: ReactElement }) => (
  <StripeProvider {...rest}>{children}</StripeProvider>
)

const card = (billingDetails: BillingDetails) =>
  ({ paymentMethodType: 'Card', paymentMethodData: { billingDetails } }) as const

const cards: Cards = {
  async createPaymentMethod(billing) {
    const { paymentMethod, error } = await createPaymentMethod(card(billing))
    if (error) throw new Error(error.message)
    return paymentMethod
  },
  async confirmPayment(clientSecret, billing) {
    const { paymentIntent, error } = await confirmPayment(clientSecret, card(billing))
    if (error) throw new Error(error.message)
    return paymentIntent.status === 'Succeeded'
  },
}

/** The one field that takes a card, drawn by the provider. */
export function CardField({ onChange, onReady }: CardFieldProps) {
  const ready = useEffectEvent(() => onReady(cards))
  useEffect(() => ready(), [])
  return (
    <ProviderField
      postalCodeEnabled
      placeholders={{ number: '4242 4242 4242 4242' }}
      cardStyle={{ backgroundColor: '#ffffff', textColor: '#1d2429', fontSize: 16 }}
      style={{ height: 48 }}
      onCardChange={({ complete, expiryMonth, expiryYear }) =>
        onChange(complete && !!expiryMonth && !!expiryYear)
      }
    />
  )
}
