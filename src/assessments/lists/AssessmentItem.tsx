/*
 * Draws one assessment as a card for a student and decides what its main button does. studentState
 * turns the record into a label and, where there is something to open, a destination: with one the
 * label becomes a button that runs open, without one it is plain text. External assessments show
 * when they were conducted and may offer a note, while the others show duration, questions and,
 * once taken, the score. The state kept here is just whether the note sheet is showing.
 */
import { useState } from 'react'
import { StyleSheet, Text } from 'react-native'
import { useStartTest } from '@/assessments/attempts/startTest'
import { modeAndKindOf } from '@/assessments/kindOf'
import { getAssessmentDuration } from '@/core/common/durations'
import { getDateAndTime } from '@/core/common/times'
import type { ClassroomRecord } from '@/records/classroom'
import type { AssessmentRecord } from '@/records/work'
import { BlinkAnimation } from '@/ui/BlinkAnimation'
import { colors, radius, space } from '@/ui/design'
import { useMoves } from '@/ui/navigation/useMoves'
import { AssessmentCard, CardButton, CardRow, CardState, Fact } from './AssessmentCard'
import { NoteSheet } from './NoteSheet'
import { studentState } from './studentState'

interface Props {
  assessment: AssessmentRecord
  classroom: ClassroomRecord
}

/** An assessment as a student sees it, with the way to take it or to its result. */
export function AssessmentItem({ assessment, classroom }: Props) {
  const moves = useMoves()
  const startTest = useStartTest()
  const [isNoteOpen, setIsNoteOpen] = useState(false)
  // The default covers a record that comes without questions, so the card shows 0 instead of
  // failing on the length.
  const { title, time, pTime, duration, external, status, questions = [], total } = assessment
  // The score needs an evaluated result: a score of 7 with a total of 10 reads '7 / 10', and until
  // the evaluation is in the card shows '-'.
  const { participated, absent, result } = assessment
  // These are the same conditions under which studentState answers 'test', so the badge goes with
  // the Start Test button. A change to one has to be made in the other too.
  const isNew = !external && !participated && status === 'publish'
  const { text, opens } = studentState(assessment)
  function open() {
    // The button is drawn only when opens is set, so the second branch stands for 'result'.
    // studentState gives that only for an evaluated result; the check also narrows the type for
    // participant.
    if (opens === 'test') startTest({ assessment, classroom, isClassroomAssessment: true })
    else if (result)
      moves.goTo('AssessmentParticipantAnswers', {
        assessment,
        participant: result,
        userResult: true,
        isClassroomAssessment: true,
      })
  }
  return (
    <AssessmentCard
      title={title}
      lines={2}
      end={
        <>
          {absent && <Text style={[styles.tag, styles.absent]}>Absent</Text>}
          {isNew && (
            <BlinkAnimation duration={500}>
              <Text style={styles.tag}>NEW</Text>
            </BlinkAnimation>
          )}
        </>
      }
    >
      <Fact label="Created on :" value={getDateAndTime(time)} />
      <Fact label="Assessment Type :" value={modeAndKindOf(assessment)} />
      {external ? (
        !!pTime && <Fact label="Conducted On :" value={getDateAndTime(pTime)} />
      ) : (
        <>
          <Fact label="Duration :" value={getAssessmentDuration(duration)} />
          <Fact label="Questions :" value={questions.length} />
          {participated && (
            <Fact label="Score :" value={result?.evaluated ? `${result.score} / ${total}` : '-'} />
          )}
        </>
      )}
      <CardRow>
        {opens ? <CardButton title={text} onPress={open} /> : <CardState text={text} />}
        {external && !!result?.notes && (
          <CardButton title="Note" icon="chevron-down" onPress={() => setIsNoteOpen(true)} />
        )}
      </CardRow>
      <NoteSheet
        visible={isNoteOpen}
        title={title}
        notes={result?.notes ?? ''}
        close={() => setIsNoteOpen(false)}
      />
    </AssessmentCard>
  )
}

const styles = StyleSheet.create({
  tag: {
    paddingHorizontal: space.s,
    paddingVertical: 3,
    borderRadius: radius.s,
    overflow: 'hidden',
    fontSize: 12,
    lineHeight: 16,
    fontWeight: '700',
    color: colors.accent,
    backgroundColor: '#fff',
  },
  absent: { color: colors.danger },
})
