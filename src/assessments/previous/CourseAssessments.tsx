import { StyleSheet, Text } from 'react-native'
import { getAssessmentByCourseIdApi } from '@/api/assessments'
import { getDateAndTime } from '@/core/common/times'
import type { AssessmentRecord } from '@/records/work'
import { usePagedList, wholeList } from '@/ui/data/usePagedList'
import { colors, space, text } from '@/ui/design'
import { useMoves } from '@/ui/navigation/useMoves'
import { useAnswer } from '@/ui/navigation/answers'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Notice } from '@/ui/Notice'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { Screen } from '@/ui/Screen'
import { ChoiceRow } from './ChoiceRow'

/** Chooses one of the assessments of a published course. */
export function CourseAssessments({ route }: ScreenProps<'CourseAssessments'>) {
  const moves = useMoves()
  const { courseID, courseName, ask } = route.params
  const answer = useAnswer(ask)
  const list = usePagedList<AssessmentRecord>({
    key: ['courseAssessments', courseID],
    load: () => getAssessmentByCourseIdApi(courseID),
    size: wholeList,
  })
  return (
    <Screen title={courseName} ground={colors.ground}>
      <PagedFlatList
        list={list}
        head={<Text style={styles.title}>Previous Assessments</Text>}
        row={(assessment) => (
          <ChoiceRow
            title={assessment.title || 'Assessment'}
            label="Created on :"
            value={getDateAndTime(assessment.time)}
            questions={assessment.questions?.length}
            onPress={() => {
              answer(assessment)
              moves.close()
            }}
          />
        )}
        empty={<Notice icon="book-outline" text="No Assessments" />}
        gap={space.s}
        contentStyle={styles.list}
      />
    </Screen>
  )
}

const styles = StyleSheet.create({
  title: { ...text.heading, paddingBottom: space.m },
  list: { padding: space.l },
})
