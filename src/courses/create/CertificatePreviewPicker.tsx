/*
 * Lets someone choose a certificate design and see it filled in with the course's name before
 * going on. The chosen design is held here and its preview is loaded again for each design or
 * name. The parent learns of the choice when Continue is pressed.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { CertificateTemplateRecord } from '@/records/certificate'
import { Button } from '@/ui/Button'
import { useLoad } from '@/ui/data/useLoad'
import { colors, radius, space } from '@/ui/design'
import { Loaded } from '@/ui/Loaded'
import { PdfArea } from '@/ui/media/PdfArea'
import { RNPicker, RNPickerItem } from '@/ui/RNPicker'
import { fetchPreview } from './certificatePreview'

interface Props {
  courseName: string
  /**
   * The design to start with; a later change of this prop isn't followed, since it just sets the
   * first state.
   */
  certificateTemplate: CertificateTemplateRecord
  certificateTemplates: readonly CertificateTemplateRecord[]
  onContinueBtnPress(template: CertificateTemplateRecord): void
}

/** Shows what the certificates of a course would look like. */
export function CertificatePreviewPicker(props: Props) {
  const { courseName, certificateTemplates, onContinueBtnPress } = props
  const [template, choose] = useState(props.certificateTemplate)
  // The course's name is part of the key because it appears in the preview.
  const preview = useLoad(
    ['certificatePreview', template.value, courseName],
    () => fetchPreview(template, courseName),
    { fresh: true },
  )
  // The picker offers values from the same list that is searched, so a design is found for each
  // choice. Keying the PDF by design mounts a new viewer when another is chosen. Continue stays
  // disabled until a preview has loaded.
  return (
    <View style={styles.contents}>
      <RNPicker
        title="Select Template"
        value={template.value}
        onValueChange={(value) => choose(certificateTemplates.find((one) => one.value === value)!)}
      >
        {certificateTemplates.map(({ name = '', value }) => (
          <RNPickerItem key={value} label={name} value={value} />
        ))}
      </RNPicker>
      <View style={styles.paper}>
        <Loaded load={preview}>
          {(path) => <PdfArea key={template.value} title={template.name ?? ''} path={path} onePage />}
        </Loaded>
      </View>
      <Button title="Continue" disabled={!preview.data} onPress={() => onContinueBtnPress(template)} />
    </View>
  )
}

const styles = StyleSheet.create({
  contents: { gap: space.l },
  paper: {
    height: 300,
    borderWidth: 1,
    borderColor: colors.edge,
    borderRadius: radius.m,
    overflow: 'hidden',
  },
})
