/*
 * Checks how answers to an assessment are kept on the device, handed in and taken up again.
 * `saveAnswersToStorage` fills `QuizAnswerJson`, `sendKept` and `handIn` send an attempt through
 * `upload`, and `startTest` settles whether the test opens and with which answers. Upload, files
 * and the list of assessments are faked. Stored attempts and the signed-in user are set anew
 * before each test. The clock is fake too, so pending work moves on with `settle`.
 */
import { loadAssessmentsStudetApi } from '@/api/assessments'
import { setAuth } from '@/core/user/session'
import { storage } from '@/core/kept/storage'
import { getToasts } from '@/core/common/toast'
import { observables } from '@/core/hubs/observables'
import { upload } from '@/core/services/upload'
import { files } from '@/platform/files'
import { hold } from '@/platform/lock'
import { plainStore } from '@/platform/store'
import type { QuizAnswerRecord, QuizAttemptRecord } from '@/records/assessment'
import type { AssessmentRecord } from '@/records/work'
import { answerForm } from '@/ui/files/answerForm'
import { handIn, sendKept } from './handIn'
import { goesOut, holdAttempt, nameOf, saveAnswersToStorage } from './kept'
import { startTest } from './startTest'

jest.mock('@/core/services/upload', () => ({ upload: jest.fn() }))
jest.mock('@/platform/files', () => require('@/platform/files/fake'))
jest.mock('@/api/assessments', () => ({
  ...jest.requireActual('@/api/assessments'),
  loadAssessmentsStudetApi: jest.fn(),
}))
jest.mock('@/ui/files/measureMedia', () => ({
  measureMedia: async (file: object) => ({ ...file, duration: 12, thumbnail: '/still.jpg' }),
}))

const sent = jest.mocked(upload)
const asked = jest.mocked(loadAssessmentsStudetApi)
/**
 * Held for putting back: tests replace `setItem` by hand, which no mock reset undoes.
 */
const { setItem } = plainStore
const fails = () => Promise.reject(new Error('No space left'))
const toasts: string[] = []
getToasts().subscribe(({ message }) => toasts.push(message))

const attempt = (userID: number, quizID: number): QuizAttemptRecord => ({
  userID,
  quizID,
  cID: 5,
  isClassroomAssessment: true,
  answerReqArray: [],
  isSubmitted: true,
})
const test9 = {
  assessment: { id: 9 },
  classroom: { id: 5 },
  isClassroomAssessment: true,
} as Parameters<typeof startTest>[0]
/**
 * What is still stored, as user/quiz in stored order, like '2/9'.
 */
const left = async () =>
  (await storage.get('QuizAnswerJson'))?.map(({ userID, quizID }) => `${userID}/${quizID}`)
const settle = (ms = 0) => jest.advanceTimersByTimeAsync(ms)
/**
 * The length is 12 whatever the body holds, so one record doesn't pass for the whole list.
 */
const page = (...body: Partial<AssessmentRecord>[]) => ({ body: body as AssessmentRecord[], length: 12 })

beforeEach(async () => {
  jest.useFakeTimers()
  sent.mockReset()
  asked.mockReset().mockResolvedValue(page({ id: 9, status: 'publish' }))
  toasts.length = 0
  setAuth({ id: 1 })
  // Another user with the same quiz, and the same user with another quiz: removing by only one of
  // the two ids would show.
  await storage.set('QuizAnswerJson', [attempt(2, 9), attempt(1, 9), attempt(1, 8)])
})

const thanks = 'Your unsaved answers to the previously attended assessment have been submitted.'
// The columns are a name, the reply, what stays stored and what the toasts say. A 400 with
// 'Already participated' counts as handed in and clears the attempt. A 403 keeps it and is told, a
// failure without a status keeps it silently, and a reply of null clears it without thanks.
test.each([
  ['taken', async () => ({}), ['2/9', '1/8'], [thanks]],
  ['taken without a word', async () => null, ['2/9', '1/8'], []],
  ['known', async () => Promise.reject({ status: 400, message: 'Already participated' }), ['2/9', '1/8'], []],
  ['refused', async () => Promise.reject({ status: 403, message: 'No' }), ['2/9', '1/9', '1/8'], ['No']],
  ['answered by a proxy', async () => Promise.reject({}), ['2/9', '1/9', '1/8'], []],
])('an attempt that is %s', async (_, reply, kept, said) => {
  sent.mockImplementation(reply)
  // A refusal is told once, not at every start.
  for (let start = 0; start < 2; start++) await sendKept(attempt(1, 9)).catch(() => undefined)
  expect([await left(), toasts]).toEqual([kept, said])
})

