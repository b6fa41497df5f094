import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import type { QuestionRecord } from '@/records/assessment'
import { radius, space } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Spoken } from '@/ui/Spoken'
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
      <Spoken>{[isChosen && 'Chosen', tone && spoken[tone]].filter(Boolean).join(', ')}</Spoken>
    )}
    {mark}
    <View style={styles.content}>
      {!!text && <AssessmentClickableText text={text} />}
      {file && <QuestionFile file={file} id={id} small={small} />}
    </View>
    {tone && <Icon {...signs[tone]} />}
  </View>
)

const spoken = { right: 'Right answer', wrong: 'Wrong answer' }
/** Green and red look alike to many. */
const signs = {
  right: { name: 'checkmark-circle', color: '#1e7e34' },
  wrong: { name: 'close-circle', color: '#c82333' },
} as const

const styles = StyleSheet.create({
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
