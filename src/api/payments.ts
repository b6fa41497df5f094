import { classroomService, query } from '@/core/services/address'
import { ipLocationServiceKey, ipLocationServiceUrl } from '@/core/services/env'
import { http } from '@/core/services/http'
import { auth } from '@/core/user/session'
import type { Id, MessageReply } from '@/records/common'
import type { OtherRegions } from '@/records/fee'
import type { ModuleFeeTreeRecord } from '@/records/learningPath'
import type {
  CardSubscriptionRecord,
  InvoiceRecord,
  OrderRecord,
  PaymentMethodRecord,
  PaymentOrderRecord,
} from '@/records/payment'
import type { BankAccountRecord } from '@/records/user'
import { currency, enterpriseId, userOrganization } from './queries'

interface DeviceLocation {
  ip?: string
  country?: string
  country_code?: string
  calling_code?: string | number
  currency?: { code?: string }
}
export const getIpforCurrencyApi = () =>
  http.get<DeviceLocation | null>(ipLocationServiceUrl + query({ key: ipLocationServiceKey }).toString())

// The bank account that receives payments

const bankDetails = () =>
  classroomService`/v1/enterprise/${enterpriseId()}/payments/bank-details${query({ organizationID: userOrganization() })}`

export const getBankDetailsApi = () => http.get<BankAccountRecord | null>(bankDetails())

export const updateBankDetailsApi = (account: BankAccountRecord) =>
  http.post<BankAccountRecord>(bankDetails(), account)

// Cards and bank debits

interface IntentReply {
  /** Handed to the card provider to confirm. */
  clientSecret: string
}
interface PaymentIntentBody {
  couponCode: string
  paymentMethodId?: string
  /** The modules chosen of a recorded course. */
  lpFeeCalculateReq?: ModuleFeeTreeRecord
}
export const createPaymentIntentApi = (courseId: Id, intent: PaymentIntentBody, askedIn = currency()) =>
  http.post<IntentReply>(classroomService`/v1/payments/course/${courseId}/stripe/payment_intent`, intent, {
    currency: askedIn,
  })

export const createSetupIntentApi = (type?: PaymentMethodRecord['type']) =>
  http.post<IntentReply>(classroomService`/v1/payments/stripe/setupIntent${query({ type })}`, null)

export const getAllPaymentMethodsOfCustomerApi = () =>
  http.list<PaymentMethodRecord>(classroomService`/v1/payments/stripe/payment_methods`)

export const deletePaymentMethodApi = (paymentMethodId: Id) =>
  http.delete<MessageReply>(classroomService`/v1/payments/stripe/payment_methods/${paymentMethodId}`)

// Subscriptions

interface SubscriptionBody {
  couponCode: string
  paymentMethodID: string
  /** "yyyy-MM-dd" */
  subscriptionEnd: string
}
export const subscribeToPaymentViaStripeApi = (
  courseId: Id,
  subscription: SubscriptionBody,
  askedIn = currency(),
) =>
  http.post<{ latestInvoice?: Id } | null>(
    classroomService`/v1/payments/course/${courseId}/stripe/subscribe`,
    subscription,
    { currency: askedIn },
  )

export const payAnInvoiceApi = (invoiceId: Id, paymentMethodID: Id) =>
  http.post(classroomService`/v1/payments/stripe/invoice/${invoiceId}/pay${query({ paymentMethodID })}`, null)

export const getAllSubscriptionsApi = (index: number, size: number) =>
  http.page<CardSubscriptionRecord>(classroomService`/v1/payments/stripe/subscriptions/${index}/${size}`)

export const getSubscriptionByIdApi = (subscriptionId: Id) =>
  http.get<CardSubscriptionRecord>(classroomService`/v1/payments/stripe/subscriptions/${subscriptionId}`)

export const getInvoicesOfSubscriptionApi = (subscriptionId: Id) =>
  http.page<InvoiceRecord>(classroomService`/v1/payments/stripe/subscriptions/${subscriptionId}/invoices`)

export const cancelSubscriptionByIdApi = (subscriptionId: Id) =>
  http.delete<MessageReply>(classroomService`/v1/payments/stripe/subscriptions/${subscriptionId}`, {
    ends: true,
  })

// Orders at the order gateway

interface OrderBody {
  couponCode?: string
  currency?: string
  amount?: number
}
export const createOrderApi = (courseId: Id, order: OrderBody, askedIn = currency()) =>
  http.post<OrderRecord>(
    classroomService`/v1/course/${courseId}/payments/razorpay/order${query({ currency: askedIn })}`,
    order,
    { currency: askedIn },
  )

/** What the gateway's checkout hands back. */
interface CheckoutResult {
  order_id: string
  razorpay_payment_id: string
  razorpay_signature: string
}
export const verifySignatureApi = (result: CheckoutResult) =>
  http.post<{ paymentStatus?: string }>(
    classroomService`/v1/enterprise/${enterpriseId()}/payments/verify`,
    result,
  )

// Amounts and histories

export const getAmountInOtherCurrenciesApi = (price: { amount: number; currency: string }) =>
  http.post<OtherRegions>(classroomService`/v1/enterprise/${enterpriseId()}/price/otherRegion`, price)

export const getTotalDuesAmountApi = () =>
  http.get<{ amount?: number; currency?: string }>(
    classroomService`/v1/enterprise/${enterpriseId()}/course/due/all/total`,
  )

const history = (direction: 'paid' | 'received', index: number, size: number) =>
  http.page<PaymentOrderRecord>(
    classroomService`/v1/users/${auth.id}/payments/enterprise/${enterpriseId()}/history/${direction}/${index}/${size}`,
  )
export const getPaidTransactionsHistoryApi = (index: number, size: number) => history('paid', index, size)
export const getReceivedTransactionsHistoryApi = (index: number, size: number) =>
  history('received', index, size)

export const getPaymentHistoryApi = (studentId: Id, classroomId: Id) =>
  http.get(
    classroomService`/v1/users/${auth.id}/payments/classroom/${classroomId}/people/${studentId}/fee/all`,
  )

export const extendClassroomFeeCollectionTimeApi = (classroomId: Id, extension: object) =>
  http.post(classroomService`/v1/users/${auth.id}/classroom/${classroomId}/fee/extend`, extension)
