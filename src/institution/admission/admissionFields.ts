/*
 * Flattens an admission into the list of named text fields that is sent. Small builders turn the
 * parents, the course and its plan into name and value pairs, and the last step makes text of them
 * all. Pairs that pass through given disappear when their value is falsy; the others are sent
 * regardless, with empty text for a missing value. The date comes in as an argument, so the result
 * depends on the input alone.
 */
import { ClassroomPaymentType, CourseTypes } from '@/core/common/enums'
import type { FormField } from '@/platform/form/types'
import type { Admission, CourseDetailsRecord, FirstPlanRecord } from '@/records/admission'
import type { Id } from '@/records/common'
import type { ParentDetailsRecord } from '@/records/profile'

type Value = string | number | boolean | null | undefined
/**
 * Values keep their own type until the end, so that given can still tell 0 and false from text.
 */
type Part = [name: string, value: Value]

/** Leaves out what is empty, 0 or false. */
const given = (...parts: Part[]) => parts.filter(([, value]) => !!value)

/**
 * These words become part of the field names, so changing one changes what is sent.
 */
const parents = ['father', 'mother', 'guardian'] as const

const parentParts = (details: ParentDetailsRecord | undefined): Part[] =>
  parents.flatMap((which): Part[] => {
    // A missing parent counts as an empty record and still gives all six fields: id '0', empty
    // texts and both switches 'false'.
    const { id, name, occupation, email, enableNotification, enableParentLogin } = details?.[which] ?? {}
    const at = (field: string) => `parentDetails.${which}.${field}`
    return [
      [at('id'), id || 0],
      [at('name'), name],
      [at('occupation'), occupation],
      [at('email'), email],
      [at('enableNotification'), !!enableNotification],
      [at('enableParentLogin'), !!enableParentLogin],
    ]
  })

const parentPhones = (details: ParentDetailsRecord | undefined): Part[] =>
  parents.flatMap((which): Part[] => {
    const phone = details?.[which]?.phone
    // Without a number the country code is dropped as well, so the two are sent together or not at
    // all.
    if (!phone?.phone) return []
    return [
      [`parentDetails.${which}.phone.phone`, phone.phone],
      [`parentDetails.${which}.phone.countryCode`, phone.countryCode],
    ]
  })

/**
 * The month counts from 1, and both the discount and the extra fee get it.
 */
function planParts(plan: FirstPlanRecord, month: number): Part[] {
  const at = (field: string) => `courseDetails.paymentPlan.${field}`
  // The fee brings a fixed block of neutral settings with it: no discount, no extra fee, no
  // automatic disabling. An empty fee drops the whole block, but the text '0' is truthy and keeps
  // it.
  return [
    ...given([at('planStart'), plan.planStart], [at('planEnd'), plan.planEnd]),
    ...(plan.fee
      ? ([
          [at('fee'), plan.fee],
          [at('discount.percentage'), 0],
          [at('extraFee.fee'), 0],
          [at('disableAccess.automatic'), false],
          [at('discount.noOfCycle'), 1],
          [at('extraFee.noOfCycle'), 1],
          [at('extraFee.description'), ''],
          [at('disableAccess.noOfDaysAfterExpired'), 0],
          [at('extraFee.month'), month],
          [at('discount.month'), month],
        ] satisfies Part[])
      : []),
    ...given([at('currency'), plan.currency]),
  ]
}

/**
 * Each category is numbered by its place in the list, so the first is otherFeeCategories[0]. The
 * defaults replace only null and undefined, so a payment type or fee of 0 stays as it is.
 */
const categoryParts = (plan: FirstPlanRecord): Part[] =>
  plan.otherFeeCategories.flatMap((category, place): Part[] => {
    const at = (field: string) => `courseDetails.paymentPlan.otherFeeCategories[${place}].${field}`
    return [
      [at('id'), category.id],
      [at('paymentType'), category.paymentType ?? ClassroomPaymentType.MONTHLY],
      [at('category'), category.category],
      [at('collectFeeFrom'), category.collectFeeFrom],
      [at('excludeFee'), !!category.excludeFee],
      [at('feeCollectionInterval'), category.feeCollectionInterval ?? 0],
      [at('fee'), category.fee ?? 0],
    ]
  })

function courseParts({ selectedCourseId, courseType, plan }: CourseDetailsRecord, month: number): Part[] {
  // The payment type is added outside given because 0 is a real value there and would be lost. The
  // course type does go through given, so a type of 0 isn't sent.
  return [
    ['courseDetails.courseID', selectedCourseId],
    ...given(['courseDetails.courseType', courseType]),
    ...(plan ? planParts(plan, month) : []),
    ...(plan && courseType === CourseTypes.LIVE
      ? ([['courseDetails.paymentPlan.paymentType', plan.paymentType]] satisfies Part[])
      : []),
    ...given(['courseDetails.paymentPlan.feeCollectionInterval', plan?.feeCollectionInterval]),
    ...(plan ? categoryParts(plan) : []),
  ]
}

/** The form that admits a student, as the service reads it. */
export function admissionFields({ general, address, course }: Admission, town: Id, now: Date): FormField[] {
  // An admission without general details still gives the personal fields, with empty texts and a
  // user id of 0.
  const { user, parentDetails, phone, selectedPhoneCountry } = general ?? {}
  // Having a user record is what marks the student as existing. The town comes from its own
  // argument, while the address adds only post code and street, and only if they are filled in.
  // getMonth counts from 0, hence the added 1: January is sent as 1 and December as 12.
  const parts: Part[] = [
    ['userID', user?.id || 0],
    ['studentAlreadyExists', !!user],
    ['generalDetails.firstName', general?.firstName],
    ['generalDetails.lastName', general?.lastName],
    ['generalDetails.email', general?.email],
    ['generalDetails.gender', general?.gender],
    ['generalDetails.bloodGroup', general?.bloodGroup],
    ['generalDetails.address.town', town],
    ...parentParts(parentDetails),
    ...parentPhones(parentDetails),
    ...(phone
      ? ([
          ['generalDetails.phone.countryCode', selectedPhoneCountry?.code],
          ['generalDetails.phone.phone', phone],
        ] satisfies Part[])
      : []),
    ...given(
      ['generalDetails.birthDate', general?.birthDate],
      ['generalDetails.address.postCode', address?.postCode],
      ['generalDetails.address.streetAddress', address?.streetAddress],
    ),
    ...(course ? courseParts(course, now.getMonth() + 1) : []),
  ]
  // Only null and undefined become empty text; 0 and false are written out as '0' and 'false'.
  return parts.map(([name, value]) => ({ name, text: String(value ?? '') }))
}
