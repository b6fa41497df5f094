import { act, render, screen } from '@testing-library/react-native'
import { saveAnswersToStorage, updateQuizAnswerStorage } from '@/core/kept/quizAttempts'
import { storage } from '@/core/kept/storage'
import { files } from '@/platform/files'
import type { QuestionRecord, QuizAnswerRecord, QuizAttemptRecord } from '@/records/assessment'
import { edited, entered, getObjectiveScore, missing, movedTo, noAnswers, type Answers } from './answers'
import { Timer } from './Timer'

jest.mock('@/platform/files', () => require('@/platform/files/fake'))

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
  const reply = { id: 5, questions: [radio, question(3, 'radio')] }
  expect([getObjectiveScore(reply, second), getObjectiveScore(reply, again)]).toEqual([1, 0])
})

test('the device keeps one attempt for each student, and frees the files that it no longer has', async () => {
  const attempt = (userID: number, uris: string[]): QuizAttemptRecord => ({
    userID,
    quizID: 9,
    cID: 5,
    isClassroomAssessment: true,
    answerReqArray: [{ ...none, descriptiveAnswerFiles: uris.map((uri) => ({ ...file, uri })) }],
  })
  for (const path of ['/a', '/b', '/c']) await files.copy('data:,x', path)
  const kept = async () => [
    (await storage.get('QuizAnswerJson'))?.map(({ userID }) => userID),
    ...(await Promise.all(['/a', '/b', '/c'].map((path) => files.exists(path)))),
  ]
  await saveAnswersToStorage(attempt(1, ['/a', '/b']))
  await saveAnswersToStorage(attempt(2, ['/c']))
  await saveAnswersToStorage(attempt(1, ['/b']))
  expect(await kept()).toEqual([[2, 1], false, true, true])
  await updateQuizAnswerStorage(attempt(1, []))
  expect(await kept()).toEqual([[2], false, false, true])
})

describe('the time', () => {
  beforeEach(() => void jest.useFakeTimers())
  const wait = async (seconds: number) => {
    for (let at = 0; at < seconds; at++) await act(() => jest.advanceTimersByTimeAsync(1000))
  }

  test('runs out once', async () => {
    const onTimeout = jest.fn()
    render(<Timer duration={3602} stopped={false} onTimeout={onTimeout} />)
    expect(screen.queryByLabelText('Time left')).toBeNull()
    await wait(1)
    screen.getByText('01:00:01')
    await wait(2)
    screen.getByText('59:59')
    await wait(3599)
    screen.getByText('00:00')
    await wait(5)
    expect(onTimeout).toHaveBeenCalledTimes(1)
  })

  test('stops for good, and never runs out without a duration', async () => {
    const onTimeout = jest.fn()
    const view = render(<Timer duration={3} stopped={false} onTimeout={onTimeout} />)
    await wait(1)
    view.rerender(<Timer duration={3} stopped onTimeout={onTimeout} />)
    await wait(5)
    screen.getByText('00:02')
    view.unmount()
    render(<Timer stopped={false} onTimeout={onTimeout} />)
    await wait(5)
    expect(onTimeout).not.toHaveBeenCalled()
  })
})
