/*
 * Draws one choice of an objective question as a row that behaves like a radio button, with the
 * choice's own file underneath. It holds no state: the row is marked when its position equals
 * `checked`, and a press hands that position to `onSelect`, so what is shown follows the answer
 * that the parent passes back in. The file lies outside the touchable, so a touch on it doesn't
 * choose the option.
 */
import { StyleSheet, View } from 'react-native'
import { AssessmentClickableText } from '@/assessments/questions/AssessmentClickableText'
import { QuestionFile } from '@/assessments/questions/QuestionFile'
import { textPieces } from '@/assessments/questions/textPieces'
import { useSpokenText } from '@/assessments/questions/useSpokenText'
import type { QuestionRecord } from '@/records/assessment'
import { CheckBox } from '@/ui/CheckBox'
import { colors, radius, space } from '@/ui/design'
import { Touchable } from '@/ui/Touchable'

interface Props {
  option: QuestionRecord['options'][number]
  index: number
  /** The index of the chosen one, -1 for none. */
  checked: number
  /**
   * Gets the position, not the option's id; scoring later compares this number with the question's
   * `answer`.
   */
  onSelect(index: number): void
}

/** A formula's web view would keep a tap to itself; only links need it. */
const isTappable = (text: string) => textPieces(text).some(({ kind }) => kind === 'link')

/** An option of an objective question, to be chosen. */
export function Options({ option: { id, text, file }, index, checked, onSelect }: Props) {
  // Positions start at 0, so -1 marks no row.
  const isChosen = index === checked
  // When this is empty the label falls back to the position: an option at index 1 is read as
  // "Option 2".
  const spoken = useSpokenText(text)
  return (
    <View style={[styles.box, isChosen && styles.chosen]}>
      <Touchable
        style={styles.row}
        onPress={() => onSelect(index)}
        accessibilityRole="radio"
        accessibilityLabel={spoken || `Option ${index + 1}`}
        accessibilityState={{ checked: isChosen }}
      >
        <CheckBox checked={isChosen} radio />
        {!!text && (
          <View style={[styles.text, !isTappable(text) && styles.still]}>
            <AssessmentClickableText text={text} />
          </View>
        )}
      </Touchable>
      {file && (
        <View style={styles.file}>
          <QuestionFile file={file} id={id} />
        </View>
      )}
    </View>
  )
}

/**
 * `still` takes text without links out of touch handling, so that a press on it reaches the row.
 */
const styles = StyleSheet.create({
  box: {
    borderWidth: 2,
    borderRadius: radius.m,
    borderColor: colors.line,
    backgroundColor: colors.surface,
  },
  chosen: { borderColor: '#28a745' },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m, minHeight: 50, padding: space.m },
  text: { flex: 1 },
  still: { pointerEvents: 'none' },
  file: { padding: space.m, paddingTop: 0 },
})
