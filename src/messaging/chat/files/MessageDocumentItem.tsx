/*
 * Draws the row for a message that was sent as a document: icon, name, size, and a ring while a
 * download runs. `fileOf` gives the address and size, `copyPath` the place on the device, and
 * `useOpenFile` joins the two and holds the state that the row reads: `isAbsent`, `percent`,
 * `open` and `cancel`. The row keeps no state of its own.
 */
import { StyleSheet, Text, View } from 'react-native'
import { somethingWrong } from '@/core/services/failure'
import { requestAndroidStoragePermissionGranted } from '@/core/kept/storagePermission'
import { showFailure, showToast } from '@/core/common/toast'
import { fileOf } from '@/messaging/chat/row/fileOf'
import type { ContentProps } from '@/messaging/chat/row/MsgContent'
import { useTap } from '@/messaging/chat/useTap'
import { useContentWidth } from '@/ui/chat/useBubbleWidth'
import { colors, radius, space, text, touch } from '@/ui/design'
import { FileIcon } from '@/ui/files/FileIcon'
import { ProgressRing } from '@/ui/files/ProgressRing'
import { useOpenFile } from '@/ui/files/useOpenFile'
import { Icon } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'
import { copyPath } from './copies'

/**
 * Handed to `useOpenFile` as `prepare`. A refusal is told here with a toast, and the answer is
 * passed back so that the caller can act on it as well.
 */
async function mayStore() {
  const isGranted = await requestAndroidStoragePermissionGranted()
  if (!isGranted) showToast('Permission Denied')
  return isGranted
}

/** A file that was sent as a document: a tap downloads it once, and opens it. */
export function MessageDocumentItem({ message, onPress, onLongPress }: ContentProps) {
  const { contentType = '', body } = message
  const { originalFile = '', originalFileSize } = fileOf(message)
  const fileName = body?.fileName ?? ''
  const width = useContentWidth()
  const tap = useTap(onPress)
  // `copyPath` gives undefined when the id in the address is no plain file name; the empty string
  // then stands for "no place", and the tap tests for it. An id of `notes.plain` in a document
  // message gives a path that ends in `Messages/Documents/notes.txt`.
  const path = copyPath(message) ?? ''
  // The hook runs on each render, also with an empty path, because hooks can't be skipped;
  // `onPress` below keeps `open` from being called then.
  const file = useOpenFile(
    { uri: originalFile, type: contentType, title: fileName },
    { place: path, fromDevice: true, prepare: mayStore, failed: () => somethingWrong },
  )
  // The ring is a sibling of the file's touchable, not a child, so a press on it cancels without
  // opening. It is tested against undefined because 0 percent must show it too.
  return (
    <View style={[styles.row, { width }]}>
      <Touchable
        style={styles.file}
        onPress={tap(() => (path ? file.open() : showFailure(somethingWrong)))}
        onLongPress={onLongPress}
        accessibilityLabel={`Open ${fileName}${file.isAbsent ? `, ${originalFileSize}` : ''}`}
      >
        <FileIcon type={contentType} size={32} />
        <Text style={[text.strong, styles.name]} numberOfLines={1}>
          {fileName}
        </Text>
        {file.isAbsent && (
          <View style={styles.download}>
            <Icon name="arrow-down-circle-outline" size={24} color={colors.soft} />
            <Text style={styles.size}>{originalFileSize}</Text>
          </View>
        )}
      </Touchable>
      {file.percent !== undefined && (
        <Touchable
          style={styles.ring}
          onPress={tap(file.cancel)}
          onLongPress={onLongPress}
          accessibilityLabel="Cancel the download"
        >
          <ProgressRing percent={file.percent} radius={14} color={colors.primary} />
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
