import { useRef, useState } from 'react'
import { sameId } from '@/core/common/ids'
import { isOffline } from '@/core/services/failure'
import type { QuestionRecord } from '@/records/assessment'
import { useAsk } from '@/ui/ask'
import { useUpload, type Uploading } from '@/ui/files/useUpload'
import {
  draftOf,
  followed,
  isAsStored,
  newQuestion,
  problemsOf,
  redrafted,
  type Problems,
  type QuestionDraft,
} from './questionDraft'
import { questionForm } from './questionForm'

export interface QuestionStore {
  /** Where a new question is stored, or a known one again. */
  addressOf(questionID: QuestionDraft['questionID']): string
  /** Hears of each stored question, with all that are stored by now. */
  stored(questions: readonly QuestionRecord[]): void
  /** What the service has; nothing where it can't be told. */
  all(): Promise<readonly QuestionRecord[]>
}

/**
 * The questions of an assessment, one of them on the page. Each is stored when its author leaves it; only the last one
 * may wait, and only it may be new.
 */
export function useQuestions(start: readonly QuestionRecord[], { addressOf, stored, all }: QuestionStore) {
  const ask = useAsk()
  const upload = useUpload('question')
  const records = useRef(start)
  const [{ drafts, at }, draw] = useState(() => ({
    drafts: start.length ? start.map(draftOf) : [newQuestion()],
    at: Math.max(0, start.length - 1),
  }))
  const [problems, setProblems] = useState<Problems>({})
  // A press right after a key must see that key.
  const now = useRef({ drafts, at })
  const set = (next: Partial<typeof now.current>) => draw((now.current = { ...now.current, ...next }))
  const put = (draft: QuestionDraft) =>
    set({ drafts: now.current.drafts.map((old) => (old.key === draft.key ? draft : old)) })

  function change(patch: Partial<QuestionDraft>) {
    put({ ...now.current.drafts[now.current.at]!, ...patch })
    setProblems({})
  }

  const storedAs = (id: QuestionDraft['questionID']) =>
    records.current.find((record) => id !== undefined && sameId(record.questionID, id))

  /** The question that is on its way, and what others have made of it meanwhile: ours will be stored over that. */
  const sending = useRef<{ id: QuestionDraft['questionID']; heard: QuestionRecord[] }>(undefined)

  /** Somebody else writes, too: what isn't being changed here takes their text. */
  function follow(told: readonly QuestionRecord[]) {
    const { id, heard } = sending.current ?? {}
    const isOnItsWay = ({ questionID }: QuestionRecord) => sameId(questionID, id)
    heard?.push(...told.filter(isOnItsWay))
    const newer = told.filter((record) => !isOnItsWay(record))
    const newest = (questionID: QuestionDraft['questionID']) =>
      newer.find((record) => sameId(record.questionID, questionID))
    const drafts = now.current.drafts.map((draft) => {
      const held = storedAs(draft.questionID)
      const next = newest(draft.questionID)
      return held && next ? followed(draft, held, next) : draft
    })
    records.current = records.current.map((record) => newest(record.questionID) ?? record)
    set({ drafts })
  }

  /** A new question that was sent and got no answer. */
  const lost = useRef<QuestionDraft>(undefined)
  /** It may be stored all the same: sent as a new one again, students would be asked it twice. */
  async function findLost(): Promise<QuestionDraft['questionID']> {
    const sent = lost.current
    const there = sent && (await all())
    lost.current = undefined
    return there?.find(
      ({ questionID, question, score }) =>
        !storedAs(questionID) && question.trim() === sent!.question.trim() && score === Number(sent!.score),
    )?.questionID
  }

  async function sendOne(draft: QuestionDraft, send: Uploading['send']) {
    const before = storedAs(draft.questionID)
    const known = draft.questionID ?? (await findLost())
    const form = await questionForm({ ...draft, questionID: known })
    const heard: QuestionRecord[] = []
    sending.current = { id: known, heard }
    let saved: QuestionRecord
    try {
      saved = await send(addressOf(known), form, { method: known === undefined ? 'POST' : 'PUT' })
    } catch (error) {
      if (draft.questionID === undefined && isOffline(error)) lost.current = draft
      throw error
    } finally {
      sending.current = undefined
    }
    records.current = storedAs(saved.questionID)
      ? records.current.map((record) => (sameId(record.questionID, saved.questionID) ? saved : record))
      : [...records.current, saved]
    // What is stored takes the place of what was typed: its files need not be sent again.
    const next = redrafted(draft, saved)
    put(before ? heard.reduceRight((mine, theirs) => followed(mine, before, theirs), next) : next)
    stored(records.current)
  }

  function isComplete(draft: QuestionDraft): boolean {
    const wrong = problemsOf(draft)
    setProblems(wrong ?? {})
    if (wrong?.options)
      void ask({ title: 'Alert', text: wrong.options, icon: 'warning', tone: 'warning', yes: 'OK' })
    return !wrong
  }

  /** Stores the question on the page; false when it isn't complete, or when that failed. */
  async function store(): Promise<boolean> {
    const { key } = now.current.drafts[now.current.at]!
    const newest = () => now.current.drafts.find((draft) => draft.key === key)!
    const isUntouched = () => {
      const held = storedAs(newest().questionID)
      return !!held && isAsStored(newest(), held)
    }
    if (!isComplete(newest())) return false
    const isStored =
      isUntouched() ||
      (await upload.run(async ({ send }) => {
        // Once more where others have changed it while it was on its way.
        for (let tried = 0; tried < 2 && !isUntouched(); tried++) {
          if (newest().questionID !== undefined) follow(await all())
          if (!isComplete(newest())) return false
          if (!isUntouched()) await sendOne(newest(), send)
        }
        return true
      }))
    return !!isStored
  }

  const last = drafts.length - 1
  const show = (place: number) => {
    setProblems({})
    set({ at: place })
  }
  return {
    question: drafts[at]!,
    at,
    count: drafts.length,
    isLast: at === last,
    problems,
    upload,
    change,
    follow,
    async add() {
      if (!(await store())) return
      set({ drafts: [...now.current.drafts, newQuestion()], at: last + 1 })
    },
    async previous() {
      if (at === last || (await store())) show(at - 1)
    },
    async next() {
      if (await store()) show(at + 1)
    },
    /** Stores the question on the page, and the last one after it; gives all of them when nothing is missing. */
    async finish(): Promise<readonly QuestionRecord[] | undefined> {
      if (at < last) {
        if (!(await store())) return undefined
        show(last)
      }
      return (await store()) ? records.current : undefined
    },
  }
}
