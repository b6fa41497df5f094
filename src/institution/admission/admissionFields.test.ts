/*
 * Checks which named texts an admission turns into. A helper reads the fields into an object and
 * can subtract those of a simpler admission, so most cases state only what a course or a known
 * student adds. The date and the town are fixed, which keeps the results the same on any day.
 */
import { CourseTypes } from '@/core/common/enums'
import type { Admission } from '@/records/admission'
import { admissionFields } from './admissionFields'

/**
 * Phone, blood group and birth date are empty on purpose, to show which empty fields are still
 * sent and which are left out.
 */
const general = {
  firstName: 'Tara',
  lastName: 'Sen',
  email: 'tara@example.org',
  phone: '',
  gender: 'female',
  bloodGroup: '',
  birthDate: '',
}
/**
 * Months count from 0 in this constructor, so this is 15 January, and the month fields are
 * expected to be '1'.
 */
const january = new Date(2026, 0, 15)

/** What is sent beyond the fields of `less`, by name. */
function sent(admission: Admission, less?: Admission) {
  // The 9 is the town. Reading into an object keeps only the last field of a name, so the order of
  // fields and repeated names go unnoticed.
  const read = (one: Admission) =>
    Object.fromEntries(
      admissionFields(one, 9, january).map((field) => [field.name, 'text' in field ? field.text : '']),
    )
  // Without a baseline each field differs from undefined and is kept, even one with empty text.
  const before = less ? read(less) : {}
  // Only added or changed fields come through; one that the baseline has and the admission lacks
  // isn't reported.
  return Object.fromEntries(Object.entries(read(admission)).filter(([name, text]) => before[name] !== text))
}

test('somebody new without a course has every field of the person and the parents, and no other', () => {
  const fields = sent({ general })
  // This matches a subset only, so the absence of other fields needs the check on the names below.
  expect(fields).toMatchObject({
    userID: '0',
    studentAlreadyExists: 'false',
    'generalDetails.bloodGroup': '',
    'generalDetails.address.town': '9',
    'parentDetails.father.id': '0',
    'parentDetails.guardian.enableParentLogin': 'false',
  })
  // Covers the phones of the parents too, as the pattern matches anywhere in a name.
  expect(Object.keys(fields).filter((name) => /phone|courseDetails|birthDate/.test(name))).toEqual([])
})

// Each case is compared with the same person without user or course, and the match is exact, so an
// unexpected extra field fails. The mother's enableParentLogin is missing from the first
// expectation because 'false' is also what the baseline sends. The live type is missing from the
// last because falsy types are left out.
test.each<[string, Admission, Record<string, string>]>([
  [
    'a known student comes with the parents as they are stored',
    {
      general: {
        ...general,
        user: { id: 108 },
        parentDetails: {
          father: {
            id: 107,
            name: 'Rohan',
            phone: { countryCode: '+91', phone: '5550000107' },
            enableParentLogin: true,
          },
          mother: { id: 106, enableNotification: true, enableParentLogin: false },
        },
      },
    },
    {
      userID: '108',
      studentAlreadyExists: 'true',
      'parentDetails.father.id': '107',
      'parentDetails.father.name': 'Rohan',
      'parentDetails.father.phone.phone': '5550000107',
      'parentDetails.father.phone.countryCode': '+91',
      'parentDetails.father.enableParentLogin': 'true',
      'parentDetails.mother.id': '106',
      'parentDetails.mother.enableNotification': 'true',
    },
  ],
  [
    'a recorded course has a type and no plan',
    { general, course: { selectedCourseId: 407, courseType: CourseTypes.RECORDED } },
    { 'courseDetails.courseID': '407', 'courseDetails.courseType': '1' },
  ],
  [
    'a free live course is sent by its id alone',
    { general, course: { selectedCourseId: 404, courseType: CourseTypes.LIVE } },
    { 'courseDetails.courseID': '404' },
  ],
])('%s', (_, admission, more) => expect(sent(admission, { general })).toEqual(more))

test('a live course that costs something has its plan, its month and its other fees', () => {
  // The payment type of 0 checks that a zero reaches the form. The other fee leaves out its
  // payment type, interval and exclusion, so that their defaults show.
  const course = {
    selectedCourseId: 410,
    courseType: CourseTypes.LIVE,
    plan: {
      planStart: '2026-01-20',
      planEnd: '2026-12-31',
      fee: '1800',
      currency: 'INR',
      paymentType: 0,
      feeCollectionInterval: '1',
      otherFeeCategories: [{ id: 7, category: 'Laboratory', fee: 900, collectFeeFrom: '2026-01-20' }],
    },
  }
  // Cuts the shared prefix to keep the expectation short; the course id lies outside the plan and
  // keeps its full name.
  const plan = Object.entries(sent({ general, course }, { general })).map(([name, text]) => [
    name.replace('courseDetails.paymentPlan.', ''),
    text,
  ])
  expect(Object.fromEntries(plan)).toEqual({
    'courseDetails.courseID': '410',
    planStart: '2026-01-20',
    planEnd: '2026-12-31',
    fee: '1800',
    'discount.percentage': '0',
    'discount.noOfCycle': '1',
    'discount.month': '1',
    'extraFee.fee': '0',
    'extraFee.noOfCycle': '1',
    'extraFee.month': '1',
    'extraFee.description': '',
    'disableAccess.automatic': 'false',
    'disableAccess.noOfDaysAfterExpired': '0',
    currency: 'INR',
    paymentType: '0',
    feeCollectionInterval: '1',
    'otherFeeCategories[0].id': '7',
    'otherFeeCategories[0].category': 'Laboratory',
    'otherFeeCategories[0].fee': '900',
    'otherFeeCategories[0].paymentType': '0',
    'otherFeeCategories[0].feeCollectionInterval': '0',
    'otherFeeCategories[0].excludeFee': 'false',
    'otherFeeCategories[0].collectFeeFrom': '2026-01-20',
  })
})
