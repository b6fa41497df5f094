/*
 * Shows the end of a submitted attempt. If one question is descriptive, it asks the student to
 * wait; otherwise it adds up the score from the reply and the answers.
 */
import { StyleSheet, Text, View } from 'react-native'
import type { AssessmentRecord } from '@/records/work'
import { Button } from '@/ui/Button'
import { colors, space, text } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { getObjectiveScore, type Answers } from './answers'

interface Props {
  /** The student's copy, as the server has evaluated it. */
  reply: AssessmentRecord
  /**
   * Needed beside `reply`: the score compares these choices with the right ones in the reply,
   * matched by question id. With questions worth 1 and 3, only the first one right and a total of
   * 4, it reads 1/4.
   */
  answers: Answers
  /** Somebody still has to read the answers. */
  isDescQuestionFound: boolean
  onClose(): void
}

/** What became of the answers that were just handed in. */
export const ResultPanel = ({ reply, answers, isDescQuestionFound, onClose }: Props) => (
  <View style={styles.panel}>
    <Icon name="shield-checkmark" size={88} color={colors.success} />
    <Text style={[text.title, styles.centred]}>Assessment Completed Successfully!</Text>
    {isDescQuestionFound ? (
      <Text style={[text.body, styles.centred]}>Please wait for the evaluation to get your result.</Text>
    ) : (
      <Text style={text.heading}>
        Your Score : {getObjectiveScore(reply, answers)}/{reply.total}
      </Text>
    )}
    <Button title="OK" style={styles.button} onPress={onClose} />
  </View>
)

const styles = StyleSheet.create({
  panel: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space.l, padding: space.xl },
  centred: { maxWidth: 320, textAlign: 'center' },
  button: { minWidth: 160, marginTop: space.s },
})
