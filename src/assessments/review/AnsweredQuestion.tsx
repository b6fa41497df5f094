/*
 * Draws one question with its number, the answer given to it and the marks, and two fields for a
 * score and a note where it is still to be scored. What is typed lives in the row's own state, so
 * the row can redraw itself on a key, and goes up through `enter` as well, where the page keeps it
 * to check and send.
 */
import { memo, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { AssessmentClickableText } from '@/assessments/questions/AssessmentClickableText'
import { QuestionFile } from '@/assessments/questions/QuestionFile'
import type { GivenAnswerRecord, QuestionRecord } from '@/records/assessment'
import { colors, space, text } from '@/ui/design'
import { FormField } from '@/ui/FormField'
import { DescriptiveAnswer } from './DescriptiveAnswer'
import { isEmpty, type Score } from './givenAnswer'
import { notAttended } from './notAttended'
import { ViewAnswer } from './ViewAnswer'

interface Props {
  question: QuestionRecord
  index: number
  /** None when the participant didn't get to the question. */
  given: GivenAnswerRecord | undefined
  /** The reader is the participant, and nobody has read the answers yet. */
  isWaiting: boolean
  isToScore: boolean
  /** What had been entered when it was last drawn. */
  entered?: Score
  /**
   * Gets score and note together, whichever of the two was edited, so the receiver can replace
   * what it holds for the question.
   */
  enter(question: QuestionRecord, value: Score): void
  message: string
}

/** A question with what a participant answered, and the marks for it. */
export const AnsweredQuestion = memo(function AnsweredQuestion(props: Props) {
  const { question, index, given, isWaiting, isToScore, enter, message } = props
  // `entered` is read on the first draw only. It brings the typing back when the row is mounted
  // again; after that the row goes by its own state.
  const [value, setValue] = useState(props.entered ?? { score: '' })
  const change = (next: Score) => {
    setValue(next)
    enter(question, next)
  }
  const { questionID, questionType, questionFile, score } = question
  // A question without a record counts as 0 marks: out of 5 it reads "0/5". A record whose score
  // is null or undefined has no marks yet and reads just "5".
  const marks = given ? given.score : 0
  // Compared with null and undefined, not tested for truth, because 0 is a mark too.
  const hasMarks = marks !== null && marks !== undefined
  // An empty answer that has marks isn't called "Not Attended". DescriptiveAnswer is drawn even
  // for an empty answer, since the record may still hold a note from the staff.
  return (
    <View style={styles.question}>
      <View style={styles.row}>
        <Text style={[text.strong, styles.number]}>{String(index + 1).padStart(2, '0')}.</Text>
        <View style={styles.content}>
          {!!question.question && <AssessmentClickableText text={question.question} />}
          {questionFile && <QuestionFile file={questionFile} id={questionID} />}
        </View>
      </View>
      <Text style={styles.score}>Score : {hasMarks ? `${marks}/${score}` : score}</Text>
      <View style={styles.line} />
      {questionType === 'radio' ? (
        <ViewAnswer question={question} given={given} />
      ) : (
        <>
          {(!given || (isEmpty(given) && !hasMarks)) && <Text style={notAttended}>Not Attended</Text>}
          {given && !isEmpty(given) && <Text style={text.strong}>Answer: </Text>}
          {given && <DescriptiveAnswer given={given} />}
          {isWaiting && <Text style={styles.waiting}>Please wait for evaluation</Text>}
        </>
      )}
      {isToScore && (
        <View style={styles.entry}>
          <Text style={text.strong}>Evaluate</Text>
          <FormField
            label="Enter Score"
            spoken={`Enter Score, question ${index + 1}`}
            placeholder="0"
            keyboard="decimal"
            value={value.score}
            onChange={(typed) => change({ ...value, score: typed })}
            message={message}
          />
          <FormField
            spoken={`Note, question ${index + 1}`}
            placeholder="Note.."
            autoCapitalize="sentences"
            lines={2}
            value={value.notes ?? ''}
            onChange={(notes) => change({ ...value, notes })}
          />
        </View>
      )}
    </View>
  )
})

const styles = StyleSheet.create({
  question: { gap: space.m },
  row: { flexDirection: 'row', gap: space.s },
  number: { minWidth: 28 },
  content: { flex: 1, gap: space.s },
  score: { ...text.small, fontWeight: '600', textAlign: 'right', color: colors.ink },
  line: { borderTopWidth: 1, borderStyle: 'dashed', borderColor: colors.edge },
  waiting: { ...text.small, fontStyle: 'italic' },
  entry: { gap: space.m, padding: space.m, borderRadius: 10, backgroundColor: colors.ground },
})
