import { useRef, useState } from 'react'
import { sameId } from '@/core/common/ids'
import { isOffline } from '@/core/services/failure'
import type { QuestionRecord } from '@/records/assessment'
import { useAsk } from '@/ui/ask'
import { useUpload } from '@/ui/files/useUpload'
import {
  draftOf,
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
  /** What the service has, where it can be asked. */
  all?(): Promise<readonly QuestionRecord[]>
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

  /** Somebody else writes, too: what isn't being changed here takes their text. */
  function follow(newer: readonly QuestionRecord[]) {
    const drafts = now.current.drafts.map((draft) => {
      const next = newer.find((record) => sameId(record.questionID, draft.questionID))
      const held = storedAs(draft.questionID)
      return next && held && isAsStored(draft, held) ? redrafted(draft, next) : draft
    })
    records.current = records.current.map(
      (record) => newer.find((next) => sameId(next.questionID, record.questionID)) ?? record,
    )
    set({ drafts })
  }

  /** A new question that was sent and got no answer. */
  const lost = useRef<QuestionDraft>(undefined)
  /** It may be stored all the same: sent as a new one again, students would be asked it twice. */
  async function findLost(): Promise<QuestionDraft['questionID']> {
    const sent = lost.current
    const there = sent && (await all?.())
    lost.current = undefined
    return there?.find(
      ({ questionID, question, score }) =>
        !storedAs(questionID) && question.trim() === sent!.question.trim() && score === Number(sent!.score),
    )?.questionID
  }

  /** Stores the question on the page; false when it isn't complete, or when that failed. */
  async function store(): Promise<boolean> {
    const draft = now.current.drafts[now.current.at]!
    const wrong = problemsOf(draft)
    setProblems(wrong ?? {})
    if (wrong?.options)
      void ask({ title: 'Alert', text: wrong.options, icon: 'warning', tone: 'warning', yes: 'OK' })
    if (wrong) return false
    const { questionID } = draft
    const held = storedAs(questionID)
    // Sent again, an untouched question would undo what a colleague has changed.
    if (held && isAsStored(draft, held)) return true
    const saved = await upload.run(async ({ send }) => {
      const known = questionID ?? (await findLost())
      const method = known === undefined ? 'POST' : 'PUT'
      try {
        const form = await questionForm({ ...draft, questionID: known })
        return await send<QuestionRecord>(addressOf(known), form, { method })
      } catch (error) {
        if (questionID === undefined && isOffline(error)) lost.current = draft
        throw error
      }
    })
    if (!saved) return false
    const isKnown = records.current.some((record) => sameId(record.questionID, saved.questionID))
    records.current = isKnown
      ? records.current.map((record) => (sameId(record.questionID, saved.questionID) ? saved : record))
      : [...records.current, saved]
    // What is stored takes the place of what was typed: its files need not be sent again.
    put(redrafted(draft, saved))
    stored(records.current)
    return true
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
