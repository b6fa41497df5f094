/*
 * Draws one option as a text field headed by its letter, with the attached file and the rendered
 * text below it. It keeps no state: the draft comes in through `value`, and what is typed,
 * attached or pressed goes back through callbacks that `QuestionFields` ties to the option.
 * `index` is the option's present place, so its letter changes when an earlier option is removed.
 */
import { StyleSheet, Text, View } from 'react-native'
import { alphabets } from '@/assessments/questions/alphabets'
import { MathJax } from '@/assessments/questions/MathJax'
import { Button } from '@/ui/Button'
import { colors, space, text } from '@/ui/design'
import { DocumentPreview } from '@/ui/files/DocumentPreview'
import { FormField } from '@/ui/FormField'
import { FieldTools } from './FieldTools'
import { fewestOptions, type OptionDraft } from './questionDraft'

interface Props {
  value: OptionDraft
  index: number
  /**
   * Decides the return key and whether Remove is shown. With 4 options, the one at index 3 fails
   * `3 < 3` and gets 'done', and Remove appears because 4 is above `fewestOptions`, which is 3. At
   * 3 options the button is gone.
   */
  optionsLength: number
  onChangeText(text: string): void
  onAddEquation(): void
  onAttachOptionFile(): void
  onRemoveAttachedOptionFile(): void
  onRemoveOption(): void
}

/** One option of the question that is being written. */
export function OptionItem({ value, index, optionsLength, ...on }: Props) {
  const name = `Option ${alphabets[index]}`
  return (
    <View style={styles.option}>
      <FormField
        placeholder={name}
        autoCapitalize="sentences"
        lines={2}
        max={150}
        returnKeyType={index < optionsLength - 1 ? 'next' : 'done'}
        value={value.text}
        onChange={on.onChangeText}
        before={<Text style={styles.letter}>{alphabets[index]}</Text>}
        after={<FieldTools of={name} onFormula={on.onAddEquation} onAttach={on.onAttachOptionFile} />}
      />
      {value.file && (
        <DocumentPreview
          document={value.file}
          page="create"
          section={index}
          onClosePressed={on.onRemoveAttachedOptionFile}
        />
      )}
      <MathJax html={value.text} />
      {optionsLength > fewestOptions && (
        <Button small kind="refuse" title="Remove" style={styles.remove} onPress={on.onRemoveOption} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  option: { gap: space.s },
  /** Stays when something is typed: the right answer is chosen by it. */
  letter: {
    ...text.strong,
    alignSelf: 'flex-start',
    paddingTop: space.m,
    paddingLeft: space.m,
    color: colors.soft,
  },
  remove: { alignSelf: 'flex-end' },
})
