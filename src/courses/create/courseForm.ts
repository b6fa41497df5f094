/*
 * Holds the values of the course form and carries them between a blank start, a stored record and
 * the body of a save. newCourse, storedCourse and switched fill the values, courseChecks judges
 * them, and courseBody turns them back; the fee fields are left to courseFees. Amounts and counts
 * such as most and duration stay text in between, as somebody may be typing them. A switch such as
 * limited or timed stands beside its details: while it is off, their check is skipped and
 * courseBody sends an empty value or 0 instead of what was typed.
 */
import { ClassroomPackage, ClassroomPaymentType, CourseTypes } from '@/core/common/enums'
import { dayOrMoment, dayText, markedUtc } from '@/core/common/times'
import { getLanguage } from '@/core/common/words'
import type { ProgramRecord } from '@/records/college'
import type { CourseRecord } from '@/records/course'
import { patterns } from '@/ui/form/patterns'
import { newRow, type Check, type Messages, type Row } from '@/ui/form/useForm'
import type { Together } from '@/ui/form/useRecordForm'
import {
  blankFee,
  blankPackage,
  costs,
  feeChecks,
  feeRow,
  feesBody,
  isAmount,
  isCollege,
  isFree,
  isLive,
  newFees,
  own,
  storedFees,
  textOf,
  type CourseFees,
} from './courseFees'
import { equalShares, sharesOf, weightProblem, type WeightRow } from './weightage'

export interface SemesterRow extends Row {
  name: string
  /** "yyyy-MM-dd", or empty. */
  start: string
  end: string
  /**
   * The record that the row was read from, absent on a new row. courseBody spreads it under the
   * edited fields, so what the form doesn't show goes back with the save.
   */
  stored?: NonNullable<CourseRecord['semesters']>[number]
}
export type LineRow = Row & { text: string }

