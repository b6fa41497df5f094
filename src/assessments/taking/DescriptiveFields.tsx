/*
 * Edits a descriptive answer that its parent owns: the text and the list of files go back as
 * patches. Picking, photographing and recording are left to the attachments object, whose flags
 * decide whether a spinner or the recorder is shown. The typed text is also passed to MathJax
 * below the field, so formulas can be seen while typing.
 */
import { StyleSheet, Text, View } from 'react-native'
import { MathJax } from '@/assessments/questions/MathJax'
import { files } from '@/platform/files'
import type { QuizAnswerRecord } from '@/records/assessment'
import { colors, radius, space, text } from '@/ui/design'
import { DocumentPreview } from '@/ui/files/DocumentPreview'
import { SpinnerLine } from '@/ui/files/FileLoaderIndicator'
import { FormField } from '@/ui/FormField'
import { Icon, type IconName } from '@/ui/Icon'
import { VoiceRecorder } from '@/ui/recorder/VoiceRecorder'
import { Touchable } from '@/ui/Touchable'
import type { AnswerFiles } from './useAnswerFiles'

interface Props {
  given: QuizAnswerRecord
  /**
   * Gets only the fields that changed; the parent has to merge them into the answer.
   */
  change(patch: Partial<QuizAnswerRecord>): void
  attachments: AnswerFiles
  onFormula(): void
}

/** The answer in the student's own words, with formulas, files, photos and recordings. */
export function DescriptiveFields({ given, change, attachments, onFormula }: Props) {
  const { descriptiveAnswer, descriptiveAnswerFiles } = given
  const { loading, isRecording, isUrgent } = attachments
  // The entry leaves the answer before its file is deleted, so no preview is left pointing at a
  // file that is gone. The deletion isn't awaited and its failure is ignored, as the answer no
  // longer refers to the file. A position outside the list removes nothing.
  const remove = (at: number) => {
    const gone = descriptiveAnswerFiles[at]
    change({ descriptiveAnswerFiles: descriptiveAnswerFiles.filter((file) => file !== gone) })
    if (gone) files.remove(gone.uri).catch(() => undefined)
  }
  // An entry without an icon is drawn with the formula sign. Labels also serve as React keys, so
  // they must differ. All four are disabled while recording, which keeps a second source from
  // starting meanwhile.
  const ways: [icon: IconName | undefined, label: string, onPress: () => void][] = [
    [undefined, 'Add a formula', onFormula],
    ['attach', 'Attach files', () => void attachments.pick()],
    ['camera', 'Take a photo', attachments.takePhoto],
    ['mic', 'Record', () => void attachments.record()],
  ]
  return (
    <>
      <View style={styles.ways}>
        {ways.map(([icon, label, onPress]) => (
          <Touchable
            key={label}
            style={[styles.way, isRecording && styles.off]}
            disabled={isRecording}
            onPress={onPress}
            accessibilityLabel={label}
            accessibilityState={{ disabled: isRecording }}
          >
            {icon ? <Icon name={icon} size={24} color="#fff" /> : <Formula />}
          </Touchable>
        ))}
      </View>
      {loading && <SpinnerLine text="Loading selected file... Please wait..." />}
      {isRecording && (
        <VoiceRecorder
          screenName="assessment"
          isUrgent={isUrgent}
          onRecorded={attachments.recorded}
          onClose={attachments.closeRecorder}
        />
      )}
      {descriptiveAnswerFiles.map((file, at) => (
        <DocumentPreview key={file.uri} document={file} page="create" onClosePressed={() => remove(at)} />
      ))}
      <FormField
        lines={6}
        placeholder="Type here.."
        autoCapitalize="sentences"
        value={descriptiveAnswer}
        onChange={(typed) => change({ descriptiveAnswer: typed })}
      />
      <MathJax html={descriptiveAnswer} />
    </>
  )
}

/**
 * Font scaling is off so that the sign keeps fitting into its round button of 48.
 */
const Formula = () => (
  <Text style={styles.integral} allowFontScaling={false}>
    {'\u2A0D'}
    <Text style={styles.x}>x</Text>
  </Text>
)

/**
 * The dimmed look goes with the disabled state while a recording runs.
 */
const styles = StyleSheet.create({
  ways: { flexDirection: 'row', gap: space.m },
  way: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: colors.primary,
  },
  off: { opacity: 0.45 },
  integral: { ...text.strong, fontSize: 22, lineHeight: 28, color: '#fff' },
  x: { fontSize: 14 },
})
