import { useEffect } from 'react'
import { sameId } from '@/core/common/ids'
import { auth } from '@/core/user/session'
import { arriving } from '@/platform/arriving'
import { goesOut, isTaken, keptAttempts } from './kept'

async function assesmentAutoSubmit() {
  const mine = (await keptAttempts()).filter((one) => sameId(one.userID, auth.id) && goesOut(one))
  if (!mine.length) return
  const { handIn } = await arriving(() => import('./handIn'))
  for (const attempt of mine) if (!(await isTaken(attempt))) void handIn(attempt, !attempt.isRefused)
}

/** Hands in the answers that the app could not send when the user took an assessment. */
export function useUnsentAnswers() {
  useEffect(() => void assesmentAutoSubmit().catch(() => undefined), [])
}
