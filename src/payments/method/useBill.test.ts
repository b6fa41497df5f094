/*
 * Runs `useBill` against services that live in a few variables: the fee, the course, one
 * subscription with its invoice, and the list of what was charged. The mocked calls read these
 * variables when they are called, so a test can change what the services hold between two presses.
 * `open` mounts a page and lets its first load finish; `press` pays and moves the fake clock past
 * the wait inside `pay`. The tests then compare the shown bill, the entries in `charged` and the
 * number of subscription requests.
 */
import { act, renderHook } from '@testing-library/react-native'
import { calculateCourseFeeApi } from '@/api/coursePurchase'
import { getCourseById } from '@/api/courses'
import {
  getAllSubscriptionsApi,
  getInvoicesOfSubscriptionApi,
  payAnInvoiceApi,
  subscribeToPaymentViaStripeApi,
} from '@/api/payments'
import { queryClient } from '@/core/kept/cache'
import { setAuth } from '@/core/user/session'
import { sayProcessing } from '@/payments/road/sayProcessing'
import { isUnderWay } from '@/payments/road/underWay'
import type { CourseRecord } from '@/records/course'
import { useBill } from './useBill'

jest.mock('@/api/coursePurchase')
jest.mock('@/api/courses')
jest.mock('@/api/payments')
jest.mock('@/payments/road/sayProcessing')

const lost = { message: 'Network request failed' }
const shown: CourseRecord = {
  id: 1,
  plan: { planStart: '2026-01-01T00:00:00', planExpiry: '2026-05-01T00:00:00' },
}
/** Of it the services tell no more than that. */
const former = { id: 3, status: 'canceled', plan: { productID: 1 } }
/**
 * Differs from `shown` only in the expiry, which moves from 1 May to 1 June: to the page that
 * means the fee was paid meanwhile.
 */
const paidOn = { ...shown, plan: { ...shown.plan, planExpiry: '2026-06-01T00:00:00' } }

/** What the services hold. */
let fee: { total: number; currency: string }
let course: CourseRecord
let subscription:
  | { id: number; status: string; plan: { productID: number; amount?: number }; cancelOn?: string }
  | undefined
let invoice: { id: number; status: string; amountDue?: number; currency: string }
let charged: string[]
/**
 * Counted up before each test, so the first one pays as 101. Tests that set a payer of their own
 * take 2, 3 or 9, which this count never reaches.
 */
let payer = 100

/**
 * The amount is copied from `fee` at this moment, so a later change of the fee leaves the open
 * invoice as it is.
 */
const subscribe = async () => {
  subscription = { id: 4, status: 'active', plan: { productID: 1 } }
  invoice = { id: 7, status: 'open', amountDue: fee.total, currency: fee.currency }
  return { latestInvoice: 7 }
}
/**
 * Takes the amount from the invoice and not from `fee`, so `charged` tells what was really paid. A
 * paid invoice is refused with 400 and adds no entry.
 */
const charge = async () => {
  if (invoice.status === 'paid') throw { status: 400, message: 'The invoice is paid' }
  invoice.status = 'paid'
  charged.push(`${invoice.amountDue} ${invoice.currency}`)
}

beforeEach(() => {
  jest.useFakeTimers()
  queryClient.clear()
  // Nothing is left of the payments before.
  setAuth({ id: ++payer, token: 't' })
  fee = { total: 5, currency: 'USD' }
  course = shown
  subscription = undefined
  charged = []
  jest
    .mocked(calculateCourseFeeApi)
    .mockImplementation(async (_course, _request, askedIn) => ({ ...fee, askedIn }))
  jest.mocked(getCourseById).mockImplementation(async () => course)
  jest.mocked(getAllSubscriptionsApi).mockImplementation(async () => ({
    body: subscription ? [former, subscription] : [former],
    length: 1,
  }))
  jest.mocked(getInvoicesOfSubscriptionApi).mockImplementation(async (id) => {
    // Whoever asks for the invoices of the canceled subscription gets this failure, and must still
    // find those of the other one.
    if (id === former.id) throw { status: 404 }
    // A copy, since `charge` changes the invoice in place: an answer given earlier must not turn
    // to "paid" afterwards.
    return { body: [{ ...invoice }], length: 1 }
  })
  // The reset drops the call counts and any one-time answer left over; without it the expected
  // number of requests would include those of earlier tests.
  jest.mocked(subscribeToPaymentViaStripeApi).mockReset().mockImplementation(subscribe)
  jest.mocked(payAnInvoiceApi).mockReset().mockImplementation(charge)
})

