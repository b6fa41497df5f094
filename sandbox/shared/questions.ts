/*
 * Turns a form or a spreadsheet into questions, and questions back into a spreadsheet. A form is
 * read by questionFrom, which asks fileFrom for the question's file and then for that of each
 * option; fileFrom may in turn search the stored assessments by file id. Bad input ends in refuse,
 * and the code after each check relies on refuse not returning. The readers only build questions
 * with fresh ids from the world; storing them is left to the caller.
 */
import type { Call } from '../kernel/call'
import { fileRef } from '../kernel/chat'
import { refuse } from '../kernel/refusal'
import { readSheet, writeSheet } from '../kernel/spreadsheet'
import type { World } from '../kernel/world'
import { assessments, courseAssessments, type Question, type QuestionFile } from '../seed/assessments'

/**
 * Goes through the questions of both registers, each question's own file before those of its
 * options, and stops at the first match.
 */
function storedFile(world: World, fileID: string): QuestionFile | undefined {
  for (const { questions } of [...assessments(world).values(), ...courseAssessments(world).values()])
    for (const { questionFile, options } of questions)
      for (const file of [questionFile, ...options.map((option) => option.file)])
        if (file?.fileID === fileID) return file
  return undefined
}

/** The file of a question or of an option: a new one, one that is stored already, or the one it had. */
function fileFrom(call: Call, place: string, before: QuestionFile | null = null): QuestionFile | null {
  const { world } = call
  // The place is a prefix to the field names: empty for the question itself, "options[0]." for its
  // first option, whose upload is then "options[0].flQuestion".
  const upload = call.files.get(`${place}flQuestion`)
  if (upload) {
    return {
      fileName: upload.name,
      fileID: String(world.newId()),
      contentType: upload.type,
      duration: Number(call.note(`${place}duration`)) || 0,
      bucketName: 'questions',
      s3Client: 'sandbox',
      file: fileRef(world, upload, call.files.get(`${place}thumbnail`)),
    }
  }
  // The order decides: an upload wins over a reference, and a reference over the file from before.
  const known = call.note(`${place}flRefQuestion.fileID`)
  if (known) return storedFile(world, known) ?? refuse(400, 'File not found')
  // With neither upload nor reference, changeFile set to "true" takes the file away; otherwise the
  // earlier one stays, or null for a new question.
  return call.note(`${place}changeFile`) === 'true' ? null : before
}

/** Reads the form of a question, new or changed. */
export function questionFrom(call: Call, before?: Question): Question {
  const questionType = call.text('questionType') as Question['questionType']
  const score = Number(call.text('score'))
  // Empty text becomes 0 and a word becomes NaN, so both are refused here, as is 2.5.
  if (!Number.isInteger(score) || score < 1) refuse(400, 'Wrong score')
  const question: Question = {
    questionID: before?.questionID ?? call.world.newId(),
    questionType,
    question: call.note('strQuestion'),
    questionFile: fileFrom(call, '', before?.questionFile),
    score,
    answer: Number(call.note('answer')),
    options: [],
  }
  if (!question.question.trim() && !question.questionFile) refuse(400, 'Question is required')
  // Leaves before the options are read, since a descriptive question has none and would fail the
  // answer check at the end.
  if (questionType === 'descriptive') return question
  // The options must be numbered from 0 without a gap: if options[1] is missing, options[2] is not
  // read. A field that is there but blank still counts as an option.
  for (let at = 0; call.field(`options[${at}].strQuestion`) !== undefined; at++) {
    const place = `options[${at}].`
    // An option that is known by its id keeps that id and can keep its file; the others get a new
    // id.
    const old = before?.options.find(({ id }) => id === Number(call.note(`${place}id`)))
    const option = {
      id: old?.id ?? call.world.newId(),
      text: call.note(`${place}strQuestion`),
      file: fileFrom(call, place, old?.file),
    }
    if (!option.text.trim() && !option.file) refuse(400, `Option ${at + 1} is empty`)
    question.options.push(option)
  }
  // The answer is a position among the options. With two options 0 and 1 pass, while 2 or NaN
  // finds nothing and is refused.
  if (!question.options[question.answer]) refuse(400, 'Answer is required')
  return question
}

/** Reads the questions of a spreadsheet: Question, Option A, Option B …, Answer, Score. */
export function importQuestions(call: Call): Question[] {
  // The space at the end belongs to the field's name. An empty sheet leaves no titles, so the
  // first column looked for is refused as missing.
  const [titles = [], ...rows] = readSheet(call.file('excelFile ').bytes)
  // Titles are compared trimmed and in lower case, so the title asked for must be given in lower
  // case.
  const column = (title: string) => {
    const at = titles.findIndex((text) => text.trim().toLowerCase() === title)
    return at < 0 ? refuse(400, `The column "${title}" is missing`) : at
  }
  const [ask, right, points] = [column('question'), column('answer'), column('score')]
  const questions = rows.flatMap((row, at): Question[] => {
    const question = row[ask]?.trim()
    if (!question) return []
    // Blank cells are dropped, so the answer counts among the filled options only: with Red, a
    // blank and Blue, the answer Blue becomes 1, not 2.
    const texts = row.filter((text, place) => /^option/i.test(titles[place] ?? '') && text.trim())
    const answer = texts.indexOf(row[right] ?? '')
    const score = Number(row[points])
    // The titles take the first row of the sheet and positions start at 0, hence the 2. A row
    // without options skips this check and becomes descriptive, its -1 raised to 0 below.
    if (texts.length && answer < 0) refuse(400, `Row ${at + 2}: the answer is none of the options`)
    if (!Number.isInteger(score) || score < 1) refuse(400, `Row ${at + 2}: the score is missing`)
    return [
      {
        questionID: call.world.newId(),
        questionType: texts.length ? 'radio' : 'descriptive',
        question,
        questionFile: null,
        score,
        answer: Math.max(0, answer),
        options: texts.map((text) => ({ id: call.world.newId(), text, file: null })),
      },
    ]
  })
  return questions.length ? questions : refuse(400, 'The file holds no questions')
}

/** The same layout for others to fill; questions with files are left out. */
export function exportQuestions(questions: readonly Question[]): Response {
  const plain = questions.filter(
    ({ questionFile, options }) => !questionFile && options.every(({ file }) => !file),
  )
  // There are at least three option columns, and more if a question needs them: five options give
  // Option A to Option E. The answer is written as its text, which is what the import looks for.
  const most = Math.max(3, ...plain.map(({ options }) => options.length))
  const letters = Array.from({ length: most }, (_, at) => `Option ${String.fromCharCode(65 + at)}`)
  return writeSheet([
    ['Question', ...letters, 'Answer', 'Score'],
    ...plain.map(({ question, options, answer, score }) => [
      question,
      ...letters.map((_, at) => options[at]?.text ?? ''),
      options[answer]?.text ?? '',
      score,
    ]),
  ])
}
