/*
 * Ties the names of the payment pages to functions that import their code. Nothing under a `load`
 * is fetched when this table is read: a page's module comes in when its `load` is called, which
 * then picks the component out of the named exports. Other code moves between pages by these keys,
 * so a key that changes here has to change with its callers and in `PaymentsRoutes`.
 */
import { defineRoutes } from '@/ui/navigation/routes'
import type { PaymentsRoutes } from './params'

/**
 * The paths stay literal strings inside `import()`, since a bundler has to find them at build
 * time.
 */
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
  TestStripe: { load: () => import('./Test').then((m) => m.Test) },
  AddChangePlan: { load: () => import('./plan/AddChangePlan').then((m) => m.AddChangePlan) },
  AddFeeReceived: { load: () => import('./collect/AddFeeReceived').then((m) => m.AddFeeReceived) },
  AddModuleWisePaymentPlan: {
    load: () => import('./moduleFees/AddModuleWisePaymentPlan').then((m) => m.AddModuleWisePaymentPlan),
  },
  Certificate: { load: () => import('./certificates/Certificate').then((m) => m.Certificate) },
  GenerateCertificate: {
    load: () => import('./certificates/GenerateCertificate').then((m) => m.GenerateCertificate),
  },
  CoursePaymentDetails: {
    load: () => import('./received/CoursePaymentDetails').then((m) => m.CoursePaymentDetails),
  },
  RecordedCourseStudentProgress: {
    load: () =>
      import('./progress/RecordedCourseStudentProgress').then((m) => m.RecordedCourseStudentProgress),
  },
  Payments: { load: () => import('./hub/Payments').then((m) => m.Payments) },
  AllPayments: { load: () => import('./history/AllPayments').then((m) => m.AllPayments) },
  AddPaymentMethod: {
    // An open invoice leads here too, with the type PAY_INVOICE and the amount to pay.
    load: () => import('./method/AddPaymentMethod').then((m) => m.AddPaymentMethod),
  },
  AddBankAccount: { load: () => import('./bank/AddBankAccount').then((m) => m.AddBankAccount) },
  Subscriptions: { load: () => import('./subscriptions/Subscriptions').then((m) => m.Subscriptions) },
  SubscriptionDetails: {
    // Needs a `subscriptionId` among its params, from which the page loads everything it shows.
    load: () => import('./subscriptions/SubscriptionDetails').then((m) => m.SubscriptionDetails),
  },
})
