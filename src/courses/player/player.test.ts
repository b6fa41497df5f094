/*
 * Tests the rules for a student's way through a course: which items count and are done, which are
 * open, where to start, what follows and when to ask for a rating. Small builders make films,
 * tests and modules, and listOf flattens them into the list that the functions take. No player or
 * page is involved; the states are plain objects.
 */
import { LearningPathType } from '@/core/common/enums'
import type { LearningPathItemRecord } from '@/records/learningPath'
import { getLearningPathContentsAsList, isDone } from '@/learningPath/contents'
import { isOpenToStudent } from '@/learningPath/isOpen'
import { hasStarted, isGone, nextOf, startOf } from './pathState'
import { mayAsk, withAnswer } from './ratePrompt'

type Item = LearningPathItemRecord
/**
 * Lasts 60 seconds unless told otherwise, so a watchDuration of 60 makes it done and 0 leaves it
 * open.
 */
const film = (id: string, watchDuration = 0, more: Partial<Item> = {}): Item => ({
  id,
  type: LearningPathType.VIDEO,
  duration: 60,
  watchDuration,
  ...more,
})
/**
 * Spreading false adds nothing: a test that wasn't taken has no result at all, rather than an
 * empty one.
 */
const exam = (id: string, taken = false, mandatoryToAttend = false): Item => ({
  id,
  type: LearningPathType.ASSESSMENT,
  mandatoryToAttend,
  ...(taken && { result: { user: { id: 1 } } }),
})
const module = (id: string, contents: Item[], more: Partial<Item> = {}): Item => ({
  id,
  type: LearningPathType.LEARNING_PATH,
  contents,
  paid: true,
  ...more,
})
const files: Item = { id: 'files', type: LearningPathType.RESOURCES }
/**
 * The outer module is only a wrapper for the items; it doesn't turn up in the list itself.
 */
const listOf = (...contents: Item[]) => getLearningPathContentsAsList(module('root', contents))
const ids = (list: ReturnType<typeof listOf>) => list.map(({ lpItem }) => lpItem.id).join(' ')

test('a course is played in the order of its outline, without files and unpublished items', () => {
  // Both the module and x are marked as unpublished, yet b is expected: the mark takes out x, but
  // not the published film inside a marked module.
  const hidden = module('m', [film('b'), film('x', 0, { unPublished: true })], { unPublished: true })
  expect(ids(listOf(film('a'), files, hidden, exam('c')))).toBe('a b c')
})

// Each row holds a name, an item and whether it is done. A set of files is not done by itself, but
// doesn't keep a module open. 60 seconds watched of 60.4 are enough, and so are 90 of 60.
test.each<[string, Item, boolean]>([
  ['a module without films and assessments', module('m', [files]), true],
  [
    'one whose inner module holds an open test',
    module('m', [film('a', 60), module('n', [exam('t')])]),
    false,
  ],
  ['a set of files', files, false],
  [
    'a module whose only open film is not published',
    module('m', [film('a', 60), film('b', 0, { unPublished: true })]),
    true,
  ],
  ['a film whose length has a fraction', film('a', 60, { duration: 60.4 }), true],
  ['one in whose place staff have put a shorter one', film('a', 90), true],
])('done or not: %s', (_, item, done) => expect(isDone(item)).toBe(done))

const a = film('a')
const aSeen = film('a', 60)
const unpaid = (item: Item) => module('unpaid', [item], { paid: false })
// Each row holds a name, the contents, the item asked about, the item that plays ('' for none) and
// whether the first is open.
test.each<[string, Item[], string, string, boolean]>([
  ['the first item', [a], 'a', '', true],
  ['the first item of a module that is not bought', [unpaid(a)], 'a', '', false],
  ['a free film of such a module', [aSeen, unpaid(film('b', 0, { free: true }))], 'b', '', true],
  ['what follows an unwatched film', [a, film('b')], 'b', '', false],
  ['the same when it is what plays', [a, film('b')], 'b', 'b', true],
  ['what follows a watched film, also in the next module', [aSeen, module('m', [film('b')])], 'b', '', true],
  [
    'what comes after a test that has to be taken',
    [aSeen, exam('t', false, true), film('b')],
    'b',
    '',
    false,
  ],
  ['the same once it is taken', [aSeen, exam('t', true, true), film('b')], 'b', '', true],
  ['what comes after a test that may be left out', [aSeen, exam('t'), film('b')], 'b', '', true],
  ['what has only such tests before it', [exam('t'), exam('u', true), film('b')], 'b', '', false],
  ['an unpublished film', [aSeen, film('b', 60, { unPublished: true })], 'b', '', false],
])('%s: open to a student', (_, contents, id, current, open) =>
  expect(isOpenToStudent({ id }, listOf(...contents), current)).toBe(open),
)

