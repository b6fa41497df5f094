/*
 * Tests how questions are written, merged, copied and stored, from pure functions on drafts up to
 * the `useQuestions` hook. One stored record and one complete draft serve as the base that each
 * case patches. Upload and media measuring are mocked, so the tests decide what the server answers
 * and when it fails. The hook tests log each request and compare that log, as what matters is
 * which requests are sent and which are not.
 */
import { act, renderHook } from '@testing-library/react-native'
import { upload } from '@/core/services/upload'
import type { QuestionFileRecord, QuestionRecord } from '@/records/assessment'
import type { Id } from '@/records/common'
import { copyQuestions, keepTo, nothingMade } from './copyQuestions'
import {
  draftOf,
  followed,
  newQuestion,
  problemsOf,
  withoutOption,
  type QuestionDraft,
} from './questionDraft'
import { copyForm, questionForm } from './questionForm'
import { useQuestions } from './useQuestions'

// Nothing goes over the network; each test of the hook sets its own implementation before it
// stores.
jest.mock('@/core/services/upload', () => ({ upload: jest.fn() }))
// Each measured file lasts 11.6 seconds, which the form rounds to 12, and has a still picture.
jest.mock('@/ui/files/measureMedia', () => ({
  measureMedia: async (file: object) => ({ ...file, duration: 11.6, thumbnail: '/still.jpg' }),
}))

const stored: QuestionFileRecord = {
  fileName: 'a.mp3',
  fileID: 'f1',
  contentType: 'audio/mpeg',
  duration: 8,
  bucketName: 'b',
  s3Client: 's',
}
/**
 * The answer is a position, not an id: 1 means the second option, with id 72. The third option has
 * no text but is complete through its file.
 */
const record: QuestionRecord = {
  questionID: 7,
  questionType: 'radio',
  question: 'How many?',
  questionFile: null,
  score: 2,
  answer: 1,
  options: [
    { id: 71, text: 'One', file: null },
    { id: 72, text: 'Two', file: stored },
    { id: 73, text: '', file: stored },
  ],
}
const film = { uri: '/a.mp4', name: 'a.b.mp4', type: 'video/mp4' }
/**
 * A draft without problems: it has a question, a score, and options named "0", "1" and "2". The
 * patch comes last, so a case can spoil just one thing.
 */
const typed = (patch: Partial<QuestionDraft>): QuestionDraft => {
  const question = newQuestion()
  const options = question.options.map((option, at) => ({ ...option, text: `${at}` }))
  return { ...question, question: 'Why?', score: '3', options, ...patch }
}

const lines = (form: Awaited<ReturnType<typeof questionForm>>) =>
  form.map((field) => `${field.name}=${'text' in field ? field.text : `<${field.file.name}>`}`)

test('the form of a new question holds its texts and picked files, that of a known one what has changed', async () => {
  // `changeFile` was set in the draft but is absent here, because a question without an id has
  // nothing stored to replace.
  expect(lines(await questionForm(typed({ answer: 2, file: film, changeFile: true })))).toEqual([
    'score=3',
    'answer=2',
    'questionType=radio',
    'strQuestion=Why?',
    'options[0].strQuestion=0',
    'options[1].strQuestion=1',
    'options[2].strQuestion=2',
    'flQuestion=<a.b.mp4>',
    'thumbnail=<a_thumbnail>',
    'duration=12',
  ])
  const known = draftOf(record)
  const [one, , three] = known.options
  // Keeps the first option, drops the second, takes the file from the third and adds a new one.
  // The third moves to place 1 but keeps its id 73, which is how it is still recognised.
  const options = [one!, { ...three!, file: null, changeFile: true }, ...newQuestion().options.slice(0, 1)]
  // The first four fields are the question's own texts, so the comparison starts at the options.
  expect(lines(await questionForm({ ...known, options })).slice(4)).toEqual([
    'options[0].strQuestion=One',
    'options[0].changeFile=false',
    'options[0].id=71',
    'options[1].strQuestion=',
    'options[1].changeFile=true',
    'options[1].id=73',
    'options[2].strQuestion=',
    'options[2].changeFile=true',
    'changeFile=false',
  ])
  // The answer is sent empty rather than left out.
  expect(lines(await questionForm(typed({ isObjective: false }))).slice(0, 3)).toEqual([
    'score=3',
    'answer=',
    'questionType=descriptive',
  ])
})

