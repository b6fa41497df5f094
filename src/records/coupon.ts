import type { Id } from './common'
import type { FeeDiscount } from './fee'
import type { PersonRecord } from './people'

/** A code that makes a paid course cheaper. */
export interface CouponRecord {
  id: Id
  /** The code itself. */
  name: string
  discount: FeeDiscount
  limitClaim?: boolean
  /** 0 for no limit. */
  maxClaims?: number
  noOfClaims?: number
  /** The last day, "yyyy-MM-dd". */
  validUpto?: string | null
  lastUpdatedUser?: PersonRecord
  lastUpdatedTime?: string
}

/** Numbers go out as they were typed. */
export interface CouponBody {
  name: string
  discount: Omit<FeeDiscount, 'discount'> & { discount: string }
  limitClaim: boolean
  maxClaims: string | 0
  validUpto: string
}
