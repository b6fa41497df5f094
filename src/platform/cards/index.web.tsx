import { useEffect, useEffectEvent, useRef, type ReactElement } from 'react'
import { loadScript } from '@/platform/browserScript'
import type { BillingDetails, CardFieldProps, Cards } from './types'

export type { BillingDetails, Cards } from './types'

/** In a browser the field that takes the card loads the provider's own script. */
export const CardProvider = ({ children }: { publishableKey: string; children: ReactElement }) => children

interface Element {
  mount(place: HTMLElement): void
  destroy(): void
  on(event: 'change', listener: (card: { complete: boolean }) => void): void
}
interface Reply {
  error?: { message?: string }
  paymentMethod?: { id: string }
  paymentIntent?: { status: string }
}
interface Provider {
  elements(): { create(kind: 'card', options: object): Element }
  createPaymentMethod(method: object): Promise<Reply>
  confirmCardPayment(clientSecret: string, payment: object): Promise<Reply>
}
declare global {
  interface Window {
    Stripe?: (publishableKey: string) => Provider
  }
}

const billed = ({ address, ...person }: BillingDetails) => {
  const { postalCode, ...place } = address ?? {}
  return { ...person, address: { ...place, postal_code: postalCode } }
}

const good = ({ error, ...reply }: Reply) => {
  if (error) throw new Error(error.message)
  return reply
}

const cardsOf = (provider: Provider, card: Element): Cards => ({
  createPaymentMethod: async (billing) =>
    good(await provider.createPaymentMethod({ type: 'card', card, billing_details: billed(billing) }))
      .paymentMethod!,
  async confirmPayment(clientSecret, billing) {
    const payment = { payment_method: { card, billing_details: billed(billing) } }
    return (
      good(await provider.confirmCardPayment(clientSecret, payment)).paymentIntent?.status === 'succeeded'
    )
  },
})

/** The one field that takes a card, drawn by the provider. */
export function CardField({ publishableKey, script, ...listeners }: CardFieldProps) {
  const place = useRef<HTMLDivElement>(null)
  const onChange = useEffectEvent(listeners.onChange)
  const onReady = useEffectEvent(listeners.onReady)
  useEffect(() => {
    let card: Element | undefined
    let isOpen = true
    loadScript(script).then(
      () => {
        if (!isOpen || !place.current) return
        const provider = window.Stripe!(publishableKey)
        card = provider.elements().create('card', { style: { base: { fontSize: '16px', color: '#1d2429' } } })
        card.on('change', ({ complete }) => onChange(complete))
        card.mount(place.current)
        onReady(cardsOf(provider, card))
      },
      () => undefined,
    )
    return () => {
      isOpen = false
      card?.destroy()
    }
  }, [publishableKey, script])
  return <div ref={place} style={{ minHeight: 24, padding: '12px 0' }} />
}
