import { useEffect, useRef, useState } from 'react'
import { updateAddressApi } from '@/api/contactDetails'
import { getCourseById } from '@/api/courses'
import { createSetupIntentApi, payAnInvoiceApi, subscribeToPaymentViaStripeApi } from '@/api/payments'
import { failureText } from '@/core/services/failure'
import { observables } from '@/core/hubs/observables'
import { readRecord } from '@/core/kept/cache'
import { paymentsPageObservables } from '@/core/hubs/paymentsPageObservables'
import { pageObservable } from '@/core/hubs/profilePageObservable'
import { auth, sessionNumber } from '@/core/user/session'
import { showToast } from '@/core/common/toast'
import { PaymentMethodTypes, type PaymentMethodType } from '@/payments/hub/methodTypes'
import type { PaymentsRoutes } from '@/payments/params'
import { dearer, dearerText } from '@/payments/road/dearer'
import { announce, isPaidAlready, paidState, sayPaidAlready } from '@/payments/road/settle'
import { payOnce, useIsUnderWay } from '@/payments/road/underWay'
import { noteUnseen, untilSeen } from '@/payments/road/unseen'
import { SubscriptionType } from '@/payments/subscriptionType'
import type { BillingDetails, Cards, Deposits } from '@/platform/cards'
import type { FeeCalculationRecord } from '@/records/fee'
import { knownTown } from '@/ui/form/knownTown'
import { isInvoicePaid, subscribed } from './invoices'
import type { MethodValues } from './methodForm'

/** The provider tells the institution in its own time. What waits for that ends with the session. */
function wait(time: number): Promise<void> {
  const session = sessionNumber
  return new Promise((resolve) => setTimeout(() => session === sessionNumber && resolve(), time))
}

interface Page {
  failed(message: string): void
  /** The payer must allow the account to be debited. */
  askMandate(): void
  /** The account waits for deposits. */
  showDeposits(kind: Deposits): void
  /** It costs more than the payer has seen: nothing was charged. */
  dearer(fee: FeeCalculationRecord): void
  close(): void
}

/** Saves a card or a bank account with the card provider, and pays with one. */
export function useMethod({ type, productDetails }: PaymentsRoutes['AddPaymentMethod'], page: Page) {
  const [busy, setBusy] = useState(false)
  const [isSubscribed, setIsSubscribed] = useState(false)
  const isElsewhere = useIsUnderWay(productDetails?.id ?? '')
  const held = useRef({
    open: true,
    busy: false,
    // A secret is good for one method of its kind.
    secrets: new Map<PaymentMethodType, string>(),
    card: undefined as string | undefined,
    invoice: productDetails?.invoiceID,
  })
  useEffect(() => {
    const { current } = held
    current.open = true
    return () => void (current.open = false)
  }, [])

  async function run(work: () => Promise<void>) {
    const { current } = held
    if (current.busy) return
    current.busy = true
    setBusy(true)
    const session = sessionNumber
    const end = () => {
      current.busy = false
      setBusy(false)
    }
    try {
      // One payment for a course at a time, whichever page began it.
      await (productDetails ? payOnce(productDetails.id, work) : work())
      end()
    } catch (error) {
      end()
      if (session !== sessionNumber) return
      observables.triggerStripeSubscriptionInitiatedObservable(false)
      page.failed(error instanceof Error ? error.message : failureText(error))
    }
  }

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
    const { id } = await cards.createPaymentMethod(billing)
    await cards.saveCard(secret, id, billing)
    held.current.secrets.delete(PaymentMethodTypes.CARD)
    held.current.card = id
    return id
  }

  const reloadMethods = () => paymentsPageObservables.triggerReloadPaymentMethodsObservable(true)
  const added = () => {
    showToast('Payment method added successfully')
    reloadMethods()
    if (held.current.open) page.close()
  }

  async function pay(method: string, end: string) {
    const { id: courseId, couponCode = '', shown, price, currency, askedIn } = productDetails!
    const subscribes = type === SubscriptionType.SUBSCRIBE_TO_PAYMENT
    const before = shown && paidState(shown)
    const payer = auth.id
    if (subscribes && !held.current.invoice) {
      // An answer that was lost, also with the app, must not lead to a second subscription.
      const { open: found, isPaying } = await subscribed(courseId)
      if (!found && (isPaying || (shown && (await isPaidAlready(shown))))) {
        // The course may not show it yet.
        if (isPaying) sayPaidAlready()
        return held.current.open ? page.close() : undefined
      }
      const now = found ? undefined : await dearer(courseId, { total: price, currency, askedIn }, {})
      if (now) {
        if (held.current.open) page.dearer(now)
        throw new Error(dearerText(now))
      }
      const subscription = { couponCode, paymentMethodID: method, subscriptionEnd: end }
      held.current.invoice =
        found ??
        (await subscribeToPaymentViaStripeApi(courseId, subscription)
          .then(({ latestInvoice }) => latestInvoice)
          .catch(async (error: unknown) => {
            const made = await subscribed(courseId).catch(() => undefined)
            if (made?.open === undefined) throw error
            return made.open
          }))
      setIsSubscribed(true)
    }
    const { invoice } = held.current
    if (invoice) {
      await payAnInvoiceApi(invoice, method).catch(async (error: unknown) => {
        if (!(await isInvoicePaid(courseId, invoice).catch(() => false))) throw error
      })
    }
    if (before) await noteUnseen(payer, courseId, before)
    if (invoice) await wait(5000)
    const session = sessionNumber
    // Paid is paid: when the course can't be read now, its own pages load it.
    const course = await readRecord('course', courseId, getCourseById).catch(() => undefined)
    if (session !== sessionNumber) return
    if (course) announce(course)
    showToast(subscribes ? 'Subscription completed successfully' : 'Paid successfully')
    if (held.current.open) page.close()
    if (before) await untilSeen(courseId)
  }

  return {
    busy: busy || isElsewhere,
    /** The subscription exists: only its first payment is still due. */
    isSubscribed,
    reloadMethods,
    /** Another card has been typed. */
    cardChanged: () => void (held.current.card = undefined),
    /** A saved method needs nothing from the provider. */
    submit: (cards: Cards | undefined, values: MethodValues) =>
      run(async () => {
        const { saved, kind } = values
        if (type === SubscriptionType.SUBSCRIBE_TO_PAYMENT)
          observables.triggerStripeSubscriptionInitiatedObservable(true)
        if (saved) return pay(String(saved.id), values.end)
        if (!cards) return
        if (kind === PaymentMethodTypes.CARD) {
          const card = await saveCard(cards, values)
          if (type !== SubscriptionType.ADD_PAYMENT_METHOD) return pay(card, values.end)
          await wait(2000)
          return added()
        }
        await saveAddress(values)
        const person = { name: values.name.trim(), email: values.email.trim() }
        if (await cards.collectBankAccount(await secretFor(kind), person)) page.askMandate()
      }),
    /** The payer has allowed the account to be debited. */
    confirmAccount: (cards: Cards, { name, email, account, routing, holder }: MethodValues) =>
      run(async () => {
        const { saved, deposits } = await cards.confirmBankAccount(
          await secretFor(PaymentMethodTypes.US_BANK_ACCOUNT),
          {
            name: name.trim(),
            email: email.trim(),
            accountNumber: account,
            routingNumber: routing,
            holder,
          },
        )
        held.current.secrets.delete(PaymentMethodTypes.US_BANK_ACCOUNT)
        if (saved) {
          await wait(2000)
          added()
        } else if (deposits) page.showDeposits(deposits)
        else if (held.current.open) page.close()
      }),
  }
}
