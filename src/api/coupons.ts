/*
 * Lists, adds, changes and deletes the coupon codes of a course, and lists the people who claimed
 * one. Every address starts from the course, so a coupon id is always sent together with its
 * course id.
 */
import { classroomService } from '@/core/services/address'
import { http } from '@/core/services/http'
import type { Id } from '@/records/common'
import type { CouponBody, CouponRecord } from '@/records/coupon'
import type { PersonRecord } from '@/records/people'

/** All of them: this list has no pages. */
export const getCouponCodeApi = (courseId: Id) =>
  http.page<CouponRecord>(classroomService`/v1/course/${courseId}/coupon-code`)

export const addCouponCodeApi = (coupon: CouponBody, courseId: Id) =>
  http.make<CouponRecord>(classroomService`/v1/course/${courseId}/coupon-code`, coupon)

/**
 * The coupon's details come first and the ids after them, while deleteCouponCodeApi starts with
 * the course id.
 */
export const updateCouponCodeApi = (coupon: CouponBody, courseId: Id, couponId: Id) =>
  http.put<CouponRecord>(classroomService`/v1/course/${courseId}/coupon-code/${couponId}`, coupon)

export const deleteCouponCodeApi = (courseId: Id, couponId: Id) =>
  http.delete(classroomService`/v1/course/${courseId}/coupon-code/${couponId}`)

/**
 * The claims do have pages, unlike the coupons themselves.
 */
export const getClaimedSubscriberApi = (courseId: Id, couponId: Id, index: number, size: number) =>
  http.page<PersonRecord>(
    classroomService`/v1/course/${courseId}/coupon-code/${couponId}/claims/${index}/${size}`,
  )
