/*
 * Draws one subject of the question bank as a card: a line with its place and code, then a row per
 * paper with a button for the question and one for the answer key. Both buttons lead through
 * `open`, which pushes the PDF viewer with the paper's name and file address.
 */
import { StyleSheet, Text, View } from 'react-native'
import type { PaperRecord, SubjectRecord } from '@/records/questionBank'
import { Button } from '@/ui/Button'
import { colors, radius, space, text } from '@/ui/design'
import { useMoves } from '@/ui/navigation/useMoves'
import { placeText } from '@/ui/LeadingRow'

/** A subject with its papers, and their answers where there are any. */
export function CourseSubjectItem({ subject, place }: { subject: SubjectRecord; place: number }) {
  const moves = useMoves()
  // A subject without `questions` shows just its code line, and an empty code appears as two
  // dashes.
  const { code, name, questions = [] } = subject
  // A paper without a name or file still opens the viewer, with empty text in their place.
  const open = ({ name: title = '', file }: PaperRecord) =>
    moves.push('PdfFileViewer', { title, path: file?.originalFile ?? '', disableScroll: true })
  return (
    <View style={styles.subject}>
      <Text style={text.small}>{`${placeText(place)}  Code : ${code || '--'}`}</Text>
      {questions.map(({ id, question, answerKey }) => (
        <View key={id} style={styles.paper}>
          <View style={styles.name}>
            <Text style={text.strong}>{name}</Text>
            {!!question.name && <Text style={text.note}>{question.name}</Text>}
          </View>
          <Button
            small
            kind="outline"
            title="Question"
            onPress={() => open(question)}
            style={styles.button}
          />
          {answerKey && (
            <Button
              small
              kind="outline"
              title="Answer"
              onPress={() => open(answerKey)}
              style={styles.button}
            />
          )}
        </View>
      ))}
    </View>
  )
}

/**
 * `name` takes the width that the buttons leave.
 */
const styles = StyleSheet.create({
  subject: {
    gap: space.s,
    padding: space.m,
    borderWidth: 1,
    borderColor: colors.line,
    borderRadius: radius.m,
  },
  paper: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  name: { flex: 1 },
  button: { alignSelf: 'center', paddingHorizontal: space.m },
})
