/*
 * Compares the duration of an assessment with the total play time of its files. If the duration is
 * long enough, it is shown as plain text; if it is shorter, a warning and a form to set a new one
 * take its place. The saved assessment goes to the parent, whose new props then decide again
 * between the two.
 */
import { StyleSheet, Text, View } from 'react-native'
import { durationOf } from '@/assessments/publishing/duration'
import {
  LearningPathDurationForm,
  useLearningPathDuration,
} from '@/assessments/publishing/LearningPathDurationForm'
import { assessmentFunctions } from '@/core/common/assessmentFunctions'
import { getAssessmentDuration, getSecondsToHms } from '@/core/common/durations'
import type { Id } from '@/records/common'
import type { AssessmentRecord } from '@/records/work'
import { Button } from '@/ui/Button'
import { colors, space, text } from '@/ui/design'
import { Icon } from '@/ui/Icon'

interface Props {
  assessment: AssessmentRecord
  courseId?: Id
  learningPathId?: Id
  isFromContentsPage?: boolean
  updated(assessment: AssessmentRecord): void
}

/** How long an assessment of a learning path may take; to be mended where the files in it play longer. */
export function LearningPathDuration(props: Props) {
  const { assessment, courseId, learningPathId, isFromContentsPage, updated } = props
  const { duration = 0 } = assessment
  const playTime = assessmentFunctions.getTotalFileDuration(assessment)
  // Called before the early return below, though only the form uses it, because React needs the
  // same hooks on each draw.
  const { busy, form, submit } = useLearningPathDuration({
    courseId,
    learningPathId,
    isFromContentsPage,
    assessment,
    start: { ...durationOf(3600), typed: '' },
    // The parent has to pass the new record back in as `assessment`; otherwise the form stays.
    done: (item) => updated(item as AssessmentRecord),
  })
  // An equal duration is enough: with files of 600, a duration of 600 shows the text and 599 the
  // form. A missing duration counts as 0, which is still enough when the files add up to 0.
  if (!(duration < playTime))
    return (
      <View style={styles.lines}>
        <Line label="Duration" value={getAssessmentDuration(duration)} />
        <Line label="Mandatory to Attend" value={assessment.mandatoryToAttend ? 'Yes' : 'No'} />
      </View>
    )
  const needed = getSecondsToHms(playTime)
  return (
    <>
      <Text style={text.heading}>Update Assessment</Text>
      <View style={styles.alert}>
        <Icon name="warning" color={colors.danger} />
        <Text style={text.strong}>Alert</Text>
      </View>
      <Text style={text.body}>
        {`Participant needs at least ${needed} time to view the audio or video files that you have attached with the questions. So please enter a value greater than ${needed} as assessment duration.`}
      </Text>
      <LearningPathDurationForm {...form} />
      <Button title="Update" busy={busy} onPress={() => submit(playTime)} />
    </>
  )
}

const Line = ({ label, value }: { label: string; value: string }) => (
  <Text style={text.small}>
    {label} <Text style={styles.value}>- {value}</Text>
  </Text>
)

const styles = StyleSheet.create({
  lines: { gap: 2 },
  value: { fontWeight: '600', color: colors.ink },
  alert: { flexDirection: 'row', alignItems: 'center', gap: space.s },
})
