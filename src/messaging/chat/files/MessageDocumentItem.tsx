import { useNavigation } from '@react-navigation/native'
import { useEffect } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { somethingWrong } from '@/core/services/failure'
import { useObservable } from '@/core/hubs/hub'
import { MessageAttachObservables } from '@/core/hubs/messageAttachObservables'
import { requestAndroidStoragePermissionGranted } from '@/core/kept/storagePermission'
import { showToast } from '@/core/common/toast'
import { fileOf } from '@/messaging/chat/row/fileOf'
import type { ContentProps } from '@/messaging/chat/row/MsgContent'
import { useTap } from '@/messaging/chat/useTap'
import { useContentWidth } from '@/ui/chat/useBubbleWidth'
import { colors, radius, space, text, touch } from '@/ui/design'
import { FileIcon } from '@/ui/files/FileIcon'
import { openDeviceFile } from '@/ui/files/openDeviceFile'
import { endingOf, openInApp } from '@/ui/files/openFile'
import { ProgressRing } from '@/ui/files/ProgressRing'
import { Icon } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'
import { copyPath } from './copies'
import { cancelDownload, checkCopy, download, useCopy } from './documents'

/** A file that was sent as a document: a tap downloads it once, and opens it. */
export function MessageDocumentItem({ message, onPress, onLongPress }: ContentProps) {
  const { contentType = '', body } = message
  const { originalFile = '', originalFileSize } = fileOf(message)
  const fileName = body?.fileName ?? ''
  const navigation = useNavigation()
  const width = useContentWidth()
  const tap = useTap(onPress)
  const path = copyPath(message) ?? ''
  const { buttonType, downloadProgress } = useCopy(path)

  useEffect(() => void checkCopy(path), [path])
  useObservable(MessageAttachObservables.getMsgAttachmentSavedToStorageObservable, () => void checkCopy(path))

  async function open() {
    if (contentType.includes('pdf')) await openInApp({ uri: path, type: 'pdf', title: fileName })
    else await openDeviceFile(path, endingOf(fileName || path, contentType))
  }
  async function downloadAndOpen() {
    if (!(await requestAndroidStoragePermissionGranted())) return showToast('Permission Denied')
    if (!(await download(path, originalFile))) return
    // The row shows that the file is there before something else covers it.
    setTimeout(() => navigation.isFocused() && void open(), 800)
  }
  async function onTap() {
    if (buttonType === 'Downloading') return
    if (!path) return showToast(somethingWrong)
    await ((await checkCopy(path)) ? open() : downloadAndOpen())
  }
  return (
    <View style={[styles.row, { width }]}>
      <Touchable
        style={styles.file}
        onPress={tap(() => void onTap())}
        onLongPress={onLongPress}
        accessibilityLabel={`Open ${fileName}`}
      >
        <FileIcon type={contentType} size={32} />
        <Text style={[text.strong, styles.name]} numberOfLines={1}>
          {fileName}
        </Text>
        {buttonType === 'Download' && (
          <View style={styles.download}>
            <Icon name="arrow-down-circle-outline" size={24} color={colors.soft} />
            <Text style={styles.size}>{originalFileSize}</Text>
          </View>
        )}
      </Touchable>
      {buttonType === 'Downloading' && (
        <Touchable
          style={styles.ring}
          onPress={tap(() => cancelDownload(path))}
          onLongPress={onLongPress}
          accessibilityLabel="Cancel the download"
        >
          <ProgressRing percent={downloadProgress} radius={14} color={colors.primary} />
          <View style={styles.stop} />
        </Touchable>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 56,
    borderRadius: radius.m,
    backgroundColor: 'rgba(255,255,255,0.55)',
  },
  file: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: space.s, padding: space.s },
  name: { flex: 1, fontSize: 15 },
  download: { alignItems: 'center' },
  size: { ...text.note, fontSize: 10, lineHeight: 12 },
  ring: { width: touch, height: touch, alignItems: 'center', justifyContent: 'center' },
  stop: { position: 'absolute', width: 9, height: 9, borderRadius: 1, backgroundColor: colors.primary },
})
