/*
 * Covers what a course costs, from stored record to form values, through checks and back to a
 * request body. Amounts are text while they are edited, and the record they came from travels
 * along as `stored`, so that old fractions stay valid, removed categories can be found and fees
 * that the form doesn't show can be sent back. Plan, mode and the kind of course decide, through
 * small predicates such as hasFee and usesCategories, which fields count. Checks and body share
 * several of these predicates, so a change to one alters both what is asked and what is sent.
 */
import { ClassroomPackage, ClassroomPaymentType, CourseTypes, FeeDiscountTypes } from '@/core/common/enums'
import { excessOf } from '@/core/common/discount'
import { getLanguage } from '@/core/common/words'
import { currencyCode, getEnterprise } from '@/core/user/session'
import type { Id } from '@/records/common'
import type { CourseRecord } from '@/records/course'
import type { OtherFeeCategoryRecord, OtherRegions } from '@/records/fee'
import { patterns } from '@/ui/form/patterns'
import { newRow, type Check, type Messages, type Row } from '@/ui/form/useForm'
import type { Together } from '@/ui/form/useRecordForm'

export interface PackageRow extends Row {
  fee: string
  /**
   * Set for rows that came from a stored course. Undefined marks a new row, whose currency is
   * checked as well.
   */
  storedFee?: string
  description: string
  currency: string
}
export interface FeeRow extends Row {
  /** Empty until it is stored. */
  id: Id
  category: string
  fee: string
  /**
   * The amount as text when the row was loaded; while `fee` equals it, a fraction is accepted.
   */
  storedFee?: string
  paymentType: number
  /**
   * Counts for custom payments; feesBody sends '1' for the other types.
   */
  months: string
  prices?: OtherRegions | null
}

/** What a course costs, and the kind of course that decides it. */
export interface CourseFees {
  /** What the form began with: what it doesn't show, or nobody changed, goes back as it was. */
  stored?: CourseRecord
  courseType: number
  plan: number
  mode: number
  months: string
  fee: string
  currency: string
  prices?: OtherRegions
  discounted: boolean
  discount: string
  discountType: number
  /**
   * Filled for a discount by amount; a percentage needs no price per currency.
   */
  discountPrices?: OtherRegions
  hasCategories: boolean
  categories: readonly FeeRow[]
  packages: readonly PackageRow[]
  taxed: boolean
  cgst: string
  sgst: string
  igst: string
}

/**
 * What a course costs, as a whole. Prices in other currencies arrive by themselves, and what is stored tells which fees
 * were taken out.
 */
export const costs: Together<CourseFees> = {
  typed: [
    'plan',
    'mode',
    'months',
    'fee',
    'currency',
    'discounted',
    'discount',
    'discountType',
    'hasCategories',
    'categories',
    'packages',
  ],
  derived: ['prices', 'discountPrices', 'stored'],
}

/**
 * Read at each call and not once at load, so it follows the session's current currency.
 */
export const own = () => currencyCode || 'INR'
/**
 * Zero, null and undefined all become an empty string, but the text '0' stays '0'.
 */
export const textOf = (value: number | string | null | undefined) => (value ? String(value) : '')
export const isCollege = () => !!getEnterprise().features?.enableCollegeHierarchy

/**
 * A function, so that each blank row is a new object with the currency of that moment.
 */
export const blankPackage = () => newRow({ fee: '', description: '', currency: own() })
export const blankFee = () =>
  newRow({
    id: '' as Id,
    category: '',
    fee: '',
    paymentType: ClassroomPaymentType.MONTHLY as number,
    months: '1',
  })

/** A batch has the categories of its program, or none. */
export const blankFees = () => (isCollege() ? [] : [blankFee()])

/**
 * With `isStored` false the category is just a model for a new row: it gets no id and no stored
 * fee, so it is saved as new and a fraction in its fee isn't accepted.
 */
export const feeRow = (category: OtherFeeCategoryRecord, isStored: boolean): FeeRow =>
  newRow({
    id: isStored ? category.id : '',
    category: category.category ?? '',
    fee: textOf(category.fee),
    storedFee: isStored ? textOf(category.fee) : undefined,
    paymentType: category.paymentType ?? ClassroomPaymentType.MONTHLY,
    months: String(category.feeCollectionInterval || 1),
    prices: category.priceOtherRegion,
  })

