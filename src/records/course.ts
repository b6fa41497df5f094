import type { Id } from './common'
import type { OrganizationRecord } from './enterprise'
import type { UserRecord } from './user'

export type CourseRoleName =
  | 'ADMIN'
  | 'BROADCASTER'
  | 'FOLLOWER'
  | 'GUEST'
  | 'ANALYST'
  | 'COURSE_MANAGER'
  | 'OWNER'

export interface CourseRecord {
  id: Id
  name?: string
  uName?: string
  description?: string
  language?: string
  courseType?: number
  role?: CourseRoleName
  icon?: string
  coverPhoto?: string
  time?: string
  archive?: boolean
  pin?: boolean
  paymentType?: number
  paymentPlan?: number
  fee?: number
  currency?: string
  feeDiscount?: number
  feeDiscountType?: number
  hideFeeFromMarketPlace?: boolean
  plan?: Record<string, unknown>
  stars?: number
  ratedUsers?: number
  organization?: OrganizationRecord
  createdUser?: UserRecord
  learningPath?: unknown
  [more: string]: unknown
}
