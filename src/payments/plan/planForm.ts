/*
 * Turns a course or a stored fee plan into the texts and ticks of a form, checks them, and turns
 * them back into what is sent. Values flow from planValues through planChecks or firstPlanChecks
 * to planBody, and the last of these relies on the checks having passed. Both ways the current
 * time is handed in, apart from the check on the plan's end, which reads the clock. Ticks decide
 * which details count: details behind an unticked box stay in the values but are neither checked
 * nor sent.
 */
import { addDays } from 'date-fns/addDays'
import { endOfDay } from 'date-fns/endOfDay'
import { endOfMonth } from 'date-fns/endOfMonth'
import { addMonths } from 'date-fns/addMonths'
import { max } from 'date-fns/max'
import { parseISO } from 'date-fns/parseISO'
import { startOfDay } from 'date-fns/startOfDay'
import { startOfMonth } from 'date-fns/startOfMonth'
import { ClassroomPackage, ClassroomPaymentType, FeeDiscountTypes } from '@/core/common/enums'
import { lastAccessDay } from '@/core/user/access'
import { dayText, serverTime } from '@/core/common/times'
import { getLanguage } from '@/core/common/words'
import type { CourseRecord } from '@/records/course'
import type { FeePlanRecord, OtherFeeCategoryRecord } from '@/records/fee'
import { patterns } from '@/ui/form/patterns'
import type { Together } from '@/ui/form/useRecordForm'
import { newRow, type Check, type FormParts, type Row } from '@/ui/form/useForm'

/**
 * The months are edited as text beside feeCollectionInterval, which keeps the stored number;
 * categoryFee compares that number with the months asked for to see whether the stored fee still
 * fits.
 */
export type CategoryRow = OtherFeeCategoryRecord & Row & { months: string }

export interface PlanValues {
  /** Days as "yyyy-MM-dd"; amounts, counts and years as typed. */
  start: string
  end: string
  currency: string
  fee: string
  paymentType: number
  months: string
  /** -1 while a plan keeps the fee that it was stored with. */
  packageAt: number
  /**
   * The tick for the five fields below; without it planBody sends a discount of 0 whatever they
   * hold.
   */
  discounted: boolean
  discount: string
  discountType: number
  discountCycles: string
  discountMonth: number
  discountYear: string
  charged: boolean
  extraFee: string
  extraText: string
  extraCycles: string
  extraMonth: number
  extraYear: string
  /**
   * Whether access ends at all. The next field then chooses between a number of days after expiry
   * and one fixed day.
   */
  disables: boolean
  automatic: boolean
  days: string
  disableOn: string
  categories: readonly CategoryRow[]
}

export type PlanForm = FormParts<PlanValues>

/** What belongs together in a plan. */
export const planParts: Together<PlanValues>[] = [
  { typed: ['start', 'end'] },
  { typed: ['currency', 'fee', 'paymentType', 'months', 'packageAt', 'categories'] },
  { typed: ['discounted', 'discount', 'discountType', 'discountCycles', 'discountMonth', 'discountYear'] },
  { typed: ['charged', 'extraFee', 'extraText', 'extraCycles', 'extraMonth', 'extraYear'] },
  { typed: ['disables', 'automatic', 'days', 'disableOn'] },
]

/**
 * Counted in days as 7 * 365, without leap days: a plan from 2026-03-01 can last until 2033-02-27.
 */
const longest = 2555
const day = (time: string | null | undefined) => {
  const read = serverTime(time)
  return read ? dayText(read) : ''
}
/**
 * A missing or zero interval becomes one month, so the months field never opens empty or with a 0.
 */
const rowOf = (category: OtherFeeCategoryRecord): CategoryRow =>
  newRow({
    ...category,
    collectFeeFrom: day(category.collectFeeFrom),
    months: String(category.feeCollectionInterval || 1),
  })

/**
 * A stored plan speaks for itself in nearly everything, and the course fills in for a new one. The
 * stored fee is shown with two decimals, 300 as "300.00", while a course's fee is shown as it is.
 * A stored plan gets packageAt -1, an index at which planFee finds no package and so counts 0 for
 * a course with several packages.
 */
