import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { editLearingPathAssessmentApi } from '@/api/learningPaths'
import { DurationFields, durationOf, secondsOf, tooShort } from '@/assessments'
import { assessmentFunctions } from '@/core/assessmentFunctions'
import { getSecondsToHms } from '@/core/durations'
import { observables } from '@/core/hubs/observables'
import { getLanguage } from '@/core/words'
import type { Id } from '@/records/common'
import { Button } from '@/ui/Button'
import { useAction } from '@/ui/data/useAction'
import { colors, space, text } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Sheet } from '@/ui/Sheet'
import { Tick } from '@/ui/Tick'
import type { AssessmentPlaceRecord } from './publishChecks'

interface Props {
  courseId: Id
  isFromContentsPage: boolean
  assessmentToUpdate: AssessmentPlaceRecord
  /** Opened from the assessment itself; otherwise it says which one is meant. */
  isFromItemClick: boolean
  onRequestClose(): void
}

/** How long an assessment of a course lasts, and whether students have to take it. */
export function UpdateLpAssessmentDuration(props: Props) {
  const { courseId, isFromContentsPage, assessmentToUpdate, isFromItemClick, onRequestClose } = props
  const { assessment, lpPosition, lpName, lpId } = assessmentToUpdate
  const totalFileDuration = assessmentFunctions.getTotalFileDuration(assessment)
  const [value, setValue] = useState(() => durationOf(Number(assessment.duration ?? 0)))
  const [isMandatory, setIsMandatory] = useState(!!assessment.mandatoryToAttend)
  const [message, setMessage] = useState('')
  const updating = useAction(
    () =>
      editLearingPathAssessmentApi(
        courseId,
        lpId,
        assessment.id,
        { duration: secondsOf(value), mandatoryToAttend: isMandatory },
        isFromContentsPage,
      ),
    {
      good: (stored) => !!stored?.id,
      saved: (content) =>
        observables.triggerLearningPathContentObservable({
          delete: false,
          content: content!,
          learningPathId: lpId,
        }),
      done: onRequestClose,
    },
  )

  const isShort = Number(assessment.duration ?? 0) < totalFileDuration
  const hms = getSecondsToHms(totalFileDuration)
  const needs = `Participant needs at least ${hms} time to watch the video or audio files that you have attached with the questions`
  const enter = `. So please enter a value greater than ${hms} as assessment duration.`
  function onButtonPressed() {
    const wrong = tooShort(value, totalFileDuration)
    const isNumber = !tooShort(value, 0)
    setMessage(wrong && isNumber && isFromItemClick && !isShort ? needs + enter : wrong)
    if (!wrong) updating.start()
  }
  return (
    <Sheet visible title="Update Assessment" busy={updating.busy} onClose={onRequestClose}>
      {(isShort || !isFromItemClick) && (
        <View style={styles.alert} accessibilityRole="alert">
          <Icon name="warning" color={colors.danger} />
          <View style={styles.words}>
            <Text style={[text.strong, styles.red]}>Alert</Text>
            <Text style={text.small}>
              {needs}
              {!isFromItemClick && (
                <>
                  {' of '}
                  <Text
                    style={styles.bold}
                  >{`assessment at position ${lpPosition} in your ${lpName} learning path`}</Text>
                </>
              )}
              {enter}
            </Text>
          </View>
        </View>
      )}
      <DurationFields
        label="Duration"
        placeholder="Duration"
        value={value}
        onChange={(changed) => {
          setValue(changed)
          setMessage('')
        }}
        message={message}
        disabled={updating.busy}
      />
      <Tick
        label="Do you want to make this assessment mandatory?"
        note={`Students will no longer be able to watch the following video or complete the ${getLanguage().course_small} without completing a mandatory assessment.`}
        checked={isMandatory}
        onPress={() => setIsMandatory(!isMandatory)}
      />
      <View style={styles.buttons}>
        <Button
          kind="refuse"
          title="Cancel"
          style={styles.words}
          disabled={updating.busy}
          onPress={onRequestClose}
        />
        <Button title="Update" style={styles.words} busy={updating.busy} onPress={onButtonPressed} />
      </View>
    </Sheet>
  )
}

const styles = StyleSheet.create({
  alert: { flexDirection: 'row', gap: space.m },
  words: { flex: 1 },
  red: { color: colors.danger },
  bold: { fontWeight: '600', color: colors.ink },
  buttons: { flexDirection: 'row', gap: space.m },
})
