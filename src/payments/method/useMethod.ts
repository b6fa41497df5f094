/*
 * Turns the filled-in form into a payment method and, unless one is only being added, into a
 * payment. `submit` pays at once with a saved method; a new card is saved first and then paid with
 * or added. A bank account takes two steps: `submit` collects it and asks for the mandate, and
 * `confirmAccount` finishes with the secret held since then. Both go through `run`, which reports
 * failures to the page, and both share the secrets and the card in `held`.
 */
import { useRef } from 'react'
import { updateAddressApi } from '@/api/contactDetails'
import { createSetupIntentApi } from '@/api/payments'
import { failureText } from '@/core/services/failure'
import { observables } from '@/core/hubs/observables'
import { paymentsPageObservables } from '@/core/hubs/paymentsPageObservables'
import { pageObservable } from '@/core/hubs/profilePageObservable'
import { sessionNumber } from '@/core/user/session'
import { showToast } from '@/core/common/toast'
import { PaymentMethodTypes, type PaymentMethodType } from '@/payments/hub/methodTypes'
import type { PaymentsRoutes } from '@/payments/params'
import { usePaying } from '@/payments/road/usePaying'
import { SubscriptionType } from '@/payments/subscriptionType'
import type { BillingDetails, Cards, Deposits } from '@/platform/cards'
import { knownTown } from '@/ui/form/knownTown'
import type { MethodValues } from './methodForm'
import { wait, type useBill } from './useBill'

interface Page {
  failed(message: string): void
  /** The payer must allow the account to be debited. */
  askMandate(): void
  /** The account waits for deposits. */
  showDeposits(kind: Deposits): void
  close(): void
}

/** Saves a card or a bank account with the card provider; a saved one goes on to `payBill`. */
export function useMethod(
  { type, productDetails }: PaymentsRoutes['AddPaymentMethod'],
  payBill: ReturnType<typeof useBill>['pay'],
  page: Page,
) {
  const { paying, covers, pay, leave } = usePaying(productDetails?.id, page.close)
  // A ref, because a later press must find these values whatever was rendered in between, and
  // changing them needs no new render.
  const held = useRef({
    // A secret is good for one method of its kind.
    secrets: new Map<PaymentMethodType, string>(),
    card: undefined as string | undefined,
  })

  async function run(work: Parameters<typeof pay>[0]) {
    const session = sessionNumber
    try {
      await pay(work)
    } catch (error) {
      // A failure that arrives after the session has ended is dropped, including the one that
      // `wait` throws for that reason.
      if (session !== sessionNumber) return
      // Takes back the `true` that `submit` may have sent before the work began.
      observables.triggerStripeSubscriptionInitiatedObservable(false)
      page.failed(error instanceof Error ? error.message : failureText(error))
    }
  }

  // Asks for a secret only when none of this kind is held. A failed request stores nothing, so the
  // next press asks again.
  async function secretFor(kind: PaymentMethodType): Promise<string> {
    const { secrets } = held.current
    if (!secrets.has(kind)) secrets.set(kind, (await createSetupIntentApi(kind)).clientSecret)
    return secrets.get(kind)!
  }

  async function saveAddress(values: MethodValues) {
    const town = await knownTown(values)
    const { streetAddress, postCode } = values
    const stored = await updateAddressApi({ town, streetAddress, postCode })
    pageObservable.triggerAddressObservable({ currentAddress: null, permanentAddress: stored })
    return stored
  }

  /** Resolves with the provider's id for the card. */
  async function saveCard(cards: Cards, values: MethodValues): Promise<string> {
    // Comes before the check for a held card, so a changed address is stored even when the card
    // isn't sent again.
    const address = await saveAddress(values)
    // It is saved already when only the payment after it was refused.
    if (held.current.card) return held.current.card
    const { town: city, countryCode: country, state, streetAddress = '' } = address
    const billing: BillingDetails = {
      name: values.name.trim(),
      email: values.email.trim(),
      phone: values.phone.trim(),
      address: {
        city,
        country,
        state,
        postalCode: values.postCode.trim(),
        line1: streetAddress.trim(),
      },
    }
    const secret = await secretFor(PaymentMethodTypes.CARD)
    // If this fails, the secret is still held and serves the next press.
    const { id } = await cards.createPaymentMethod(billing)
    // It may be saved though its answer gets lost.
    held.current.secrets.delete(PaymentMethodTypes.CARD)
    await cards.saveCard(secret, id, billing)
    // Set only once the provider has confirmed. After a failure it stays empty, and the next press
    // goes through the saving again.
    held.current.card = id
    return id
  }

  const reloadMethods = () => paymentsPageObservables.triggerReloadPaymentMethodsObservable(true)
  const added = () => {
    showToast('Payment method added successfully')
    reloadMethods()
    leave()
  }

  return {
    paying,
    covers,
    reloadMethods,
    /** Another card has been typed. */
    cardChanged: () => void (held.current.card = undefined),
    /** A saved method needs nothing from the provider. */
    submit: (cards: Cards | undefined, values: MethodValues) =>
      run(async (taken) => {
        const { saved, kind } = values
        // Leaves the page only when the bill resolves; a rejection goes to `run` and the page
        // stays open.
        const payWith = async (method: string) => {
          await payBill(method, values.end, taken)
          leave()
        }
        if (type === SubscriptionType.SUBSCRIBE_TO_PAYMENT)
          observables.triggerStripeSubscriptionInitiatedObservable(true)
        if (saved) return payWith(String(saved.id))
        if (!cards) return
        if (kind === PaymentMethodTypes.CARD) {
          const card = await saveCard(cards, values)
          if (type !== SubscriptionType.ADD_PAYMENT_METHOD) return payWith(card)
          // The new card may not be listed yet, so the reload in `added` comes after a pause.
          await wait(2000)
          return added()
        }
        // A bank account isn't paid with here. The secret stays in `held`, so that
        // `confirmAccount` can confirm the same account; when nothing was collected, the page just
        // stays.
        await saveAddress(values)
        const person = { name: values.name.trim(), email: values.email.trim() }
        if (await cards.collectBankAccount(await secretFor(kind), person)) page.askMandate()
      }),
    /** The payer has allowed the account to be debited. */
    confirmAccount: (cards: Cards, { name, email, account, routing, holder }: MethodValues) =>
      run(async () => {
        const secret = await secretFor(PaymentMethodTypes.US_BANK_ACCOUNT)
        // Dropped before the confirmation, as with a card: if the answer gets lost, another try
        // starts with a new secret.
        held.current.secrets.delete(PaymentMethodTypes.US_BANK_ACCOUNT)
        const { saved, deposits } = await cards.confirmBankAccount(secret, {
          name: name.trim(),
          email: email.trim(),
          accountNumber: account,
          routingNumber: routing,
          holder,
        })
        // Three outcomes: a saved account is added to the list, one that waits for deposits is
        // handed to the page, and with neither the page is left.
        if (saved) {
          await wait(2000)
          added()
        } else if (deposits) page.showDeposits(deposits)
        else leave()
      }),
  }
}
