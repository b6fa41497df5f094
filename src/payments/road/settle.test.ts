import { LearningPathType } from '@/core/common/enums'
import type { CourseRecord } from '@/records/course'
import { paidState } from './settle'

const module = (id: number, paid: boolean) => ({ id, paid, type: LearningPathType.LEARNING_PATH })
const bought = (paid: boolean) => ({ learningPath: { id: 9, contents: [module(1, true), module(2, paid)] } })

test.each<[string, Partial<CourseRecord>, Partial<CourseRecord>, boolean]>([
  ['a plan that runs on', { plan: { planExpiry: 'May' } }, { plan: { planExpiry: 'June' } }, true],
  ['the same plan', { plan: { planExpiry: 'May' } }, { plan: { planExpiry: 'May' }, followers: 3 }, false],
  ['a guest who has come in, without any plan', { role: 'GUEST' }, { role: 'FOLLOWER' }, true],
  ['another module', bought(false), bought(true), true],
])('%s tells of a payment', (_, before, now, isPaid) =>
  expect(paidState({ id: 1, ...before }) !== paidState({ id: 1, ...now })).toBe(isPaid),
)
