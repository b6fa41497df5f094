/*
 * Draws an assessment that has left the draft stage, with the actions staff have on it. An
 * external one leads to its marks, either to enter them or to list them, while the others lead to
 * participants and questions and can be exported. Completing and deleting both ask first and then
 * announce the outcome through the shared observable, from which the lists update themselves. The
 * same card serves the published and the completed tab, told apart by one flag.
 */
import { assessmentSheetAddress, changeAssessmentStatusToCompleteApi } from '@/api/assessments'
import { modeAndKindOf } from '@/assessments/kindOf'
import { useExport } from '@/assessments/questions/useExport'
import { getAssessmentDuration } from '@/core/common/durations'
import { ClassroomRole } from '@/core/common/enums'
import { observables } from '@/core/hubs/observables'
import { getDateAndTime } from '@/core/common/times'
import { showToast } from '@/core/common/toast'
import type { ClassroomRecord } from '@/records/classroom'
import type { AssessmentRecord } from '@/records/work'
import { useAsk } from '@/ui/ask'
import { useAction } from '@/ui/data/useAction'
import { useMoves } from '@/ui/navigation/useMoves'
import { AssessmentCard, CardButton, CardIcon, CardRow, Fact } from './AssessmentCard'
import { useDeletion } from './useDeletion'

interface Props {
  assessment: AssessmentRecord
  classroom: ClassroomRecord
  /** Of the list of completed ones. */
  completed?: boolean
}

/** A published or completed assessment, as staff see it. */
export function PublishedItem({ assessment, classroom, completed }: Props) {
  const moves = useMoves()
  // For an external assessment the number of participants picks the button: 0 offers Add Marks, 1
  // or more offers Mark List. A missing number counts as 0.
  const { id, title, time, pTime, duration, external, participants = 0, questions = [] } = assessment
  // Analysts can still export and open participants and questions; deleting and completing are
  // hidden from them.
  const canChange = classroom.role !== ClassroomRole.ANALYST
  const remove = useDeletion(classroom.id, assessment)
  const sheet = useExport()
  const ask = useAsk()
  const completion = useAction(() => changeAssessmentStatusToCompleteApi(classroom.id, id), {
    said: 'Marked as completed',
    // The announcement is what moves the card between tabs. The 'publish' list of useStatusList
    // answers null for a held record whose status is now 'completed', and the 'completed' list
    // puts the same record on top if it doesn't hold it yet. Without it both tabs would keep
    // showing the old state.
    saved: (questionaire) => observables.triggerAssessmentObservable({ delete: false, questionaire }),
  })
  // The request starts only after a yes. Any other answer leaves the assessment as it is.
  async function complete() {
    const yes = await ask({
      title: 'Mark as Completed',
      text: `Are you sure you want to mark assessment '${title}' as completed?`,
      icon: 'checkbox-outline',
      yes: 'Continue',
      no: 'Cancel',
    })
    if (yes) completion.start()
  }
  // Reached from two buttons, Mark List and Participants, each of which opens it only when there
  // is at least one participant. With 0, the Participants button shows a toast instead of an empty
  // page.
  const openParticipants = () => moves.goTo('AssessmentParticipants', { assessment, classroom })
  const openQuestions = () =>
    moves.goTo('AssessmentQuestions', { assessment, classroom, isClassroomAssessment: true })
  // The compact form is for published, non-external cards, whose row can hold three buttons.
  // Completed ones have two and external ones a single button, so those keep the full size.
  return (
    <AssessmentCard
      title={title}
      lines={2}
      end={
        <>
          {!external && (
            <CardIcon
              icon="download-outline"
              label={`Export ${title}`}
              busy={sheet.busy}
              onPress={() => void sheet.start(assessment, assessmentSheetAddress(classroom.id, id))}
            />
          )}
          {canChange && (
            <CardIcon icon="trash-outline" label={`Delete ${title}`} onPress={() => void remove()} />
          )}
        </>
      }
    >
      <Fact label="Created on :" value={getDateAndTime(time)} />
      <Fact label="Assessment Type :" value={modeAndKindOf(assessment)} />
      {!external && <Fact label="Duration :" value={getAssessmentDuration(duration)} />}
      {external && !!pTime && <Fact label="Conducted On :" value={getDateAndTime(pTime)} />}
      <CardRow compact={!external && !completed}>
        {external ? (
          participants > 0 ? (
            <CardButton title="Mark List" icon="list" onPress={openParticipants} />
          ) : (
            <CardButton
              title="Add Marks"
              icon="add"
              onPress={() => moves.goTo('ManageOfflineMarks', { assessment, classroom })}
            />
          )
        ) : (
          <>
            <CardButton
              compact={!completed}
              title="Participants :"
              count={participants}
              onPress={() => (participants > 0 ? openParticipants() : showToast('No participants available'))}
            />
            <CardButton
              compact={!completed}
              title="Questions :"
              count={questions.length}
              onPress={openQuestions}
            />
            {!completed && canChange && (
              <CardButton compact title="Mark as Completed" onPress={() => void complete()} />
            )}
          </>
        )}
      </CardRow>
    </AssessmentCard>
  )
}
