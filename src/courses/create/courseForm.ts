import { ClassroomPackage, ClassroomPaymentType, CourseTypes, FeeDiscountTypes } from '@/core/common/enums'
import { currencyCode, getEnterprise } from '@/core/user/session'
import { excessOf } from '@/core/common/discount'
import { dayOrMoment, dayText, markedUtc } from '@/core/common/times'
import { getLanguage } from '@/core/common/words'
import type { ProgramRecord } from '@/records/college'
import type { Id } from '@/records/common'
import type { CourseRecord } from '@/records/course'
import type { OtherFeeCategoryRecord, OtherRegions } from '@/records/fee'
import { patterns } from '@/ui/form/patterns'
import type { Together } from '@/ui/form/useRecordForm'
import { newRow, type Check, type Messages, type Row } from '@/ui/form/useForm'
import { equalShares, sharesOf, weightProblem, type WeightRow } from './weightage'

export interface PackageRow extends Row {
  fee: string
  storedFee?: string
  description: string
  currency: string
}
export interface FeeRow extends Row {
  /** Empty until it is stored. */
  id: Id
  category: string
  fee: string
  storedFee?: string
  paymentType: number
  months: string
  prices?: OtherRegions | null
}
export interface SemesterRow extends Row {
  name: string
  /** "yyyy-MM-dd", or empty. */
  start: string
  end: string
  stored?: NonNullable<CourseRecord['semesters']>[number]
}
export type LineRow = Row & { text: string }

export interface CourseValues {
  /** What the form began with: what it doesn't show, or nobody changed, goes back as it was. */
  stored?: CourseRecord
  name: string
  description: string
  language: string
  courseType: number
  highlighted: boolean
  highlightText: string
  highlights: readonly LineRow[]
  category: string
  customCategory: string
  limited: boolean
  most: string
  plan: number
  mode: number
  months: string
  fee: string
  currency: string
  prices?: OtherRegions
  discounted: boolean
  discount: string
  discountType: number
  discountPrices?: OtherRegions
  hasCategories: boolean
  categories: readonly FeeRow[]
  packages: readonly PackageRow[]
  taxed: boolean
  cgst: string
  sgst: string
  igst: string
  semesters: readonly SemesterRow[]
  weighted: boolean
  weights: readonly WeightRow[]
  hasDays: boolean
  days: readonly number[]
  timed: boolean
  duration: string
  durationType: string
  hideJoin: boolean
  hideRequest: boolean
  hideFee: boolean
  marketPlace: boolean
  certified: boolean
  template: string | null
  hideCharges: boolean
  disables: boolean
  accessDays: string
}

/**
 * What a course costs, as a whole. Prices in other currencies arrive by themselves, and what is stored tells which fees
 * were taken out.
 */
