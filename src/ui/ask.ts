import { useEffect, useRef, useSyncExternalStore } from 'react'
import type { IconName } from './Icon'

export interface Question {
  title?: string
  text?: string
  more?: string
  icon?: IconName
  tone?: 'plain' | 'warning' | 'danger'
  yes: string
  /** Left out, the dialog is a notice. */
  no?: string
  /** Only its buttons close it. */
  firm?: boolean
  /** Doesn't wait for what pages still ask: that counts as refused. */
  urgent?: boolean
}
/** What is asked before something is deleted. */
export const toDelete = (title: string, text: string): Question => ({
  title,
  text,
  icon: 'trash',
  tone: 'danger',
  yes: 'Delete',
  no: 'Cancel',
})

interface Asked extends Question {
  ofPage: boolean
  answer(yes: boolean): void
}

let asked: readonly Asked[] = []
const listeners = new Set<() => void>()

function set(next: readonly Asked[]) {
  asked = next
  listeners.forEach((changed) => changed())
}

const subscribe = (changed: () => void) => {
  listeners.add(changed)
  return () => void listeners.delete(changed)
}

/** The question that is to be shown now; several wait for each other. */
export const useQuestion = () => useSyncExternalStore(subscribe, () => asked[0])

/** Asks the user in a dialog, from anywhere; false also when it is closed without an answer. */
export function confirm(question: Question, left?: AbortSignal): Promise<boolean> {
  return new Promise((resolve) => {
    const entry: Asked = {
      ...question,
      ofPage: !!left,
      answer(yes) {
        if (asked.includes(entry)) set(asked.filter((other) => other !== entry))
        resolve(yes)
      },
    }
    if (left?.aborted) return resolve(false)
    left?.addEventListener('abort', () => entry.answer(false))
    if (question.urgent) asked.filter(({ ofPage }) => ofPage).forEach(({ answer }) => answer(false))
    set([...asked, entry])
  })
}

/** The same for a page: what it still asks when it is left counts as refused. */
export function useAsk(): (question: Question) => Promise<boolean> {
  const page = useRef<AbortController>(undefined)
  useEffect(() => {
    const open = new AbortController()
    page.current = open
    return () => open.abort()
  }, [])
  return (question) => confirm(question, page.current?.signal)
}
