/*
 * Holds the classroom form's data from start to end: classroomValues turns a stored record, or
 * none, into form values, classroomChecks judges them, and one of two body builders turns them
 * into a request. Numbers live as text in between, with an empty string for zero or nothing. The
 * ticks `limited` and `reported` decide whether the fields that belong to them are checked, and
 * what is sent in their place when they are off. The builders don't check anything, so the checks
 * have to pass first.
 */
import { currencyCode, getEnterprise } from '@/core/user/session'
import { getLanguage } from '@/core/common/words'
import type { ClassroomRecord } from '@/records/classroom'
import type { Id } from '@/records/common'
import type { CourseRecord, CourseSubscriberRecord } from '@/records/course'
import type { CoursePersonRecord } from '@/records/people'
import { patterns } from '@/ui/form/patterns'
import type { Check } from '@/ui/form/useForm'
import type { Together } from '@/ui/form/useRecordForm'

export interface ClassroomValues {
  name: string
  courseCode: string
  credit: string
  elective?: boolean
  course?: CourseRecord
  limited: boolean
  /**
   * The highest number of students, as typed; it counts while `limited` is true.
   */
  most: string
  /** The tutors' payment report. */
  reported: boolean
  duration: string
  durationType: string
  classes: string
  payment: string
  /**
   * Undefined for a stored classroom that has none: the default is given to new classrooms alone.
   */
  currency?: string
  tutors: readonly CoursePersonRecord[]
  students: readonly CourseSubscriberRecord[]
  resources: readonly Id[]
  lessonPlan?: { id: Id; name?: string }
  /** Live classes are held in other applications. */
  outside?: boolean
}

/**
 * Zero becomes an empty string too, so a stored 0 shows as an empty field.
 */
const textOf = (value?: number | string) => (value ? String(value) : '')

/**
 * Without a classroom this gives a blank form. Tutors, students and resources start empty even for
 * a stored classroom, and changedClassroomBody doesn't send them, so these empty lists can't wipe
 * what is stored.
 */
export function classroomValues(classroom?: ClassroomRecord, course?: CourseRecord): ClassroomValues {
  const { duration } = classroom?.liveClass ?? {}
  const { maxSubscribersAllowed = 0 } = classroom ?? {}
  return {
    name: classroom?.name ?? '',
    courseCode: classroom?.courseCode ?? '',
    credit: textOf(classroom?.credit),
    elective: classroom?.elective,
    course,
    limited: maxSubscribersAllowed > 0,
    most: textOf(maxSubscribersAllowed),
    reported: (duration?.value ?? 0) > 0,
    duration: textOf(duration?.value),
    durationType: duration?.type || 'Hour',
    classes: textOf(classroom?.maxNOfClasses),
    payment: textOf(classroom?.tutorPaymentPerClass),
    currency: classroom ? classroom.tutorPaymentCurrency : currencyCode || 'INR',
    tutors: [],
    students: [],
    resources: [],
    outside: getEnterprise().features?.disableLiveClassroom,
  }
}

/**
 * Groups the fields that make sense just together: a limit with its tick, and the report's tick
 * with all that it asks for.
 */
export const classroomParts: Together<ClassroomValues>[] = [
  { typed: ['limited', 'most'] },
  { typed: ['reported', 'duration', 'durationType', 'classes', 'payment', 'currency'] },
]

const invalid = 'Enter a valid number'
/**
 * Builds a check for one field, which puts its message under that field's own name. The pattern
 * takes '25' but neither '05', '0' nor '1.5'.
 */
const counted =
  (field: 'most' | 'duration' | 'classes' | 'payment') =>
  (values: ClassroomValues): Record<string, string> | null =>
    patterns.count.test(values[field]) ? null : { [field]: invalid }
const isReported = ({ reported }: ClassroomValues) => reported

/** `offered` are the currencies that can be chosen, none while they aren't known. */
export function classroomChecks(isNew: boolean, offered: readonly string[] = []): Check<ClassroomValues>[] {
  const { classroom, classroom_small, course_small } = getLanguage()
  const isCollege = !!getEnterprise().features?.enableCollegeHierarchy
  return [
    {
      // Judges three fields in one go, so that their messages show together. Here the limit is
      // tested for being empty; whether it is a proper number is left to the `counted` check
      // further down.
      test({ name, course, limited, most }) {
        // Good fields get an empty string, so the object itself is always truthy and its values
        // have to be looked at. The course is asked of new classrooms alone, as a change doesn't
        // send it.
        const messages = {
          name: name ? '' : `Enter your ${isNew ? classroom_small : classroom} name`,
          most: limited && !most ? invalid : '',
          course: isNew && !course ? `Select your ${course_small}` : '',
        }
        return Object.values(messages).some(Boolean) ? messages : null
      },
    },
    {
      when: () => isCollege && !isNew,
      test: ({ courseCode }) => (courseCode ? null : { courseCode: 'Enter course code' }),
    },
    { when: ({ limited }) => limited, test: counted('most') },
    {
      when: isReported,
      // Runs ahead of the number checks so that all empty fields are told at once. Those checks
      // are separate entries: with duration '0' and payment '1.5', just the duration is told.
      test({ duration, classes, payment }) {
        const messages = {
          duration: duration ? '' : 'Enter class duration',
          classes: classes ? '' : 'Enter number of classes',
          payment: payment ? '' : 'Enter tutor payment',
        }
        return Object.values(messages).some(Boolean) ? messages : null
      },
    },
    ...(['duration', 'classes', 'payment'] as const).map((field) => ({
      when: isReported,
      test: counted(field),
    })),
    {
      // An empty list means that the currencies aren't known yet, and then any currency passes.
      when: (values) => isReported(values) && offered.length > 0,
      test: ({ currency = '' }) => (offered.includes(currency) ? null : { payment: 'Currency required' }),
    },
  ]
}

/**
 * What is unticked is sent as zero and not left out. With `limited` off and '9' still in `most`,
 * maxSubscribers is 0.
 */
const shared = (values: ClassroomValues) => ({
  name: values.name,
  maxSubscribers: values.limited ? values.most : 0,
  duration: values.reported
    ? { type: values.durationType, value: values.duration }
    : { type: '', value: '0' },
  maxNOfClasses: values.reported ? values.classes : 0,
  tutorPaymentPerClass: values.reported ? values.payment : 0,
  tutorPaymentCurrency: values.currency,
})

const ids = (people: readonly { id: Id }[]) => people.map(({ id }) => id)

/**
 * Needs values that passed classroomChecks(true): without a course, reading its id throws.
 */
export const newClassroomBody = (values: ClassroomValues) => ({
  ...shared(values),
  courseID: values.course!.id,
  courseCode: values.courseCode || undefined,
  disableLiveClass: values.outside,
  liveClassUrl: '',
  resources: values.resources,
  subscribers: ids(values.students),
  tutors: ids(values.tutors),
  syllabusID: values.lessonPlan?.id ?? null,
})

/**
 * The payment has to stand after the spread to replace the shared one, which would send 0 for a
 * stored 750 without a report. Course, people and resources are left out; bringClassroom handles
 * the last two by calls of their own.
 */
export const changedClassroomBody = (values: ClassroomValues) => ({
  ...shared(values),
  // It may be stored without a report; unticking one empties it.
  tutorPaymentPerClass: values.payment || 0,
  courseCode: values.courseCode,
  credit: values.credit || '0',
  elective: values.elective,
})
