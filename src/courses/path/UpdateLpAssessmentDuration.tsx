/*
 * Sets how long an assessment lasts and holds that against the total length of the media files in
 * its questions. The assessment comes from the cached course where possible, and its stored
 * duration fills the form. The same total feeds the alert, the error text and the minimum given to
 * `submit`. `isFromItemClick` decides whether the alert names the assessment and which error text
 * appears.
 */
import { StyleSheet, Text, View } from 'react-native'
import { durationOf, LearningPathDurationForm, tooShort, useLearningPathDuration } from '@/assessments'
import { assessmentFunctions } from '@/core/common/assessmentFunctions'
import { getSecondsToHms } from '@/core/common/durations'
import { useRecord } from '@/core/kept/cache'
import { itemIn } from '@/learningPath/editing'
import type { Id } from '@/records/common'
import { Button } from '@/ui/Button'
import { colors, space, text } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Sheet } from '@/ui/Sheet'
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
  const { lpPosition, lpName, lpId } = assessmentToUpdate
  const contents = useRecord('course', courseId)?.learningPath
  // The cached item reflects later edits; the one passed in serves when the course or the item
  // isn't cached.
  const assessment =
    (contents && itemIn(contents, assessmentToUpdate.assessment.id)) ?? assessmentToUpdate.assessment
  const totalFileDuration = assessmentFunctions.getTotalFileDuration(assessment)
  // A missing duration starts the form at 0.
  const { busy, form, submit } = useLearningPathDuration({
    courseId,
    learningPathId: lpId,
    isFromContentsPage,
    assessment,
    start: durationOf(Number(assessment.duration ?? 0)),
    done: onRequestClose,
  })

  // Equal is enough: with 90 seconds of files a duration of 90 is not short, 89 is. A missing
  // duration counts as 0.
  const isShort = Number(assessment.duration ?? 0) < totalFileDuration
  const hms = getSecondsToHms(totalFileDuration)
  // Kept apart from `enter`, because the alert puts the position and the path's name between the
  // two.
  const needs = `Participant needs at least ${hms} time to watch the video or audio files that you have attached with the questions`
  const enter = `. So please enter a value greater than ${hms} as assessment duration.`
  // The long text replaces the form's own message when no alert is showing it already. With 90
  // seconds of files, a stored 120 and a typed 60, opened from the assessment, it appears; with a
  // stored 80 the alert is up and `wrong` stays.
  const update = () =>
    submit(totalFileDuration, (wrong, typed) =>
      !tooShort(typed, 0) && isFromItemClick && !isShort ? needs + enter : wrong,
    )
  // Opened from elsewhere, the alert appears even for a sufficient duration, as it also says which
  // assessment is meant.
  return (
    <Sheet visible title="Update Assessment" busy={busy} onClose={onRequestClose}>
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
      <LearningPathDurationForm {...form} />
      <View style={styles.buttons}>
        <Button kind="outline" title="Cancel" style={styles.words} disabled={busy} onPress={onRequestClose} />
        <Button title="Update" style={styles.words} busy={busy} onPress={update} />
      </View>
    </Sheet>
  )
}

/**
 * `words` also serves the two buttons, giving them equal shares of the row.
 */
const styles = StyleSheet.create({
  alert: { flexDirection: 'row', gap: space.m },
  words: { flex: 1 },
  red: { color: colors.danger },
  bold: { fontWeight: '600', color: colors.ink },
  buttons: { flexDirection: 'row', gap: space.m },
})