export function planValues(
  course: CourseRecord,
  plan: FeePlanRecord | null | undefined,
  now: Date,
): PlanValues {
  // getMonth counts from 0, whereas the plan's months count from 1: in March it gives 2, and 3 is
  // kept.
  const thisMonth = { month: now.getMonth() + 1, year: String(now.getFullYear()) }
  const first = course.paymentPlan === ClassroomPackage.MULTIPLAN ? course.feePackages?.[0] : undefined
  const { discount, extraFee } = plan ?? {}
  // A new plan begins with what the course has set for all.
  const access = plan ? plan.disableAccess : course.automateDisableAccessFeature
  // A stored discount of 0 is what planBody sends for an unticked box, so it is read back as no
  // discount.
  const discounted = !!discount && discount.percentage > 0
  const charged = !!extraFee && extraFee.fee > 0
  // The automatic rule goes before a fixed last day: where both are there, disableOn is left
  // empty.
  const automatic = !!access?.automatic
  const last = lastAccessDay(plan)
  return {
    start: day(plan?.planStart),
    end: day(plan?.planEnd),
    currency: plan?.currency ?? first?.currency ?? course.currency ?? '',
    fee: plan ? Number(plan.fee ?? 0).toFixed(2) : String(first?.fee ?? course.fee ?? ''),
    paymentType: plan ? (plan.paymentType ?? ClassroomPaymentType.MONTHLY) : (course.paymentType ?? 0),
    months: String((plan ?? course).feeCollectionInterval || 1),
    packageAt: plan ? -1 : 0,
    discounted,
    discount: discounted ? String(discount.percentage) : '',
    discountType: discounted ? discount.type : FeeDiscountTypes.PERCENTAGE,
    discountCycles: discounted ? String(discount.noOfCycle) : '',
    discountMonth: discounted ? discount.month : thisMonth.month,
    discountYear: discounted ? String(discount.year) : thisMonth.year,
    charged,
    extraFee: charged ? String(extraFee.fee) : '',
    extraText: charged ? extraFee.description : '',
    extraCycles: charged ? String(extraFee.noOfCycle) : '',
    extraMonth: charged ? extraFee.month : thisMonth.month,
    extraYear: charged ? String(extraFee.year) : thisMonth.year,
    disables: automatic || !!last,
    automatic,
    days: automatic ? String(access.noOfDaysAfterExpired || 0) : '0',
    disableOn: automatic || !last ? '' : dayText(last),
    categories: ((plan ?? course).otherFeeCategories ?? []).map(rowOf),
  }
}

/** Some period has been paid: the plan can't begin on another day any more. */
export const hasBegun = (plan: FeePlanRecord | null | undefined) => {
  // An expiry equal to the start means that no period is paid yet; only a later one fixes the
  // start.
  const [start, paid] = [plan?.planStart, plan?.planExpiry].map(serverTime)
  return !!start && !!paid && paid > start
}

/**
 * On 10 March this allows 1 March to 31 May: the whole current month and the two after it.
 */
export const startBounds = (now: Date) => ({
  earliest: startOfMonth(now),
  latest: endOfMonth(addMonths(now, 2)),
})

/** A plan lasts a day at least, never ends in the past or before what has been paid, and at most seven years. */
export function endBounds(start: string, plan: FeePlanRecord | null | undefined, now: Date) {
  // The start must be filled in by now: an empty text parses to an invalid date, and both bounds
  // would be invalid with it.
  const from = parseISO(start)
  const paid = serverTime(plan?.planExpiry)
  // The latest of start, today and the paid day. If that is the start itself, the earliest end
  // moves to the day after it; otherwise the later day can be chosen as it is.
  const newest = max([from, startOfDay(now), ...(paid ? [startOfDay(paid)] : [])])
  return {
    earliest: newest > from ? newest : addDays(from, 1),
    latest: endOfDay(addDays(from, longest)),
  }
}

const one = (field: string, message: string) => ({ [field]: message })
/**
 * A leading zero is refused, which rules out "0" as well as "0.5": a percentage or amount below 1
 * can't be given.
 */
const isDiscount = (text: string) => patterns.money.test(text) && !text.startsWith('0')

/**
 * Runs only while the discount is ticked. If a field is empty, both fields are answered at once,
 * the filled one with an empty message; after that one fault at a time is reported.
 */
function discountMessages({ discount, discountCycles, discountType, fee }: PlanValues) {
  if (!discount || !discountCycles) {
    return {
      discount: discount ? '' : 'Please enter valid Discount',
      discountCycles: discountCycles ? '' : 'Number of cycles of discount are required',
    }
  }
  if (!isDiscount(discount)) return one('discount', 'Enter a valid discount amount')
  const isPercentage = discountType === FeeDiscountTypes.PERCENTAGE
  if (isPercentage && Number(discount) > 100) {
    return one('discount', 'You cannot add a discount of more than 100%')
  }
  // A fixed amount may equal the fee but not exceed it: 300 off a fee of 300 passes.
  if (!isPercentage && Number(discount) > Number(fee)) {
    return one('discount', `You cannot add a discount of more than ${getLanguage().course_small} fee`)
  }
  return patterns.count.test(discountCycles) ? null : one('discountCycles', 'Please enter a valid Number')
}

/**
 * Stops at the first row with a fault. Excluded rows are passed over, so they may lack a day or a
 * fee.
 */
function categoryMessages({ categories }: PlanValues) {
  for (const { key, excludeFee, collectFeeFrom, fee, paymentType, months } of categories) {
    if (excludeFee) continue
    // The message is tied to the row's key and not to its position, so it stays with its row if
    // the order changes.
    const at = (field: string, message: string) => one(`categories.${key}.${field}`, message)
    if (!collectFeeFrom) return at('collectFeeFrom', 'Select date')
    // A fee of 0 is refused like a missing one; a category that costs nothing has to be excluded
    // instead.
    if (!fee) return at('fee', 'Enter a valid fee')
    if (paymentType === ClassroomPaymentType.CUSTOM_PAYMENT && !patterns.count.test(months)) {
      return at('months', 'Enter a valid number')
    }
  }
  return null
}

