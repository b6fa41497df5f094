/*
 * Turns a question into a flat list of named form fields, each holding a text or a file. One path
 * starts from an author's draft and sends the files themselves; the other starts from a stored
 * record and only names its files. Both put an option's fields under `options[n].`, so its
 * position groups them, and the order of the options has to be kept.
 */
import { getMimeType } from '@/core/common/fileTypes'
import type { FormField } from '@/platform/form/types'
import type { QuestionFileRecord, QuestionRecord } from '@/records/assessment'
import { stillOf } from '@/ui/files/fileFields'
import { measureMedia } from '@/ui/files/measureMedia'
import type { DraftFile, QuestionDraft } from './questionDraft'

/**
 * With the place `options[0].` the name `id` becomes `options[0].id`. A missing value would go out
 * as the word "undefined", hence the fallbacks in `copyForm`.
 */
const texts = (values: Record<string, string | number>, place = ''): FormField[] =>
  Object.entries(values).map(([name, value]) => ({ name: `${place}${name}`, text: String(value) }))

/** Only a file that was picked here is sent; one that is stored stays where it is. */
async function pickedFile(place: string, file: DraftFile): Promise<FormField[]> {
  // A picked file has a `name`, a stored record a `fileName`: that alone tells them apart.
  if (!file || !('name' in file)) return []
  const measured = await measureMedia(file)
  const { type, duration } = measured
  const still = stillOf(measured)
  return [
    { name: `${place}flQuestion`, file },
    ...(still ? [{ name: `${place}thumbnail`, file: still }] : []),
    ...(/video|audio/.test(type) ? texts({ duration: Math.round(Number(duration ?? 0)) }, place) : []),
  ]
}

/** The form that stores a question, for the first time or again. */
export async function questionForm(draft: QuestionDraft): Promise<FormField[]> {
  const { questionID, isObjective, question, score, answer, options, file, changeFile } = draft
  // Only a known question sends `changeFile` flags and option ids.
  const isKnown = questionID !== undefined
  const form = texts({
    score,
    answer: isObjective ? answer : '',
    questionType: isObjective ? 'radio' : 'descriptive',
    strQuestion: question,
  })
  // Awaiting one option after another keeps the fields in order. A descriptive question sends no
  // options, even if its draft still holds some.
  for (const [at, option] of (isObjective ? options : []).entries()) {
    const place = `options[${at}].`
    const { id, text } = option
    form.push(...texts({ strQuestion: text }, place))
    // An option without an id is new to a known question, so its flag is true whatever the draft
    // says.
    if (isKnown) form.push(...texts({ changeFile: String(id === undefined || option.changeFile) }, place))
    if (isKnown && id !== undefined) form.push(...texts({ id }, place))
    form.push(...(await pickedFile(place, option.file)))
  }
  if (isKnown) form.push(...texts({ changeFile: String(changeFile) }))
  return [...form, ...(await pickedFile('', file))]
}

function storedFile(
  place: string,
  file: QuestionFileRecord | null | undefined,
  typeOf: typeof getMimeType,
): FormField[] {
  // No file means no `flRefQuestion` fields at all, not empty ones.
  if (!file) return []
  const { fileName, fileID, contentType, duration, bucketName = '', s3Client = '' } = file
  return texts(
    {
      fileName,
      fileID,
      contentType: typeOf(contentType),
      duration: duration ?? 0,
      bucketName,
      s3Client,
    },
    `${place}flRefQuestion.`,
  )
}

/**
 * The form that copies a question of another assessment: its files are named, not sent. `typeOf`: what the service
 * wants their types to be called.
 */
export const copyForm = (copied: QuestionRecord, typeOf = getMimeType): FormField[] => [
  ...texts({
    score: copied.score,
    answer: copied.answer ?? 0,
    questionType: copied.questionType,
    strQuestion: copied.question ?? '',
  }),
  ...storedFile('', copied.questionFile, typeOf),
  ...(copied.options ?? []).flatMap(({ text, file }, at) => [
    ...texts({ strQuestion: text ?? '' }, `options[${at}].`),
    ...storedFile(`options[${at}].`, file, typeOf),
  ]),
]
