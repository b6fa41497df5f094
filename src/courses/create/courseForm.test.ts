/*
 * Tests the course form as a whole: its checks, the weights of a grade, and the body that is sent
 * for new and stored courses. Cases start from one valid course and change what they are about.
 * The later tests load a record with storedCourse and build a body from it, to prove that a form
 * nobody touched sends back what it was given. They depend on the fallback currency not being USD.
 */
import { ClassroomPackage, ClassroomPaymentType, CourseTypes } from '@/core/common/enums'
import { firstFailure, newRow } from '@/ui/form/useForm'
import { blankPackage, removedCategories } from './courseFees'
import { courseBody, courseChecks, newCourse, storedCourse, switched } from './courseForm'
import { equalShares, weightProblem } from './weightage'

/**
 * Passes all the checks as it stands, which the first case of the next table proves; the other
 * cases rest on that.
 */
const good = { ...newCourse(), name: 'a', description: 'b', language: 'c', category: 'School', fee: '500' }
const { PAID, MULTIPLAN, FREE } = ClassroomPackage

test.each([
  [{}, undefined],
  [{ name: '', category: 'Other' }, 'Enter your course name'],
  [{ highlighted: true, highlights: [newRow({ text: '' })] }, 'Enter all highlights fields'],
  [{ fee: '0500' }, 'Enter a valid course fee'],
  [{ fee: '12.5' }, 'Enter a valid fee'],
  [{ fee: '', plan: FREE }, undefined],
  [{ fee: '', mode: ClassroomPaymentType.MODULE_WISE, courseType: CourseTypes.RECORDED }, undefined],
  [{ mode: ClassroomPaymentType.CUSTOM_PAYMENT, months: '0' }, 'Enter a valid number'],
  [{ plan: MULTIPLAN, packages: [{ ...blankPackage(), fee: '5' }] }, 'Pakage description required'],
  [{ discounted: true, discount: '150' }, 'You cannot add a discount of more than 100%'],
  [{ discounted: true, discount: '600', discountType: 1 }, 'You cannot add a discount of more than 500'],
  [
    {
      ...{ discounted: true, discount: '100', discountType: 1 },
      ...{ prices: { AED: { amount: 22 } }, discountPrices: { AED: { amount: 30 } } },
    },
    'You cannot add a discount of more than AED 22',
  ],
  [{ taxed: true, cgst: '18' }, 'Please enter a valid SGST value'],
  [{ taxed: true, cgst: '101' }, 'Please enter a valid CGST value'],
  [{ hasCategories: true }, 'Enter category name'],
  [{ hasDays: true }, 'Select your class taking days'],
  [{ timed: true, duration: '1.5' }, 'Enter a valid duration'],
  [{ disables: true, accessDays: '1a' }, 'Enter a valid number'],
])('a course with %j is told %j', (change, message) => {
  // A form that passes gives undefined; the empty object in its place lets the next line work for
  // both outcomes.
  const messages = firstFailure({ ...good, ...change }, courseChecks()) ?? {}
  // Good fields may have an empty message beside the wrong one, so the first one with text is
  // taken.
  expect(Object.values(messages).find(Boolean)).toBe(message)
})

// The default currency isn't offered here, so paid plans fail. A stored course passes with its own
// INR, and a free one isn't asked.
test.each([
  [{}, 'Currency required'],
  [{ plan: MULTIPLAN, packages: [{ ...blankPackage(), fee: '5', description: 'x' }] }, 'Currency required'],
  [{ currency: 'USD' }, undefined],
  [{ stored: { id: 1, currency: 'INR' } }, undefined],
  [{ plan: FREE }, undefined],
])('where only dollars are taken, a course with %j is told %j', (change, message) => {
  const messages = firstFailure({ ...good, ...change }, courseChecks(['USD'])) ?? {}
  expect(Object.values(messages)[0]).toBe(message)
})

// The sum may miss 100 by a little: the first list makes 99.95 and passes, while 99.9 is refused.
// Five times 16.66 plus 50 is 133.3, hence the 33.300. An unfinished '12.' gives an empty message,
// which still differs from the undefined of good weights.
test.each([
  [['10', '20', '30', '20', '10', '9.95'], undefined],
  [['16.66', '16.66', '16.66', '16.66', '16.66', '50'], 'Exceeds total by 33.300'],
  [['99.9'], 'Total weightage should be 100'],
  [['12.'], ''],
])('weights of %j are told %j', (scores, problem) =>
  expect(weightProblem(scores.map((score) => newRow({ title: 'x', score })))).toBe(problem),
)
test('equal shares make up a grade', () => expect(weightProblem(equalShares())).toBeUndefined())

