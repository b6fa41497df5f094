import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import type { QuestionRecord } from '@/records/assessment'
import { radius, space } from '@/ui/design'
import { AssessmentClickableText } from './AssessmentClickableText'
import { QuestionFile } from './QuestionFile'

interface Props {
  option: QuestionRecord['options'][number]
  /** The right one is green; the one that was chosen wrongly is red. */
  tone?: 'right' | 'wrong'
  isChosen?: boolean
  /** Before the option: its letter, or whether it was chosen. */
  mark?: ReactNode
  /** Pictures are shown small first. */
  small?: boolean
}

/** An option of an objective question, with its text, its file or both. */
export const OptionBox = ({ option: { id, text, file }, tone, isChosen, mark, small }: Props) => (
  <View style={[styles.box, tone && styles[tone]]}>
    {(isChosen || tone) && (
      <Text style={styles.spoken}>
        {[isChosen && 'Chosen', tone && spoken[tone]].filter(Boolean).join(', ')}
      </Text>
    )}
    {mark}
    <View style={styles.content}>
      {!!text && <AssessmentClickableText text={text} />}
      {file && <QuestionFile file={file} id={id} small={small} />}
    </View>
  </View>
)

const spoken = { right: 'Right answer', wrong: 'Wrong answer' }

const styles = StyleSheet.create({
  /** For those who can't see the colours. It lies beneath the rest. */
  spoken: { ...StyleSheet.absoluteFill, overflow: 'hidden', color: 'transparent', userSelect: 'none' },
  box: {
    flexDirection: 'row',
    gap: space.s,
    minHeight: 46,
    padding: space.m,
    borderWidth: 1,
    borderRadius: radius.m,
    borderColor: '#dee2e6',
    backgroundColor: '#fff',
  },
  right: { borderColor: '#28a745', backgroundColor: '#d5ffdf' },
  wrong: { borderColor: '#dc3545', backgroundColor: '#ffced3' },
  content: { flex: 1, justifyContent: 'center', gap: space.s },
})
