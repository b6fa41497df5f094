import { members } from '../kernel/members'
import { perWorld, type World } from '../kernel/world'
import { courseAssessments, type Participation } from '../seed/assessments'
import { entireCourse, free, type Course } from '../seed/courses'
import { watchedAtFirst, type Discount, type LearningPathItem } from '../seed/learningPaths'
import { viewCourseAssessment } from './courseAssessment'
import { viewContact } from './people'

type Price = (price: number | undefined) => number | undefined

export interface Reader {
  world: World
  /** A price in the reader's currency. */
  price: Price
  currency: string
  /** Sees the questions of the assessments, every film, and what isn't published yet. */
  teaches: boolean
  /** Whose progress it is. */
  student?: number
  /** Has bought this module. */
  owns(module: number): boolean
}

/** An item as its reader gets it. */
export interface ViewedItem extends LearningPathItem {
  watchDuration?: number
  result?: object
  contents?: ViewedItem[]
}

const keyOf = (item: number, user: number | undefined) => `${item} ${user}`

/** How many seconds of a film somebody has watched. */
const watched = perWorld(
  () => new Map(watchedAtFirst.map(([item, user, seconds]) => [keyOf(item, user), seconds])),
)
export const watch = (world: World, item: number, user: number, seconds: number) =>
  void watched(world).set(keyOf(item, user), seconds)

const attempts = perWorld(() => new Map<string, Participation>())
export const attemptOf = (world: World, assessment: number, user: number | undefined) =>
  attempts(world).get(keyOf(assessment, user))
export const keepAttempt = (world: World, assessment: number, attempt: Participation) =>
  void attempts(world).set(keyOf(assessment, attempt.user), attempt)

/** Whether a student may open what a module holds; a course that is sold whole has only one price. */
export function ownsModule(world: World, course: Course, user: number | undefined, module: number): boolean {
  const member = members(world).get('course', course.id, user)
  const isWhole = course.paymentPlan === free || (course.paymentType === entireCourse && !!member?.plan)
  return !!member && (isWhole || !!member.modules?.includes(module))
}

export const discountIn = (price: Price, { type, discount }: Discount) => ({
  type,
  discount: type === 1 ? price(discount) : discount,
})

/** A module ends with its assessments, unless somebody has put its contents in another order. */
function contentsOf(module: LearningPathItem, reader: Reader): ViewedItem[] {
  const { id, contents = [] } = module
  const { world, teaches, student } = reader
  const assessments = courseAssessments(world)
    .where(({ moduleID }) => moduleID === id)
    .map((assessment) => {
      const attempt = attemptOf(world, assessment.id, student)
      return {
        ...viewCourseAssessment(assessment),
        ...(teaches ? {} : { questions: [] }),
        ...(attempt && { result: { ...attempt, user: viewContact(world, attempt.user) } }),
      }
    })
  const ids = idsIn(world, module)
  return [...contents.map((one) => viewItem(one, reader)), ...assessments]
    .filter((one) => teaches || !one.unPublished)
    .toSorted((a, b) => ids.indexOf(a.id) - ids.indexOf(b.id))
}

export function viewItem(item: LearningPathItem, reader: Reader): ViewedItem {
  const { world, price, currency, teaches, student } = reader
  const { order: _, ...fields } = item
  const isFilm = item.type === 1 || item.type === 4
  const shown = { ...fields, currency, price: price(item.price) }
  if (item.feeDiscount) Object.assign(shown, { feeDiscount: discountIn(price, item.feeDiscount) })
  if (item.contents) {
    return Object.assign(shown, { paid: reader.owns(item.id), contents: contentsOf(item, reader) })
  }
  if (!isFilm) return shown
  // A student asks for the address of a film when its turn has come.
  const file = teaches || item.free || !item.file ? item.file : { thumbnail: item.file.thumbnail }
  return Object.assign(shown, { file, watchDuration: watched(world).get(keyOf(item.id, student)) ?? 0 })
}

/** What lies in a module, in its order. */
export function idsIn(world: World, { id, contents = [], order = [] }: LearningPathItem): number[] {
  const ids = [...contents, ...courseAssessments(world).where(({ moduleID }) => moduleID === id)].map(
    (one) => one.id,
  )
  const place = (one: number) => (order.includes(one) ? order.indexOf(one) : order.length)
  return ids.toSorted((a, b) => place(a) - place(b))
}

/** The module of this id, below a node or the node itself. */
export function findModule(node: LearningPathItem, id: number): LearningPathItem | undefined {
  if (!node.contents || node.id === id) return node.contents && node
  for (const one of node.contents) {
    const found = findModule(one, id)
    if (found) return found
  }
  return undefined
}