test('each kind of course sends what belongs to it', () => {
  // `weighted` is set on purpose: a recorded course must send no weights even so.
  const recorded = { ...good, ...switched(CourseTypes.RECORDED), weighted: true, hideRequest: false }
  expect(courseBody(recorded)).toMatchObject({
    hideJoinOption: false,
    hideRequestOption: true,
    weightage: null,
    semester: { semesterToAdd: [], semesterToDelete: [] },
  })
  const weighted = { ...good, weighted: true, weights: equalShares() }
  expect(courseBody(weighted).weightage).toMatchObject({ attendance: 16.66, classTest: 16.66 })
  const { ENTIRE_COURSE, MODULE_WISE } = ClassroomPaymentType
  // Payment by modules is left over from before the course became free; the body has to replace it
  // with the entire course.
  const free = { ...recorded, mode: MODULE_WISE, plan: FREE }
  expect(courseBody(free)).toMatchObject({ paymentPlan: FREE, paymentType: ENTIRE_COURSE })
  // The form still holds a fee of 500, but several packages have no single fee and nothing is
  // stored, so 0 is sent.
  expect(courseBody({ ...good, plan: MULTIPLAN })).toMatchObject({
    fee: 0,
    hideJoinOption: true,
    hideRequestOption: false,
    hideFeeFromMarketPlace: true,
  })
})

test('stored fees that were taken out are removed, new ones are not', () => {
  // The second category has nothing but an id, which is all that tells whether it was removed.
  const course = {
    id: 1,
    paymentPlan: PAID,
    otherFeeCategories: [{ id: 7, category: 'Lab', fee: 5 }, { id: 8 }],
  }
  const values = storedCourse(course)
  expect(removedCategories({ ...values, categories: values.categories.slice(0, 1) })).toEqual([8])
  // The rows are still in the form here; turning categories off is enough to remove both.
  expect(removedCategories({ ...values, hasCategories: false })).toEqual([7, 8])
  // A new course has no stored record to compare with, though it has a blank row.
  expect(removedCategories(good)).toEqual([])
  // Where the form doesn't show them, they stay.
  const packaged = { ...course, paymentPlan: MULTIPLAN }
  // A plan with packages has no categories on show, but hasCategories was set from the record, so
  // both ids count as kept.
  expect(removedCategories(storedCourse(packaged))).toEqual([])
})

test('what nobody changed goes back as it was stored', () => {
  const feeDiscount = { discount: 12.5, type: 0 }
  const stored = [{ name: 'Semester 1', start: '2026-06-01T00:00:00', end: '2026-11-30T12:00:00' }]
  // A plan with packages shows none of these three, so they can come back just from the stored
  // record, as the same numbers and not as text.
  const price = { fee: 4800, currency: 'USD', feeDiscount }
  // The payment type has to be given: a stored fee is sent back while both plan and type equal
  // those of the record.
  const course = { id: 1, paymentPlan: MULTIPLAN, paymentType: 0, ...price, semesters: stored }
  // A time without a zone would no longer say that it is UTC.
  const semesters = stored.map((one) => ({ ...one, start: `${one.start}Z`, end: `${one.end}Z` }))
  const values = storedCourse(course)
  // The form holds bare dates; the time of day has to come from the record again when the body is
  // built.
  expect(values.semesters[0]).toMatchObject({ start: '2026-06-01', end: '2026-11-30' })
  expect(courseBody(values)).toMatchObject({ ...price, semester: { semesterToAdd: semesters } })
  const [first] = values.semesters
  const later = courseBody({ ...values, semesters: [{ ...first!, end: '2026-12-05' }] })
  // The changed end goes out as the bare date, while the untouched start keeps its stored time
  // with the Z.
  expect(later.semester.semesterToAdd).toEqual([{ ...semesters[0], end: '2026-12-05' }])

  // The same course with one fee, which is now on show and checked. Its 10.8 couldn't be typed,
  // but passes as the stored text.
  const paid = storedCourse({
    ...course,
    name: 'a',
    description: 'b',
    language: 'c',
    category: 'School',
    fee: 10.8,
    paymentPlan: PAID,
  })
  expect(firstFailure(paid, courseChecks())).toBeUndefined()
  // Typed anew, a duration of 1.5 is refused in the first table; stored, it has to pass, and so do
  // the halves in the rates.
  const halves = { liveClass: { duration: { type: 'Hour', value: 1.5 } }, gst: { cgst: 2.5, sgst: 2.5 } }
  const timed = storedCourse({ ...paid.stored!, ...halves })
  expect(firstFailure(timed, courseChecks())).toBeUndefined()
  // 2.6 is neither whole nor the stored 2.5, so the exception for stored rates ends with the first
  // change.
  expect(firstFailure({ ...timed, cgst: '2.6' }, courseChecks())).toMatchObject({ gst: /CGST/ })
  expect(firstFailure({ ...paid, fee: '10.9' }, courseChecks())).toEqual({
    fee: 'Enter a valid fee',
  })
})
