/*
 * Shows the questions of an assessment below a card that exports them as a sheet. The same page
 * serves classrooms and learning paths: `isClassroomAssessment` decides the address of the sheet,
 * the title, and whether the card for the duration is there. That card can change the assessment,
 * so the page works with its own copy of it.
 */
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { Question } from '@/assessments/questions/Question'
import { QuestionList } from '@/assessments/questions/QuestionList'
import { useExport } from '@/assessments/questions/useExport'
import { assessmentSheetAddress } from '@/api/assessments'
import { courseAssessmentSheetAddress } from '@/api/learningPaths'
import { Button } from '@/ui/Button'
import { colors, radius, space, text } from '@/ui/design'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Screen } from '@/ui/Screen'
import { LearningPathDuration } from './LearningPathDuration'

/** The questions of an assessment as the staff read them, with the right answers. */
export function AssessmentQuestions({ route }: ScreenProps<'AssessmentQuestions'>) {
  // Kept as one object, since `isClassroomAssessment` decides which of its fields are read: the
  // classroom on one side, the course and learning path on the other.
  const place = route.params
  // Starts from the route's record and is replaced when LearningPathDuration hands back an updated
  // one. Title, questions and export then go by the new record, while the route still holds the
  // old.
  const [assessment, setAssessment] = useState(route.params.assessment)
  const { id, title, questions = [] } = assessment
  const sheet = useExport()
  // Worked out when Export is pressed, from the kind of place and the current id.
  const url = () =>
    place.isClassroomAssessment
      ? assessmentSheetAddress(place.classroom.id, id)
      : courseAssessmentSheetAddress(place.courseId, id, place.isFromContentsPage)
  const head = (
    <>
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
      {!place.isClassroomAssessment && (
        <View style={styles.card}>
          <LearningPathDuration
            assessment={assessment}
            courseId={place.courseId}
            learningPathId={place.learningPathId}
            isFromContentsPage={place.isFromContentsPage}
            updated={setAssessment}
          />
        </View>
      )}
      <Text style={text.title}>Questions</Text>
    </>
  )
  // In a learning path the course's name stands as the title, not that of the assessment.
  return (
    <Screen title={place.isClassroomAssessment ? title : place.courseName} ground={colors.ground}>
      <QuestionList
        questions={questions}
        head={head}
        row={(question, index) => <Question question={question} index={index} />}
      />
    </Screen>
  )
}

const styles = StyleSheet.create({
  card: { gap: space.m, padding: space.l, borderRadius: radius.l, backgroundColor: colors.surface },
  export: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  words: { flex: 1 },
  bold: { fontWeight: '700' },
})