test('a copied question names its files', () => {
  // Skips the four texts of the question. The nine lines are one for the first option, seven for
  // the second with its file, and the text of the third.
  expect(lines(copyForm(record)).slice(4, 13)).toEqual([
    'options[0].strQuestion=One',
    'options[1].strQuestion=Two',
    'options[1].flRefQuestion.fileName=a.mp3',
    'options[1].flRefQuestion.fileID=f1',
    'options[1].flRefQuestion.contentType=audio/mp3',
    'options[1].flRefQuestion.duration=8',
    'options[1].flRefQuestion.bucketName=b',
    'options[1].flRefQuestion.s3Client=s',
    'options[2].strQuestion=',
  ])
  // A caller's `typeOf` replaces the default, which turned `audio/mpeg` into `audio/mp3` above.
  expect(lines(copyForm(record, (type) => type))).toContain('options[1].flRefQuestion.contentType=audio/mpeg')
})

// Each row patches a complete draft and names the problems expected, null for none. A lone space
// counts as no question, and neither "00" nor ".5" is a valid score.
test.each<[string, Partial<QuestionDraft>, object | null]>([
  ['nothing is missing', {}, null],
  ['a file stands for the text', { question: '', file: stored }, null],
  [
    'both fields speak at once',
    { question: ' ', score: '00' },
    { question: 'Question or file is required', score: 'Enter a valid score' },
  ],
  ['half a point', { score: '.5' }, { score: 'Enter a valid score' }],
  [
    'an empty option',
    { options: newQuestion().options },
    { options: 'Option A is empty. Please fill the empty field or attach a file to continue' },
  ],
  ['a descriptive question has none', { isObjective: false, options: newQuestion().options }, null],
])('%s', (_, patch, problems) => expect(problemsOf(typed(patch))).toEqual(problems))

test('the answer stays with its option', () => {
  const question = typed({ answer: 1 })
  // The second option is the answer. Removing the one before it moves the answer from 1 to 0,
  // removing the answer itself falls back to 0, and removing the one after it changes nothing.
  expect([0, 1, 2].map((at) => withoutOption(question, at).answer)).toEqual([0, 0, 1])
})

const [one, two, three] = record.options
// Each row gives what is typed here, what the colleague stored, and the merged draft. In the
// third, option 73 is chosen at place 2; the colleague removes option 71, so the answer must
// become 1.
test.each<[string, (mine: QuestionDraft) => Partial<QuestionDraft>, Partial<QuestionRecord>, object]>([
  [
    'a corrected answer stays beside a new word in an option',
    ({ options: [a, ...others] }) => ({ options: [{ ...a!, text: 'Uno' }, ...others] }),
    { answer: 2, options: [one!, { ...two!, text: 'Due' }, three!] },
    { answer: 2, options: [{ text: 'Uno' }, { text: 'Due' }, {}] },
  ],
  [
    "what both have typed is the author's",
    () => ({ question: 'Mine' }),
    { question: 'Theirs', score: 5 },
    { question: 'Mine', score: '5' },
  ],
  [
    'the chosen answer stays with its option',
    () => ({ answer: 2 }),
    { options: [two!, three!], answer: 0 },
    { answer: 1, options: [{ id: 72 }, { id: 73 }] },
  ],
  [
    'a new option keeps a corrected answer',
    ({ options }) => ({ options: [...options, newQuestion().options[0]!] }),
    { answer: 0 },
    { answer: 0, options: [{}, {}, {}, { text: '' }] },
  ],
])('two authors at one question: %s', (_, typedHere, changed, merged) => {
  const mine = draftOf(record)
  // The middle argument is the version both authors started from; without it nobody could tell
  // whose value is the changed one. Only the fields named in a row are compared.
  expect(followed({ ...mine, ...typedHere(mine) }, record, { ...record, ...changed })).toMatchObject(merged)
})

