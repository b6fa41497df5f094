import { useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { failureText } from '@/core/services/failure'
import { showToast } from '@/core/common/toast'
import type { AssignmentFileRecord } from '@/records/assignment'
import { colors, touch } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { attachedFile } from './attachedFile'
import { FileRow } from './FileRow'
import { openFile } from './openFile'
import { ProgressRing } from './ProgressRing'

/** A file that came with something. What the app can't show is downloaded first; another press cancels that. */
export function AttachmentItem({ attachment }: { attachment: AssignmentFileRecord }) {
  const { id, fileName = '', contentType = '', title = '', duration = 0 } = attachment
  const ref = attachment.file ?? { originalFile: '' }
  const file = attachedFile({ fileID: String(id), fileName, contentType, duration, file: ref })
  const isDownload = file.kind === 'document' && !contentType.includes('pdf')
  const [percent, setPercent] = useState<number>()
  const running = useRef<AbortController>(undefined)
  useEffect(() => () => running.current?.abort(), [])

  async function open() {
    if (running.current) return running.current.abort()
    const { signal } = (running.current = new AbortController())
    if (isDownload) setPercent(0)
    try {
      await openFile(
        { uri: file.uri, type: contentType, title: file.kind === 'audio' ? title : fileName },
        { onProgress: setPercent, signal },
      )
    } catch (error) {
      showToast(failureText(error))
    }
    running.current = undefined
    setPercent(undefined)
  }
  return (
    <FileRow
      file={file}
      size={ref.originalFileSize}
      open={() => void open()}
      end={
        <View style={styles.end}>
          {percent === undefined ? (
            <Icon name="chevron-forward" color={colors.faint} />
          ) : (
            <ProgressRing
              percent={percent}
              radius={14}
              color={colors.primary}
              onCancel={() => running.current?.abort()}
            />
          )}
        </View>
      }
    />
  )
}

const styles = StyleSheet.create({
  end: { width: touch, height: touch, alignItems: 'center', justifyContent: 'center' },
})
