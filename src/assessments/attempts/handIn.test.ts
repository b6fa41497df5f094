import { somethingWrong } from '@/core/services/failure'
import { setAuth } from '@/core/user/session'
import { storage } from '@/core/kept/storage'
import { getToasts } from '@/core/common/toast'
import { upload } from '@/core/services/upload'
import { files } from '@/platform/files'
import type { QuizAnswerRecord, QuizAttemptRecord } from '@/records/assessment'
import { answerForm } from '@/ui/files/answerForm'
import { handIn, stopHandIn } from './handIn'
import { holdAttempt } from './kept'
import { startTest } from './startTest'

jest.mock('@/core/services/upload', () => ({ upload: jest.fn() }))
jest.mock('@/platform/files', () => require('@/platform/files/fake'))
jest.mock('@/ui/files/measureMedia', () => ({
  measureMedia: async (file: object) => ({ ...file, duration: 12, thumbnail: '/still.jpg' }),
}))

const sent = jest.mocked(upload)
const toasts: string[] = []
getToasts().subscribe(({ message }) => toasts.push(message))

const attempt = (userID: number, quizID: number): QuizAttemptRecord => ({
  userID,
  quizID,
  cID: 5,
  isClassroomAssessment: true,
  answerReqArray: [],
})
const left = async () =>
  (await storage.get('QuizAnswerJson'))?.map(({ userID, quizID }) => `${userID}/${quizID}`)
const settle = (ms = 0) => jest.advanceTimersByTimeAsync(ms)

beforeEach(async () => {
  jest.useFakeTimers()
  sent.mockReset()
  toasts.length = 0
  setAuth({ id: 1 })
  await storage.set('QuizAnswerJson', [attempt(2, 9), attempt(1, 9), attempt(1, 8)])
})

const thanks = 'Your unsaved answers to the previously attended assessment have been submitted.'
test.each([
  ['taken', async () => ({}), ['2/9', '1/8'], [thanks]],
  ['taken without a word', async () => null, ['2/9', '1/8'], []],
  ['known', async () => Promise.reject({ status: 400, message: 'Already participated' }), ['2/9', '1/8'], []],
  ['refused', async () => Promise.reject({ status: 403, message: 'No' }), ['2/9', '1/9', '1/8'], ['No']],
  ['answered by a proxy', async () => Promise.reject({}), ['2/9', '1/9', '1/8'], [somethingWrong]],
])('an attempt that is %s', async (_, reply, kept, said) => {
  sent.mockImplementation(reply)
  void handIn(attempt(1, 9), true)
  await settle()
  expect([await left(), toasts]).toEqual([kept, said])
  await stopHandIn(attempt(1, 9))
})

test('a refusal is told once, not at every start, and again to a student who asks', async () => {
  sent.mockRejectedValue({ status: 404, message: 'Gone' })
  for (const [asks, told] of [
    [false, 1],
    [false, 1],
    [true, 2],
  ] as const) {
    void handIn(attempt(1, 9), asks)
    await settle()
    expect(toasts).toHaveLength(told)
  }
  expect(sent).toHaveBeenCalledTimes(3)
})

test('answers that are still being prepared are not sent by the next user', async () => {
  void handIn(attempt(1, 9))
  setAuth({ id: 2 })
  await settle()
  expect([sent.mock.calls.length, await left()]).toEqual([0, ['2/9', '1/9', '1/8']])
})

test('nothing is sent while the assessment is taken, and whoever takes it anew stops the old answers', async () => {
  sent.mockRejectedValue({ status: 500 })
  void handIn(attempt(1, 9))
  await settle()
  const release = holdAttempt(attempt(1, 9))
  await stopHandIn(attempt(1, 9))
  await settle(60_000)
  expect(sent.mock.calls.map(([, , options]) => options?.signal?.aborted)).toEqual([true])
  void handIn(attempt(1, 9))
  await settle()
  expect([sent.mock.calls.length, await left()]).toEqual([1, ['2/9', '1/9', '1/8']])
  await release()
  sent.mockResolvedValue({})
  void handIn(attempt(1, 9))
  await settle()
  expect(await left()).toEqual(['2/9', '1/8'])
})

test('an attempt that was handed in goes out again, another one starts anew', async () => {
  const open = jest.fn()
  sent.mockResolvedValue({})
  await startTest(9, open)
  expect([open.mock.calls.length, sent.mock.calls.length]).toEqual([1, 0])
  await storage.set('QuizAnswerJson', [{ ...attempt(1, 9), isSubmitted: true }])
  void startTest(9, open)
  await settle()
  expect([open.mock.calls.length, sent.mock.calls.length, await left()]).toEqual([1, 1, []])
})

test('nothing is answered anew while the service is taking what was answered before', async () => {
  const open = jest.fn()
  let answer = (_reply: unknown) => {}
  sent.mockImplementation(() => new Promise((resolve) => (answer = resolve)))
  void handIn(attempt(1, 9))
  await settle()
  void startTest(9, open)
  await settle()
  expect(open).not.toHaveBeenCalled()
  answer({})
  await settle()
  expect([open.mock.calls.length, await left()]).toEqual([0, ['2/9', '1/8']])

  // A service that says nothing keeps nobody from the test.
  void handIn(attempt(1, 8))
  await settle()
  void startTest(8, open)
  await settle(15_000)
  expect(open).toHaveBeenCalledTimes(1)
  await stopHandIn(attempt(1, 8))
})

test('answers keep their numbers, and files that are gone take none', async () => {
  await files.copy('data:,x', '/b.mp4')
  await files.copy('data:,x', '/c.mp3')
  const answer: QuizAnswerRecord = {
    questionID: 11,
    questionType: 'radio',
    answer: 2,
    descriptiveAnswer: '',
    descriptiveAnswerFiles: [],
  }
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
    const value =
      'text' in field ? field.text : `${field.fileName ?? field.file.name} ${field.type ?? field.file.type}`
    return `${field.name.replace('descriptiveAnswer', 'd')} = ${value}`
  })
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
