/*
 * Holds the sandbox's stored payment methods and the course fees charged to them. Both stores
 * belong to one world, and a subscription points to its card by the text key of the `cards` map,
 * so the two must agree on that key.
 */
import { perWorld, type World } from '../kernel/world'
import { table } from '../kernel/table'

/** A card that a user has left with the card provider. */
export interface CardMethod {
  id: string
  user: number
  type: 'card' | 'us_bank_account'
  card?: { last4: string; expMonth: number; expYear: number; brand: string }
  usBankAccount?: { bankName: string; last4: string; routingNumber: string }
  billingDetails: { name: string; email: string; phone: string }
  setupIntentStatus: 0 | 1
  nextAction?: { verifyWithMicrodeposits: { hostedVerificationUrl: string } }
}

/** The provider names them by texts. */
export const cards = perWorld(
  () =>
    new Map<string, CardMethod>([
      [
        'pm_4242_1',
        {
          id: 'pm_4242_1',
          user: 107,
          type: 'card',
          card: { last4: '4242', expMonth: 3, expYear: 2029, brand: 'Visa' },
          billingDetails: {
            name: 'Rohan Kapoor',
            email: 'rohan.kapoor@greenridge.example',
            phone: '+919845012345',
          },
          setupIntentStatus: 0,
        },
      ],
    ]),
)

export interface Invoice {
  id: number
  status: 'open' | 'paid'
  amountDue: number
  amountPaid: number
  currency: string
  time: string
  periodStart: string
  periodEnd: string
}
/** A fee that a card pays by itself. */
export interface CardSubscription {
  id: number
  user: number
  courseID: number
  status: 'active' | 'past_due' | 'canceled'
  amount: number
  currency: string
  time: string
  cancelOn?: string
  method: string
  invoices: Invoice[]
}

/**
 * The whole amount sits either in `amountDue` or in `amountPaid`, never split. A period lasts 30
 * days and begins `months` * 30 days ago: 2 gives 60 to 30 days ago, and 0 begins now and ends 30
 * days ahead.
 */
const invoice = (world: World, id: number, amount: number, months: number, open = false): Invoice => ({
  id,
  status: open ? 'open' : 'paid',
  amountDue: open ? amount : 0,
  amountPaid: open ? 0 : amount,
  currency: 'INR',
  time: world.daysAgo(months * 30, id),
  periodStart: world.daysAgo(months * 30),
  periodEnd: world.daysAgo((months - 1) * 30),
})

/**
 * Invoices run from oldest to newest, with ids 8812, 8811 and 8810. Just the newest is open, which
 * fits the status `past_due`. A negative argument to `daysAgo` lies ahead, so `cancelOn` is 270
 * days from now.
 */
export const subscriptions = table<CardSubscription>((world) => [
  {
    id: 8801,
    user: 107,
    courseID: 405,
    status: 'past_due',
    amount: 3200,
    currency: 'INR',
    time: world.daysAgo(90, 8801),
    cancelOn: world.daysAgo(-270),
    method: 'pm_4242_1',
    invoices: [2, 1, 0].map((months) => invoice(world, 8810 + months, 3200, months, months === 0)),
  },
])
