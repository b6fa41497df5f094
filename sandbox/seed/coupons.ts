/*
 * Unfolds compact rows into the coupons of two courses, covering limited, unlimited, expired and
 * undated ones.
 */
import { table } from '../kernel/table'
import { classOf10A } from './courses'
import type { Discount } from './learningPaths'

export interface Coupon {
  id: number
  courseID: number
  name: string
  discount: Discount & { discountOtherRegion: Record<string, { amount: number }> }
  limitClaim: boolean
  maxClaims: number
  /** "yyyy-MM-dd", or empty. */
  validUpto: string
  by: number
  time: string
  claims: number[]
}

type Line = [
  course: number,
  name: string,
  type: 0 | 1,
  discount: number,
  maxClaims: number,
  days: number,
  claims: number,
]

const lines: Line[] = [
  [401, 'EARLYBIRD', 0, 15, 50, 21, 18],
  [401, 'SIBLING500', 1, 500, 0, 0, 2],
  [401, 'OPENDAY', 0, 100, 1, -30, 0],
  [408, 'PYTHON10', 0, 10, 0, 60, 0],
]

/**
 * A row with `maxClaims` 0 has no claim limit, and `days` 0 leaves the end date empty. With -30
 * the coupon ended 30 days ago. `claims` is a number in the row but becomes that many user ids
 * from the start of `classOf10A`.
 */
export const coupons = table<Coupon>((world) =>
  lines.map(([courseID, name, type, discount, maxClaims, days, claims], at): Coupon => ({
    id: 9_801 + at,
    courseID,
    name,
    discount: {
      type,
      discount,
      discountOtherRegion: type ? { USD: { amount: 6 }, EUR: { amount: 5.5 } } : {},
    },
    limitClaim: maxClaims > 0,
    maxClaims,
    validUpto: days ? world.daysAgo(-days).slice(0, 10) : '',
    by: 102 - (at % 2),
    time: world.daysAgo(9 + at * 20, at),
    claims: classOf10A.slice(0, claims),
  })),
)
