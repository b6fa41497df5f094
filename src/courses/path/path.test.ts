/*
 * Checks the rules for editing a learning path and those that hold back publishing, on small trees
 * built by the helpers at the top. The helpers give plain objects with few fields, so each case
 * states just what its rule depends on. No services or screens are involved.
 */
import { ClassroomPackage, LearningPathType } from '@/core/common/enums'
import type { CourseRecord } from '@/records/course'
import type { LearningPathItemRecord } from '@/records/learningPath'
import { feeTree, firstTooShort, lacksPrice, lacksQuestions, missingVideo, needsFees } from './publishChecks'
import {
  canShowAddModule,
  canShowAddVideo,
  canShowPublishChangesBtn,
  changed,
  getUnpublishedCount,
  moved,
  trailTo,
} from '@/learningPath/editing'

type Item = LearningPathItemRecord
/**
 * `more` is spread last, so it can override a default: `{ file: {} }` makes a film without an
 * upload.
 */
const film = (id: number, more: Partial<Item> = {}): Item => ({
  id,
  type: LearningPathType.VIDEO,
  file: { originalFile: 'https://x/a.mp4' },
  ...more,
})
const module = (id: number, contents: Item[] = [], more: Partial<Item> = {}): Item => ({
  id,
  type: LearningPathType.LEARNING_PATH,
  contents,
  ...more,
})
const files: Item = { id: 90, type: LearningPathType.RESOURCES }
/**
 * `duration` is the time given for the assessment, `seconds` the length of the file in its one
 * question. The cast allows a question with so few fields.
 */
const exam = (duration: number, seconds: number): Item => ({
  id: 80,
  type: LearningPathType.ASSESSMENT,
  duration,
  questions: [{ questionFile: { duration: seconds }, options: [] }] as unknown as Item['questions'],
})
const whole: CourseRecord = { id: 1, paymentType: 2 }
const moduleWise: CourseRecord = { id: 1, paymentType: 3 }

// Each row has a title, the course, the trail from the root down to the open module, and whether
// modules and lessons may be added there. The last item of the trail is the place itself: for a
// course sold by modules, a film or a price in it rules out further modules, and a module in it
// rules out lessons.
test.each<[string, CourseRecord, Item[], boolean, boolean]>([
  ['the root of a course sold whole', whole, [module(1)], true, true],
  ['a module in a module of it', whole, [module(1), module(2), module(3)], false, true],
  ['the root of one sold by modules', moduleWise, [module(1)], true, false],
  ['an empty module of it', moduleWise, [module(1), module(2)], true, true],
  ['a module with modules', moduleWise, [module(1), module(2, [module(3)])], true, false],
  ['a module with a film', moduleWise, [module(1), module(2, [film(3)])], false, true],
  ['an empty module that has a price', moduleWise, [module(1), module(2, [], { price: 50 })], false, true],
])('what can be added to %s', (_, course, trail, modules, lessons) => {
  const place = { course, trail, isFromContentsPage: true }
  expect([canShowAddModule(place), canShowAddVideo(place)]).toEqual([modules, lessons])
})

test('a change reaches its module, and leaves the others as they are', () => {
  // Kept in a variable so that its identity can be compared after the change.
  const other = module(5)
  const root = module(1, [module(2, [film(3)]), other])
  const added = changed(root, { content: film(4), learningPathId: 2 })
  expect(
    trailTo(added, [2])
      .at(-1)!
      .contents!.map(({ id }) => id),
  ).toEqual([3, 4])
  // `toBe` asks for the very same object: a branch without changes must not be copied.
  expect(added.contents![1]).toBe(other)
  // The module is named by the text '2' here, while its id is the number 2; both have to match.
  expect(
    changed(added, { content: film(3), learningPathId: '2', delete: true }).contents![0]!.contents,
  ).toEqual([film(4)])
  // An unknown module gives back the same root, not an equal copy.
  expect(changed(root, { content: film(4), learningPathId: 77 })).toBe(root)
  // The target index counts after the removal: without 'a' the list is b, c, and index 2 is its
  // end.
  expect(moved(['a', 'b', 'c'], 0, 2)).toEqual(['b', 'c', 'a'])
})

test('new items are counted at every depth, and offered where their module is published', () => {
  const fresh = { unPublished: true }
  // Film 3 and module 4 carry the mark; the files in module 4 and film 5 don't, hence the 2.
  const inner = module(2, [film(3, fresh), module(4, [files], fresh)])
  expect(getUnpublishedCount([inner, film(5)])).toBe(2)
  const place = (trail: Item[]) => ({ course: whole, trail, isFromContentsPage: true })
  expect(canShowPublishChangesBtn(place([module(1, [inner]), inner]))).toBe(true)
  // The open module is the same as before, but the one above it is unpublished now, and that is
  // enough to withhold the button.
  expect(canShowPublishChangesBtn(place([module(1, [], fresh), inner]))).toBe(false)
})

// 'video' means no film at any depth, 'file' a film without an upload. In the third row film 2 is
// complete, yet film 4 one level down still gives 'file'.
test.each<[string, Item, ReturnType<typeof missingVideo>]>([
  ['an empty course', module(1), 'video'],
  ['a module with nothing but files', module(1, [module(2, [files])]), 'video'],
  ['a film that was never uploaded', module(1, [film(2), module(3, [film(4, { file: {} })])]), 'file'],
  ['modules with films', module(1, [files, module(2, [film(3)])]), undefined],
])('%s', (_, root, missing) => expect(missingVideo(root)).toBe(missing))

test('assessments need questions, and time for the files in them', () => {
  expect(lacksQuestions(module(1, [film(2), { ...exam(9, 9), questions: [] }]))).toBe(true)
  expect(lacksQuestions(module(1, [film(2), exam(9, 9)]))).toBe(false)
  // Exactly as long as its files is long enough, so the next case falls short with 89 for 90.
  expect(firstTooShort(module(1, [exam(90, 90)]))).toBeUndefined()
  // The position counts from 1 within the module that holds the exam: film 3 comes first, the exam
  // second. That module was built without a name, and 'home' is expected for it.
  expect(firstTooShort(module(1, [files, module(2, [film(3), exam(89, 90)])]))).toMatchObject({
    lpName: 'home',
    lpPosition: 2,
    lpId: 2,
  })
})

test('new modules that are sold need a price first', () => {
  // The new module 4 sits two levels down, so the `true` below also proves that the search goes
  // deep.
  const root = module(1, [module(2), module(3, [module(4, [], { unPublished: true })])])
  expect(needsFees(whole, root, false, true)).toBe(false)
  expect(needsFees(moduleWise, module(1, [module(2)]), true, true)).toBe(false)
  expect(needsFees(moduleWise, root, true, true)).toBe(true)
  // Here the module passed in is itself the new one, with nothing inside.
  expect(needsFees(moduleWise, module(2, [], { unPublished: true }), true, false)).toBe(true)
  // A free payment plan outweighs the new module, though the course is sold by modules.
  expect(needsFees({ ...moduleWise, paymentPlan: ClassroomPackage.FREE }, root, false, true)).toBe(false)
})

test('a new module is priced in the currency of the others', () => {
  const root = module(1, [
    module(2, [], { currency: 'USD', price: 20 }),
    module(3, [], { unPublished: true }),
  ])
  const { lPids } = feeTree(root, root, true)
  // Matching an array also compares its length, so module 2, already published, must not be
  // listed.
  expect(lPids).toMatchObject([{ id: 3, currency: 'USD' }])
  // The currency is taken over from module 2, but its price of 20 is not.
  expect(lPids.some(lacksPrice)).toBe(true)
})
