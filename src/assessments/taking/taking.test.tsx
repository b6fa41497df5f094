/*
 * Checks the taking of an assessment from the inside out: the pure functions on answers, the hook
 * together with the device's storage, the timer on the screen, and the steps of an attempt. Files,
 * upload and the service's list are replaced, while storage is read back to see what was kept. The
 * step table needs no timers, since `after` gets the time as an argument.
 */
import { act, render, renderHook, screen } from '@testing-library/react-native'
import { loadAssessmentsStudetApi } from '@/api/assessments'
import { saveAnswersToStorage, updateQuizAnswerStorage } from '@/assessments/attempts/kept'
import { steadyNow } from '@/core/common/clock'
import { storage } from '@/core/kept/storage'
import { upload } from '@/core/services/upload'
import { setAuth } from '@/core/user/session'
import { files } from '@/platform/files'
import type { QuestionRecord, QuizAnswerRecord, QuizAttemptRecord } from '@/records/assessment'
import {
  edited,
  entered,
  getObjectiveScore,
  missing,
  movedTo,
  noAnswers,
  resumed,
  type Answers,
} from './answers'
import { after, begin, timeLeft, type Attempt, type Step } from './attempt'
import { Timer } from './Timer'
import { useAttempt } from './useAttempt'

// Jest lifts these calls above the imports, so a factory can't use the imported names and has to
// require what it needs itself.
jest.mock('@/platform/files', () => require('@/platform/files/fake'))
jest.mock('@/core/services/upload', () => ({ upload: jest.fn() }))
jest.mock('@/ui/files/measureMedia', () => ({ measureMedia: async (file: object) => file }))
// Only this one call is replaced; each test decides what the service answers.
jest.mock('@/api/assessments', () => ({
  ...jest.requireActual('@/api/assessments'),
  loadAssessmentsStudetApi: jest.fn(),
}))

/**
 * The score equals the id, so a sum tells which questions counted. The right answer is 1 for all
 * of them.
 */
const question = (questionID: number, questionType: QuestionRecord['questionType']): QuestionRecord => ({
  questionID,
  questionType,
  question: '',
  score: questionID,
  answer: 1,
  options: [],
})
const radio = question(1, 'radio')
const words = question(2, 'descriptive')
const none = noAnswers.given[0]!
const file = { uri: '/a.pdf', name: 'a.pdf', type: 'application/pdf' }

const toSelect = 'Please select one option to'
const toEnter = 'Please enter your answer or attach a file to'
// Each patch is laid over the placeholder, whose `answer` is -1. The row with 0 makes sure that
// the first option counts as chosen, the one with a blank that text isn't trimmed, and the rows
// with `jumps` that it takes precedence over `isLast`.
test.each([
  [radio, {}, { isLast: false }, `${toSelect} go to next question.`],
  [radio, {}, { isLast: true }, `${toSelect} submit.`],
  [radio, {}, { isLast: true, jumps: true }, `${toSelect} go to previous question.`],
  [radio, { answer: 0 }, { isLast: true }, undefined],
  [words, {}, { isLast: true }, `${toEnter} submit your answer.`],
  [words, {}, { isLast: false, jumps: true }, `${toEnter} go to previous question.`],
  [words, { descriptiveAnswer: ' ' }, { isLast: true }, undefined],
  [words, { descriptiveAnswerFiles: [file] }, { isLast: false }, undefined],
])('what is missing (%#)', (asked, given, where, said) =>
  expect(missing(asked, { ...none, ...given }, where)).toBe(said),
)

test('each question keeps its answer on the way back and forth', () => {
  const answer = (answers: Answers, patch: Partial<QuizAnswerRecord>) => edited(answers, () => patch)
  // Entering comes before moving, as in the 'move' step; otherwise the answer would be left
  // without its question's id.
  const first = movedTo(1, entered(answer(noAnswers, { answer: 1 }), radio))
  const second = entered(answer(first, { descriptiveAnswer: 'Because' }), words)
  const back = movedTo(0, second)
  const again = movedTo(1, entered(answer(back, { answer: 0 }), radio))
  expect(first.given).toMatchObject([{ questionID: 1, answer: 1 }, { questionType: '' }])
  expect(again).toMatchObject({
    at: 1,
    given: [
      { questionID: 1, answer: 0 },
      { questionID: 2, descriptiveAnswer: 'Because' },
    ],
  })
  // Question 3 has no answer and adds nothing. Question 1 is worth 1 point: `second` still holds
  // the right option 1, `again` has changed it to 0.
  const reply = { id: 5, questions: [radio, question(3, 'radio')] }
  expect([getObjectiveScore(reply, second), getObjectiveScore(reply, again)]).toEqual([1, 0])
})

test('answers of an earlier start stand at their questions, from the first one on', () => {
  const [first, second] = [
    { ...none, questionID: 1, answer: 1 },
    { ...none, questionID: 2, descriptiveAnswer: 'Because' },
  ]
  const asked = [radio, words, question(3, 'radio')]
  // The kept answers come in the wrong order and return in that of the questions. Nothing is kept
  // for question 3, so the list ends after the second.
  expect(resumed(asked, [second, first, none])).toEqual({ at: 0, given: [first, second] })
  // No question was reached, yet one placeholder has to remain, because `given` must have an entry
  // at `at`.
  expect(resumed(asked, [none])).toEqual(noAnswers)
})

