/*
 * Shows one of two buttons in the same spot: a download button with the file's size, or, while
 * running, the progress with a stop square on top. It keeps no state; running and percent come
 * from the caller, and presses go back through onDownload and onCancel.
 */
import { StyleSheet, Text, View } from 'react-native'
import { formatBytes } from '@/core/common/formatBytes'
import type { ResourceRecord } from '@/records/work'
import { CircularLoader } from '@/ui/CircularLoader'
import { colors, touch } from '@/ui/design'
import { ProgressRing } from '@/ui/files/ProgressRing'
import { Icon } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'

interface Props {
  resource: ResourceRecord
  running: boolean
  percent: number
  onDownload(): void
  onCancel(): void
}

/** Downloads a file to the device, with its size; meanwhile the progress, and the way to stop it. */
export function DownloadControl({ resource, running, percent, onDownload, onCancel }: Props) {
  if (running) {
    // At 0 percent there is no progress to draw yet, so a spinner turns instead of an empty ring.
    // Pressing either one cancels.
    return (
      <Touchable style={styles.control} onPress={onCancel} accessibilityLabel={`Stop ${resource.title}`}>
        {percent ? <ProgressRing percent={percent} radius={13} color={colors.accent} /> : <CircularLoader />}
        <View style={styles.stop} />
      </Touchable>
    )
  }
  // The record gives kilobytes and formatBytes takes bytes: 3 becomes 3072. A file without a size
  // counts as 0.
  const size = formatBytes((resource.file?.fileSizeInKB ?? 0) * 1024)
  return (
    <Touchable
      style={styles.control}
      onPress={onDownload}
      accessibilityLabel={`Download ${resource.title}, ${size}`}
    >
      <Icon name="download-outline" size={22} color={colors.accent} />
      <Text style={styles.size} numberOfLines={1}>
        {size}
      </Text>
    </Touchable>
  )
}

const styles = StyleSheet.create({
  control: { minWidth: 50, minHeight: touch, alignItems: 'center', justifyContent: 'center' },
  size: { fontSize: 11, lineHeight: 14, color: colors.soft },
  stop: { position: 'absolute', width: 9, height: 9, borderRadius: 2, backgroundColor: colors.accent },
})
