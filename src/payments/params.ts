/*
 * Maps the name of each payments screen to the parameters a caller hands over when opening it,
 * with undefined for a screen that takes none. A screen gets its entry as route.params, as
 * AddChangePlan does through ScreenProps. These are types alone, so they bind callers and screens
 * at compile time and check no value while the app runs.
 */
import type { PersonRecord } from '@/records/people'
import type { UserRecord } from '@/records/user'
import type { Id } from '@/records/common'
import type { CourseRecord, CourseRoleName, CourseSubscriberRecord } from '@/records/course'
import type { FeeCalculationRecord } from '@/records/fee'
import type { LearningPathItemRecord, ModuleFeeTreeRecord } from '@/records/learningPath'

export type PaymentsRoutes = {
  PaymentDueDetails: undefined
  StripePayment: {
    fee: FeeCalculationRecord
    course: CourseRecord
    couponCode?: string
    learningPath?: ModuleFeeTreeRecord
  }
  PurchaseEntireCourse: { courseId: Id }
  PurchaseModule: { courseId: Id }
  TestStripe: undefined
  /**
   * The subscriber is the caller's copy of the student: the screen uses its id and first name to
   * read a newer one and falls back on it until that arrives. isForEdit sets the titles and starts
   * with the package picker folded away; it does not decide which request is sent.
   */
  AddChangePlan: { courseId: Id; subscriber: CourseSubscriberRecord; isForEdit: boolean }
  AddFeeReceived: {
    subscriber: CourseSubscriberRecord
    course: CourseRecord
    learningPathMap?: ModuleFeeTreeRecord
  }
  AddModuleWisePaymentPlan: {
    learningPathMap: ModuleFeeTreeRecord
    courseName: string
    courseId: Id
    isFromContentsPage: boolean
    learningPath: LearningPathItemRecord
    showCurrencyPicker: boolean
    isUpdatingOnlyFees: boolean
  }
  Certificate: {
    subscriber: PersonRecord | UserRecord
    courseId: Id
    courseName: string
    courseRole: CourseRoleName
  }
  GenerateCertificate: { subscriber: PersonRecord | UserRecord; courseId: Id; courseName: string }
  CoursePaymentDetails: { subscriber: CourseSubscriberRecord; userId: Id; courseId: Id }
  RecordedCourseStudentProgress: { subscriber: CourseSubscriberRecord; courseId: Id }
  Payments: undefined
  AllPayments: undefined
  AddPaymentMethod: {
    type: 0 | 1 | 2
    productDetails?: {
      id: Id
      name: string
      price: number
      currency: string
      /** As in `FeeCalculationRecord`. */
      askedIn?: string
      couponCode?: string
      planStart?: string
      planEnd?: string
      invoiceID?: Id
      /** The course as the payer saw it when asking what it costs. */
      shown?: CourseRecord
    }
  }
  AddBankAccount: { isForEdit: boolean; screenName: string; organizationId?: Id }
  Subscriptions: undefined
  SubscriptionDetails: { subscriptionId: Id }
}
