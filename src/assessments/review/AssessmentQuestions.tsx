import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { Question } from '@/assessments/questions/Question'
import { useExport } from '@/assessments/questions/useExport'
import { classroomService } from '@/core/services/address'
import { Button } from '@/ui/Button'
import { colors, radius, space, text } from '@/ui/design'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Screen } from '@/ui/Screen'
import { LearningPathDuration } from './LearningPathDuration'

/** The questions of an assessment as the staff read them, with the right answers. */
export function AssessmentQuestions({ route }: ScreenProps<'AssessmentQuestions'>) {
  const { isClassroomAssessment, classroom, courseId, learningPathId, isFromContentsPage } = route.params
  const [assessment, setAssessment] = useState(route.params.assessment)
  const { id, title, questions = [] } = assessment
  const sheet = useExport()
  const url = () =>
    isClassroomAssessment
      ? classroomService`/v1/classroom/${classroom!.id}/questionaire/${id}/excel`
      : isFromContentsPage
        ? classroomService`/v1/course/${courseId}/published/lp/assessment/${id}/excel`
        : classroomService`/v1/course/${courseId}/lp/assessment/${id}/excel`
  return (
    <Screen scroll title={isClassroomAssessment ? title : route.params.courseName} ground={colors.ground}>
      <View style={styles.card}>
        <View style={styles.export}>
          <Text style={[text.small, styles.words]}>
            You can export the questions as an excel file, from which you can import questions when you create
            an assessment next time.
          </Text>
          <Button
            small
            title="Export"
            busy={sheet.busy}
            onPress={() => void sheet.start(assessment, url(), true)}
          />
        </View>
        <Text style={text.note}>
          <Text style={styles.bold}>Note : </Text>
          if you have a file attached to any question or its options, that question will be skipped while
          exporting.
        </Text>
      </View>
      {!isClassroomAssessment && (
        <View style={styles.card}>
          <LearningPathDuration
            assessment={assessment}
            courseId={courseId}
            learningPathId={learningPathId}
            isFromContentsPage={isFromContentsPage}
            updated={setAssessment}
          />
        </View>
      )}
      <Text style={text.title}>Questions</Text>
      {questions.map((question, index) => (
        <View key={question.questionID} style={styles.card}>
          <Question question={question} index={index} />
        </View>
      ))}
    </Screen>
  )
}

const styles = StyleSheet.create({
  card: { gap: space.m, padding: space.l, borderRadius: radius.l, backgroundColor: colors.surface },
  export: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  words: { flex: 1 },
  bold: { fontWeight: '700' },
})