export interface CourseValues extends CourseFees {
  name: string
  description: string
  language: string
  highlighted: boolean
  highlightText: string
  highlights: readonly LineRow[]
  category: string
  customCategory: string
  limited: boolean
  /**
   * Text as typed, used only while limited is on. No limit is sent as 0, and storedCourse reads 0
   * back as not limited.
   */
  most: string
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
 * The fields of one entry make sense only together: a duration of 2 says nothing without its
 * durationType.
 */
export const courseParts: Together<CourseValues>[] = [
  costs,
  { typed: ['taxed', 'cgst', 'sgst', 'igst'] },
  { typed: ['timed', 'duration', 'durationType'] },
]

export const blankLine = () => newRow({ text: '' })
/**
 * Counts from 0, so semester(0) is named "Semester 1".
 */
const semester = (at: number) => newRow({ name: `Semester ${at + 1}`, start: '', end: '' })

export function newCourse(program?: ProgramRecord): CourseValues {
  const start: CourseValues = {
    ...newFees(),
    name: '',
    description: '',
    language: '',
    highlighted: false,
    highlightText: '',
    highlights: [],
    category: '',
    customCategory: '',
    limited: false,
    most: '',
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
  // The program's fees are spread last, so they win over the blank ones from newFees.
  return program ? { ...start, ...feesOf(program, start.courseType) } : start
}

/** A batch inherits what its program charges. */
export function feesOf(program: ProgramRecord, courseType: number): Partial<CourseValues> {
  const { semBased, timePeriod, paymentPlan = 0, paymentType = 0 } = program
  // Two semesters for each unit of the period: a value of 3 gives Semester 1 to Semester 6. A
  // result of 0 spreads nothing below, so the key is left out and semesters that the form already
  // has can stay.
  const semesters = semBased ? 2 * (timePeriod?.value ?? 0) : 0
  // A recorded course is paid as a whole, whatever the program's payment type. An interval that is
  // missing or 0 becomes "1".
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
  // A plain flag, which hides the imported isLive inside this function; that one takes the form's
  // values.
  const isLive = courseType === CourseTypes.LIVE
  // The order counts: in a college the program's plan, mode and months come last and replace those
  // set above. Elsewhere the lists start afresh with one blank fee, one blank package and one
  // semester. Name, description and the like aren't part of the result, so laying it over the form
  // keeps them.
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
/**
 * The form holds only the day, so sending that back would lose a stored time of day. While the day
 * still equals the stored one, the stored time is sent, passed through markedUtc; another day is
 * sent as its own text.
 */
const unlessSame = (day: string, stored = '') => (day === dayOf(stored) ? markedUtc(stored) : day)

/**
 * Starts from newCourse, so fields that the record doesn't cover have a value too. Several
 * switches are derived from their details: a limit of 40 turns limited on, a limit of 0 leaves it
 * off, and highlighted follows the list rather than its description. A custom category comes back
 * in category itself, where courseBody put it, and customCategory stays blank.
 */
export function storedCourse(course: CourseRecord): CourseValues {
  const { highlight, liveClass, automateDisableAccessFeature: access, maxSubscribersAllowed = 0 } = course
  const { value, type: unit } = liveClass?.duration ?? {}
  return {
    ...newCourse(),
    ...storedFees(course),
    name: course.name ?? '',
    description: course.description ?? '',
    language: course.language ?? '',
    highlighted: !!highlight?.highlights?.length,
    highlightText: highlight?.description ?? '',
    highlights: (highlight?.highlights ?? []).map((text) => newRow({ text })),
    category: course.category ?? '',
    limited: maxSubscribersAllowed > 0,
    most: textOf(maxSubscribersAllowed),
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

/**
 * Shared by the check of accessDays and by courseBody, so the typed days are sent in just those
 * cases in which they were checked.
 */
const disablesAccess = (values: CourseValues) => isLive(values) && !isFree(values) && values.disables
/**
 * A check answers null when nothing is wrong, so a set of nothing but empty messages has to become
 * null.
 */
const any = (messages: Messages) => (Object.values(messages).some(Boolean) ? messages : null)

/** `offered` are the currencies that the institution takes, none while they aren't known. */
export function courseChecks(offered: readonly string[] = []): Check<CourseValues>[] {
  const { course_small: word } = getLanguage()
  return [
    {
      // The fields are judged in one go, so each missing one gets its message at the same time. A
      // custom name is asked for only under "Other".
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
      // An empty list passes, as every holds for no rows. One message stands for all rows, under
      // highlightText.
      test: ({ highlights }) =>
        highlights.every(({ text }) => text) ? null : { highlightText: 'Enter all highlights fields' },
    },
    {
      when: ({ limited }) => limited,
      test: ({ most }) => (patterns.count.test(most) ? null : { most: 'Enter a valid number' }),
    },
    ...feeChecks(offered),
    {
      when: (values) => isLive(values) && values.weighted,
      // Compared with undefined because weightProblem answers an empty text for a malformed score,
      // which is a problem as well. The six equal shares of 16.66 add up to 99.96 and pass, since
      // a total above 99.9 and up to 100 is accepted.
      test: ({ weights }) => (weightProblem(weights) === undefined ? null : { weightage: ' ' }),
    },
    {
      when: ({ hasDays }) => hasDays,
      test: ({ days }) => (days.length ? null : { days: 'Select your class taking days' }),
    },
    {
      when: ({ timed }) => timed,
      test: ({ duration, stored }) =>
        isAmount(duration, stored?.liveClass?.duration?.value)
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

/**
 * Doesn't check anything itself, so run courseChecks first: most, duration and accessDays go out
 * as the text that was typed.
 */
export function courseBody(values: CourseValues) {
  const live = isLive(values)
  // A live course with several plans is sent with join and fee hidden and requests not hidden,
  // whatever the switches say. For a course that isn't live it is the other way round: only
  // hideRequestOption is true.
  const isMulti = values.plan === ClassroomPackage.MULTIPLAN
  // "Other" is only a choice in the form: the typed name is sent as the category, and
  // customCategory goes out as a flag, not as text.
  const isOther = values.category === 'Other'
  const automatic = disablesAccess(values)
  // Semesters and weightage go with live courses only; otherwise an empty list and null are sent,
  // even if the form still holds rows. Scores are keyed by title, so titles must differ or the
  // last one wins.
  return {
    name: values.name,
    description: values.description,
    language: values.language,
    category: isOther ? values.customCategory : values.category || null,
    customCategory: isOther,
    courseType: values.courseType,
    ...feesBody(values),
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
