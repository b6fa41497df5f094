import type { AssessmentRecord } from '@/records/work'

export interface StudentState {
  text: string
  /** What a press does; nothing when the student can only wait. */
  opens?: 'test' | 'result'
}

/** How a student stands with an assessment. */
export function studentState(assessment: AssessmentRecord): StudentState {
  const { external, participated, status, total, result } = assessment
  if (external)
    return { text: result?.evaluated ? `Score : ${result.score} / ${total}` : 'Please Wait for Evaluation' }
  if (participated)
    return result?.evaluated
      ? { text: 'View Result', opens: 'result' }
      : { text: 'Please wait for evaluation' }
  return status === 'publish' ? { text: 'Start Test', opens: 'test' } : { text: 'Not Attended' }
}

/**
 * Whether an assessment that the list doesn't hold belongs on top. One that stands beyond the loaded pages waits for
 * its page, which also tells how the student has done.
 */
export function isNewTo(
  { rows, count }: { rows: readonly AssessmentRecord[]; count: number },
  { status, time, pTime }: AssessmentRecord,
): boolean {
  if (status !== 'publish' && status !== 'completed') return false
  const last = rows.at(-1)
  if (!last || rows.length >= count) return true
  const opened = pTime ?? time ?? ''
  return opened >= (last.pTime ?? last.time ?? '')
}

/**
 * Whether a student's own result, or the leave to take the test again, may be behind a change: what everybody is told
 * says nothing of it. Another student's hand-in shows in the number of participants.
 */
export const mayBeOwn = (held: AssessmentRecord, next: AssessmentRecord): boolean =>
  held.status !== next.status ||
  (!!(held.participated || held.absent || held.external) && held.participants === next.participants)
