import type { FileRefRecord, Id } from './common'
import type { CourseFaqRecord } from './coursePage'
import type { OrganizationRecord } from './enterprise'
import type {
  FeeCalculationRecord,
  FeeDiscount,
  FeePlanRecord,
  OtherFeeCategoryRecord,
  OtherRegions,
  Taxes,
} from './fee'
import type { LearningPathItemRecord } from './learningPath'
import type { PersonRecord } from './people'
import type { CreatorRecord } from './user'

export type CourseRoleName =
  | 'ADMIN'
  | 'BROADCASTER'
  | 'FOLLOWER'
  | 'GUEST'
  | 'ANALYST'
  | 'COURSE_MANAGER'
  | 'OWNER'

/** A document or video of the information page; `fileID` ends in the file's extension. */
export interface CourseFileRecord extends FileRefRecord {
  fileID?: string
}

/** A course as one reader sees it; under the college hierarchy, a batch. */
export interface CourseRecord {
  id: Id
  name?: string
  /** The short name that links carry. */
  uName?: string
  description?: string
  language?: string
  category?: string
  time?: string
  icon?: FileRefRecord
  coverPhoto?: FileRefRecord
  organization?: OrganizationRecord
  createdUser?: CreatorRecord
  programID?: Id
  highlight?: { description?: string; highlights?: string[] }
  faq?: CourseFaqRecord[]
  video?: CourseFileRecord
  brochure?: CourseFileRecord
  syllabus?: CourseFileRecord
  demoButtonName?: string

  courseType?: number
  role?: CourseRoleName
  /** When the students' access ends, once the course is archived. */
  archive?: string
  pin?: boolean
  /** The reader's own. */
  plan?: FeePlanRecord
  myRating?: number
  myReview?: string
  certificateID?: Id
  certificateStatus?: number

  marketPlace?: boolean
  hideJoinOption?: boolean
  hideRequestOption?: boolean
  hideFeeFromMarketPlace?: boolean
  stopEnrolling?: boolean
  /** 0 for no limit. */
  maxSubscribersAllowed?: number
  followers?: number
  totalBroadcasters?: number

  paymentPlan?: number
  paymentType?: number
  fee?: number
  currency?: string
  feeDiscount?: FeeDiscount
  priceOtherRegion?: OtherRegions
  /** Months between two collections. */
  feeCollectionInterval?: number
  feePackages?: { currency?: string; description?: string; fee?: number }[]
  otherFeeCategories?: OtherFeeCategoryRecord[]
  gst?: Taxes
  excludePaymentGatewayCharges?: boolean
  automateDisableAccessFeature?: { automatic?: boolean; noOfDaysAfterExpired?: number }

  liveClass?: { daysInWeek?: number[]; duration?: { value?: number; type?: string } }
  semesters?: { name?: string; start?: string; end?: string }[]
  weightage?: Record<string, number>
  enableCertificate?: boolean
  certificateTemplate?: string
  learningPath?: LearningPathItemRecord

  stars?: number
  ratedUsers?: number
  [more: string]: unknown
}

/** A course with a payment due. */
export interface DueCourseRecord extends CourseRecord {
  dueDate?: string
  dueDetails?: FeeCalculationRecord
}

/** A student of a course; `learningPath` is the course's as this student holds it. */
export interface CourseSubscriberRecord extends PersonRecord {
  /** How many of the course's classrooms the student is in. */
  classrooms?: number
  archive?: boolean
  plan?: FeePlanRecord | null
  learningPath?: LearningPathItemRecord
}
