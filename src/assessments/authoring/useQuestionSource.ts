import { useRef, useState } from 'react'
import { assessmentFunctions } from '@/core/common/assessmentFunctions'
import { asFailure, failureText } from '@/core/services/failure'
import { showFailure } from '@/core/common/toast'
import { upload } from '@/core/services/upload'
import type { QuestionRecord } from '@/records/assessment'
import type { AssessmentRecord } from '@/records/work'
import { usePickFiles } from '@/ui/files/usePickFiles'
import { askPage } from '@/ui/navigation/answers'

const spreadsheet = 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet'

interface Options {
  /** Where a spreadsheet is read. */
  importUrl: string
  /** The smallest spreadsheet that is sent, in bytes. */
  atLeast: number
  /** Opens the page on which an earlier assessment is chosen. */
  choose(ask: string): void
}

/** Where the questions of a new assessment may come from: an earlier one, or a spreadsheet. */
export function useQuestionSource({ importUrl, atLeast, choose }: Options) {
  const [ticked, setTicked] = useState<'copy' | 'import'>()
  const [earlier, setEarlier] = useState<AssessmentRecord>()
  const [sheet, setSheet] = useState<{ name: string; questions: QuestionRecord[] }>()
  const [isReading, setIsReading] = useState(false)
  const reading = useRef<AbortController>(undefined)
  const [messages, setMessages] = useState({ copy: '', import: '' })
  const say = (message: Partial<typeof messages>) => setMessages((held) => ({ ...held, ...message }))
  const picking = usePickFiles({
    types: [spreadsheet],
    checks: ['small'],
    atLeast,
    refuse: () => say({ import: 'Inavlid file' }),
  })

  async function selectEarlier() {
    say({ copy: '' })
    const chosen = await askPage<AssessmentRecord>(choose)
    if (chosen) setEarlier(chosen)
  }

  async function selectSheet() {
    say({ import: '' })
    assessmentFunctions.triggerfileSelectedObservable(true)
    const [file] = await picking.pick()
    if (!file) return
    const { signal } = (reading.current = new AbortController())
    setIsReading(true)
    try {
      const questions = await upload<QuestionRecord[]>(importUrl, [{ name: 'excelFile ', file }], { signal })
      if (questions) setSheet({ name: file.name, questions })
    } catch (error) {
      const { status, message } = asFailure(error)
      setSheet(undefined)
      say({ import: (status === 400 && message) || 'Invalid file' })
      if (!status) showFailure(failureText(error))
    } finally {
      if (!signal.aborted) setIsReading(false)
    }
  }

  return {
    ticked,
    earlier,
    sheet,
    isReading,
    messages,
    picking,
    selectEarlier: () => void selectEarlier(),
    selectSheet: () => void selectSheet(),
    toggleCopy() {
      setTicked(ticked === 'copy' ? undefined : 'copy')
      reading.current?.abort()
      setIsReading(false)
      setSheet(undefined)
      say({ import: '' })
    },
    toggleImport() {
      setTicked(ticked === 'import' ? undefined : 'import')
      setEarlier(undefined)
      say({ copy: '' })
    },
    /** Says what is still to be chosen; true when nothing is. */
    check(): boolean {
      const copy = ticked === 'copy' && !earlier ? 'Please select an assessment' : ''
      const missing = isReading ? 'Please wait. Validating your questions.' : 'Please select your file'
      const wrong = { copy, import: ticked === 'import' && !sheet ? missing : '' }
      setMessages(wrong)
      return !wrong.copy && !wrong.import
    },
    /** A spreadsheet that was read counts also when its box is no longer ticked; only the other box drops it. */
    questions: ticked === 'copy' ? (earlier?.questions ?? []) : (sheet?.questions ?? []),
  }
}

export type QuestionSource = ReturnType<typeof useQuestionSource>
