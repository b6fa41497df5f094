/*
 * Sends marks and, if that fails, reads the stored participants to find out whether the marks
 * arrived after all. If each one is there the call succeeds with the stored records; otherwise the
 * first error is thrown.
 */
import { addExternalQuestionaireParticipantsApi, getAssessmentParticipantsApi } from '@/api/assessments'
import { sameId } from '@/core/common/ids'
import type { AssessmentParticipantRecord } from '@/records/assessment'
import type { Id } from '@/records/common'
import type { Mark } from './marks'

type StudentMark = Mark & { userID: Id }

/**
 * Typed text is compared as a number, so "4.5" equals a stored 4.5. A missing score equals 0 and
 * missing notes equal empty ones.
 */
const isStored = (mark: StudentMark, stored: readonly AssessmentParticipantRecord[]) =>
  stored.some(
    ({ user, score, absent, notes }) =>
      sameId(user.id, mark.userID) &&
      (score ?? 0) === Number(mark.score) &&
      !!absent === mark.absent &&
      (notes ?? '') === (mark.notes ?? ''),
  )

/** Sends the marks of all students. The service takes them once, so a lost answer would make every further try fail. */
export async function sendMarks(classroom: Id, assessment: Id, marks: StudentMark[]) {
  try {
    return await addExternalQuestionaireParticipantsApi(assessment, marks)
  } catch (error) {
    // A failure of this read becomes null, so the caller sees the error of the sending and not
    // this one.
    const stored = await getAssessmentParticipantsApi(classroom, assessment, 0, marks.length).catch(
      () => null,
    )
    if (stored?.body.length && marks.every((mark) => isStored(mark, stored.body))) return stored.body
    throw error
  }
}
