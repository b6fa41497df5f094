/*
 * Draws a participant as a card: the person, dates and remarks, the score, and bars for what can
 * be done. participantRow works out what is shown from the assessment, the participant and the
 * reader's role; this component only lays it out and opens what a bar stands for. Editing the
 * score and allowing another submission happen in sheets on this card, while the answers have a
 * page of their own. A new submission time goes out through the hub, from which the list takes the
 * changed record.
 */
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { extendSubmissionTimeAssessmentApi } from '@/api/assessments'
import { observables } from '@/core/hubs/observables'
import { getDateAndTime } from '@/core/common/times'
import type { AssessmentParticipantRecord } from '@/records/assessment'
import type { ClassroomRoleName } from '@/records/classroom'
import type { AssessmentRecord } from '@/records/work'
import { colors, radius, space, text, touch } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { useMoves } from '@/ui/navigation/useMoves'
import { PersonRow } from '@/ui/people/PersonRow'
import { ResubmitSheet } from '@/ui/people/ResubmitSheet'
import { Touchable } from '@/ui/Touchable'
import { ViewMoreText } from '@/ui/ViewMoreText'
import { participantRow } from './participantRow'
import { ScoreSheet } from './ScoreSheet'

interface Props {
  participant: AssessmentParticipantRecord
  assessment: AssessmentRecord
  classroomRole?: ClassroomRoleName
}

/** How one participant did, and what staff can do about it. */
export function Participant({ participant, assessment, classroomRole }: Props) {
  const moves = useMoves()
  // One value for both sheets, so they can't be open together; undefined means neither is. A sheet
  // is mounted only while it is open, so each opening starts it afresh.
  const [open, setOpen] = useState<'score' | 'resubmission'>()
  const { user, time, absent, notes, evaluated } = participant
  const row = participantRow(assessment, participant, classroomRole)
  const close = () => setOpen(undefined)
  // With `userResult` false the page takes the reader for staff: it offers scoring while the
  // participant isn't evaluated, and shows the result afterwards.
  const openAnswers = () =>
    moves.goTo('AssessmentParticipantAnswers', {
      assessment,
      participant,
      userResult: false,
      showResult: !!evaluated,
      isClassroomAssessment: true,
    })
  // Email and phone are blanked before the person reaches PersonRow, which keeps them off the
  // card. The score is compared with undefined, so a score of 0 is shown.
  return (
    <View style={styles.card}>
      <PersonRow
        person={{ ...user, email: undefined, phone: undefined }}
        registerNumber={user.regNo}
        notes={
          <>
            {!!time && <Text style={text.note}>{getDateAndTime(time)}</Text>}
            {!!row.until && <Text style={text.small}>Submission Date: {getDateAndTime(row.until)}</Text>}
            {absent && <Text style={styles.red}>Absent</Text>}
            {row.isMissing && <Text style={styles.red}>Not submitted</Text>}
          </>
        }
        end={row.score !== undefined && <Text style={styles.score}>Score : {row.score}</Text>}
      />
      {assessment.external && !!notes && (
        <View style={styles.note}>
          <ViewMoreText text={`Note :  ${notes}`} numberOfLines={2} textStyle={text.small} />
        </View>
      )}
      <View style={styles.bars}>
        {row.editScore && <Bar title="Edit Score" {...row.editScore} onPress={() => setOpen('score')} />}
        {row.answers && <Bar {...row.answers} onPress={openAnswers} />}
        {row.resubmission && (
          <Bar title="Allow to Resubmit" {...row.resubmission} onPress={() => setOpen('resubmission')} />
        )}
      </View>
      {open === 'score' && <ScoreSheet assessment={assessment} participant={participant} close={close} />}
      {open === 'resubmission' && (
        <ResubmitSheet
          student={user}
          what="assessment"
          confirmation="Are you sure you want to continue?"
          extend={(resubmitTime) =>
            extendSubmissionTimeAssessmentApi(assessment.id, user.id, { resubmitTime })
          }
          saved={(changed) =>
            observables.triggerAssessmentParticipantsObservable({
              questionaireID: assessment.id,
              participant: changed,
            })
          }
          close={close}
        />
      )}
    </View>
  )
}

/**
 * `disabled` comes from what participantRow returned. The bar for the answers takes its title from
 * there too; the other two are named where they are drawn.
 */
interface BarProps {
  title: string
  disabled: boolean
  onPress(): void
}

/**
 * The flag is used three times: it stops the press, dims the bar, and tells screen readers that
 * the bar is off. A bar that doesn't apply at all isn't drawn.
 */
const Bar = ({ title, disabled, onPress }: BarProps) => (
  <Touchable
    style={[styles.bar, disabled && styles.off]}
    disabled={disabled}
    onPress={onPress}
    accessibilityState={{ disabled }}
  >
    <Text style={[text.small, styles.title]}>{title}</Text>
    <Icon name="chevron-forward" size={18} color={colors.soft} />
  </Touchable>
)

/**
 * The gap of 1 between the bars lets the lighter ground of `bars` through, which draws the line
 * that parts them.
 */
const styles = StyleSheet.create({
  card: { borderRadius: radius.m, overflow: 'hidden', backgroundColor: colors.surface },
  red: { ...text.small, fontWeight: '700', color: colors.danger },
  score: { ...text.small, fontWeight: '700', color: colors.ink },
  note: { paddingHorizontal: space.l, paddingBottom: space.m },
  bars: { gap: 1, backgroundColor: colors.surface },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: touch - 4,
    paddingHorizontal: space.l,
    backgroundColor: colors.disabled,
  },
  off: { opacity: 0.45 },
  title: { flex: 1, fontWeight: '600', color: colors.ink },
})
