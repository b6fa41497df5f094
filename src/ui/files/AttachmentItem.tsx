import { StyleSheet, View } from 'react-native'
import type { AssignmentFileRecord } from '@/records/assignment'
import { colors, touch } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { attachedFile, opened } from './attachedFile'
import { FileRow } from './FileRow'
import { ProgressRing } from './ProgressRing'
import { useOpenFile } from './useOpenFile'

/** A file that came with something. What the app can't show is downloaded first; another press cancels that. */
export function AttachmentItem({ attachment }: { attachment: AssignmentFileRecord }) {
  const { id, fileName = '', contentType = '', title = '', duration = 0 } = attachment
  const ref = attachment.file ?? { originalFile: '' }
  const file = attachedFile({ fileID: String(id), fileName, contentType, duration, file: ref })
  const { percent, isComing, open, cancel } = useOpenFile({
    ...opened(file),
    title: file.kind === 'audio' ? title : fileName,
  })
  return (
    <FileRow
      file={file}
      size={ref.originalFileSize}
      open={isComing ? cancel : open}
      end={
        <View style={styles.end}>
          {percent === undefined ? (
            <Icon name="chevron-forward" color={colors.faint} />
          ) : (
            <ProgressRing percent={percent} radius={14} color={colors.primary} onCancel={cancel} />
          )}
        </View>
      }
    />
  )
}

const styles = StyleSheet.create({
  end: { width: touch, height: touch, alignItems: 'center', justifyContent: 'center' },
})