/**
 * Has no `stored`, so nothing can count as removed and no hidden fee is sent back.
 */
export const newFees = (): CourseFees => ({
  courseType: CourseTypes.LIVE,
  plan: ClassroomPackage.PAID,
  mode: ClassroomPaymentType.MONTHLY,
  months: '1',
  fee: '',
  currency: own(),
  discounted: false,
  discount: '',
  discountType: FeeDiscountTypes.PERCENTAGE,
  hasCategories: false,
  categories: [blankFee()],
  packages: [blankPackage()],
  taxed: false,
  cgst: '',
  sgst: '',
  igst: '',
})

/**
 * Fills the form from a record, with defaults for what the record lacks. The lists get a blank row
 * when nothing is stored, except that a college's categories stay empty, because there their
 * number alone tells whether they are used.
 */
export function storedFees(course: CourseRecord): CourseFees {
  const { courseType = CourseTypes.LIVE, paymentPlan = ClassroomPackage.PAID, feeDiscount, gst = {} } = course
  const { discount = 0, type = FeeDiscountTypes.PERCENTAGE, discountOtherRegion } = feeDiscount ?? {}
  // One rate above zero is enough to tick the tax.
  const taxed = [gst.cgst, gst.sgst, gst.igst].some((rate) => Number(rate ?? 0) > 0)
  // On a taxed course a missing rate becomes '0', since an empty one would fail isRate. With CGST
  // and SGST of 2.5 and no IGST, the form holds '2.5', '2.5' and '0'.
  const rate = (one?: number) => (taxed ? String(one ?? 0) : '')
  const categories = course.otherFeeCategories ?? []
  return {
    stored: course,
    courseType,
    plan: paymentPlan,
    mode: course.paymentType ?? ClassroomPaymentType.MONTHLY,
    months: String(course.feeCollectionInterval || 1),
    fee: String(course.fee ?? ''),
    currency: course.currency || own(),
    prices: course.priceOtherRegion,
    discounted: discount > 0,
    discount: textOf(discount),
    discountType: type,
    discountPrices: type === FeeDiscountTypes.AMOUNT ? discountOtherRegion : undefined,
    hasCategories: categories.length > 0,
    categories: categories.length ? categories.map((one) => feeRow(one, true)) : blankFees(),
    packages:
      paymentPlan === ClassroomPackage.MULTIPLAN && course.feePackages?.length
        ? course.feePackages.map(({ fee, description = '', currency }) =>
            newRow({
              fee: String(fee ?? ''),
              storedFee: String(fee ?? ''),
              description,
              currency: currency || own(),
            }),
          )
        : [blankPackage()],
    taxed,
    cgst: rate(gst.cgst),
    sgst: rate(gst.sgst),
    igst: rate(gst.igst),
  }
}

export const isLive = ({ courseType }: CourseFees) => courseType === CourseTypes.LIVE
export const isFree = ({ plan }: CourseFees) => plan === ClassroomPackage.FREE
/** One fee for the whole course. */
export const hasFee = ({ plan, mode }: CourseFees) =>
  plan === ClassroomPackage.PAID && mode !== ClassroomPaymentType.MODULE_WISE
/** A batch keeps the fees of its program, whatever its plan. */
export const usesCategories = ({ categories, hasCategories }: CourseFees) =>
  isCollege() ? categories.length > 0 : hasCategories
/**
 * An empty amount isn't bare: there is nothing to convert yet.
 */
const isBare = (amount: string, prices?: OtherRegions | null) => !!amount && !Object.keys(prices ?? {}).length
/** Something that is paid has no price in other currencies. */
export const lacksPrices = (values: CourseFees): boolean =>
  hasFee(values) &&
  (isBare(values.fee, values.prices) ||
    (values.discountType === FeeDiscountTypes.AMOUNT && isBare(values.discount, values.discountPrices)) ||
    (isLive(values) &&
      usesCategories(values) &&
      values.categories.some((one) => isBare(one.fee, one.prices))))
/**
 * The tick may still be set after a change to a plan without one fee; it counts for nothing then.
 */
const isDiscounted = (values: CourseFees) => hasFee(values) && values.discounted
/**
 * A free course skips the rate checks and sends zeros, whatever the tax fields hold.
 */
const isTaxed = (values: CourseFees) => !isFree(values) && values.taxed