test('after a failure copying goes on with what the server has, and another choice begins anew', async () => {
  const [one, two, three] = [1, 2, 3].map((questionID) => ({ ...record, questionID }))
  let sent = 10
  // Stored copies are numbered from 11. A rejected call doesn't count up, so the retry below gets
  // 12.
  const send = jest.fn(async () => ({ ...record, questionID: ++sent }))
  // Shared by all the calls below: it remembers what has been copied, which lets a retry skip it.
  const made = nothingMade()
  const copy = async (...wanted: QuestionRecord[]) => {
    const questions = await copyQuestions(send as never, 'url', wanted, made, () => undefined)
    return questions.map(({ questionID }) => questionID)
  }
  expect(await copy(one!)).toEqual([11])
  send.mockRejectedValueOnce({ status: 500 })
  await expect(copy(one!, two!)).rejects.toEqual({ status: 500 })
  // The first question keeps its copy 11; only the second is sent again.
  expect(await copy(one!, two!)).toEqual([11, 12])
  // The same questions in another order are still the same choice, so both copies stay.
  keepTo([two!, one!], made)
  expect(made.questions).toHaveLength(2)
  // One question differs, so everything made is dropped: even the second question, copied before
  // as 12, is sent again and becomes 13.
  keepTo([two!, three!], made)
  expect(await copy(two!, three!)).toEqual([13, 14])
})

test('a question whose answer was lost is not stored twice', async () => {
  const offline = { message: 'Network request failed' }
  const [one, two] = [record, { ...record, questionID: 8 }]
  const made = nothingMade()
  // Only two answers are prepared: the first question succeeds, the second loses its connection.
  // The retry must find the second in `all` instead of sending it a third time.
  const send = jest.fn().mockResolvedValueOnce(one).mockRejectedValueOnce(offline)
  const copy = () =>
    copyQuestions(send, 'url', [one, two], made, () => undefined, { all: async () => [one, two] })
  await expect(copy()).rejects.toEqual(offline)
  expect([await copy(), send.mock.calls.length]).toEqual([[one, two], 2])

  // The same for the hook. This record has the question and score of the typed draft, which is how
  // `useQuestions` recognises what it sent, and an id it doesn't know yet.
  const written = { ...record, questionID: 9, question: 'Why?', score: 3 }
  const sent: string[] = []
  jest.mocked(upload).mockImplementation(async (url, _fields, options) => {
    sent.push(`${options?.method} ${url}`)
    if (sent.length === 1) throw offline
    return written
  })
  const store = {
    addressOf: (id?: Id) => String(id ?? 'new'),
    stored: () => undefined,
    all: async () => [record, written],
  }
  const { result } = renderHook(() => useQuestions([record], store))
  // The known question is unchanged, so adding a new one sends nothing.
  await act(() => result.current.add())
  // `typed` makes a draft with a key of its own. The key on the page must be kept, or the hook
  // finds no draft to replace and the change is lost.
  act(() => result.current.change(typed({ key: result.current.question.key })))
  // The first press fails offline; the second finds the question under id 9 and updates it with
  // PUT.
  for (let press = 0; press < 2; press++) await act(async () => void (await result.current.finish()))
  expect(sent).toEqual(['POST new', 'PUT 9'])
})

