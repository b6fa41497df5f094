/*
 * Turns an assessment and a participant's state into the score text and the buttons of a row. A
 * button is false when it doesn't apply, and an object with a disabled flag when it is to be
 * drawn.
 */
import { mayInClassroom } from '@/core/user/rights'
import type { AssessmentParticipantRecord } from '@/records/assessment'
import type { ClassroomRoleName } from '@/records/classroom'
import type { AssessmentRecord } from '@/records/work'

/** What staff see of a participant, and what they can do. */
export function participantRow(
  { external, total }: Pick<AssessmentRecord, 'external' | 'total'>,
  { absent, evaluated, score = 0, resubmit, answers }: Omit<AssessmentParticipantRecord, 'user'>,
  role?: ClassroomRoleName,
) {
  // Only an empty list counts as no answers; a list that is absent does not.
  const hasNone = answers?.length === 0
  const isWaiting = !!resubmit && !absent
  const isReader = !!role && !mayInClassroom(role, 'teach')
  // Offline assessments show the bare score, others add the total: "7" against "7/10". A dash
  // stands for not evaluated yet.
  const shownScore = external
    ? evaluated
      ? `${score}`
      : '-'
    : hasNone || resubmit
      ? undefined
      : evaluated
        ? `${score}/${total}`
        : '-'
  return {
    score: absent ? undefined : shownScore,
    /** Until when the participant may hand in again. */
    until: isWaiting ? resubmit : undefined,
    isMissing: isWaiting && hasNone,
    editScore: !!external && { disabled: isReader },
    answers: !external &&
      !absent &&
      !(hasNone && resubmit) && {
        title: evaluated ? 'View Result' : 'Evaluate',
        disabled: isReader && !evaluated,
      },
    resubmission: !external && !resubmit && { disabled: isReader },
  }
}
