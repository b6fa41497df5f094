import { defineRoutes, notBuilt } from '@/ui/navigation/routes'
import type { PaymentsRoutes } from './params'

export const paymentsRoutes = defineRoutes<PaymentsRoutes>({
  PaymentDueDetails: notBuilt,
  StripePayment: notBuilt,
  PurchaseEntireCourse: notBuilt,
  PurchaseModule: notBuilt,
  TestStripe: notBuilt,
  AddChangePlan: notBuilt,
  AddFeeReceived: notBuilt,
  AddModuleWisePaymentPlan: notBuilt,
  Certificate: notBuilt,
  GenerateCertificate: notBuilt,
  CoursePaymentDetails: notBuilt,
  RecordedCourseStudentProgress: notBuilt,
  Payments: notBuilt,
  AllPayments: notBuilt,
  AddPaymentMethod: notBuilt,
  AddBankAccount: notBuilt,
  Subscriptions: notBuilt,
  SubscriptionDetails: notBuilt,
})
