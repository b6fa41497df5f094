/*
 * Shows a file of an answer as a small tile with its name, which opens the file when pressed. The
 * record is first turned into the common form of an attached file; its kind picks the preview, and
 * the same form goes to the hook that opens it. The hook's progress is drawn by WaitingForFile.
 */
import { StyleSheet, Text, View } from 'react-native'
import { convertDuration } from '@/core/common/durations'
import type { AnswerFileRecord } from '@/records/assessment'
import { colors, radius, text } from '@/ui/design'
import { attachedFile, opened } from '@/ui/files/attachedFile'
import { FileIcon } from '@/ui/files/FileIcon'
import { PlayLength } from '@/ui/files/PlayLength'
import { useOpenFile } from '@/ui/files/useOpenFile'
import { WaitingForFile } from '@/ui/files/WaitingForFile'
import { Icon } from '@/ui/Icon'
import { Picture } from '@/ui/Picture'
import { Touchable } from '@/ui/Touchable'

/** A file that came with an answer, as a tile that opens it. */
export function AttachedFileItem({ file: answerFile }: { file: AnswerFileRecord }) {
  const file = attachedFile(answerFile)
  const { percent, open } = useOpenFile(opened(file))
  // Needed twice: a video shares the picture with images, and gets a play sign and its length on
  // top.
  const isVideo = file.kind === 'video'
  // Pictures prefer the thumbnail and fall back to the file's own address. What is neither video,
  // image nor audio gets an icon by its type.
  return (
    <View style={styles.tile}>
      <Touchable style={styles.preview} onPress={open} accessibilityLabel={`Open ${file.name}`}>
        {isVideo || file.kind === 'image' ? (
          <Picture uri={file.thumbnail ?? file.uri} />
        ) : file.kind === 'audio' ? (
          <Icon name="musical-notes" size={34} color="#d81551" />
        ) : (
          <FileIcon type={file.type} size={34} />
        )}
        {isVideo && (
          <>
            <Icon name="play-circle" size={32} color="#fff" />
            <PlayLength small text={convertDuration(file.duration)} />
          </>
        )}
      </Touchable>
      <Text style={[text.note, styles.name]} numberOfLines={1}>
        {file.name}
      </Text>
      <WaitingForFile percent={percent} />
    </View>
  )
}

const styles = StyleSheet.create({
  tile: { gap: 2 },
  preview: {
    height: 75,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: radius.s,
    backgroundColor: colors.ground,
  },
  name: { textAlign: 'center' },
})
