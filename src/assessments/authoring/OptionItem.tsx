import { StyleSheet, View } from 'react-native'
import { alphabets } from '@/assessments/questions/alphabets'
import { MathJax } from '@/assessments/questions/MathJax'
import { Button } from '@/ui/Button'
import { space } from '@/ui/design'
import { DocumentPreview } from '@/ui/files/DocumentPreview'
import { FormField } from '@/ui/FormField'
import { FieldTools } from './FieldTools'
import { fewestOptions, type OptionDraft } from './questionDraft'

interface Props {
  value: OptionDraft
  index: number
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
  remove: { alignSelf: 'flex-end' },
})
