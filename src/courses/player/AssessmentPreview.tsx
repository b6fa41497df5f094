/*
 * Shows an assessment as a card in the player, with its number of questions, time and score, and
 * offers the steps that its state allows. Two facts decide everything: whether there is a
 * `result`, and whether attending is mandatory. The card keeps no state of its own, so it changes
 * only with its props, and each button hands over to the navigation, to `startTest` or to the
 * parent.
 */
import { StyleSheet, Text, View } from 'react-native'
import { useStartTest } from '@/assessments/attempts/startTest'
import { getAssessmentDuration } from '@/core/common/durations'
import { variables } from '@/core/common/theme'
import { useWords } from '@/core/user/me'
import type { CourseRecord } from '@/records/course'
import type { LearningPathItemRecord } from '@/records/learningPath'
import { space, touch } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { useMoves } from '@/ui/navigation/useMoves'
import { Spoken } from '@/ui/Spoken'
import { PlayerButton } from './PlayerButton'

interface Props {
  /** With its questions. */
  learningPathContent: LearningPathItemRecord
  /**
   * Gives its id and name to the test that is started.
   */
  course: CourseRecord
  /**
   * Only its id is used, as the `learningPathId` of the attempt.
   */
  learningPathModule: LearningPathItemRecord
  /**
   * Called by the Skip button alone, which isn't drawn while a mandatory assessment has no result.
   */
  onSkipAssessment(): void
}

/** Stands in the player when it is the turn of an assessment. */
export function AssessmentPreview(props: Props) {
  const words = useWords()
  const { learningPathContent: assessment, course, learningPathModule, onSkipAssessment } = props
  // With a score of 7 and a `total` of 10 the card reads "Your Score : 7/10", and before any
  // attempt "Score : 10". Without a `total` it shows 0.
  const { title, numberOfQuestions = 0, duration, total = 0, mandatoryToAttend, result } = assessment
  const moves = useMoves()
  const startTest = useStartTest()
  // Any result lifts the duty, whatever its score. So a mandatory assessment without a result
  // offers Start alone, an optional one Skip and Start, and one with a result View Result and
  // Skip. Start never appears beside a result.
  const isDue = !!mandatoryToAttend && !result
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <Icon name="create" size={24} color={variables.primaryPalette3} />
        <Text style={styles.title} numberOfLines={2}>
          {title || 'Assessment'}
        </Text>
      </View>
      <View style={styles.row}>
        <Icon name="list" size={18} color="#fff" />
        <Spoken>Questions: </Spoken>
        <Text style={styles.text}>{numberOfQuestions}</Text>
        <Icon name="time-outline" size={18} color="#fff" />
        <Text style={styles.text}>{getAssessmentDuration(duration)}</Text>
      </View>
      <Text style={styles.text}>
        {result ? 'Your Score : ' : 'Score : '}
        <Text style={styles.bold}>{result ? `${result.score}/${total}` : total}</Text>
      </Text>
      {isDue && (
        <Text style={styles.notice}>
          You cannot watch the following videos or complete the {words.course_small} without attending this
          assessment!
        </Text>
      )}
      <View style={[styles.row, styles.wrap]}>
        {result && (
          <PlayerButton
            title="View Result"
            onPress={() =>
              moves.goTo('AssessmentParticipantAnswers', {
                assessment,
                participant: result,
                userResult: true,
                isClassroomAssessment: false,
                isAdmin: false,
              })
            }
          />
        )}
        {!isDue && <PlayerButton title="Skip" onPress={onSkipAssessment} />}
        {!result && (
          <PlayerButton
            title="Start"
            onPress={() =>
              startTest({
                assessment,
                isClassroomAssessment: false,
                courseId: course.id,
                learningPathId: learningPathModule.id,
                courseName: course.name,
              })
            }
          />
        )}
      </View>
    </View>
  )
}

/**
 * `flexShrink` with `minWidth: 0` lets a long title give way to the icon in its row and break into
 * its two lines instead of pushing the row wider.
 */
const styles = StyleSheet.create({
  // The longest word of a title may be wider than the screen.
  card: { maxWidth: '100%', alignItems: 'center', gap: space.s, paddingHorizontal: touch + space.l },
  row: {
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
  },
  wrap: { flexWrap: 'wrap' },
  title: { flexShrink: 1, minWidth: 0, fontSize: 18, lineHeight: 24, fontWeight: '700', color: '#fff' },
  text: { fontSize: 14, lineHeight: 20, color: '#fff' },
  bold: { fontWeight: '700' },
  notice: { fontSize: 12, lineHeight: 16, textAlign: 'center', color: '#ffd9a8' },
})
