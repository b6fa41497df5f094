/*
 * Lays out one question: its text, its file, a line with the task and the score, and then the
 * means to answer it. The type decides between a list of options and the descriptive fields.
 * Nothing is stored here: `given` comes down from the attempt, and each choice goes up through
 * `change` as a patch, which returns as a new `given`.
 */
import { StyleSheet, Text, View } from 'react-native'
import { AssessmentClickableText } from '@/assessments/questions/AssessmentClickableText'
import { QuestionFile } from '@/assessments/questions/QuestionFile'
import type { QuestionRecord, QuizAnswerRecord } from '@/records/assessment'
import { colors, space, text } from '@/ui/design'
import { DescriptiveFields } from './DescriptiveFields'
import { Options } from './Options'
import type { AnswerFiles } from './useAnswerFiles'

interface Props {
  question: QuestionRecord
  given: QuizAnswerRecord
  /**
   * Takes only the fields that changed; the rest of the answer stays as it was.
   */
  change(patch: Partial<QuizAnswerRecord>): void
  attachments: AnswerFiles
  onFormula(): void
}

/** One question of an assessment that is being taken, with its answer. */
export function QuestionView({ question, given, change, attachments, onFormula }: Props) {
  const { questionID, questionType, questionFile, options, score } = question
  // Whatever isn't 'radio' gets the descriptive fields, the same split that `missing` uses to
  // decide whether a question is answered. A further type would have to be added in both places.
  const isObjective = questionType === 'radio'
  return (
    <>
      {!!question.question && <AssessmentClickableText text={question.question} />}
      {questionFile && <QuestionFile file={questionFile} id={questionID} />}
      <View style={styles.line}>
        <Text style={[text.small, styles.task]}>
          {isObjective ? 'Select your option.' : 'Enter your answer or attach file.'}
        </Text>
        <Text style={styles.score}>Score: {score}</Text>
      </View>
      {isObjective ? (
        <View style={styles.options} accessibilityRole="radiogroup">
          {options.map((option, index) => (
            <Options
              key={option.id}
              option={option}
              index={index}
              checked={given.answer}
              onSelect={(answer) => change({ answer })}
            />
          ))}
        </View>
      ) : (
        <DescriptiveFields given={given} change={change} attachments={attachments} onFormula={onFormula} />
      )}
    </>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  task: { flex: 1 },
  score: { ...text.small, fontWeight: '600', color: colors.ink },
  options: { gap: space.m },
})