describe('an attempt on the device', () => {
  const asked = {
    assessment: { id: 9, questions: [radio, words] },
    classroom: { id: 5 },
    isClassroomAssessment: true,
    isUnsure: true,
  } as Parameters<typeof useAttempt>[0]
  const owner = { userID: 1, quizID: 9, cID: 5, isClassroomAssessment: true }
  // Undefined once the device keeps no attempt; otherwise the answers in short form and whether
  // they count as handed in. Files are left out.
  const kept = async () => {
    const [attempt] = (await storage.get('QuizAnswerJson')) ?? []
    const given = attempt?.answerReqArray.map((one) => [one.questionID, one.answer, one.descriptiveAnswer])
    return attempt && [given, !!attempt.isSubmitted]
  }
  const open = () => renderHook(() => useAttempt(asked, owner)).result
  const answer = (patch: Partial<QuizAnswerRecord>): Step => ({ type: 'answer', edit: () => patch })
  beforeEach(async () => {
    setAuth({ id: 1 })
    await storage.set('QuizAnswerJson', [])
    // A promise that never settles keeps the service's list out of these tests.
    jest.mocked(loadAssessmentsStudetApi).mockReturnValue(new Promise(() => {}))
  })

  test('holds what stands on the screen at every moment, and that it was handed in before it is sent', async () => {
    // These are the functions of the first render, so the steps below also require them to act on
    // the newest attempt.
    const { current } = open()
    act(() => current.step(answer({ answer: 1 })))
    // The id is there before the student has moved on, since `answersOf` enters an answer as soon
    // as there is one.
    expect(await kept()).toEqual([[[1, 1, '']], false])
    act(() => current.moveTo(1))
    // The second question is open and unanswered, so its placeholder is kept without an id.
    expect(await kept()).toEqual([
      [
        [1, 1, ''],
        ['', -1, ''],
      ],
      false,
    ])
    act(() => current.step(answer({ descriptiveAnswer: 'B' })))
    const all = [
      [1, 1, ''],
      [2, -1, 'B'],
    ]
    expect(await kept()).toEqual([all, false])
    let before: unknown
    // Looks into the storage in the middle of sending. By then the attempt has to be marked as
    // handed in, so that it isn't lost if the upload never ends.
    jest.mocked(upload).mockImplementation(async () => {
      before = await kept()
      return { id: 9 }
    })
    await act(() => current.submit(false, async () => undefined))
    // After the upload succeeded, the device keeps nothing of the attempt.
    expect([before, await kept()]).toEqual([[all, true], undefined])
  })

  test('is handed in as it stands when the time is up, with files that are late', async () => {
    const { current } = open()
    // Moves on without an answer: the attempt itself doesn't object, only the page's check does.
    act(() => current.moveTo(1))
    // Enters the second question although it is empty, hence its id 2 below instead of a bare
    // placeholder.
    act(() => current.expire())
    const all = [
      [1, -1, ''],
      [2, -1, ''],
    ]
    expect(await kept()).toEqual([all, true])
    act(() => current.step({ type: 'attach', file }))
    // The short form stays the same, as it has no files; the file itself is looked up in the
    // storage next.
    expect(await kept()).toEqual([all, true])
    expect((await storage.get('QuizAnswerJson'))![0]!.answerReqArray[1]!.descriptiveAnswerFiles).toEqual([
      file,
    ])
  })

  test('ends at once when the service has another one', async () => {
    jest
      .mocked(loadAssessmentsStudetApi)
      .mockResolvedValue({ body: [{ id: 9, participated: true }], length: 1 } as never)
    const result = open()
    // Gives the resolved promise and the state change after it time to run.
    await act(async () => undefined)
    expect(result.current.attempt).toMatchObject({ stage: 'closed', taken: 'known' })
  })
})

test('the device keeps one attempt for each student, and frees the files that it no longer has', async () => {
  const attempt = (userID: number, uris: string[]): QuizAttemptRecord => ({
    userID,
    quizID: 9,
    cID: 5,
    isClassroomAssessment: true,
    answerReqArray: [{ ...none, descriptiveAnswerFiles: uris.map((uri) => ({ ...file, uri })) }],
  })
  // The files have to exist first, or their absence later would prove nothing.
  for (const path of ['/a', '/b', '/c']) await files.copy('data:,x', path)
  const kept = async () => [
    (await storage.get('QuizAnswerJson'))?.map(({ userID }) => userID),
    ...(await Promise.all(['/a', '/b', '/c'].map((path) => files.exists(path)))),
  ]
  await saveAnswersToStorage(attempt(1, ['/a', '/b']))
  await saveAnswersToStorage(attempt(2, ['/c']))
  // Replaces the first student's attempt and puts it behind the second's, hence [2, 1]. It no
  // longer names /a, so that file goes.
  await saveAnswersToStorage(attempt(1, ['/b']))
  expect(await kept()).toEqual([[2, 1], false, true, true])
  // Takes the first student's attempt out together with /b; /c belongs to the other student and
  // stays.
  await updateQuizAnswerStorage(attempt(1, []))
  expect(await kept()).toEqual([[2], false, false, true])
})