test('what colleagues correct before and while a question is sent is stored with it', async () => {
  // The services keep what comes last, as a whole.
  let there = { ...record, answer: 2 }
  const sent: string[] = []
  const store = {
    addressOf: (id?: Id) => String(id),
    stored: () => undefined,
    all: async () => [there],
  }
  const { result } = renderHook(() => useQuestions([record], store))
  jest.mocked(upload).mockImplementation(async (_url, fields) => {
    // The third field is the question type, which isn't needed here.
    const [score, answer, , question] = lines(fields as never).map((line) => line.split('=')[1]!)
    sent.push([score, answer, question].join())
    // A colleague's new wording arrives while the first request is under way. That request then
    // overwrites it on the server, so only a second one can bring it back.
    if (sent.length === 1) result.current.follow([{ ...there, question: 'How many then?' }])
    there = { ...there, score: Number(score), answer: Number(answer), question: question! }
    result.current.follow([there])
    return there
  })
  act(() => result.current.change({ score: '7' }))
  await act(async () => void (await result.current.finish()))
  // The first request already has the answer 2 fetched just before sending; the second adds the
  // wording heard meanwhile and keeps the score 7.
  expect(sent).toEqual(['7,2,How many?', '7,2,How many then?'])
})

test('each question is stored when it is left, the last one not before the end', async () => {
  const sent: string[] = []
  jest.mocked(upload).mockImplementation(async (url, _fields, options) => {
    sent.push(`${options?.method} ${url}`)
    // The address "new" isn't a number, so a new question gets the id 9. The altered text shows
    // that the page takes over what the server returned.
    return { ...record, questionID: Number(url) || 9, question: `stored ${url}` }
  })
  const told: number[] = []
  const store = {
    addressOf: (id?: Id) => String(id ?? 'new'),
    stored: (questions: readonly unknown[]) => void told.push(questions.length),
    all: async () => [],
  }
  // The hook opens on the last question, id 8, at place 1.
  const { result } = renderHook(() => useQuestions([record, { ...record, questionID: 8 }], store))
  const run = (what: () => Promise<unknown>) => act(async () => void (await what()))

  act(() => result.current.change({ question: 'Second' }))
  // Meanwhile a colleague changes both: only what isn't being written here follows.
  act(() =>
    result.current.follow([
      { ...record, question: 'Theirs' },
      { ...record, questionID: 8, question: 'Theirs' },
    ]),
  )
  const keys = () => result.current.question.options.map(({ key }) => key)
  const before = keys()
  await run(() => result.current.add())
  expect([result.current.at, result.current.count, sent]).toEqual([2, 3, ['PUT 8']])
  act(() => result.current.change({ question: 'Third' }))
  // The last question may be left incomplete, so going back from it stores nothing.
  await run(() => result.current.previous())
  expect([result.current.at, result.current.question.question, sent.length]).toEqual([1, 'stored 8', 1])
  // A formula that is being written finds its option by the key, also when a colleague takes another one out.
  expect(keys()).toEqual(before)
  act(() =>
    result.current.follow([
      { ...record, questionID: 8, question: 'Theirs', options: record.options.slice(1), answer: 0 },
    ]),
  )
  expect(keys()).toEqual(before.slice(1))

  // An untouched question isn't sent again: that would undo others' changes.
  await run(() => result.current.previous())
  expect([result.current.at, result.current.question.question, sent.length]).toEqual([0, 'Theirs', 1])

  // The third has no score yet: it is shown, and nothing is finished.
  await run(() => result.current.finish())
  expect([result.current.at, result.current.question.question, sent]).toEqual([2, 'Third', ['PUT 8']])
  expect(result.current.problems.score).toBeTruthy()

  act(() => result.current.change(typed({ key: result.current.question.key })))
  let all: readonly QuestionRecord[] | undefined
  await run(async () => (all = await result.current.finish()))
  expect([sent.at(-1), all?.map(({ questionID }) => questionID)]).toEqual(['POST new', [7, 8, 9]])
  // Told once after question 8, with two records, and once after the new one, with three.
  expect(told).toEqual([2, 3])
})
