/*
 * Shows assessments from a list the caller has set up and hands the pressed one to whoever asked.
 * The string in ask ties the two together: useAnswer turns it into the function that delivers the
 * choice, after which the page closes.
 */
import { StyleSheet, Text } from 'react-native'
import { getDateAndTime } from '@/core/common/times'
import type { AssessmentRecord } from '@/records/work'
import type { PagedListView } from '@/ui/data/usePagedList'
import { colors, space, text } from '@/ui/design'
import { useAnswer } from '@/ui/navigation/answers'
import { useMoves } from '@/ui/navigation/useMoves'
import { Notice } from '@/ui/Notice'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { Screen } from '@/ui/Screen'
import { ChoiceRow } from './ChoiceRow'

interface Props {
  title: string
  list: PagedListView<AssessmentRecord>
  /** Who waits for the choice. */
  ask: string
  /** Stands for the name of an assessment without one. */
  unnamed?: string
}

/** A page of assessments, of which one goes to the form that asked. */
export function EarlierAssessments({ title, list, ask, unnamed = '' }: Props) {
  const moves = useMoves()
  const answer = useAnswer(ask)
  // An empty title falls back to unnamed just as a missing one does. A record without questions
  // passes undefined on, which ChoiceRow takes as 0 and so shows no badge.
  return (
    <Screen title={title} ground={colors.ground}>
      <PagedFlatList
        list={list}
        head={<Text style={styles.title}>Previous Assessments</Text>}
        row={(assessment) => (
          <ChoiceRow
            title={assessment.title || unnamed}
            label="Created on :"
            value={getDateAndTime(assessment.time)}
            questions={assessment.questions?.length}
            onPress={() => {
              // The choice is delivered before the page closes, while this page is still there to
              // give it.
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
