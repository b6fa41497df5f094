/*
 * Lays out one question: its number, text and file, a line with its kind and score, and then its
 * options. It only reads the record. Text and file are each left out when missing, so a question
 * may consist of either alone.
 */
import { StyleSheet, Text, View } from 'react-native'
import type { QuestionRecord } from '@/records/assessment'
import { colors, radius, space, text } from '@/ui/design'
import { AssessmentClickableText } from './AssessmentClickableText'
import { OptionBox } from './OptionBox'
import { QuestionFile } from './QuestionFile'

/** A question as its authors see it: with the right option marked. */
export function Question({ question, index }: { question: QuestionRecord; index: number }) {
  // `answer` is a position in `options`, counted from 0: 1 marks the second option, and no match
  // leaves them all plain.
  const { questionID, questionType, questionFile, options, answer, score } = question
  // Every type other than 'radio' is shown as descriptive, and its options, if it has some, are
  // not drawn.
  const isObjective = questionType === 'radio'
  // Numbers are padded to two digits, so index 0 reads "01."; from index 99 there are three, and
  // the column widens from 32 to 42.
  return (
    <View style={styles.row}>
      <Text style={[text.strong, { width: index < 99 ? 32 : 42 }]}>
        {String(index + 1).padStart(2, '0')}.
      </Text>
      <View style={styles.content}>
        {!!question.question && <AssessmentClickableText text={question.question} />}
        {questionFile && <QuestionFile file={questionFile} id={questionID} />}
        <View style={[styles.line, !isObjective && styles.descriptive]}>
          <Text style={text.small}>{isObjective ? 'Options.' : 'Descriptive Question.'}</Text>
          <Text style={[text.small, styles.score]}>Score : {score}</Text>
        </View>
        {isObjective &&
          options.map((option, at) => (
            <OptionBox key={option.id} option={option} tone={answer === at ? 'right' : undefined} />
          ))}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  content: { flex: 1, gap: space.s },
  line: { flexDirection: 'row', justifyContent: 'space-between', gap: space.m },
  descriptive: { padding: space.m, borderRadius: radius.m, backgroundColor: colors.ground },
  score: { fontWeight: '600', color: colors.ink },
})
