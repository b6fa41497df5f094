import type { FileRefRecord, Id } from './common'

/** Amounts by currency code. */
export type OtherRegions = Record<string, { amount: number }>

export interface FeeDiscount {
  /** A value of `FeeDiscountTypes`. */
  type: number
  discount: number
  discountOtherRegion?: OtherRegions
}

export interface Taxes {
  cgst?: number
  sgst?: number
  igst?: number
}

/** A fee beside the tuition fee: of a course, or as it applies to one student. */
export interface OtherFeeCategoryRecord {
  id: Id
  category?: string
  fee?: number
  paymentType?: number
  feeCollectionInterval?: number
  priceOtherRegion?: OtherRegions
  collectFeeFrom?: string
  excludeFee?: boolean
}

interface Cycles {
  month: number
  year: number
  noOfCycle: number
}

/** One student's fee plan in a course. */
export interface FeePlanRecord {
  planStart?: string
  planEnd?: string | null
  /** Paid up to here. */
  planExpiry?: string
  paymentType?: number
  currency?: string
  fee?: number
  feeCollectionInterval?: number
  /** `percentage` holds an amount when the type says so. */
  discount?: Cycles & { type: number; percentage: number }
  extraFee?: Cycles & { description: string; fee: number }
  disableAccess?: { automatic?: boolean; noOfDaysAfterExpired?: number; nextDisableTime?: string }
  otherFeeCategories?: OtherFeeCategoryRecord[]
  /** A card subscription pays this plan. */
  paymentSubscribed?: boolean
  subscriptionID?: Id
}

export type PaymentGateway = 'IOS_IN_APP_PURCHASE' | 'STRIPE' | 'RAZORPAY' | 'NONE' | 'SKIP_GATEWAY'

interface BalanceFee {
  balanceFeeInfo?: { currency?: string; feeToCollect?: number; from?: string; to?: string } | null
  balanceFeePayment?: boolean
}

interface FeePart extends BalanceFee {
  fee?: number
  feeFrom?: string
  feeTo?: string
  gst?: Taxes
  total?: number
}

interface AppliedCoupon {
  name: string
  discount: FeeDiscount
}

/** What one student owes for one course now, as the server reckons it. */
export interface FeeCalculationRecord {
  gateway?: PaymentGateway
  currency?: string
  /** Noted by the app: the device's currency when it asked, empty while that wasn't known. */
  askedIn?: string
  total?: number
  amount?: number
  minChargeAmount?: number
  inAppProductID?: string
  courseType?: number
  paymentType?: number
  feeFrom?: string
  feeTo?: string
  planFee?: number
  fee?: number
  discountPercentage?: number
  discountType?: number
  feeDiscount?: FeeDiscount
  extraFee?: number
  extraFeeDescription?: string
  gst?: Taxes
  otherCharges?: number
  writeOffAmount?: number
  couponApplied?: AppliedCoupon
  lpFeeCalculateRes?: { lPids?: { couponApplied?: AppliedCoupon }[] }
  feeCategories?: FeePart & {
    extraFee?: number
    discountPercentage?: number
    planExpiry?: string
    otherFeeCategories?: (FeePart & {
      id: Id
      category?: string
      paymentType?: number
      planExpiry?: string
    })[]
  }
}

/** One fee payment of a student. */
export interface PaymentRecord {
  id: Id
  orderID?: Id
  invoiceID?: Id
  user?: { id: Id; firstName?: string; regNo?: string; profilePic?: FileRefRecord }
  paidAmount?: number
  currency?: string
  paymentMode?: string
  writeOffAmount?: number
  time?: string
  feeFrom?: string
  feeTo?: string
  /** Present in lists that span several courses. */
  course?: { id: Id; name?: string }
}