async function open(invoiceID?: number) {
  const productDetails = { id: 1, name: 'French', price: 5, currency: 'USD', askedIn: '', shown, invoiceID }
  const { result } = renderHook(() => useBill({ type: invoiceID ? 2 : 1, productDetails }))
  // Moves no time, but lets the first load settle, so that `bill` shows what is owed and not just
  // what the route brought along.
  await act(() => jest.advanceTimersByTimeAsync(0))
  return {
    bill: () => `${result.current.total} ${result.current.currency}`,
    isMade: () => result.current.isMade,
    /** Resolves with why it failed. */
    async press() {
      let failure: unknown
      await act(async () => {
        // The failure is caught here and handed back as text, so a press that succeeds gives
        // undefined.
        const done = result.current.pay('pm_1', '2027-01-31', () => {}).catch((error) => (failure = error))
        // Must outlast the 5000 ms that `pay` waits after a charge. The clock moves before `done`
        // is awaited; the other way round the test would hang, as nothing else moves it.
        await jest.advanceTimersByTimeAsync(6000)
        await done
      })
      return (failure as Error | undefined)?.message
    },
  }
}

/**
 * What changes after the page was opened at 5 USD, and the bill that the first press must show and
 * the second must charge.
 */
const changes: [what: string, change: () => void, charges: string][] = [
  ['is higher', () => (fee = { total: 9, currency: 'USD' }), '9 USD'],
  ['is lower', () => (fee = { total: 4, currency: 'USD' }), '4 USD'],
  ['is in another currency', () => (fee = { total: 5, currency: 'AED' }), '5 AED'],
  [
    'is invoiced otherwise than it was reckoned',
    () =>
      jest.mocked(subscribeToPaymentViaStripeApi).mockImplementation(async () => {
        // The subscription is made at 5 USD and its invoice then turns to INR. So the first press
        // does subscribe, and is stopped only by the second check, on the invoice itself.
        const reply = await subscribe()
        invoice.currency = 'INR'
        return reply
      }),
    '5 INR',
  ],
]
test.each(changes)('a fee that %s is shown first, and charged by the next press', async (_, change, now) => {
  const page = await open()
  expect(page.bill()).toBe('5 USD')
  change()
  expect(await page.press()).toMatch(/^The fee has changed to/)
  expect([page.bill(), charged]).toEqual([now, []])
  expect(await page.press()).toBeUndefined()
  expect(charged).toEqual([now])
  // Holds for all four rows: with a changed fee the first press stops before subscribing, and with
  // a changed invoice the second press pays the one that exists.
  expect(subscribeToPaymentViaStripeApi).toHaveBeenCalledTimes(1)
  expect(jest.mocked(subscribeToPaymentViaStripeApi).mock.calls[0]![2]).toBe('')
})

test('a subscription whose first payment is still open is shown and paid as it was made', async () => {
  await subscribe()
  // Set after the subscription was made at 5 USD, so a page that reckoned the fee anew would show
  // 3 USD.
  fee = { total: 3, currency: 'USD' }
  const page = await open()
  expect([page.bill(), page.isMade()]).toEqual(['5 USD', true])
  expect(await page.press()).toBeUndefined()
  expect(charged).toEqual(['5 USD'])
  expect(subscribeToPaymentViaStripeApi).not.toHaveBeenCalled()
})

test('an invoice without an amount shows that of its subscription', async () => {
  await subscribe()
  subscription!.plan.amount = 5
  invoice.amountDue = undefined
  fee = { total: 3, currency: 'USD' }
  expect((await open()).bill()).toBe('5 USD')
})

test('after a declined card the same invoice is paid, unless somebody has paid the fee meanwhile', async () => {
  jest.mocked(payAnInvoiceApi).mockRejectedValueOnce({ status: 402, message: 'Your card was declined.' })
  const page = await open()
  expect(await page.press()).toBe('Your card was declined.')
  // The second press finds a later expiry than the page has shown and ends without an error and
  // without a charge. With the old course back, the third press pays the invoice left by the
  // first.
  course = paidOn
  expect(await page.press()).toBeUndefined()
  expect(charged).toEqual([])
  course = shown
  await page.press()
  expect(charged).toEqual(['5 USD'])
  expect(subscribeToPaymentViaStripeApi).toHaveBeenCalledTimes(1)
})