/** Amounts are typed without fractions; one that is stored with them stays good. */
export const isAmount = (text: string, stored?: number | string | null) =>
  patterns.count.test(text) || (!!text && text === textOf(stored))
/** Somebody abroad begins with a currency that the institution may not take. */
const isTaken = (currency: string, offered: readonly string[]) =>
  !offered.length || offered.includes(currency)
const noCurrency = 'Currency required'

/**
 * Tells one problem per row, in the order fee, currency, description. Messages are filed under the
 * row's key and not its position, so they stay with the row when others are removed.
 */
export function packageMessages(row: PackageRow, offered: readonly string[]): Messages | null {
  const { key, fee, storedFee, description, currency } = row
  if (!isAmount(fee, storedFee)) return { [`packages.${key}.fee`]: 'Enter a valid fee' }
  // Rows that came from the record keep their currency, even one that is no longer offered.
  if (storedFee === undefined && !isTaken(currency, offered)) return { [`packages.${key}.fee`]: noCurrency }
  return description ? null : { [`packages.${key}.description`]: 'Pakage description required' }
}

export const feeMessages = (row: FeeRow): Messages | null => {
  const { key, category, fee, storedFee, paymentType, months } = row
  const at = (field: string, message: string) => ({ [`categories.${key}.${field}`]: message })
  if (!category) return at('category', 'Enter category name')
  if (!isAmount(fee, storedFee)) return at('fee', 'Enter a valid fee')
  // The interval is looked at for custom payments alone, as it isn't sent for the others.
  return paymentType === ClassroomPaymentType.CUSTOM_PAYMENT && !patterns.count.test(months)
    ? at('months', 'Enter a valid interval value')
    : null
}

/**
 * The order matters: the text has to be a valid amount before its number is compared with a limit.
 */
function discountMessages(values: CourseFees): Messages | null {
  const { discount, discountType, fee, stored } = values
  const amount = Number(discount)
  // A stored 12.5 passes while its text is unchanged; a newly typed 12.5 doesn't.
  if (!isAmount(discount, stored?.feeDiscount?.discount)) return { discount: 'Enter a valid amount' }
  // Exactly 100 is allowed.
  if (discountType === FeeDiscountTypes.PERCENTAGE)
    return amount > 100 ? { discount: 'You cannot add a discount of more than 100%' } : null
  // A discount may equal the fee: with a fee of 500, 500 passes and 600 doesn't. An empty fee
  // counts as 0.
  if (amount > Number(fee || 0)) return { discount: `You cannot add a discount of more than ${fee || 0}` }
  // The form's own currency is fine by now, but a price abroad can still be too low: a discount of
  // AED 30 on AED 22 is refused.
  const excess = excessOf(values.discountPrices, values.prices)
  return excess ? { discountPrices: excess } : null
}

const rates = ['cgst', 'sgst', 'igst'] as const
/**
 * Takes whole numbers from 0 to 100, or the stored text with its fraction, under the same upper
 * limit. An empty text fails both ways.
 */
const isRate = (text: string, stored?: number) =>
  (/^\d+$/.test(text) || (!!text && text === textOf(stored))) && Number(text) <= 100

/** `offered` are the currencies that the institution takes, none while they aren't known. */
export function feeChecks(offered: readonly string[]): Check<CourseFees>[] {
  const { course_small: word } = getLanguage()
  return [
    {
      // A college's batch isn't asked for a fee of its own, as it has its program's.
      when: (values) => hasFee(values) && !isCollege(),
      // The amount is judged before the currency. The stored currency passes even when it isn't
      // offered. An empty fee or '0500' gets the message that names the course, '12.5' the shorter
      // one.
      test: ({ fee, currency, stored }) =>
        isAmount(fee, stored?.fee)
          ? currency === stored?.currency || isTaken(currency, offered)
            ? null
            : { fee: noCurrency }
          : { fee: !fee || fee.startsWith('0') ? `Enter a valid ${word} fee` : 'Enter a valid fee' },
    },
    {
      // Applies to several packages and to payment by modules as well: just free courses are
      // excluded, since feesBody sends the interval for any plan.
      when: (values) => !isFree(values) && values.mode === ClassroomPaymentType.CUSTOM_PAYMENT,
      test: ({ months }) => (patterns.count.test(months) ? null : { months: 'Enter a valid number' }),
    },
    {
      when: ({ plan }) => plan === ClassroomPackage.MULTIPLAN,
      // The first message in row order wins; without one, `find` gives undefined, which becomes
      // null.
      test: ({ packages }) => packages.map((one) => packageMessages(one, offered)).find(Boolean) ?? null,
    },
    { when: isDiscounted, test: discountMessages },
    {
      when: isTaxed,
      test(values) {
        // Goes through the rates in the order of `rates` and tells the first wrong one, under the
        // key `gst` that all three share.
        const wrong = rates.find((rate) => !isRate(values[rate], values.stored?.gst?.[rate]))
        return wrong ? { gst: `Please enter a valid ${wrong.toUpperCase()} value` } : null
      },
    },
    {
      when: (values) => isLive(values) && hasFee(values) && !isCollege() && values.hasCategories,
      test: ({ categories }) => categories.map(feeMessages).find(Boolean) ?? null,
    },
  ]
}

