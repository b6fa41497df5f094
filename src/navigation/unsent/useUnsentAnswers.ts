import { useEffect } from 'react'
import { sameId } from '@/core/common/ids'
import { auth } from '@/core/user/session'
import { storage } from '@/core/kept/storage'

async function assesmentAutoSubmit() {
  const attempts = (await storage.get('QuizAnswerJson')) ?? []
  const mine = attempts.filter(({ userID }) => sameId(userID, auth.id))
  if (!mine.length) return
  const { submitAssessment } = await import('./submitAssessment')
  for (const attempt of mine) void submitAssessment(attempt).catch(() => undefined)
}

/** Hands in the answers that the app could not send when the user took an assessment. */
export function useUnsentAnswers() {
  useEffect(() => void assesmentAutoSubmit().catch(() => undefined), [])
}
