/*
 * Draws an assessment that waits for its publishing time, with that time as the main line of the
 * card. There is nothing to open or edit from here; the one action is deletion, for those with the
 * 'teach' right.
 */
import { mayInClassroom } from '@/core/user/rights'
import { format } from 'date-fns/format'
import { kindOf } from '@/assessments/kindOf'
import { getAssessmentDuration } from '@/core/common/durations'
import { getDateAndTime, serverTime } from '@/core/common/times'
import type { ClassroomRecord } from '@/records/classroom'
import type { AssessmentRecord } from '@/records/work'
import { AssessmentCard, CardIcon, CardRow, CardState, Fact } from './AssessmentCard'
import { useDeletion } from './useDeletion'

interface Props {
  assessment: AssessmentRecord
  classroom: ClassroomRecord
}

/** An assessment that opens by itself later on. */
export function ScheduleItem({ assessment, classroom }: Props) {
  const { title, time, duration, questions = [] } = assessment
  const remove = useDeletion(classroom.id, assessment)
  // Used both as the condition and as the value to format. Without a time the card shows '-' and
  // format, which throws on an invalid date, isn't called. A time of 14:30 reads '2:30 PM'.
  const opens = serverTime(assessment.pTime)
  // Without this right the card is purely for reading, as the trash icon is its sole control.
  const canDelete = mayInClassroom(classroom.role, 'teach')
  return (
    <AssessmentCard
      title={title}
      end={
        canDelete && <CardIcon icon="trash-outline" label={`Delete ${title}`} onPress={() => void remove()} />
      }
    >
      <Fact label="Created on :" value={getDateAndTime(time)} />
      <Fact label="Duration :" value={getAssessmentDuration(duration)} />
      <Fact label="Assessment Type :" value={kindOf(assessment)} />
      <Fact label="Questions :" value={questions.length || '-'} />
      <CardRow>
        <CardState
          note="Assessment is scheduled to be published on"
          text={opens ? format(opens, 'do MMMM yyyy, h:mm a') : '-'}
        />
      </CardRow>
    </AssessmentCard>
  )
}