test('what a full device doesn’t take is handed in once, by its owner, and stored when there is room', async () => {
  await storage.set('QuizAnswerJson', [])
  // From here on the device refuses every write, so the attempts saved next can't reach it.
  plainStore.setItem = fails
  await saveAnswersToStorage(attempt(1, 9))
  await saveAnswersToStorage(attempt(1, 8))
  setAuth({ id: 2 })
  await sendKept(attempt(1, 9))
  expect(sent).not.toHaveBeenCalled()
  setAuth({ id: 1 })
  sent.mockResolvedValue({})
  for (let start = 0; start < 2; start++) await sendKept(attempt(1, 9))
  // The second call finds the attempt handed in, though the device couldn't write that down.
  expect(sent).toHaveBeenCalledTimes(1)
  plainStore.setItem = setItem
  // Coming to the foreground tries the writing again: 1/8 gets stored, while 1/9 is done and
  // doesn't return.
  observables.triggerAppStateObservable('active')
  await settle()
  expect(await left()).toEqual(['1/8'])
})

test('a file stays until the device has written that its answer does without it', async () => {
  const withFile = (uri: string) => ({
    ...attempt(1, 9),
    answerReqArray: [
      { ...answer, descriptiveAnswerFiles: [{ uri, name: 'a.pdf', type: 'application/pdf' }] },
    ],
  })
  const uris = ['/a.pdf', '/b.pdf', '/c.pdf']
  for (const uri of uris) await files.copy('data:,x', uri)
  const there = () => Promise.all(uris.map(files.exists))
  await saveAnswersToStorage(withFile('/a.pdf'))
  // The device goes on holding the answer with /a.pdf, whatever is saved after this.
  plainStore.setItem = fails
  await saveAnswersToStorage(withFile('/a.pdf'))
  await saveAnswersToStorage(withFile('/b.pdf'))
  // The next one comes before this one's turn.
  void saveAnswersToStorage(withFile('/c.pdf'))
  await saveAnswersToStorage(attempt(1, 9))
  // The app may end now, and begins with what the device has.
  expect((await there())[0]).toBe(true)
  plainStore.setItem = setItem
  // Going to the background writes the answer without files, and only then may all three go.
  observables.triggerAppStateObservable('background')
  await settle()
  expect(await there()).toEqual([false, false, false])
})

test('answers that are still being prepared are not sent by the next user', async () => {
  // Not awaited yet, so that the user changes while the answers are being prepared.
  const end = sendKept(attempt(1, 9))
  setAuth({ id: 2 })
  await end
  expect([sent.mock.calls.length, await left()]).toEqual([0, ['2/9', '1/9', '1/8']])
})

test('nothing is sent while the assessment is taken', async () => {
  // Plays an open test: until `release`, `sendKept` leaves this attempt alone.
  const release = holdAttempt(attempt(1, 9))
  await sendKept(attempt(1, 9))
  expect(sent).not.toHaveBeenCalled()
  await release()
  sent.mockResolvedValue({})
  await sendKept(attempt(1, 9))
  expect(await left()).toEqual(['2/9', '1/8'])
})

const answer: QuizAnswerRecord = {
  questionID: 11,
  questionType: 'radio',
  answer: 2,
  descriptiveAnswer: '',
  descriptiveAnswerFiles: [],
}
// With one answer an unsubmitted attempt stays, with two it goes, unless it was refused. A
// submitted one goes even after a refusal.
test.each<[string, Partial<QuizAttemptRecord>, boolean]>([
  ['interrupted at its first question', { answerReqArray: [answer] }, false],
  ['interrupted later', { answerReqArray: [answer, answer] }, true],
  ['interrupted and refused', { answerReqArray: [answer, answer], isRefused: true }, false],
  ['submitted and refused', { isSubmitted: true, isRefused: true }, true],
])('what goes out without its student: %s', (_, state, goes) =>
  expect(goesOut({ ...attempt(1, 9), isSubmitted: false, ...state })).toBe(goes),
)

