/*
 * Shows one question for editing: its text and file, its score and, for an objective one, the
 * options and the right answer. The caller holds the draft: edits leave through `change` as
 * patches, and the new draft comes back as `question`. Options are found by `key` when they are
 * edited, but `answer` is a place in the list. Removing an option can therefore shift the answer,
 * which is why `withoutOption` returns both together.
 */
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { alphabets } from '@/assessments/questions/alphabets'
import { MathJax } from '@/assessments/questions/MathJax'
import { Button } from '@/ui/Button'
import { Ticks } from '@/ui/Ticks'
import { space, text } from '@/ui/design'
import { Field } from '@/ui/Field'
import { DocumentPreview } from '@/ui/files/DocumentPreview'
import { FileLoaderIndicator } from '@/ui/files/FileLoaderIndicator'
import { FormField } from '@/ui/FormField'
import { RNPicker, RNPickerItem } from '@/ui/RNPicker'
import { Tick } from '@/ui/Tick'
import { FieldTools } from './FieldTools'
import { OptionItem } from './OptionItem'
import {
  mostOptions,
  newOption,
  newOptions,
  withoutOption,
  type OptionDraft,
  type Problems,
  type QuestionDraft,
} from './questionDraft'
import { usePickQuestionFile } from './usePickQuestionFile'

interface Props {
  question: QuestionDraft
  /**
   * The messages for the text and the score go to their fields; the one about options isn't drawn
   * here.
   */
  problems: Problems
  /**
   * A patch names just the fields that change, but `options` is replaced as a whole list, so a
   * change to one option has to carry the others along.
   */
  change(patch: Partial<QuestionDraft>): void
  /** Puts the cursor into an empty question. */
  focus: boolean
  /** Opens the formula editor for the question, or for the option with this key. */
  onFormula(option?: number): void
  /** The author chooses between objective and descriptive. */
  hasType: boolean
}

/** The fields of one question. */
export function QuestionFields({ question, problems, change, focus, onFormula, hasType }: Props) {
  const { isObjective, options, answer, file, score } = question
  const picking = usePickQuestionFile()
  // Fixed when the component mounts. The first typed letter makes `question.question` non-empty,
  // and without the state `autoFocus` would flip in the middle of typing. The caller gives each
  // question its own React key, so the next one decides afresh.
  const [focuses] = useState(focus && !question.question)
  // Goes by key, not by place, so the patch still reaches its option after another one has been
  // removed. A key that isn't in the list changes nothing.
  const changeOption = (key: number, patch: Partial<OptionDraft>) =>
    change({ options: options.map((option) => (option.key === key ? { ...option, ...patch } : option)) })
  // Pressing the type that is already chosen must do nothing, or the options written so far would
  // be lost. A real switch starts over with three empty options and the first as the answer, while
  // text, file and score stay.
  const setType = (next: boolean) =>
    next !== isObjective && change({ isObjective: next, options: newOptions(), answer: 0 })

  // Serves the question and its options: without an argument the file goes to the question.
  // `changeFile` is set in the same patch, as it marks the file as different from the stored one.
  async function attach(option?: OptionDraft) {
    const picked = await picking.pick()
    // When nothing was picked, the draft keeps the file it had.
    if (!picked) return
    if (option) changeOption(option.key, { file: picked, changeFile: true })
    else change({ file: picked, changeFile: true })
  }
  return (
    <>
      <View style={styles.group}>
        <View style={styles.head}>
          <Text style={text.heading}>Question</Text>
          <FieldTools of="the question" onFormula={() => onFormula()} onAttach={() => void attach()} />
        </View>
        <FormField
          placeholder="Type question here"
          autoCapitalize="sentences"
          autoFocus={focuses}
          lines={3}
          value={question.question}
          onChange={(typed) => change({ question: typed })}
          message={problems.question}
        />
        <MathJax html={question.question} />
        {file && (
          <DocumentPreview
            document={file}
            section="question"
            page="create"
            onClosePressed={() => change({ file: null, changeFile: true })}
          />
        )}
      </View>
      {hasType && (
        <Field label="Question Type">
          <Ticks>
            <Tick radio label="Objective" checked={isObjective} onPress={() => setType(true)} />
            <Tick radio label="Descrptive" checked={!isObjective} onPress={() => setType(false)} />
          </Ticks>
        </Field>
      )}
      <FormField
        label="Score"
        placeholder="Enter score"
        keyboard="digits"
        max={2}
        value={score}
        onChange={(typed) => change({ score: typed })}
        message={problems.score}
      />
      {isObjective && (
        <>
          <View style={styles.head}>
            <Text style={text.heading}>Options</Text>
            {options.length < mostOptions && (
              <Button
                small
                kind="outline"
                title="Add More Option"
                onPress={() => change({ options: [...options, newOption()] })}
              />
            )}
          </View>
          {options.map((option, at) => (
            <OptionItem
              key={option.key}
              value={option}
              index={at}
              optionsLength={options.length}
              onChangeText={(typed) => changeOption(option.key, { text: typed })}
              onAddEquation={() => onFormula(option.key)}
              onAttachOptionFile={() => void attach(option)}
              onRemoveAttachedOptionFile={() => changeOption(option.key, { file: null, changeFile: true })}
              onRemoveOption={() => change(withoutOption(question, at))}
            />
          ))}
          <Field label="Answer">
            <RNPicker title="Select Answer" value={answer} onValueChange={(next) => change({ answer: next })}>
              {options.map(({ key }, at) => (
                <RNPickerItem key={key} label={`Option ${alphabets[at]}`} value={at} />
              ))}
            </RNPicker>
          </Field>
        </>
      )}
      {picking.loading && <FileLoaderIndicator type="filePick" onForceCloseModal={picking.hide} />}
    </>
  )
}

const styles = StyleSheet.create({
  group: { gap: space.s },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: space.m },
})