test.each([
  ['lost', () => Promise.reject(lost)],
  ['empty', () => Promise.resolve(null)],
])('an answer that is %s leads to no second subscription and no second charge', async (_, answer) => {
  // The subscription exists before the answer goes wrong. An empty answer is turned into an error
  // by `subscribe`, so both rows end in the same lookup of what was made.
  jest.mocked(subscribeToPaymentViaStripeApi).mockImplementation(async () => {
    await subscribe()
    return answer()
  })
  // The charge succeeds, but its answer is lost and the subscription is canceled. `pay` passes the
  // error on only while something is still owed, so the press counts as paid.
  jest.mocked(payAnInvoiceApi).mockImplementation(async () => {
    await charge()
    subscription!.status = 'canceled'
    throw lost
  })
  const page = await open()
  expect(await page.press()).toBeUndefined()
  expect(await page.press()).toBeUndefined()
  expect(charged).toEqual(['5 USD'])
  expect(subscribeToPaymentViaStripeApi).toHaveBeenCalledTimes(1)
})

test('a subscription that is made only after the connection was lost stays the only one, also for the next page', async () => {
  jest.mocked(subscribeToPaymentViaStripeApi).mockImplementation(async () => {
    // Three presses move the clock to 18 seconds, so the subscription doesn't exist yet while the
    // second and third are made. The 20 seconds after them lead to 38, past the 30 at which it
    // appears, and the last page finds and pays it.
    setTimeout(() => void subscribe(), 30_000)
    throw lost
  })
  const page = await open()
  expect(await page.press()).toBe(lost.message)
  expect(await page.press()).toMatch('may still go through')
  await (await open()).press()
  await act(() => jest.advanceTimersByTimeAsync(20_000))
  expect(await (await open()).press()).toBeUndefined()
  expect(subscribeToPaymentViaStripeApi).toHaveBeenCalledTimes(1)
  expect(charged).toEqual(['5 USD'])
})

// A refusal frees the payer at once. After a lost answer the request may still go through, so the
// next try comes two minutes later.
test.each([
  ['refused', { status: 402, message: 'Your card was declined.' }, 0],
  ['lost for good', lost, 2],
])('a request that was %s keeps nobody from subscribing', async (_, failure, minutes) => {
  jest.mocked(subscribeToPaymentViaStripeApi).mockRejectedValueOnce(failure)
  const page = await open()
  expect(await page.press()).toBe(failure.message)
  await act(() => jest.advanceTimersByTimeAsync(minutes * 60_000))
  expect(await page.press()).toBeUndefined()
  expect(charged).toEqual(['5 USD'])
})

test('an invoice that was opened is paid also while the subscriptions can not be read', async () => {
  await subscribe()
  // With the lookup failing, the page keeps the bill it was opened with, and `confirmed` falls
  // back on it because an invoice ID was given.
  jest.mocked(getAllSubscriptionsApi).mockRejectedValue({ status: 500 })
  expect(await (await open(7)).press()).toBeUndefined()
  expect(charged).toEqual(['5 USD'])
})

test.each([
  ['an invoice', 7, 0],
  ['a subscription', undefined, 1],
])('while the course shows nothing of %s, nobody pays it again', async (_, opened, warnings) => {
  // This mock isn't reset before each test, so its count would carry over from the tests before.
  jest.mocked(sayProcessing).mockClear()
  // Nothing is left of the payments before.
  setAuth({ id: warnings + 2, token: 't' })
  if (opened) await subscribe()
  expect(await (await open(opened)).press()).toBeUndefined()
  // The course stays as it was, so the payment is never seen. It must count as under way after 14
  // minutes and no longer after 16; only the subscription ends in a warning.
  await act(() => jest.advanceTimersByTimeAsync(14 * 60_000))
  expect(isUnderWay(1)).toBe(true)
  await act(() => jest.advanceTimersByTimeAsync(2 * 60_000))
  expect(isUnderWay(1)).toBe(false)
  expect(sayProcessing).toHaveBeenCalledTimes(warnings)
})

test('a subscription that was charged at once, and that the course never shows, is reported', async () => {
  jest.mocked(sayProcessing).mockClear()
  setAuth({ id: 9, token: 't' })
  // The invoice is paid before the answer arrives, so the single entry in `charged` comes from
  // subscribing itself. The payment must be watched all the same.
  jest.mocked(subscribeToPaymentViaStripeApi).mockImplementation(async () => {
    const reply = await subscribe()
    await charge()
    return reply
  })
  expect(await (await open()).press()).toBeUndefined()
  await act(() => jest.advanceTimersByTimeAsync(16 * 60_000))
  expect(charged).toEqual(['5 USD'])
  expect(sayProcessing).toHaveBeenCalledTimes(1)
})