/**
 * The order matters: both days are known to be filled in before the later checks parse and compare
 * them.
 */
export const planChecks: Check<PlanValues>[] = [
  { test: ({ start }) => (start ? null : one('dates', 'Select plan start date')) },
  { test: ({ end }) => (end ? null : one('dates', 'Select plan end date')) },
  {
    test: ({ start, end }) =>
      endOfDay(parseISO(end)) > endOfDay(addDays(parseISO(start), longest))
        ? one('dates', 'Plan duration should not exceed 7 years')
        : null,
  },
  {
    // Compared with the end of the day, so a plan that ends today still passes until midnight.
    test: ({ end }) =>
      new Date() > endOfDay(parseISO(end))
        ? one('dates', 'Plan end date should be a date after current date')
        : null,
  },
  {
    // Days written as "yyyy-MM-dd" sort as text in the order of time, so no parsing is needed.
    // Equal days pass here.
    test: ({ start, end }) => (start > end ? one('dates', 'Select a date before end date') : null),
  },
  {
    when: ({ paymentType }) => paymentType === ClassroomPaymentType.CUSTOM_PAYMENT,
    test: ({ months }) => (patterns.count.test(months) ? null : one('months', 'Enter a valid number')),
  },
  { when: ({ discounted }) => discounted, test: discountMessages },
  { test: categoryMessages },
  {
    when: ({ charged }) => charged,
    test: ({ extraFee, extraCycles }) =>
      !extraFee || !extraCycles
        ? one('extraFee', 'Fee amount and number of cycles of extra fee are required')
        : patterns.digits.test(extraFee)
          ? null
          : one('extraFee', 'Enter a valid fee amount'),
  },
  {
    // This check and the next exclude each other, so just the field that belongs to the chosen way
    // has to be filled in.
    when: ({ disables, automatic }) => disables && automatic,
    test: ({ days }) =>
      !days
        ? one('days', 'Days to disable access is required')
        : patterns.digits.test(days)
          ? null
          : one('days', 'Enter a valid number'),
  },
  {
    when: ({ disables, automatic }) => disables && !automatic,
    test: ({ disableOn }) => (disableOn ? null : one('disableOn', 'Select a disable date')),
  },
]

/** Nobody is admitted to a paid course without a price. */
export const firstPlanChecks: Check<PlanValues>[] = [
  ...planChecks,
  { test: ({ fee }) => (Number(fee) > 0 ? null : one('fee', 'Enter a valid fee')) },
]

function categoryBody(row: CategoryRow, now: Date) {
  // The row's key and its typed months belong to the form and are taken out before the record is
  // sent.
  const { key: _, months, ...category } = row
  const { paymentType, feeCollectionInterval, excludeFee, collectFeeFrom } = category
  // Only a fee paid by months takes over what was typed; others keep the interval they were stored
  // with.
  const isCustom = paymentType === ClassroomPaymentType.CUSTOM_PAYMENT
  return {
    ...category,
    feeCollectionInterval: isCustom ? months : feeCollectionInterval,
    collectFeeFrom: excludeFee
      ? (collectFeeFrom ? parseISO(collectFeeFrom) : now).toISOString()
      : collectFeeFrom,
  }
}

/** The plan as it is sent: what was typed stays a text. */
export function planBody(values: PlanValues, now: Date) {
  // Stands in for a discount or extra fee that isn't ticked, so that the body has the same shape
  // either way.
  const none = { month: 1, year: now.getFullYear(), noOfCycle: 1 }
  // The inner tick can stay set after the outer one is removed, so both are needed before the days
  // are sent.
  const automatic = values.disables && values.automatic
  return {
    currency: values.currency,
    fee: values.fee,
    paymentType: values.paymentType,
    feeCollectionInterval: values.months,
    planStart: values.start,
    planEnd: values.end,
    discount: values.discounted
      ? {
          month: values.discountMonth,
          year: values.discountYear,
          noOfCycle: values.discountCycles,
          type: values.discountType,
          percentage: values.discount,
        }
      : { ...none, type: FeeDiscountTypes.PERCENTAGE, percentage: 0 },
    extraFee: values.charged
      ? {
          description: values.extraText.trim(),
          fee: values.extraFee,
          month: values.extraMonth,
          year: values.extraYear,
          noOfCycle: values.extraCycles,
        }
      : { ...none, description: '', fee: 0 },
    disableAccess: {
      automatic,
      noOfDaysAfterExpired: automatic ? values.days : 0,
      nextDisableTime: values.disables && !automatic ? values.disableOn : '',
    },
    otherFeeCategories: values.categories.map((row) => categoryBody(row, now)),
  }
}
