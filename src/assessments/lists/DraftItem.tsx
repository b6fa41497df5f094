/*
 * Draws a draft with what staff may do to it: delete, edit and publish. The rights differ by
 * action, since deleting asks for the 'teach' right while editing and publishing are merely
 * withheld from analysts. The publishing hook supplies both the busy flag that blocks the other
 * actions and the sheets drawn at the end of the card.
 */
import { mayInClassroom } from '@/core/user/rights'
import { kindOf } from '@/assessments/kindOf'
import { usePublishing } from '@/assessments/publishing/usePublishing'
import { getAssessmentDuration } from '@/core/common/durations'
import { ClassroomRole } from '@/core/common/enums'
import { getDateAndTime } from '@/core/common/times'
import type { ClassroomRecord } from '@/records/classroom'
import type { AssessmentRecord } from '@/records/work'
import { useMoves } from '@/ui/navigation/useMoves'
import { AssessmentCard, CardButton, CardIcon, CardRow, Fact } from './AssessmentCard'
import { useDeletion } from './useDeletion'

interface Props {
  assessment: AssessmentRecord
  classroom: ClassroomRecord
}

/** An assessment that is still being written. */
export function DraftItem({ assessment, classroom }: Props) {
  const moves = useMoves()
  // A draft without questions shows '-' as its count and has no Publish button, so it can't be
  // published from here until it has at least one.
  const { title, time, duration, questions = [] } = assessment
  const { id, role } = classroom
  // The card doesn't take itself off the list. useDeletion announces the deletion, and the lists
  // listen for that.
  const remove = useDeletion(id, assessment)
  const publishing = usePublishing(id)
  // While publishing runs, the trash icon and Edit are disabled, so this card can't delete or open
  // the draft halfway through.
  const { busy } = publishing
  return (
    <AssessmentCard
      title={title}
      end={
        mayInClassroom(role, 'teach') && (
          <CardIcon
            icon="trash-outline"
            label={`Delete ${title}`}
            disabled={busy}
            onPress={() => void remove()}
          />
        )
      }
    >
      <Fact label="Created on :" value={getDateAndTime(time)} />
      <Fact label="Duration :" value={getAssessmentDuration(duration)} />
      <Fact label="Assessment Type :" value={kindOf(assessment)} />
      <Fact label="Questions :" value={questions.length || '-'} />
      {role !== ClassroomRole.ANALYST && (
        <CardRow>
          <CardButton
            title="Edit"
            icon="create-outline"
            disabled={busy}
            onPress={() => moves.goTo('CreateAssessment', { classroom, draftedAssessment: assessment })}
          />
          {questions.length > 0 && (
            <CardButton
              title="Publish"
              icon="paper-plane-outline"
              busy={busy}
              onPress={() => publishing.start(assessment)}
            />
          )}
        </CardRow>
      )}
      {publishing.sheets}
    </AssessmentCard>
  )
}
