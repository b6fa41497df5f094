import type { FileRefRecord, Id } from './common'

/** Where the institution takes money outside the app: 0 PayPal, 1 Google Pay, 2 PhonePe, 3 Paytm. */
export interface PaymentOptionRecord {
  type: number
  paymentLink: string
}

export interface EnterpriseFeatures {
  paymentOptions?: PaymentOptionRecord[]
  enableCollegeHierarchy?: boolean
  disableLiveClassroom?: boolean
  disableProfileNavigation?: boolean
  disableCourseEnquiryBeforeLogin?: boolean
  enableExternalPaymentOptions?: boolean
  [flag: string]: boolean | PaymentOptionRecord[] | undefined
}

/** From grade name to its percentages, both included, in the order in which the institution lists them. */
export type GradeTable = Readonly<Record<string, { from: number; to: number }>>

export interface EnterpriseWebConfigRecord {
  /** Offered for a new course. */
  courseCategories?: string[]
  enterpriseID?: string
  name?: string
  domainName?: string
  features?: EnterpriseFeatures
  /** What can be saved at the card provider. */
  stripePaymentMethods?: ('card' | 'us_bank_account')[]
  individualStripeGateway?: boolean
  stripeKey?: string
  individualRazorpayGateway?: boolean
  razorpayKey?: string
  welcomePage?: {
    banner?: { backgroundColor?: string }
    whyUsSection?: { title?: string; description?: string }
    footer?: {
      address?: { streetAddress?: string; town?: string; state?: string; country?: string; postCode?: string }
      phones?: { contact: string }[]
      emails?: { contact: string }[]
    }
    [more: string]: unknown
  }
  myInstitution?: { vision?: string[]; mission?: string[] }
  permissions?: Record<string, unknown>
  availableCourseCategories?: string[]
  theme?: Record<string, string>
  university?: unknown
  tavrinUserID?: Id
  /** Absent or empty for the usual grades. */
  gradeSystem?: GradeTable
  [more: string]: unknown
}

export interface IpLocationRecord {
  ip?: string
  countryCode?: string
  currencyCode?: string
  timezone?: string
  country?: string
  callingCode?: string | number
}

export interface CallingDataRecord {
  callingCode: string
  countryCode: string
}

export interface ConferenceCredentialsRecord {
  domainName?: string
  username?: string
  password?: string
  /** The sandbox's conference, below the gateway's address; the real services name none. */
  socketPath?: string
}

export interface OrganizationRecord {
  id?: Id
  name?: string
  description?: string
  time?: string
  /** The signed-in user's. */
  role?: string
  profilePic?: Partial<FileRefRecord>
  /** The categories by which its courses are filtered, and those offered for a new course. */
  availableCourseCategories?: string[]
  courseCategories?: string[]
  [more: string]: unknown
}

/** Where leave is announced and complaints go: the institution itself, or one of its organisations. */
export interface LeaveTargetRecord {
  id: Id
  name?: string
  organization: boolean
}

export interface StorageSettingsRecord {
  location: string
  askWhereToSave: boolean
}

/** One error report for the team chat. */
export interface CrashReportRecord {
  attachments: { color: string; title: string; text: string; footer: string }[]
}

export interface RealtimeMessageRecord {
  type: string
  data: unknown
}
