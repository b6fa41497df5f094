import { DurationUnit, wrongDuration, type Duration } from '@/assessments/publishing/duration'
import type { Check, Messages } from '@/ui/form/useForm'

export interface Info {
  title: string
  isOnline: boolean
  isExam: boolean
  duration: Duration
  /** In a learning path: what follows stays closed until it is done. */
  isMandatory: boolean
  /** Of an offline assessment: its highest score, and when it was held. */
  totalScore: string
  day: string
  time: string
}

export const newInfo = (): Info => ({
  title: '',
  isOnline: true,
  isExam: false,
  duration: { typed: '1', unit: DurationUnit.HOUR },
  isMandatory: false,
  totalScore: '',
  day: '',
  time: '',
})

/** Everything that is wrong is said at once. */
function wrongInfo({ title, isOnline, duration, totalScore }: Info): Messages | null {
  const messages: Record<string, string> = {}
  if (!title.trim()) messages.title = 'Title required'
  if (isOnline && wrongDuration(duration)) messages.duration = wrongDuration(duration)
  if (!isOnline && !(/^\d+$/.test(totalScore) && Number(totalScore)))
    messages.totalScore = 'Enter a valid score'
  return Object.keys(messages).length ? messages : null
}

export const infoChecks: readonly Check<Info>[] = [{ test: wrongInfo }]
