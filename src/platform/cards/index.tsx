import { StripeProvider } from '@stripe/stripe-react-native'
import type { ReactElement } from 'react'

/** Gives the pages inside the device's card payments, under the account that the key names. */
export const CardProvider = ({ children, ...rest }: { publishableKey: string; children: ReactElement }) => (
  <StripeProvider {...rest}>{children}</StripeProvider>
)
