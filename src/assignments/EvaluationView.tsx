/*
 * Renders the result of an assignment from its record alone. `absent` and `evaluated` are looked
 * at separately, so an absent student can still be waiting for the evaluation.
 */
import { StyleSheet, Text, View } from 'react-native'
import type { AssignmentRecord } from '@/records/assignment'
import { colors, space, text } from '@/ui/design'

/** What a student got for an assignment. */
export function EvaluationView({ assignment }: { assignment: AssignmentRecord }) {
  // A score of 8 out of 10 reads "8/10", a missing score "0/10", and an assignment without scores
  // "-". For an absent student the score is left out, but the note stays; an empty note becomes
  // "-".
  const { absent, evaluated, evaluation, scoreExist, totalScore } = assignment
  return (
    <View style={styles.box}>
      <View style={styles.head}>
        <Text style={text.heading}>Result</Text>
        {absent && <Text style={styles.absent}>Absent</Text>}
      </View>
      {evaluated ? (
        <>
          {!absent && (
            <Text style={text.body}>
              Score : {scoreExist ? `${evaluation?.score ?? 0}/${totalScore}` : '-'}
            </Text>
          )}
          <Text style={text.body}>Note : {evaluation?.description || '-'}</Text>
        </>
      ) : (
        <Text style={styles.waiting}>Wait for Evaluation</Text>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  box: { gap: space.s },
  head: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center' },
  absent: { ...text.strong, color: colors.danger },
  waiting: { ...text.body, fontStyle: 'italic', textAlign: 'center', color: colors.soft },
})
