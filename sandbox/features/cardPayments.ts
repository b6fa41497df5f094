/*
 * Runs course subscriptions paid with a saved card or bank account, and lists the user's past
 * payments. A payment method comes first: the set-up route hands out a client secret, and the
 * method is stored once the callback brings its id. Subscribing then creates a subscription with
 * one open invoice, and paying that invoice settles the course. Lookups are limited to the
 * caller's own records, and changes are sent to the caller through `tell`.
 */
import type { Call } from '../kernel/call'
import { onCardPaid } from '../kernel/outside'
import { page } from '../kernel/paging'
import { tell } from '../kernel/realtime'
import { refuse } from '../kernel/refusal'
import { service } from '../kernel/router'
import { cards, subscriptions, type CardMethod, type CardSubscription } from '../seed/cards'
import { courses } from '../seed/courses'
import type { Person } from '../seed/people'
import { payments } from '../seed/payments'
import { viewCourse } from '../shared/course'
import { settle } from '../shared/enrolment'
import { reckon } from '../shared/fees'

/**
 * A fixed 30 days in milliseconds, not a calendar month: a period that starts on 1 March ends on
 * 31 March.
 */
const month = 30 * 86_400_000

const view = (call: Call, one: CardSubscription) => {
  const { id, name, time, icon } = viewCourse(call.world, courses(call.world).get(one.courseID)!, call.user)
  // Invoices are kept oldest first, so the last one gives the current period; with no invoice both
  // period fields are undefined.
  const newest = one.invoices.at(-1)
  return {
    id: one.id,
    status: one.status,
    time: one.time,
    cancelOn: one.cancelOn,
    currentPeriodStart: newest?.periodStart,
    currentPeriodEnd: newest?.periodEnd,
    plan: {
      productID: id,
      course: { id, name, time, icon },
      amount: one.amount,
      currency: one.currency,
      interval: 'month',
      intervalCount: 1,
    },
    paymentMethod: cards(call.world).get(one.method),
  }
}

const own = (call: Call) => subscriptions(call.world).where(({ user }) => user === call.user.id)
/**
 * Somebody else's subscription gets the same 404 as one that does not exist.
 */
const find = (call: Call, id: number) =>
  own(call).find((one) => one.id === id) ?? refuse(404, 'Subscription not found')

const ownCard = (call: Call, id: string): CardMethod => {
  const card = cards(call.world).get(id)
  // The optional chaining lets an unknown id and another user's method end in the same refusal.
  return card?.user === call.user.id ? card : refuse(404, 'Payment method not found')
}

/** What the provider says about a method that it has saved; its id ends in the number's last digits. */
function kept(user: Person, id: string): CardMethod {
  // "ba_6789" gives the kind "ba" and the digits "6789"; an id without an underscore leaves the
  // digits empty.
  const [kind, last4 = ''] = id.split('_')
  const billingDetails = {
    name: `${user.firstName} ${user.lastName}`,
    email: user.username ?? '',
    phone: user.phone ?? '',
  }
  const method = { id, user: user.id, billingDetails }
  // A kind other than "ba" is taken as a card. Only the bank account carries a next action, for
  // verifying it with microdeposits.
  return kind === 'ba'
    ? {
        ...method,
        type: 'us_bank_account',
        usBankAccount: { bankName: 'First Example Bank', last4, routingNumber: '110000000' },
        setupIntentStatus: 1,
        nextAction: {
          verifyWithMicrodeposits: { hostedVerificationUrl: 'https://cards.example.org/verify' },
        },
      }
    : {
        ...method,
        type: 'card',
        card: { last4, expMonth: 12, expYear: 2030, brand: 'Visa' },
        setupIntentStatus: 0,
      }
}

const changed = (call: Call, one: CardSubscription) =>
  tell(call.world, [call.user.id], 'stripe_subscription', () => ({
    subscription: view(call, one),
    delete: false,
  }))