/** The stored fees that were taken out: existing students' plans lose them, too. */
export const removedCategories = (values: CourseFees): Id[] => {
  // When categories aren't used, nothing is kept, so all stored ones count as removed. Ids are
  // compared as text, so 7 and '7' are the same. New rows have an empty id and match no stored
  // category. With 7 and 8 stored and the second row taken out, the result is [8].
  const kept = usesCategories(values) ? values.categories.map(({ id }) => String(id)) : []
  return (values.stored?.otherFeeCategories ?? [])
    .map(({ id }) => id)
    .filter((id) => !kept.includes(String(id)))
}

/** Plans without one fee for all show neither fee nor discount: what is stored of them stays, as visitors see it. */
function unshownOf(values: CourseFees) {
  const { stored, plan, mode } = values
  // Plan and mode both have to be as stored. After a change of either, the old hidden fee no
  // longer belongs to the course, and zeros go out instead.
  const isUntouched = stored?.paymentPlan === plan && stored.paymentType === mode
  return !hasFee(values) && !isFree(values) && isUntouched ? stored : undefined
}

function discountOf(values: CourseFees) {
  const { discount, discountType, discountPrices } = values
  const unshown = unshownOf(values)?.feeDiscount
  // Goes back as the very object that was stored, with its numbers and prices abroad. Otherwise an
  // unticked discount is sent as '0', with its type kept.
  if (unshown) return unshown
  return {
    discount: isDiscounted(values) ? discount : '0',
    type: discountType,
    discountOtherRegion: discountPrices,
  }
}

/**
 * Expects values that passed feeChecks, as it converts nothing: typed amounts leave as text.
 */
export function feesBody(values: CourseFees) {
  const isMulti = values.plan === ClassroomPackage.MULTIPLAN
  // Wider than hasFee, for it is true of a free plan as well; fee and currency are then taken from
  // the form.
  const hasOneFee = !isMulti && values.mode !== ClassroomPaymentType.MODULE_WISE
  const rate = (text: string) => (isTaxed(values) ? text : 0)
  // Undefined unless a plan without one fee is unchanged. Then a stored fee of 4800 in USD is sent
  // again, where a new course of that plan sends 0 and the own currency.
  const unshown = unshownOf(values)
  return {
    paymentPlan: values.plan,
    // What is free isn't sold by modules.
    paymentType:
      isFree(values) && values.mode === ClassroomPaymentType.MODULE_WISE
        ? ClassroomPaymentType.ENTIRE_COURSE
        : values.mode,
    currency: hasOneFee ? values.currency : unshown?.currency || own(),
    fee: hasOneFee ? values.fee : (unshown?.fee ?? 0),
    feeCollectionInterval: values.months,
    feeDiscount: discountOf(values),
    feePackages: isMulti
      ? values.packages.map(({ fee, description, currency }) => ({ fee, description, currency }))
      : [],
    otherFeeCategories: usesCategories(values)
      ? values.categories.map(({ id, category, fee, paymentType, months, prices }) => ({
          id,
          category,
          fee,
          paymentType,
          feeCollectionInterval: paymentType === ClassroomPaymentType.CUSTOM_PAYMENT ? months : '1',
          priceOtherRegion: prices ?? null,
        }))
      : [],
    priceOtherRegion: values.prices ?? {},
    gst: { cgst: rate(values.cgst), sgst: rate(values.sgst), igst: rate(values.igst) },
  }
}
