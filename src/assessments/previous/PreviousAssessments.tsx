import { StyleSheet, Text } from 'react-native'
import { loadPreviousAssessmentsApi } from '@/api/assessments'
import { getDateAndTime } from '@/core/common/times'
import type { AssessmentRecord } from '@/records/work'
import { usePagedList } from '@/ui/data/usePagedList'
import { colors, space, text } from '@/ui/design'
import { useMoves } from '@/ui/navigation/useMoves'
import { useAnswer } from '@/ui/navigation/answers'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Notice } from '@/ui/Notice'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { Screen } from '@/ui/Screen'
import { ChoiceRow } from './ChoiceRow'

/** Chooses one of the user's earlier assessments for the form that asked. */
export function PreviousAssessments({ route }: ScreenProps<'PreviousAssessments'>) {
  const moves = useMoves()
  const answer = useAnswer(route.params.ask)
  const list = usePagedList<AssessmentRecord>({
    key: ['previousAssessments'],
    load: loadPreviousAssessmentsApi,
    size: 10,
    onRefresh: 'empty',
  })
  return (
    <Screen title="Create Assessment" ground={colors.ground}>
      <PagedFlatList
        list={list}
        head={<Text style={styles.title}>Previous Assessments</Text>}
        row={(assessment) => (
          <ChoiceRow
            title={assessment.title ?? ''}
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
        threshold={1}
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
