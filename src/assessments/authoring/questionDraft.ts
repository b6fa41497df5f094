import { alphabets } from '@/assessments/questions/alphabets'
import { sameId } from '@/core/common/ids'
import type { QuestionFileRecord, QuestionRecord } from '@/records/assessment'
import type { Id, PickedFileRecord } from '@/records/common'
import { newRow, type Row } from '@/ui/form/useForm'
import { theirs } from '@/ui/form/useRecordForm'

export type DraftFile = PickedFileRecord | QuestionFileRecord | null

export interface OptionDraft extends Row {
  id?: Id
  text: string
  file: DraftFile
  /** Its file was picked or removed since it was stored. */
  changeFile: boolean
}

/** A question in the form; without an id it has never been stored. */
export interface QuestionDraft extends Row {
  questionID?: Id
  isObjective: boolean
  question: string
  file: DraftFile
  changeFile: boolean
  score: string
  answer: number
  options: readonly OptionDraft[]
}

export const fewestOptions = 3
export const mostOptions = 10

export const newOption = (): OptionDraft => newRow({ text: '', file: null, changeFile: false })
export const newOptions = () => Array.from({ length: fewestOptions }, newOption)

export const newQuestion = (): QuestionDraft =>
  newRow({
    isObjective: true,
    question: '',
    file: null,
    changeFile: false,
    score: '',
    answer: 0,
    options: newOptions(),
  })

export const draftOf = (stored: QuestionRecord): QuestionDraft => {
  const isObjective = stored.questionType === 'radio'
  return newRow({
    questionID: stored.questionID,
    isObjective,
    question: stored.question ?? '',
    file: stored.questionFile ?? null,
    changeFile: false,
    score: String(stored.score),
    answer: stored.answer ?? 0,
    options: isObjective
      ? stored.options.map(({ id, text, file = null }) =>
          newRow({ id, text: text ?? '', file, changeFile: false }),
        )
      : [],
  })
}

/** The same question as it is stored by now. Its options keep their keys, by which fields and formulas find them. */
export function redrafted({ key, options }: QuestionDraft, stored: QuestionRecord): QuestionDraft {
  const draft = draftOf(stored)
  const keyOf = (id: Id | undefined, at: number) =>
    options.find((option, place) => (option.id === undefined ? place === at : sameId(option.id, id)))?.key
  return {
    ...draft,
    key,
    options: draft.options.map((option, at) => ({ ...option, key: keyOf(option.id, at) ?? option.key })),
  }
}

const withFile = [{ typed: ['file', 'changeFile'] as const }]
const idsOf = ({ options }: QuestionDraft) => options.map(({ id }) => id).join()
const rightOf = ({ options, answer }: QuestionDraft) => options[answer]?.key

/**
 * A question as it is being written, with what others have changed since `before`. Each field and each option goes by
 * itself: whoever corrects the right answer isn't undone by a new word in an option.
 */
export function followed(mine: QuestionDraft, before: QuestionRecord, next: QuestionRecord): QuestionDraft {
  const [old, newest] = [redrafted(mine, before), redrafted(mine, next)]
  // Whoever adds or removes options decides which there are, the author here first.
  const chosen = idsOf(mine) === idsOf(old) ? newest : mine
  const options = chosen.options.map((option) => {
    const [own, was, is] = [mine, old, newest].map((draft) =>
      draft.options.find(({ key }) => key === option.key),
    )
    return own && was && is ? { ...own, ...theirs(was, is, own, withFile) } : option
  })
  const right = rightOf(rightOf(mine) === rightOf(old) ? newest : mine)
  const at = options.findIndex(({ key }) => key === right)
  return {
    ...mine,
    ...theirs(old, newest, mine, withFile),
    options,
    answer: at < 0 ? chosen.answer : at,
  }
}

/** Whether nothing differs from what is stored; the address of a file may be another one in each answer. */
export const isAsStored = (draft: QuestionDraft, stored: QuestionRecord): boolean => {
  const text = (one: QuestionDraft) =>
    JSON.stringify(one, (name, value: Partial<QuestionFileRecord> | null) =>
      name === 'key' ? undefined : (value?.fileID ?? value),
    )
  return text(draft) === text(draftOf(stored))
}

/** The right answer stays with its option; when that one goes, it is the first again. */
export function withoutOption({ options, answer }: QuestionDraft, at: number) {
  return {
    options: options.filter((_, place) => place !== at),
    answer: answer === at ? 0 : answer > at ? answer - 1 : answer,
  }
}

export interface Problems {
  question?: string
  score?: string
  /** Said in a dialog. */
  options?: string
}

/** What keeps a question from being stored. */
export function problemsOf({ question, file, score, isObjective, options }: QuestionDraft): Problems | null {
  const problems: Problems = {}
  if (!question.trim() && !file) problems.question = 'Question or file is required'
  if (!/^\d+$/.test(score) || !Number(score)) problems.score = 'Enter a valid score'
  if (problems.question ?? problems.score) return problems
  const empty = isObjective ? options.findIndex((option) => !option.text.trim() && !option.file) : -1
  return empty < 0
    ? null
    : {
        options: `Option ${alphabets[empty]} is empty. Please fill the empty field or attach a file to continue`,
      }
}