const offline = { message: 'Network request failed' }
const tooLarge = { status: 413, message: 'Too large' }
const open = { id: 9, status: 'publish' } as const
const kept = { answerReqArray: [answer] }
const began = { ...kept, isSubmitted: false }
// The columns are a name, what is kept, how the service lists the assessment and what opens.
// Undefined stands for nothing kept, for no reply and for no start. In the row with `kept` the
// attempt counts as submitted, so it is sent first; the 413 then opens the test again with its
// answers.
test.each<[string, Partial<QuizAttemptRecord> | undefined, Partial<AssessmentRecord> | undefined, unknown]>([
  ['nothing is kept', undefined, open, { kept: undefined, isUnsure: false }],
  ['nobody says how the student stands', undefined, undefined, { isUnsure: true }],
  ['the first answer is kept', began, open, { kept: [answer] }],
  ['the service refuses what is kept', kept, open, { kept: [answer] }],
  ['it was handed in elsewhere', undefined, { id: 9, participated: true }, undefined],
  ['it was handed in elsewhere since the first answer', began, { id: 9, participated: true }, undefined],
  ['it is over', undefined, { id: 9, status: 'completed' }, undefined],
  ['it is gone', undefined, { id: 8 }, undefined],
])('a start when %s', async (_, held, own, opened) => {
  await storage.set('QuizAnswerJson', held ? [{ ...attempt(1, 9), ...held }] : [])
  sent.mockRejectedValue(tooLarge)
  // The list is long, and the assessment isn't on its first page.
  asked.mockImplementation(async (_classroom, index) =>
    own ? page(index ? own : { id: 1 }) : Promise.reject(offline),
  )
  const started = await startTest(test9)
  // Laying `test9` over the result leaves `kept` and `isUnsure` to compare; a start that opened
  // nothing stays undefined.
  expect(started && { ...started, ...test9 }).toEqual(opened && { ...test9, isUnsure: false, ...opened })
})

// `offline` has no status, so nobody has taken or refused the answers: the error is passed on and
// the attempt stays.
test('a start without an answer to what is kept opens nothing', async () => {
  sent.mockRejectedValue(offline)
  await expect(startTest(test9)).rejects.toEqual(offline)
  expect(await left()).toContain('1/9')
})

test('of two windows that start it at the same moment, the slower one opens nothing', async () => {
  let release = async () => {}
  asked.mockImplementation(async () => {
    // Taking the hold within the reply puts the other window between the asking and the opening.
    release = hold(nameOf(attempt(1, 9)))
    return page(open)
  })
  await storage.set('QuizAnswerJson', [])
  expect(await startTest(test9)).toBeUndefined()
  // Otherwise the hold would last into the next tests, which use the same attempt.
  await release()
})

test('a start waits for the answers that are on their way, and opens nothing over them', async () => {
  let reply = (_reply: unknown) => {}
  sent.mockImplementation(() => new Promise((resolve) => (reply = resolve)))
  void handIn(attempt(1, 9))
  // Lets `handIn` get as far as `upload`, where `reply` becomes the function that answers it.
  await settle()
  const started = startTest({
    assessment: { id: 9 },
    classroom: { id: 5 },
    isClassroomAssessment: true,
  } as never)
  // A minute without a reply must not make the start open the test or send a second time.
  await settle(60_000)
  reply({})
  expect([await started, sent.mock.calls.length, await left()]).toEqual([undefined, 1, ['2/9', '1/8']])
})

test('answers keep their numbers, and files that are gone take none', async () => {
  await files.copy('data:,x', '/b.mp4')
  await files.copy('data:,x', '/c.mp3')
  // Answer 0 has no question id and is left out, yet the others keep the numbers 1 and 2. /a.pdf
  // was never copied, so /b.mp4 becomes `files[0]`.
  const form = await answerForm([
    { ...answer, questionID: '', questionType: '' },
    {
      ...answer,
      questionType: 'descriptive',
      descriptiveAnswerFiles: [
        { uri: '/a.pdf', name: 'a.pdf', type: 'application/pdf' },
        { uri: '/b.mp4', name: 'b.c.mp4', type: 'video/mp4' },
        { uri: '/c.mp3', name: 'c.mp3', type: 'audio/mpeg' },
      ],
    },
    answer,
  ])
  const shown = form.map((field) => {
    // A field holds a text or a file; its own `fileName` and `type` go before those of the file.
    const value =
      'text' in field ? field.text : `${field.fileName ?? field.file.name} ${field.type ?? field.file.type}`
    return `${field.name.replace('descriptiveAnswer', 'd')} = ${value}`
  })
  // 'b.c.mp4' gives 'b_thumbnail', the name up to its first dot. Audio gets a duration but no
  // thumbnail, though the fake offers one, and audio/mpeg goes out as audio/mp3.
  expect(shown).toEqual([
    'answers[1].questionID = 11',
    'answers[1].d.strAns = ',
    'answers[1].d.files[0].file = b.c.mp4 video/mp4',
    'answers[1].d.files[0].thumbnail = b_thumbnail image/jpeg',
    'answers[1].d.files[0].duration = 12',
    'answers[1].d.files[1].file = c.mp3 audio/mp3',
    'answers[1].d.files[1].duration = 12',
    'answers[2].questionID = 11',
    'answers[2].answer = 2',
  ])
})