export const costs: Together<CourseValues> = {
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

const own = () => currencyCode || 'INR'
const textOf = (value: number | string | null | undefined) => (value ? String(value) : '')
const isCollege = () => !!getEnterprise().features?.enableCollegeHierarchy

export const blankPackage = () => newRow({ fee: '', description: '', currency: own() })
export const blankLine = () => newRow({ text: '' })
export const blankFee = () =>
  newRow({
    id: '' as Id,
    category: '',
    fee: '',
    paymentType: ClassroomPaymentType.MONTHLY as number,
    months: '1',
  })
const semester = (at: number) => newRow({ name: `Semester ${at + 1}`, start: '', end: '' })

const feeRow = (category: OtherFeeCategoryRecord, isStored: boolean): FeeRow =>
  newRow({
    id: isStored ? category.id : '',
    category: category.category ?? '',
    fee: textOf(category.fee),
    storedFee: isStored ? textOf(category.fee) : undefined,
    paymentType: category.paymentType ?? ClassroomPaymentType.MONTHLY,
    months: String(category.feeCollectionInterval || 1),
    prices: category.priceOtherRegion,
  })

export function newCourse(program?: ProgramRecord): CourseValues {
  const start: CourseValues = {
    name: '',
    description: '',
    language: '',
    courseType: CourseTypes.LIVE,
    highlighted: false,
    highlightText: '',
    highlights: [],
    category: '',
    customCategory: '',
    limited: false,
    most: '',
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
    semesters: [],
    weighted: false,
    weights: equalShares(),
    hasDays: false,
    days: [],
    timed: false,
    duration: '',
    durationType: 'Hour',
    hideJoin: false,
    hideRequest: false,
    hideFee: false,
    marketPlace: true,
    certified: false,
    template: null,
    hideCharges: false,
    disables: false,
    accessDays: '0',
  }
  return program ? { ...start, ...feesOf(program, start.courseType) } : start
}

/** A batch inherits what its program charges. */
export function feesOf(program: ProgramRecord, courseType: number): Partial<CourseValues> {
  const { semBased, timePeriod, paymentPlan = 0, paymentType = 0 } = program
  const semesters = semBased ? 2 * (timePeriod?.value ?? 0) : 0
  return {
    plan: paymentPlan,
    mode: courseType === CourseTypes.RECORDED ? ClassroomPaymentType.ENTIRE_COURSE : paymentType,
    fee: textOf(program.fee),
    months: String(program.feeCollectionInterval || 1),
    currency: program.currency || own(),
    prices: program.priceOtherRegion ?? undefined,
    categories: (program.otherFeeCategories ?? []).map((one) => feeRow(one, false)),
    ...(semesters && { semesters: Array.from({ length: semesters }, (_, at) => semester(at)) }),
  }
}

/** Another kind of course begins with a plan of its own. */
export function switched(courseType: number, program?: ProgramRecord): Partial<CourseValues> {
  const isLive = courseType === CourseTypes.LIVE
  return {
    courseType,
    plan: ClassroomPackage.FREE,
    mode: isLive ? ClassroomPaymentType.MONTHLY : ClassroomPaymentType.ENTIRE_COURSE,
    months: '1',
    hasDays: false,
    timed: false,
    highlighted: false,
    highlights: [],
    hasCategories: false,
    hideJoin: false,
    hideRequest: false,
    hideFee: false,
    ...(isCollege()
      ? program && feesOf(program, courseType)
      : { categories: [blankFee()], packages: [blankPackage()], semesters: [semester(0)] }),
  }
}

const dayOf = (time?: string) => {
  const day = dayOrMoment(time)
  return day ? dayText(day) : ''
}
const unlessSame = (day: string, stored = '') => (day === dayOf(stored) ? markedUtc(stored) : day)

export function storedCourse(course: CourseRecord): CourseValues {
  const { feeDiscount, gst = {}, highlight, liveClass, automateDisableAccessFeature: access } = course
  const { discount = 0, type = FeeDiscountTypes.PERCENTAGE, discountOtherRegion } = feeDiscount ?? {}
  const { value, type: unit } = liveClass?.duration ?? {}
  const taxed = [gst.cgst, gst.sgst, gst.igst].some((rate) => Number(rate ?? 0) > 0)
  const rate = (one?: number) => (taxed ? String(one ?? 0) : '')
  const {
    courseType = CourseTypes.LIVE,
    paymentPlan = ClassroomPackage.PAID,
    maxSubscribersAllowed = 0,
  } = course
  const categories = course.otherFeeCategories ?? []

  return {
    ...newCourse(),
    stored: course,
    name: course.name ?? '',
    description: course.description ?? '',
    language: course.language ?? '',
    courseType,
    highlighted: !!highlight?.highlights?.length,
    highlightText: highlight?.description ?? '',
    highlights: (highlight?.highlights ?? []).map((text) => newRow({ text })),
    category: course.category ?? '',
    limited: maxSubscribersAllowed > 0,
    most: textOf(maxSubscribersAllowed),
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
    categories: categories.length
      ? categories.map((one) => feeRow(one, true))
      : isCollege()
        ? []
        : [blankFee()],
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
    semesters: (course.semesters ?? []).map((stored) =>
      newRow({ name: stored.name ?? '', start: dayOf(stored.start), end: dayOf(stored.end), stored }),
    ),
    weighted: Object.keys(course.weightage ?? {}).length > 0,
    weights: sharesOf(course.weightage),
    hasDays: !!liveClass?.daysInWeek?.length,
    days: liveClass?.daysInWeek ?? [],
    timed: !!value,
    duration: textOf(value),
    durationType: unit || 'Hour',
    hideJoin: !!course.hideJoinOption,
    hideRequest: !!course.hideRequestOption,
    hideFee: !!course.hideFeeFromMarketPlace,
    marketPlace: !!course.marketPlace,
    certified: !!course.enableCertificate,
    template: course.certificateTemplate || null,
    hideCharges: !!course.excludePaymentGatewayCharges,
    disables: !!access?.automatic,
    accessDays: String(access?.noOfDaysAfterExpired ?? 0),
  }
}

export const isLive = ({ courseType }: CourseValues) => courseType === CourseTypes.LIVE
export const isFree = ({ plan }: CourseValues) => plan === ClassroomPackage.FREE
/** One fee for the whole course. */
export const hasFee = ({ plan, mode }: CourseValues) =>
  plan === ClassroomPackage.PAID && mode !== ClassroomPaymentType.MODULE_WISE
/** A batch keeps the fees of its program, whatever its plan. */
export const usesCategories = ({ categories, hasCategories }: CourseValues) =>
  isCollege() ? categories.length > 0 : hasCategories
const isBare = (amount: string, prices?: OtherRegions | null) => !!amount && !Object.keys(prices ?? {}).length
/** Something that is paid has no price in other currencies. */
export const lacksPrices = (values: CourseValues): boolean =>
  hasFee(values) &&
  (isBare(values.fee, values.prices) ||
    (values.discountType === FeeDiscountTypes.AMOUNT && isBare(values.discount, values.discountPrices)) ||
    (isLive(values) &&
      usesCategories(values) &&
      values.categories.some((one) => isBare(one.fee, one.prices))))
const isDiscounted = (values: CourseValues) => hasFee(values) && values.discounted
const isTaxed = (values: CourseValues) => !isFree(values) && values.taxed
const disablesAccess = (values: CourseValues) => isLive(values) && !isFree(values) && values.disables

/** Amounts are typed without fractions; one that is stored with them stays good. */
const isAmount = (text: string, stored?: number | string | null) =>
  patterns.count.test(text) || (!!text && text === textOf(stored))
/** Somebody abroad begins with a currency that the institution may not take. */
const isTaken = (currency: string, offered: readonly string[]) =>
  !offered.length || offered.includes(currency)
const noCurrency = 'Currency required'
const any = (messages: Messages) => (Object.values(messages).some(Boolean) ? messages : null)

export function packageMessages(row: PackageRow, offered: readonly string[]): Messages | null {
  const { key, fee, storedFee, description, currency } = row
  if (!isAmount(fee, storedFee)) return { [`packages.${key}.fee`]: 'Enter a valid fee' }
  if (storedFee === undefined && !isTaken(currency, offered)) return { [`packages.${key}.fee`]: noCurrency }
  return description ? null : { [`packages.${key}.description`]: 'Pakage description required' }
}

export const feeMessages = (row: FeeRow): Messages | null => {
  const { key, category, fee, storedFee, paymentType, months } = row
  const at = (field: string, message: string) => ({ [`categories.${key}.${field}`]: message })
  if (!category) return at('category', 'Enter category name')
  if (!isAmount(fee, storedFee)) return at('fee', 'Enter a valid fee')
  return paymentType === ClassroomPaymentType.CUSTOM_PAYMENT && !patterns.count.test(months)
    ? at('months', 'Enter a valid interval value')
    : null
}

function discountMessages(values: CourseValues): Messages | null {
  const { discount, discountType, fee, stored } = values
  const amount = Number(discount)
  if (!isAmount(discount, stored?.feeDiscount?.discount)) return { discount: 'Enter a valid amount' }
  if (discountType === FeeDiscountTypes.PERCENTAGE)
    return amount > 100 ? { discount: 'You cannot add a discount of more than 100%' } : null
  if (amount > Number(fee || 0)) return { discount: `You cannot add a discount of more than ${fee || 0}` }
  const excess = excessOf(values.discountPrices, values.prices)
  return excess ? { discountPrices: excess } : null
}

const rates = ['cgst', 'sgst', 'igst'] as const
const isRate = (text: string) => /^\d+$/.test(text) && Number(text) <= 100

/** `offered` are the currencies that the institution takes, none while they aren't known. */
export function courseChecks(offered: readonly string[] = []): Check<CourseValues>[] {
  const { course_small: word } = getLanguage()
  return [
    {
      test: ({ name, description, language, category, customCategory }) =>
        any({
          name: name ? '' : `Enter your ${word} name`,
          description: description ? '' : `Enter description about this ${word}`,
          language: language ? '' : 'Enter your teaching language',
          customCategory: category !== 'Other' || customCategory ? '' : 'Enter your category name',
        }),
    },
    {
      when: ({ highlighted }) => highlighted,
      test: ({ highlights }) =>
        highlights.every(({ text }) => text) ? null : { highlightText: 'Enter all highlights fields' },
    },
    {
      when: ({ limited }) => limited,
      test: ({ most }) => (patterns.count.test(most) ? null : { most: 'Enter a valid number' }),
    },
    {
      when: (values) => hasFee(values) && !isCollege(),
      test: ({ fee, currency, stored }) =>
        isAmount(fee, stored?.fee)
          ? currency === stored?.currency || isTaken(currency, offered)
            ? null
            : { fee: noCurrency }
          : { fee: !fee || fee.startsWith('0') ? `Enter a valid ${word} fee` : 'Enter a valid fee' },
    },
    {
      when: (values) => !isFree(values) && values.mode === ClassroomPaymentType.CUSTOM_PAYMENT,
      test: ({ months }) => (patterns.count.test(months) ? null : { months: 'Enter a valid number' }),
    },
    {
      when: ({ plan }) => plan === ClassroomPackage.MULTIPLAN,
      test: ({ packages }) => packages.map((one) => packageMessages(one, offered)).find(Boolean) ?? null,
    },
    { when: isDiscounted, test: discountMessages },
    {
      when: isTaxed,
      test(values) {
        const wrong = rates.find((rate) => !isRate(values[rate]))
        return wrong ? { gst: `Please enter a valid ${wrong.toUpperCase()} value` } : null
      },
    },
    {
      when: (values) => isLive(values) && hasFee(values) && !isCollege() && values.hasCategories,
      test: ({ categories }) => categories.map(feeMessages).find(Boolean) ?? null,
    },
    {
      when: (values) => isLive(values) && values.weighted,
      test: ({ weights }) => (weightProblem(weights) === undefined ? null : { weightage: ' ' }),
    },
    {
      when: ({ hasDays }) => hasDays,
      test: ({ days }) => (days.length ? null : { days: 'Select your class taking days' }),
    },
    {
      when: ({ timed }) => timed,
      test: ({ duration }) =>
        patterns.count.test(duration)
          ? null
          : { duration: duration ? 'Enter a valid duration' : 'Enter a valid duartion' },
    },
    {
      when: disablesAccess,
      test: ({ accessDays }) =>
        patterns.digits.test(accessDays) ? null : { accessDays: 'Enter a valid number' },
    },
  ]
}

/** The stored fees that were taken out: existing students' plans lose them, too. */
export const removedCategories = (values: CourseValues): Id[] => {
  const kept = usesCategories(values) ? values.categories.map(({ id }) => String(id)) : []
  return (values.stored?.otherFeeCategories ?? [])
    .map(({ id }) => id)
    .filter((id) => !kept.includes(String(id)))
}

/** Plans without one fee for all don't show the discount. */
function discountOf(values: CourseValues) {
  const { stored, plan, mode, discount, discountType, discountPrices } = values
  const isUntouched = stored?.paymentPlan === plan && stored.paymentType === mode
  if (!hasFee(values) && !isFree(values) && isUntouched && stored.feeDiscount) return stored.feeDiscount
  return {
    discount: isDiscounted(values) ? discount : '0',
    type: discountType,
    discountOtherRegion: discountPrices,
  }
}

export function courseBody(values: CourseValues) {
  const live = isLive(values)
  const isMulti = values.plan === ClassroomPackage.MULTIPLAN
  const hasOneFee = !isMulti && values.mode !== ClassroomPaymentType.MODULE_WISE
  const isOther = values.category === 'Other'
  const rate = (text: string) => (isTaxed(values) ? text : 0)
  const automatic = disablesAccess(values)
  return {
    name: values.name,
    description: values.description,
    language: values.language,
    category: isOther ? values.customCategory : values.category || null,
    customCategory: isOther,
    courseType: values.courseType,
    paymentPlan: values.plan,
    // What is free isn't sold by modules.
    paymentType:
      isFree(values) && values.mode === ClassroomPaymentType.MODULE_WISE
        ? ClassroomPaymentType.ENTIRE_COURSE
        : values.mode,
    currency: hasOneFee ? values.currency : own(),
    fee: hasOneFee ? values.fee : 0,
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
    hideJoinOption: live && (isMulti || values.hideJoin),
    hideRequestOption: !live || (!isMulti && values.hideRequest),
    hideFeeFromMarketPlace: live && (isMulti || values.hideFee),
    highlight: {
      description: values.highlightText,
      highlights: values.highlighted ? values.highlights.map(({ text }) => text) : [],
    },
    daysInWeek: values.hasDays ? values.days : [],
    duration: { type: values.durationType, value: values.timed ? values.duration : '' },
    marketPlace: values.marketPlace,
    enableCertificate: values.certified,
    certificateTemplate: values.certified ? values.template : null,
    excludePaymentGatewayCharges: values.hideCharges,
    maxSubscribers: values.limited ? values.most : 0,
    semester: {
      semesterToAdd: live
        ? values.semesters.map(({ stored, name, start, end }) => ({
            ...stored,
            name,
            start: unlessSame(start, stored?.start),
            end: unlessSame(end, stored?.end),
          }))
        : [],
      semesterToDelete: [],
    },
    weightage:
      live && values.weighted
        ? Object.fromEntries(values.weights.map(({ title, score }) => [title, score]))
        : null,
    automateDisableAccessFeature: {
      automatic,
      noOfDaysAfterExpired: automatic ? values.accessDays : 0,
    },
  }
}
