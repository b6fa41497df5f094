import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { editLearingPathAssessmentApi } from '@/api/learningPaths'
import { durationOf, secondsOf, tooShort } from '@/assessments/publishing/duration'
import { DurationFields } from '@/assessments/publishing/DurationFields'
import { assessmentFunctions } from '@/core/assessmentFunctions'
import { getAssessmentDuration, getSecondsToHms } from '@/core/durations'
import { observables } from '@/core/hubs/observables'
import { getLanguage } from '@/core/words'
import type { Id } from '@/records/common'
import type { AssessmentRecord } from '@/records/work'
import { Button } from '@/ui/Button'
import { useAction } from '@/ui/data/useAction'
import { colors, space, text } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Tick } from '@/ui/Tick'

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
  const { id, duration = 0 } = assessment
  const [value, setValue] = useState(() => ({ ...durationOf(3600), typed: '' }))
  const [isMandatory, setIsMandatory] = useState(!!assessment.mandatoryToAttend)
  const [message, setMessage] = useState('')
  const playTime = assessmentFunctions.getTotalFileDuration(assessment)
  const update = useAction(
    () =>
      editLearingPathAssessmentApi(
        courseId!,
        learningPathId!,
        id,
        { duration: secondsOf(value), mandatoryToAttend: isMandatory },
        isFromContentsPage,
      ),
    {
      good: (item) => !!item?.id,
      saved: (content) =>
        observables.triggerLearningPathContentObservable({
          delete: false,
          content: content!,
          learningPathId: learningPathId!,
        }),
      done: (item) => updated(item as AssessmentRecord),
    },
  )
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
      <DurationFields
        label="Duration"
        placeholder="Duration"
        value={value}
        onChange={(changed) => {
          setValue(changed)
          setMessage('')
        }}
        message={message}
        disabled={update.busy}
      />
      <View>
        <Tick
          label="Do you want to make this assessment mandatory?"
          checked={isMandatory}
          onPress={() => !update.busy && setIsMandatory(!isMandatory)}
        />
        <Text style={text.note}>
          {`Students will no longer be able to watch the following video or complete the ${getLanguage().course_small} without completing a mandatory assessment.`}
        </Text>
      </View>
      <Button
        title="Update"
        busy={update.busy}
        onPress={() => {
          const wrong = tooShort(value, playTime)
          setMessage(wrong)
          if (!wrong) update.start()
        }}
      />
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
