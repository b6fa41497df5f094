import { defineRoutes, notBuilt } from '@/ui/navigation/routes'
import type { PaymentsRoutes } from './params'

export const paymentsRoutes = defineRoutes<PaymentsRoutes>({
  PaymentDueDetails: { load: () => import('./dues/PaymentDueDetails').then((m) => m.PaymentDueDetails) },
  StripePayment: {
    load: () => import('./card/StripePayment').then((m) => m.StripePayment),
    header: 'hidden',
  },
  PurchaseEntireCourse: {
    load: () => import('./whole/PurchaseEntireCourse').then((m) => m.PurchaseEntireCourse),
  },
  PurchaseModule: { load: () => import('./modules/PurchaseModule').then((m) => m.PurchaseModule) },
  TestStripe: notBuilt,
  AddChangePlan: notBuilt,
  AddFeeReceived: notBuilt,
  AddModuleWisePaymentPlan: notBuilt,
  Certificate: notBuilt,
  GenerateCertificate: notBuilt,
  CoursePaymentDetails: notBuilt,
  RecordedCourseStudentProgress: notBuilt,
  Payments: { load: () => import('./hub/Payments').then((m) => m.Payments) },
  AllPayments: { load: () => import('./history/AllPayments').then((m) => m.AllPayments) },
  AddPaymentMethod: notBuilt,
  AddBankAccount: { load: () => import('./bank/AddBankAccount').then((m) => m.AddBankAccount) },
  Subscriptions: { load: () => import('./subscriptions/Subscriptions').then((m) => m.Subscriptions) },
  SubscriptionDetails: {
    load: () => import('./subscriptions/SubscriptionDetails').then((m) => m.SubscriptionDetails),
  },
})
