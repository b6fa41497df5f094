/*
 * Runs feeToReceive over a table of courses and students and compares a shortened form of the
 * result. Live courses are judged by their plan alone, recorded ones by a learning path built from
 * small modules. Three outcomes are told apart: nothing to take, something to take without named
 * modules, and a tree of module ids.
 */
import { ClassroomPackage, ClassroomPaymentType, CourseTypes } from '@/core/common/enums'
import type { CourseSubscriberRecord } from '@/records/course'
import type { ModuleFeeTreeRecord } from '@/records/learningPath'
import { feeToReceive } from './feeToReceive'

const { ENTIRE_COURSE, MODULE_WISE } = ClassroomPaymentType
const live = { id: 1, courseType: CourseTypes.LIVE, paymentPlan: ClassroomPackage.PAID }
const whole = { id: 1, courseType: CourseTypes.RECORDED, paymentType: ENTIRE_COURSE }
const modules = { id: 1, courseType: CourseTypes.RECORDED, paymentType: MODULE_WISE }
const module = (id: number, paid: boolean, price: number, contents: object[] = []) => ({
  id,
  type: 0,
  paid,
  price,
  contents: contents as { id: number }[],
})
/**
 * The root has the id 9 and a price of 500, so a 9 in an expected value is the learning path
 * itself.
 */
const path = (paid: boolean, ...contents: object[]) => ({ learningPath: module(9, paid, 500, contents) })

/**
 * A node without unpaid children becomes its bare id, one with children an array led by its own
 * id. A root 9 holding an unpaid 2 reads [9, 2].
 */
const ids = ({ id, lPids }: ModuleFeeTreeRecord): unknown => (lPids.length ? [id, ...lPids.map(ids)] : id)

// In the case of the free module, 1 is paid at price 0 and stays because 2 is unpaid, while 3 is
// paid at price 5 and goes: [9, [1, 2]].
test.each<[string, object, Omit<CourseSubscriberRecord, 'id'>, unknown]>([
  ['a live course without a plan', live, {}, undefined],
  ['a plan without an end', live, { plan: {} }, 'anything'],
  ['a plan paid to its end', live, { plan: { planEnd: '2026-06-30', planExpiry: '2026-06-30' } }, undefined],
  [
    'a plan not paid to its end',
    live,
    { plan: { planEnd: '2026-06-30', planExpiry: '2026-05-30' } },
    'anything',
  ],
  ['a free course', { ...live, paymentPlan: ClassroomPackage.FREE }, { plan: {} }, undefined],
  ['a course bought whole', whole, path(true), undefined],
  ['a course not bought yet', whole, path(false, module(1, false, 5)), 9],
  ['modules all paid', modules, path(false, module(1, true, 5)), undefined],
  ['one module unpaid', modules, path(false, module(1, true, 5), module(2, false, 5)), [9, 2]],
  [
    'an unpaid module in a free one',
    modules,
    path(false, module(1, true, 0, [module(2, false, 5), module(3, true, 5)])),
    [9, [1, 2]],
  ],
  [
    'a paid module drops out whole',
    modules,
    path(false, module(1, true, 5, [module(2, false, 5)])),
    undefined,
  ],
])('%s', (_, course, student, expected) => {
  const fee = feeToReceive(course as typeof live, { id: 7, ...student })
  expect(fee && (fee.modules ? ids(fee.modules) : 'anything')).toEqual(expected)
})