// The routes act for the caller. The payment history too goes by `call.user`, not by the `:me` in
// its path, and puts the newest first by comparing the time strings.
service('classroom-service', {
  'GET /v1/payments/stripe/payment_methods': ({ world, user }) =>
    [...cards(world).values()].filter((card) => card.user === user.id),
  'DELETE /v1/payments/stripe/payment_methods/{id}': (call, { id }) => {
    const card = ownCard(call, id)
    // A subscription holds just the method's id and `view` looks it up each time, so a method must
    // stay while a subscription that is not canceled refers to it.
    if (own(call).some(({ method, status }) => method === id && status !== 'canceled')) {
      refuse(400, 'A subscription is paid with this card')
    }
    cards(call.world).delete(id)
    // Sends the card read before the deletion, since the store no longer has it.
    tell(call.world, [call.user.id], 'stripe_payment_method', () => ({ paymentMethod: card, delete: true }))
    return { message: 'Ok' }
  },
  'POST /v1/payments/stripe/setupIntent': (call) => {
    const clientSecret = `seti_${call.world.newId()}`
    // The client secret is the key that ties the later callback to this call. Nothing is stored
    // until it runs, so the client learns of the new method from the message, not from this
    // answer.
    onCardPaid(call.world, clientSecret, (id) => {
      const card = kept(call.user, id)
      cards(call.world).set(id, card)
      tell(call.world, [call.user.id], 'stripe_payment_method', () => ({
        paymentMethod: card,
        delete: false,
      }))
    })
    return { clientSecret }
  },

  'GET /v1/payments/stripe/subscriptions/:index/:size': (call, at) =>
    page(own(call), at, (one) => view(call, one)),
  'GET /v1/payments/stripe/subscriptions/:id': (call, { id }) => view(call, find(call, id)),
  'GET /v1/payments/stripe/subscriptions/:id/invoices': (call, { id }) => ({ body: find(call, id).invoices }),
  'DELETE /v1/payments/stripe/subscriptions/:id': (call, { id }) => {
    const one = find(call, id)
    // Refusing a second cancellation keeps the first end time from being overwritten.
    if (one.status === 'canceled') refuse(400, 'The subscription has ended')
    // The time of the call takes the place of the end date chosen when subscribing.
    Object.assign(one, { status: 'canceled', cancelOn: call.world.time() })
    changed(call, one)
    return { message: 'Ok' }
  },
  'POST /v1/payments/stripe/invoice/:id/pay': (call, { id }) => {
    // Refuses a method that is not the caller's before an invoice is looked for.
    ownCard(call, call.query.get('paymentMethodID') ?? '')
    // Invoices live inside their subscription, so the search runs through the caller's own and
    // finds the owner along with the invoice.
    const one = own(call).find(({ invoices }) => invoices.some((invoice) => invoice.id === id))
    const invoice = one?.invoices.find((each) => each.id === id)
    // The `return` lets the compiler treat both values as present from here on.
    if (!one || !invoice) return refuse(404, 'Invoice not found')
    if (invoice.status === 'paid') return refuse(400, 'The invoice is paid')
    // The new values are worked out before any is assigned, so `amountPaid` still sees the old
    // amount due: 500 due and 0 paid becomes 0 due and 500 paid.
    Object.assign(invoice, { status: 'paid', amountPaid: invoice.amountDue, amountDue: 0 })
    one.status = 'active'
    const course = courses(call.world).get(one.courseID)!
    settle(call, { course, fee: reckon(call.world, call.user, course) }, 'stripe')
    tell(call.world, [call.user.id], 'stripe_invoice', () => ({
      subscriptionID: one.id,
      invoice,
      delete: false,
    }))
    changed(call, one)
    return { message: 'Ok' }
  },
  'POST /v1/payments/course/:id/stripe/subscribe': (call, { id }) => {
    const { world, user } = call
    const course = courses(world).need(id, 'Course not found')
    const { id: method } = ownCard(call, call.text('paymentMethodID'))
    const wanted = call.headers.get('currency')
    const { total, currency } = reckon(world, user, course, call.note('couponCode'), undefined, wanted)
    // Opens with the whole total due and nothing paid; the coupon and the requested currency have
    // already gone into that total.
    const invoice = {
      id: world.newId(),
      status: 'open' as const,
      amountDue: total,
      amountPaid: 0,
      currency,
      time: world.time(),
      periodStart: world.time(),
      periodEnd: world.time(month),
    }
    // The subscription counts as active from the start, while its first invoice is still open. An
    // end of "2025-06-30" is stored as midnight at the beginning of that day.
    const one = subscriptions(world).add({
      id: world.newId(),
      user: user.id,
      courseID: id,
      status: 'active',
      amount: total,
      currency,
      time: world.time(),
      cancelOn: `${call.text('subscriptionEnd')}T00:00:00.000`,
      method,
      invoices: [invoice],
    })
    changed(call, one)
    // The client needs this id to call the route that pays the invoice.
    return { latestInvoice: invoice.id }
  },

  'GET /v1/users/:me/payments/enterprise/{enterprise}/history/paid/:index/:size': (call, at) =>
    page(
      payments(call.world)
        .where(({ user }) => user === call.user.id)
        .toSorted((a, b) => b.time.localeCompare(a.time)),
      at,
      ({ id, courseID, gateway, paidAmount, currency, offline, time }) => ({
        order_id: `order_${id}`,
        status: 'paid',
        gateway: gateway.toUpperCase(),
        amount: paidAmount,
        currency,
        offline,
        created_at: `${time}Z`,
        classroom: viewCourse(call.world, courses(call.world).get(courseID)!, call.user),
      }),
    ),
})