test('a student goes on at the first thing that is not done, whether or not it has to be', () => {
  // The test t needn't be taken, but it is still the first open thing and so comes before b.
  expect(startOf(listOf(aSeen, exam('t'), film('b')), true)).toEqual({ id: 't', isComplete: false })
  // With nothing open the start is the first item again, and the course is complete only if there
  // is a certificate. An empty list has no first item, hence the undefined id below.
  expect(startOf(listOf(aSeen), true)).toEqual({ id: 'a', isComplete: true })
  expect(startOf(listOf(aSeen), false)).toEqual({ id: 'a', isComplete: false })
  expect(startOf([], true)).toEqual({ id: undefined, isComplete: true })
})

test('the next item follows, finished or not, and the course is complete when nothing is left that counts', () => {
  const list = listOf(exam('t'), aSeen)
  const first = { id: 't', isPlaying: false, isComplete: false }
  // From t the film a follows although it was watched, and isPlaying turns true because a film
  // comes on. After a nothing is left: t is open but not mandatory, so the course is complete.
  const second = nextOf(list, first)
  expect(second).toEqual({ id: 'a', isPlaying: true, isComplete: false })
  expect(nextOf(list, second)).toEqual({ id: 't', isPlaying: false, isComplete: true })
  // The film that has just ended may not be known as watched yet.
  const leftOut = listOf(exam('t'), film('b'), film('c'))
  // c still counts as unwatched here. It is passed over as the current item, t as one that may be
  // left out, which leaves b.
  expect(nextOf(leftOut, { id: 'c', isPlaying: true, isComplete: false }).id).toBe('b')
  const late = { id: 'new', isPlaying: true, isComplete: false }
  // The third argument says that the item was done just now. As a, the only one after it, is done
  // too, the course ends at once; below, the open b prevents that, and a follows in its turn.
  expect(nextOf(listOf(film('new'), aSeen), late, true).isComplete).toBe(true)
  expect(nextOf(listOf(film('new'), aSeen, film('b')), late, true).id).toBe('a')
})

test('what plays stays while the course holds it', () => {
  expect(isGone(listOf(film('new'), aSeen, film('b')), 'b')).toBe(false)
  expect(isGone(listOf(a), 'b')).toBe(true)
  // An empty list gives no ground for a new start, so nothing counts as gone from it.
  expect(isGone([], 'b')).toBe(false)
})

test('students are asked about a course that they have begun, once a day', () => {
  // The first item alone decides: one second of a film or a result of a test is enough.
  expect([listOf(a), listOf(film('a', 1)), listOf(exam('t', true)), []].map(hasStarted)).toEqual([
    false,
    true,
    true,
    false,
  ])
  // Months count from 0, so this is one minute before midnight on 5 May, in local time.
  const night = new Date(2026, 4, 5, 23, 59)
  const answers = withAnswer([{ id: 7, date: '2026-01-01T00:00:00.000Z' }], 8, night)
  // The id '7' matches the number 7: the old answer gets a new date in its place, and no third one
  // is added.
  expect(withAnswer(answers, '7', night)).toEqual([
    { id: 7, date: night.toISOString() },
    { id: 8, date: night.toISOString() },
  ])
  expect(mayAsk(answers, 8, night)).toBe(false)
  // One minute later is enough, since the calendar day counts and not 24 hours.
  expect(mayAsk(answers, '8', new Date(2026, 4, 6, 0, 0))).toBe(true)
  expect(mayAsk(undefined, 8)).toBe(true)
})