describe('the time', () => {
  // `void` drops the returned object, as a Jest hook may return only a promise or nothing.
  beforeEach(() => void jest.useFakeTimers())
  const wait = async (seconds: number) => {
    // One second for each `act`, so that React renders every tick before the next one.
    for (let at = 0; at < seconds; at++) await act(() => jest.advanceTimersByTimeAsync(1000))
  }

  test('rests while the answers are on their way, goes on after a failure, and runs out once', async () => {
    const onTimeout = jest.fn()
    const begun = begin({ duration: 3602 }, steadyNow())
    const view = render(<Timer attempt={begun} onTimeout={onTimeout} />)
    // Nothing is drawn before the first tick.
    expect(screen.queryByRole('timer')).toBeNull()
    await wait(1)
    screen.getByText('01:00:01')
    // Submitting freezes the 3601 seconds that are left and clears `since`, so the five seconds of
    // waiting below cost nothing.
    const sending = after(begun, { type: 'submit', leaves: false }, steadyNow())
    view.rerender(<Timer attempt={sending} onTimeout={onTimeout} />)
    await wait(5)
    screen.getByText('01:00:01')
    // The failure sets `since` to the present, and the clock goes on from 3601: two seconds later
    // it shows 59:59.
    const open = after(sending, { type: 'failed', isCancelled: true }, steadyNow())
    view.rerender(<Timer attempt={open} onTimeout={onTimeout} />)
    await wait(2)
    screen.getByText('59:59')
    // Six seconds more than the 3599 that are left, so a second call of `onTimeout` would be
    // noticed.
    await wait(3605)
    screen.getByText('00:00')
    expect(onTimeout).toHaveBeenCalledTimes(1)
  })
})

const taken = { id: 9, total: 3 }
const choose: Step = { type: 'answer', edit: () => ({ answer: 1 }) }
const submit = (leaves = false): Step => ({ type: 'submit', leaves })
const sent: Step = { type: 'sent', taken }
const failed: Step = { type: 'failed', isCancelled: false }
const cancelled: Step = { type: 'failed', isCancelled: true }
// The number before each step is the second on the clock at which it happens, not a pause.
// `answer` and `rest` aren't fields of an attempt; they are worked out at the end.
test.each<[string, [second: number, step: Step][], Partial<Attempt> & { answer?: number; rest?: number }]>([
  [
    'is handed in and shows its result',
    [
      [5, choose],
      [6, submit()],
      [9, sent],
    ],
    { stage: 'submitted', taken },
  ],
  [
    'goes when the student leaves',
    [
      [5, choose],
      [6, submit(true)],
      [9, sent],
    ],
    { stage: 'closed', taken },
  ],
  [
    'loses only the time before a failure',
    [
      [5, submit()],
      [30, failed],
      [31, choose],
    ],
    { stage: 'open', answer: 1, rest: 4 },
  ],
  [
    'goes on after a cancelled leaving',
    [
      [5, submit(true)],
      [30, cancelled],
    ],
    { stage: 'open', leaves: false, rest: 5 },
  ],
  [
    'leaves without a connection',
    [
      [5, submit(true)],
      [9, failed],
    ],
    { stage: 'closed', isLeft: true },
  ],
  [
    'takes no answer after its time',
    [
      [11, choose],
      [12, { type: 'move', to: 1 }],
    ],
    { stage: 'open', answer: -1, rest: 0 },
  ],
  ['takes a file that is late', [[11, { type: 'attach', file }]], { stage: 'open', answer: -1 }],
  [
    'closes after its time, sent or not',
    [
      [11, submit()],
      [12, cancelled],
    ],
    { stage: 'closed', isLeft: true },
  ],
  [
    'closes when the service has another',
    [
      [5, submit()],
      [6, { type: 'sent', taken: 'known' }],
    ],
    { stage: 'closed', taken: 'known' },
  ],
  [
    'closes when it is deleted',
    [
      [5, { type: 'gone' }],
      [6, choose],
    ],
    { stage: 'closed', answer: -1, isLeft: false },
  ],
])('an attempt of 10 seconds %s', (_, steps, state) => {
  let attempt = begin({ questions: [radio, words], duration: 10 }, 0)
  // Submitting at 5 freezes 5 seconds, a failure at 30 starts the clock again, and at 31 there are
  // 4 left. Submitted at 11 the time is over, so `leaves` is set, and even a cancelled upload
  // closes the attempt.
  for (const [second, step] of steps) attempt = after(attempt, step, second * 1000)
  // `rest` is measured at the second of the last step, and `answer` is that of the first question.
  // Only the fields named in the row are compared.
  expect({
    ...attempt,
    answer: attempt.answers.given[0]!.answer,
    rest: timeLeft(attempt, steps.at(-1)![0] * 1000) / 1000,
  }).toMatchObject(state)
})
